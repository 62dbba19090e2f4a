import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { Button } from '../Button';
import { ListNoContent, type EmptyPicture } from './listStates';
import { Text } from '../Text';

interface Props {
  picture: EmptyPicture;
  text?: string;
  /** For ordinary members, who create nothing. */
  none: string;
  /** For everybody else. */
  button: string;
  onPress: () => void;
}

/** An empty list of things that people make themselves. */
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
