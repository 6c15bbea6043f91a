/** In a browser, the file's address. */
declare module '*.ttf' {
  const file: string;
  export default file;
}

declare module '*.png' {
  import type { ImageSourcePropType } from 'react-native';

  const picture: ImageSourcePropType;
  export default picture;
}

declare module '*.gif' {
  import type { ImageSourcePropType } from 'react-native';

  const picture: ImageSourcePropType;
  export default picture;
}

declare module '*.pdf' {
  /** A number on a phone, an address in a browser. `device/packagedFiles` reads both. */
  const file: string | number;
  export default file;
}
