import type { ComponentType } from 'react';

export interface CalendarProps {
  readonly day: Date;
  readonly theme: 'Dark' | 'Light';
  readonly label: string;
  readonly onChoose: (day: Date) => void;
  readonly onDismiss: () => void;
}

export interface CalendarFacility {
  /**
   * The phone's own calendar. Where it is a window, one choice closes it. Elsewhere it stands in its place, reports
   * every change, and nobody can dismiss it.
   */
  readonly Calendar: ComponentType<CalendarProps>;
  readonly bringsWindow: boolean;
}
