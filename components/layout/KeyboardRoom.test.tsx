import { act, render, screen } from '@testing-library/react';
import { Keyboard, Platform } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Text } from '../Text';
import { KeyboardRoom } from './KeyboardRoom';

test('on Android a screen ends where the keyboard begins', () => {
  const listeners = new Map<string, (event: object) => void>();
  vi.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener as (event: object) => void);
    return { remove: () => listeners.delete(name) } as unknown as ReturnType<typeof Keyboard.addListener>;
  });
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('android');
  const { unmount } = render(
    <KeyboardRoom>
      <Text>form</Text>
    </KeyboardRoom>,
  );
  const room = screen.getByText('form').parentElement;
  act(() => listeners.get('keyboardDidShow')?.({ endCoordinates: { height: 280 } }));
  expect(room).toHaveStyle({ paddingBottom: '280px' });
  act(() => listeners.get('keyboardDidHide')?.({}));
  expect(room).toHaveStyle({ paddingBottom: '0px' });
  unmount();
  expect(listeners.size).toBe(0);
});
