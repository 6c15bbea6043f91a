import { appState } from '../../../device/appState';

export interface Absence {
  /** Begins a look at the server. The function that it answers tells whether a failure in it says nothing yet. */
  beginLook(): () => boolean;
  end(): void;
}

/**
 * Phones take the network from an app that is not in front, and may give it back late. So a failure only counts if the
 * app has been in front since the look before.
 */
export function watchAbsence(): Absence {
  const isAway = () => appState.current() === 'background';
  let wasAway = isAway();
  const end = appState.watch(() => {
    wasAway ||= isAway();
  });
  return {
    beginLook: () => {
      const isFirstAfterReturn = wasAway;
      wasAway = isAway();
      return () => isFirstAfterReturn || wasAway;
    },
    end,
  };
}
