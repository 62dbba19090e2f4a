import { StyleSheet } from 'react-native';
import { Page } from '../../components/Page';
import { Text } from '../../components/Text';
import { useParams } from '../../components/useNavigation';
import { useTheme } from '../../store/hooks';

export default function LogDetail() {
  const { tones } = useTheme();
  const { title, dateText, timeText, type = '', operator = '', content = '' } = useParams<'LogDetail'>();
  const about = [
    dateText && timeText ? `${dateText} ${timeText}` : '',
    `指令来源: ${type}`,
    `操作人: ${operator}`,
  ];
  return (
    <Page title={title} scroll>
      <Text kind="extra" center color={tones.second} style={styles.about}>
        {about.join('\n')}
      </Text>
      <Text kind="row" style={styles.content}>
        {`    ${content}`}
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  about: { lineHeight: 26, paddingTop: 20 },
  content: { lineHeight: 28, padding: 20, whiteSpace: 'pre-wrap' } as object,
});
