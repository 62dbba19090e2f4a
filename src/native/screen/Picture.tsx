import { useState } from 'react';
import { Image, type ImageURISource } from 'react-native';

export interface PictureProps {
  uri?: string;
  /** Shown until the picture has come, and when there is none or it fails. */
  standIn: ImageURISource | number;
  size: number;
  /** Draws the whole picture in this color, and keeps only its transparency. */
  tint?: string;
  opacity?: number;
}

/** A square picture from the cloud. */
export function Picture({ uri, standIn, size, tint, opacity }: PictureProps) {
  const [failed, setFailed] = useState<string>();
  return (
    <Image
      source={uri && uri !== failed ? { uri } : standIn}
      defaultSource={standIn}
      onError={() => setFailed(uri)}
      style={{ width: size, height: size, tintColor: tint, opacity }}
    />
  );
}
