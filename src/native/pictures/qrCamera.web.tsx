/*
 * Plays the camera's stream in a `video` element and scans it for QR codes. One effect opens the
 * stream, hands it to the scanner through the element, and destroys the scanner on unmounting.
 */
import QrScanner from 'qr-scanner';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { QrCameraProps } from './qrCamera';

const size = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;

export function QrCamera({ onRead, onState }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const read = useEffectEvent(onRead);
  const tell = useEffectEvent(onState);

  useEffect(() => {
    let isOpen = true;
    const picture = video.current!;
    const scanner = new QrScanner(picture, ({ data }) => read(data), {
      maxScansPerSecond: 20,
      returnDetailedScanResult: true,
    });
    const start = async () => {
      // Opened here, since the scanner would report every failure as a missing camera.
      const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      // The screen may close while the browser still asks for permission. The stream that then
      // arrives must be stopped here, or the camera would stay on.
      if (!isOpen) return stream.getTracks().forEach((track) => track.stop());
      tell('opening');
      picture.srcObject = stream;
      await scanner.start();
    };
    // Failures after closing are ignored.
    start().catch(({ name }: Error) => isOpen && tell(name === 'NotAllowedError' ? 'refused' : 'missing'));
    return () => {
      isOpen = false;
      scanner.destroy();
    };
  }, []);

  return <video ref={video} muted playsInline onPlaying={() => onState('ready')} style={size} />;
}
