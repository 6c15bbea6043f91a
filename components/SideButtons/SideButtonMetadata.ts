export class SideButtonMetadata {
  constructor(
    readonly key: string,
    readonly icon: string,
    readonly onPress: () => void,
    /** The text for screen readers. */
    readonly label: string = key,
  ) {}
}
