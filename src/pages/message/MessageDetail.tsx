import { StyleSheet } from 'react-native';
import { Page } from '../../components/Page';
import { Text } from '../../components/Text';
import { useParams } from '../../components/useNavigation';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import formatTime from '../../utils/timeLabels';

/** One message alone. */
export default function MessageDetail() {
  const { tones } = useTheme();
  const { title, time, content = '' } = useParams<'MessageDetail'>();
  return (
    <Page title={title} scroll>
      {time !== undefined && (
        <Text kind="extra" center color={tones.second} style={styles.time}>
          {formatTime(time)}
        </Text>
      )}
      <Text kind="row" style={styles.text}>
        {`    ${content}`}
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  time: { marginVertical: 16 },
  text: { marginHorizontal: space.page, lineHeight: 28 },
});
