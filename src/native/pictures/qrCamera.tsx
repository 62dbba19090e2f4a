import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useReturnFromBackground } from '../notices/useReturnFromBackground';

/** `refused`: the phone lets this app see nothing. `missing`: there is no camera that could. */
export type CameraState = 'opening' | 'ready' | 'refused' | 'missing';

export interface QrCameraProps {
  /** What a code says, again and again while it is in view. */
  onRead: (text: string | undefined) => void;
  onState: (state: CameraState) => void;
}

/** What the camera at the back sees. It reads the codes there. */
export function QrCamera({ onRead, onState }: QrCameraProps) {
  const [permission, ask, askAgain] = useCameraPermissions();
  const tell = useEffectEvent(onState);
  useEffect(() => void ask(), [ask]);
  // It may have been granted in the system's settings.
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
