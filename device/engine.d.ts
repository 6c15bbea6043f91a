/** The phones' engine has these, too, and of the language of 2023 little else: no `toSorted`. */
interface ReadonlyArray<T> {
  toReversed(): T[];
}

interface Array<T> {
  toReversed(): T[];
}
