import type { ReadCode } from '../../device/scanner';
import type { ThemeName } from '../theme';

export interface TypedCodeProps {
  readonly theme: ThemeName;
  readonly onRead: (code: ReadCode) => void;
}
