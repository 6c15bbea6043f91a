/** What it takes to open one module database. */
export interface DatabaseDescriptor {
  /** "<user>_<moduleId>.db" */
  readonly name: string;
  readonly location: 'default';
  /** Never set: no database is copied from the app's resources. */
  readonly createFromLocation?: undefined;
  /** Built when needed, never stored, never logged. */
  readonly key: string;
}
