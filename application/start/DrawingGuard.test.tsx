import { render, screen } from '@testing-library/react';
import { codeUpdates } from '../../device/codeUpdates';
import { DrawingGuard } from './DrawingGuard';

test('an error in a screen is logged, and the user reads what happened and can restart the app', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const restart = vi.spyOn(codeUpdates, 'restart').mockResolvedValue();
  const Broken = () => {
    throw new Error('no such row');
  };
  render(
    <DrawingGuard>
      <Broken />
    </DrawingGuard>,
  );
  expect(log.mock.calls.join()).toMatch(/\[DrawingGuard\].*no such row/);
  expect(screen.getByRole('alert')).toHaveTextContent(/^Something went wrong/);
  screen.getByRole('button', { name: 'Try Again' }).click();
  expect(restart).toHaveBeenCalledOnce();
});
