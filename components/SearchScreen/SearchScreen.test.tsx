import type { ReactElement } from 'react';
import { SearchScreen } from '.';

const { renderToStaticMarkup: firstPaintOf } = await vi.importActual<{
  renderToStaticMarkup: (element: ReactElement) => string;
}>('react-dom/server');

test('a list that has not loaded its records yet does not say how many there are', () => {
  const painted = firstPaintOf(<SearchScreen columns={{ Name: 'Name' }} found={[]} total={0} loading={0} />);
  expect(painted).toContain('<input');
  expect(painted).not.toMatch(/found/i);
});
