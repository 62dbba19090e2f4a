import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Page } from './Page';
import { Text } from '../Text';

interface Props {
  title?: string;
  /** Lines above the text, such as the time and the author. */
  about: string[];
  content?: string;
}

/** Shows one entry of a list with its full text. */
export function TextPage({ title, about, content = '' }: Props) {
  const { tones } = useTheme();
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
  about: { lineHeight: 26, paddingTop: 20, paddingHorizontal: 20 },
  content: { lineHeight: 28, padding: 20 },
});
