import { StyleSheet } from 'react-native';
import { Card } from '../../../components/Card';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useNavigation';
import { space } from '../../../config/look';
import { useTheme } from '../../../store/hooks';

function Fact({ title, heading, line }: { title: string; heading?: string; line: string }) {
  const { tones } = useTheme();
  return (
    <Page backTitle={title} scroll>
      <Card style={styles.card}>
        <Text kind="row" bold>
          {heading}
        </Text>
        <Text selectable color={tones.second}>
          {line}
        </Text>
      </Card>
    </Page>
  );
}

export function Producer() {
  const { name, producerName = '' } = useParams<'ControllerSetting_Producer'>();
  return <Fact title="生产商" heading={name} line={`生产商：${producerName}`} />;
}

export function Mac() {
  const { mac = '' } = useParams<'ControllerSetting_Mac'>();
  return <Fact title="MAC" heading="Mac地址" line={mac} />;
}

const styles = StyleSheet.create({ card: { gap: 8, marginHorizontal: space.page, marginTop: space.group } });
