import { ImagesDark, ImagesLight } from '../../config/images';
import { Picture } from '../../native/screen/Picture';
import { useTheme } from '../../store/hooks';

/** The address of a picture, or those of its day and its night version. */
export type PictureUri = string | readonly [day?: string, night?: string];

interface Props {
  uri?: PictureUri;
  size: number;
  /** For what is off or offline: color means that something is working. */
  grey?: boolean;
}

/** The cloud's picture of a device or scene. */
export function ItemPicture({ uri: given, size, grey }: Props) {
  const { isDark, tones } = useTheme();
  const uri = typeof given === 'string' ? given : given?.[isDark ? 1 : 0];
  // A scene's picture is a full disc, which would be a blank one in a single color.
  const paled = uri?.includes('/scene/') ? { opacity: 0.45 } : { tint: tones.quiet };
  return (
    <Picture
      uri={uri}
      standIn={(isDark ? ImagesDark : ImagesLight).default}
      size={size}
      {...(grey && paled)}
    />
  );
}
