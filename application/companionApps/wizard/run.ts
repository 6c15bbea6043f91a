import type { Navigation } from '../../../base/navigation';

/** One opening of the wizard. Late answers for an earlier one change nothing. */
export interface Run {
  readonly navigation: Navigation;
  readonly launchedFromTile: boolean;
}

let current: Run | undefined;
let download: AbortController | undefined;

export const currentRun = (): Run | undefined => current;

export const beginRun = (run: Run): Run => {
  current = run;
  return run;
};

export const endRun = (): void => {
  current = undefined;
};

/** Stops the last download: only one runs at a time. */
export function beginDownload(): AbortController {
  cancelDownload();
  download = new AbortController();
  return download;
}

export function cancelDownload(): void {
  download?.abort();
  download = undefined;
}
