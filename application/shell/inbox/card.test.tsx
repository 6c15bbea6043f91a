import { act, fireEvent, render, screen } from '@testing-library/react';
import { NotificationCard } from './NotificationCard';
import { relativeTime } from './relativeTime';

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const DAY = 24 * HOUR;

test.each([
  [30 * SECOND, 'now'],
  [50 * SECOND, '1 m'],
  [44 * 60 * SECOND, '44 m'],
  [50 * 60 * SECOND, '1 h'],
  [3 * HOUR, '3 h'],
  [23 * HOUR, '1 d'],
  [25 * DAY, '25 d'],
  [40 * DAY, '1 m'],
  [200 * DAY, '7 m'],
  [340 * DAY, '1 y'],
  [600 * DAY, '2 y'],
  [-20 * SECOND, 'in now'],
  [-2 * HOUR, 'in 2 h'],
])('%d ms ago is "%s"', (age, text) => {
  const now = Date.parse('2024-05-06T07:08:09Z');
  expect(relativeTime(new Date(now - age).toISOString(), now)).toBe(text);
});

const draw = (message: string) => render(<NotificationCard title="Menu.About" message={message} onPress={() => {}} />);

test('a message in Markdown is shown with its format, and its links only open pages, mails and calls', async () => {
  draw('# Release\n\nSee the [guide](https://a.example) or [this](javascript:alert).\n\n- **faster** lists');
  expect(await screen.findByRole('heading', { name: 'Release' })).toBeVisible();
  expect(screen.getAllByRole('link').map(({ textContent }) => textContent)).toEqual(['guide']);
  expect(screen.getByText('faster')).toBeVisible();
  expect(screen.getByText('About')).toBeVisible();
});

test('a press on a card with links counts once wherever it hits, and the links are not inside a button', async () => {
  const open = vi.fn();
  render(<NotificationCard title="News" message="See the **[guide](https://a.example)**" onPress={open} />);
  expect((await screen.findByRole('link')).closest('button')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'News' }));
  expect(open).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByText('See the'));
  expect(open).toHaveBeenCalledTimes(2);
});

test.each([
  ['quotes within quotes', '# News\n\n', '> '.repeat(2000)],
  ['lists within lists', '# News\n\n', '1. '.repeat(1500)],
  ['links without an end', '', '[a]('.repeat(20_000)],
  ['emphasis without an end', '*a* ', '*a_'.repeat(20_000)],
])('a message of nothing but %s appears soon, and breaks no screen', async (_, start, rest) => {
  const begun = performance.now();
  const { container } = draw(start + rest);
  await act(() => import('./MarkdownMessage'));
  expect(container.textContent).toContain(rest.trim().slice(-6));
  expect(container.querySelectorAll('*').length).toBeLessThan(100);
  expect(performance.now() - begun).toBeLessThan(3000);
});

test('any other message is shown as it came', () => {
  draw('- 2 * 3 = {{six}}. Is it?');
  expect(screen.getByText('- 2 * 3 = {{six}}. Is it?')).toBeVisible();
});
