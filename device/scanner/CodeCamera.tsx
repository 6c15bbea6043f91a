import { type BarcodeType, CameraView } from 'expo-camera';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CodeCameraProps } from './contract';

const EVERY_KIND: BarcodeType[] = [
  'aztec',
  'codabar',
  'code39',
  'code93',
  'code128',
  'datamatrix',
  'ean8',
  'ean13',
  'itf14',
  'pdf417',
  'qr',
  'upc_a',
  'upc_e',
];

/** Android writes "null" for a code in which it finds no text (`ExpoCameraView.kt`). */
const NO_TEXT = ['', 'null'];

export default function CodeCamera({ size, onRead, onFailure }: CodeCameraProps) {
  // The browser's reader keeps its first handler.
  const latest = useRef({ onRead, onFailure });
  useEffect(() => {
    latest.current = { onRead, onFailure };
  });
  // A reader errs while the picture is blurred, but hardly ever twice in the same way.
  const seen = useRef(new Set<string>()).current;
  const read = (data: string) => {
    if (NO_TEXT.includes(data)) return;
    if (seen.has(data)) latest.current.onRead({ data });
    else seen.add(data);
  };
  return (
    // Without this box the picture would take all the room there is.
    <View style={{ width: size, height: size }}>
      <CameraView
        facing="back"
        mute
        barcodeScannerSettings={{ barcodeTypes: EVERY_KIND }}
        onBarcodeScanned={({ data }) => read(data)}
        onMountError={({ message }) => latest.current.onFailure(message)}
        style={{ flex: 1 }}
      />
    </View>
  );
}
