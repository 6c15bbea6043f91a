import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import CodeCamera from './CodeCamera';

type Scanned = (result: { readonly data: string }) => void;

const camera = vi.hoisted(() => ({ see: (() => {}) as Scanned }));
vi.mock('expo-camera', () => ({
  CameraView: ({ onBarcodeScanned }: { readonly onBarcodeScanned: Scanned }) => {
    camera.see = onBarcodeScanned;
    return null;
  },
}));

test('a label that was misread once is taken as it really reads', () => {
  const onRead = vi.fn();
  render(<CodeCamera size={300} onRead={onRead} onFailure={() => {}} />);
  for (const data of ['RJES013', '', 'null', 'ABRJES013', 'null', '', 'ABRJES018', 'ABRJES013']) camera.see({ data });
  expect(onRead).toHaveBeenCalledExactlyOnceWith({ data: 'ABRJES013' });
});
