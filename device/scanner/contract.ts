import type { ComponentType } from 'react';

export interface ReadCode {
  readonly data: string;
}

export interface CodeCameraProps {
  /** The picture is a square with this side. */
  readonly size: number;
  /** Called for every code that the camera has read twice, again and again while it sees it. */
  readonly onRead: (code: ReadCode) => void;
  /** Called if the camera cannot show a picture, for example because the user has just refused it. */
  readonly onFailure: (reason: string) => void;
}

export interface Scanner {
  /** Whether the app may use the camera. A user who has not decided yet is asked. */
  requestPermission(): Promise<boolean>;
  /** The same, but nobody is asked. */
  hasPermission(): Promise<boolean>;
  /** The live picture of the back camera. It reads codes of every kind and records nothing. */
  loadCamera(): Promise<{ readonly default: ComponentType<CodeCameraProps> }>;
}
