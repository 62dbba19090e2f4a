import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { Button } from '../Button';
import { ListNoContent, type EmptyPicture } from './listStates';
import { Text } from '../Text';

interface Props {
  picture: EmptyPicture;
  text?: string;
  /** The text for ordinary members, who can't create anything. */
  none: string;
  /** The button for owners and administrators. */
  button: string;
  onPress: () => void;
}

/** Shown in place of an empty list of things that people create themselves. */
export function NothingYet({ picture, text, none, button, onPress }: Props) {
  const { tones } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  return (
    <ListNoContent picture={picture} text={text}>
      {isJuniorUser ? (
        <Text kind="extra" color={tones.second} style={{ marginTop: 20 }}>
          {none}
        </Text>
      ) : (
        <Button text={button} onPress={onPress} style={{ marginTop: 20 }} />
      )}
    </ListNoContent>
  );
}
