/** Something that a report can be about, as the forms offer it. */
export interface SubCategoryOption {
  /** The same in every language. */
  readonly constName: string;
  readonly id: string;
  /** What the user reads. */
  readonly name: string;
}

export const NO_OPTION: SubCategoryOption = { constName: '', id: '', name: '' };
