/** Of the array methods of 2023, the phones' engine has these and little else: no `toSorted`. */
interface ReadonlyArray<T> {
  toReversed(): T[];
}

interface Array<T> {
  toReversed(): T[];
}
