import { requireOptionalNativeModule } from 'expo';

interface NativeHashes {
  bcrypt(text: string, salt: string): Promise<string>;
  /** Reads the file piece by piece. The digest is hexadecimal text in lower case. */
  digest(algorithm: 'MD5' | 'SHA-256', path: string): Promise<string>;
}

/** The app's own module in `android`. iPhones do without: they are several times quicker, and have the memory. */
export const nativeHashes = requireOptionalNativeModule<NativeHashes>('Hashes');
