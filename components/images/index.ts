import { Image, type ImageSourcePropType } from 'react-native';
import black from '../Static/Common/Images/NewTolvaneDesignImages/TolvaneLogo/tolmark-logo-black.png';
import white from '../Static/Common/Images/NewTolvaneDesignImages/TolvaneLogo/tolmark-logo-white.png';

/** The maker's logo for the background of this theme. */
export const getTolvaneLogo = (theme: string): ImageSourcePropType => (theme.toLowerCase() === 'dark' ? white : black);

export interface ImageSize {
  readonly width: number;
  readonly height: number;
}

/** The size of a picture that comes with the app. */
export function getStaticImageSize(image: ImageSourcePropType): ImageSize {
  // In a browser the picture brings its size. On phones it has to be looked up.
  const { width = 0, height = 0 } = typeof image === 'number' ? Image.resolveAssetSource(image) : (image as ImageSize);
  return { width, height };
}

export function getStaticImageAspectRatio(image: ImageSourcePropType): number {
  const { width, height } = getStaticImageSize(image);
  return width / height;
}
