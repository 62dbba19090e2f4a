/*
 * Fills the place of an empty list with a picture and, below it, either a sentence or a button.
 * The user's role decides which: a junior user reads `none` and gets no button, so `onPress` can't
 * be reached.
 */
import { ImagesDark, ImagesLight } from '../config/images';
import { useIsJuniorUser, useTheme } from '../store/hooks';
import { Button } from './Button';
import { ListNoContent } from './listStates';
import { Text } from './Text';

interface Props {
  /**
   * The key is looked up in the dark set too, so a picture needs the same key in both sets.
   */
  picture: keyof typeof ImagesLight;
  text?: string;
  /** For ordinary members, who create nothing. */
  none: string;
  /** For everybody else. */
  button: string;
  onPress: () => void;
}

/** An empty list of things that people make themselves. */
export function NothingYet({ picture, text, none, button, onPress }: Props) {
  const { isDark, colors } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  return (
    <ListNoContent img={(isDark ? ImagesDark : ImagesLight)[picture]} text={text}>
      {isJuniorUser ? (
        <Text kind="extra" color={colors.themeTextLight} style={{ marginTop: 20 }}>
          {none}
        </Text>
      ) : (
        <Button text={button} onPress={onPress} style={{ marginTop: 20 }} />
      )}
    </ListNoContent>
  );
}
