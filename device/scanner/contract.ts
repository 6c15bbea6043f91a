import type { ComponentType } from 'react';

export interface ReadCode {
  readonly data: string;
}

export interface CodeCameraProps {
  /** The side of the square picture. */
  readonly size: number;
  /** Called for every code that the camera sees, and again and again for as long as it sees it. */
  readonly onRead: (code: ReadCode) => void;
  /** The camera cannot show a picture, for instance because the user refused it just now. */
  readonly onFailure: (reason: string) => void;
}

export interface Scanner {
  /** Whether the app may use the camera. A user who has not decided yet is asked. */
  requestPermission(): Promise<boolean>;
  /** The live picture of the back camera. It reads codes of every kind and records nothing. */
  loadCamera(): Promise<{ readonly default: ComponentType<CodeCameraProps> }>;
}
