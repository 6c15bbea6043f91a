/** One button beside a row. */
export class SideButtonMetadata {
  constructor(
    readonly key: string,
    readonly icon: string,
    readonly onPress: () => void,
    /** What a screen reader says. */
    readonly label: string = key,
  ) {}
}
