export interface RandomSource {
  /** Bytes fit for keys and salts. */
  randomBytes(count: number): Uint8Array;
  /** A version-4 UUID in lower case. */
  newUuid(): string;
}
