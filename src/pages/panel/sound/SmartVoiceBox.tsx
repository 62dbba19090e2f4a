/*
 * Shows a smart speaker with its picture and example phrases, and leads to its log and its place.
 * `usePanel` loads the state through the `speaker` spec, and the place is edited on a page of its
 * own. That page gets the present place as parameters and hands the saved one back through
 * `callBack`, which updates the panel first and then loads it again. The place can be opened once
 * the status is loaded.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { Card } from '../../../components/Card';
import { Row, Rows } from '../../../components/form/Rows';
import { list, text, texts, type Field } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { radius, space } from '../../../config/look';
import type { Id } from '../../../contract/call';
import { useLowerEdge } from '../../../native/screen/lowerEdge';
import { deviceWidth } from '../../../native/screen/screen';
import { useNavigation } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

interface Speaker {
  picture: string;
  phrase: string;
  examples: string[];
  /**
   * Kept in the type in which it came, see `id`. An empty text means that no floor is set.
   */
  floor: Id;
  floorText: string;
  roomIds: Id[];
}

/** An id, which goes back to the cloud as a number or text, just as it came. */
const id = (wire: string): Field<Id> => ({
  ...text(wire),
  // Tests the type and not the truth of the value, so 0 and an empty text count as ids. Null or an
  // object gives undefined.
  read: (raw) => (typeof raw === 'number' || typeof raw === 'string' ? raw : undefined),
  write: (value) => value,
});

const speaker: PanelSpec<Speaker> = {
  fields: {
    picture: text('multiRemark'),
    phrase: text('code'),
    examples: texts('commonStatement'),
    floor: id('floor'),
    floorText: text('floorText'),
    roomIds: list('roomIds'),
  },
  without: { floor: '', floorText: '', roomIds: [] },
  // Takes nothing from pushed messages, so the state changes through loading and through
  // `panel.set`.
  push: () => undefined,
};

/** A smart speaker: examples of what it understands, its log and its place. */
export default function SmartVoiceBox() {
  const panel = usePanel(speaker);
  // `place` is whatever remains: the floor, its text and the rooms. A field added to `Speaker`
  // ends up in it, and so in the parameters of the location page, unless it is taken out here.
  const { picture, phrase, examples, ...place } = panel.state;
  const { tones, isDark } = useTheme();
  const { push } = useNavigation();
  const edge = useLowerEdge();
  const deviceId = panel.device?.deviceId;
  // If the panel offers a retry, loading has failed and the message gives the reason. Otherwise
  // the status is still on its way.
  const openPlace = () => {
    // The speaker's place is not known yet, and would be overwritten unseen.
    if (!panel.isLoaded)
      return Toast.show(panel.retry ? (panel.reason ?? '网络错误,刷新重试') : '数据加载中，请稍后');
    // The location page calls `callBack` after the cloud has stored the place and before it closes
    // itself.
    push('SmartVoiceBoxLocation', {
      ...place,
      deviceId,
      callBack(saved) {
        // Whoever opens the page again before `reload()` is done must not save the former place.
        panel.set(saved);
        // Not awaited: the saved place is already on the screen, and the reload brings the cloud's
        // own version of it.
        void panel.reload();
      },
    });
  };
  return (
    <Panel panel={panel}>
      <ScrollArea contentContainerStyle={[styles.page, { paddingBottom: edge + 16 }]}>
        <View style={styles.stage}>
          <ItemPicture uri={picture} size={deviceWidth / 2} />
        </View>
        <Card style={styles.card}>
          <Text kind="row" bold>
            你可以对音箱说：{phrase}
          </Text>
          <View style={styles.examples}>
            {examples.map((example, index) => (
              <View key={index} style={[styles.example, { backgroundColor: isDark ? '#1C2740' : '#EAF0FF' }]}>
                <Text color={tones.link}>{example}</Text>
              </View>
            ))}
          </View>
        </Card>
        <Rows>
          <Row label="控制记录" onPress={() => push('SmartVoiceBoxLog', { deviceId, boxIcon: picture })} />
          <Row label="位置管理" onPress={openPlace} />
        </Rows>
      </ScrollArea>
    </Panel>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  stage: { flex: 1, minHeight: deviceWidth * 0.6, alignItems: 'center', justifyContent: 'center' },
  card: { marginHorizontal: space.page },
  examples: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
  example: { maxWidth: '100%', borderRadius: radius.alert, paddingHorizontal: 14, paddingVertical: 8 },
});
