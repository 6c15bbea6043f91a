import type { CalendarFacility } from './contract';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A date field holds its value in this form. */
const textOf = (day: Date) => `${day.getFullYear()}-${twoDigits(day.getMonth() + 1)}-${twoDigits(day.getDate())}`;

export const calendar: CalendarFacility = {
  bringsWindow: false,
  Calendar: ({ day, theme, label, onChoose }) => (
    <input
      type="date"
      aria-label={label}
      required
      defaultValue={textOf(day)}
      onChange={({ target }) => {
        // The field is empty while only a part of the date is typed.
        if (target.value) onChoose(new Date(`${target.value}T00:00`));
      }}
      style={{
        colorScheme: theme.toLowerCase(),
        font: '17px system-ui, sans-serif',
        minHeight: 48,
        padding: '0 12px',
        boxSizing: 'border-box',
        width: '100%',
      }}
    />
  ),
};
