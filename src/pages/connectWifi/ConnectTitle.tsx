import { StyleSheet, View } from 'react-native';
import { ImagesLight } from '../../config/images';
import { airy } from '../../native/screen/screen';
import { Picture } from '../../native/screen/Picture';
import { useTheme } from '../../store/hooks';
import type { IconName } from '../../components/art/Icon';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { lightHues } from '../../store/hues';
import { Text } from '../../components/Text';

interface Props {
  /** The device's picture. */
  uri?: string;
  /** Shown without a `uri`. */
  icon?: IconName;
  title: string;
  /** Under the title. */
  line?: string;
}

const size = airy(104);

/** The heading of a step: a picture of the device, and what to do with it. */
export function ConnectTitle({ uri, icon = 'wifi', title, line }: Props) {
  const { tones } = useTheme();
  return (
    <View style={styles.all}>
      {uri ? (
        <Picture uri={uri} standIn={ImagesLight.default} size={size} />
      ) : (
        <SymbolDisc icon={icon} size={size} color={lightHues.blue} />
      )}
      <Text role="heading" kind="page" bold center style={styles.title}>
        {title}
      </Text>
      {line && (
        <Text kind="extra" center color={tones.second}>
          {line}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { alignItems: 'center', paddingTop: 8, gap: 4 },
  title: { marginTop: 14 },
});
