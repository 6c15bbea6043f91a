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
   * The phone's own calendar. Where it brings a window, one choice closes that; elsewhere it stands where it is drawn,
   * reports every change and is never dismissed.
   */
  readonly Calendar: ComponentType<CalendarProps>;
  readonly bringsWindow: boolean;
}
