import { Image, type ImageSourcePropType } from 'react-native';
import black from '../Static/Common/Images/NewTolvaneDesignImages/TolvaneLogo/tolmark-logo-black.png';
import white from '../Static/Common/Images/NewTolvaneDesignImages/TolvaneLogo/tolmark-logo-white.png';

/** The maker's logo to be drawn on the background of that theme. */
export const getTolvaneLogo = (theme: string): ImageSourcePropType => (theme.toLowerCase() === 'dark' ? white : black);

export interface ImageSize {
  readonly width: number;
  readonly height: number;
}

/** The size of a picture that came with the app. */
export function getStaticImageSize(image: ImageSourcePropType): ImageSize {
  // A browser's build hands out the size with the picture; phones keep it in their register of pictures.
  const { width = 0, height = 0 } = typeof image === 'number' ? Image.resolveAssetSource(image) : (image as ImageSize);
  return { width, height };
}

export function getStaticImageAspectRatio(image: ImageSourcePropType): number {
  const { width, height } = getStaticImageSize(image);
  return width / height;
}
