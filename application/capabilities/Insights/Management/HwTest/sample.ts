const MONTHS = [
  { name: 'jan', days: ['29', '30', '31'] },
  { name: 'feb', days: ['1', '2', '3'] },
];

/** The line above the days. */
export const YEARS = [
  { year: '2018', months: MONTHS },
  { year: '2019', months: MONTHS },
];

const COUNTS = [10, 4, 32];
const EVENT_DATES = Array.from({ length: 12 }, (_, day) => {
  const [, month, date] = new Date(Date.UTC(2017, 6, 25 + day)).toISOString().slice(0, 10).split('-');
  return { date: `${month}/${date}/2017`, count: COUNTS[day % COUNTS.length] };
});

const REPAIRS = [
  { repairAction: 'Not Fault Found', color: '#7F7F7F' },
  { repairAction: 'Fault', color: '#ED7D31' },
  { repairAction: 'No Action', color: '#7F7F7F' },
].map((repair) => ({ ...repair, eventDates: EVENT_DATES }));

export const ROWS = Array.from({ length: 10 }, (_, row) => ({
  siteId: `TEST ${row + 1}`,
  productName: 'Radio 2x40 W',
  repairs: REPAIRS,
}));
