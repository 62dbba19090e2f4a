import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Page } from './Page';
import { Text } from '../Text';

interface Props {
  title?: string;
  /** Lines that say when it was and who did it. */
  about: string[];
  content?: string;
}

/** One entry of a list alone, with all of its text. */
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
