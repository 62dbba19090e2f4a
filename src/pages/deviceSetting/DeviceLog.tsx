/*
 * Draws a paged log with a heading wherever the date changes, and opens a detail page for a tapped
 * entry. The route's parameters say whose log is asked for. With a zigbee panel, a filter above
 * the list can put the id of one key in place of the panel's. The chosen key is state of the page,
 * so the filter merely reports a choice and the page builds its request from it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/listStates';
import { Page } from '../../components/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../components/useNavigation';
import { ImagesDark, ImagesLight } from '../../config/images';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { LogEntry, PanelKey } from '../../network/contract/logs';
import { useTheme } from '../../store/hooks';
import { chooseOne } from '../../utils/choose';
import { Toast } from '../../utils/overlays';

/** "场景: 晚安": two texts, of which the second may be missing. */
const joinTexts = (first = '', between: string, second?: string) =>
  second ? `${first}${between}${second}` : first;

/** What a device or a scene did, day by day. */
export default function DeviceLog() {
  const { isDark } = useTheme();
  const { businessId, type = 1, name = '', attributeType } = useParams<'Setting_Log'>();
  const [key, setKey] = useState<PanelKey>();
  // The key's id replaces the panel's in the request, so the cloud does the narrowing and loaded
  // rows are not sifted here. An answer without rows is read as an empty list.
  const list = useCloudList(
    'logsList',
    (page) => ({ businessId: key?.id ?? businessId, type, page, isShowTimer: false }),
    { read: (rows: LogEntry[] = []) => ({ rows }) },
  );
  // A heading appears where the date differs from that of the entry before, so the entries of one
  // day have to follow each other. The first entry has none before it and gets a heading, too.
  return (
    <Page backTitle={`${name}日志`} hiddenBorder>
      {attributeType === 'zigbee-panel' && <KeyFilter panel={businessId} chosen={key} onChoose={setKey} />}
      <ListView
        list={list}
        joined={space.page}
        stickyHeadings
        heading={({ date, week }, before) => date !== before?.date && <Day date={date} week={week} />}
        row={(entry) => <LogRow entry={entry} />}
        skeleton={<ItemSkeleton columns={1} height={70} picture={0} />}
        empty={<ListNoContent img={(isDark ? ImagesDark : ImagesLight).noLog} text="暂无日志" />}
      />
    </Page>
  );
}

/**
 * Has a background of its own because the headings stick: rows scroll beneath them and would
 * otherwise show through.
 */
function Day({ date, week }: Pick<LogEntry, 'date' | 'week'>) {
  const { colors, tones } = useTheme();
  return (
    <View style={[styles.day, { backgroundColor: colors.themeBaseBg }]}>
      <Text role="heading" kind="row" bold>
        {date}
      </Text>
      <Text kind="extra" color={tones.second}>
        {week}
      </Text>
    </View>
  );
}

function LogRow({ entry }: { entry: LogEntry }) {
  const { tones } = useTheme();
  const { push } = useNavigation();
  const { name = '', memo = '', time = '', date } = entry;
  const source = joinTexts(entry.sourceName, ': ', entry.sourceBusinessName);
  // Without a mobile number the operator's name stands alone, without the dash. With neither, the
  // text is empty and the row leaves its place blank.
  const operator = joinTexts(entry.operator, '-', entry.operatorMobile);
  // Passes finished texts on, so the detail page needs no second request for them. The operator
  // falls back with || and not ??, since joinTexts gives an empty text, not undefined, when there
  // is nobody to name.
  const open = () =>
    push('LogDetail', {
      title: `${name}日志详情`,
      content: memo,
      timeText: time,
      dateText: date,
      type: source,
      operator: operator || '无',
    });
  return (
    <Touchable onPress={open} style={styles.entry}>
      <View style={styles.line}>
        <Text kind="row" numberOfLines={1} style={styles.first}>
          {memo}
        </Text>
        <Text color={tones.second}>{time}</Text>
      </View>
      <View style={styles.line}>
        <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.first}>
          {source}
        </Text>
        <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.operator}>
          {operator}
        </Text>
      </View>
    </Touchable>
  );
}

interface FilterProps {
  panel: PanelKey['id'] | undefined;
  chosen?: PanelKey;
  onChoose: (key: PanelKey) => void;
}

/** Narrows the log of a panel to one of its keys. */
function KeyFilter({ panel, chosen, onChoose }: FilterProps) {
  const { colors, tones } = useTheme();
  // The keys of the panel, kept while the filter is mounted, so later taps open the choice without
  // asking the cloud. A failed or empty answer is not kept, and the next tap asks again.
  const [known, setKnown] = useState<PanelKey[]>();

  const choose = async () => {
    // Works on a local variable because setKnown takes effect with the next render, while the keys
    // are needed further down in this same run.
    let keys = known;
    if (!keys) {
      const answer = await callCloud('getCurrentZigbeePanelButtonList', { id: panel }, { spinner: true });
      if (!answer.ok) return;
      keys = answer.result?.ledList;
      if (!keys?.length) return Toast.show('暂无按键数据');
      setKnown(keys);
    }
    const entries = keys.map(({ id, name }) => ({ text: name, value: id }));
    const chosenId = await chooseOne('选择按键', entries, chosen?.id);
    // If the choice gives no id of a known key, nothing is reported and the log stays as it was.
    const key = keys.find(({ id }) => id === chosenId);
    if (key) onChoose(key);
  };
  return (
    <Touchable onPress={() => void choose()} style={[styles.filter, { backgroundColor: colors.themeBg }]}>
      <Text numberOfLines={1}>{chosen?.name ?? '全部按键'}</Text>
      <Icon name="keyboard_arrow_down" size={18} color={tones.second} />
    </Touchable>
  );
}

/**
 * An entry is 70 high, like the skeleton, so the list does not jump when rows replace it. In the
 * lower line the source shrinks first, while the operator keeps its width up to 60%.
 */
const styles = StyleSheet.create({
  filter: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: space.page },
  day: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  entry: { height: 70, justifyContent: 'center', gap: 2, paddingHorizontal: space.page },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  first: { flexShrink: 1 },
  operator: { flexShrink: 0, maxWidth: '60%' },
});
