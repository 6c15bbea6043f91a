/** One choice of what a report is about. */
export interface SubCategoryOption {
  /** The same in every language. */
  readonly constName: string;
  readonly id: string;
  /** What the user reads. */
  readonly name: string;
}

export const NO_OPTION: SubCategoryOption = { constName: '', id: '', name: '' };
