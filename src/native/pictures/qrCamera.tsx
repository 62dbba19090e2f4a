import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useReturnFromBackground } from '../notices/useReturnFromBackground';

/** `refused`: the person has not allowed the camera. `missing`: the phone has none. */
export type CameraState = 'opening' | 'ready' | 'refused' | 'missing';

export interface QrCameraProps {
  /** Gets the text of a code, repeatedly while the code is in view. */
  onRead: (text: string | undefined) => void;
  onState: (state: CameraState) => void;
}

/** Shows what the back camera sees, and reads QR codes in it. */
export function QrCamera({ onRead, onState }: QrCameraProps) {
  const [permission, ask, askAgain] = useCameraPermissions();
  const tell = useEffectEvent(onState);
  useEffect(() => void ask(), [ask]);
  // The person may have allowed the camera in the system's settings.
  useReturnFromBackground(() => void askAgain());

  const isGranted = permission?.granted;
  const isRefused = permission?.status === 'denied';
  useEffect(() => {
    if (isGranted) tell('opening');
    else if (isRefused) tell('refused');
  }, [isGranted, isRefused]);

  if (!isGranted) return null;
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      flash="auto"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onRead(data)}
      onCameraReady={() => onState('ready')}
      onMountError={() => onState('missing')}
    />
  );
}
