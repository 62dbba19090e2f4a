/*
 * Shows the log of one device or scene and, for a Zigbee panel, lets it be narrowed to a single
 * key. The page holds the chosen key, whose id takes the place of the panel's in the query of
 * `useLog`. The filter fetches the keys on a press and keeps them for later ones.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { logHeight, LogList, LogRow } from './LogList';
import { logTexts, useLog } from './useLog';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { LogEntry } from '../../contract/message/logs';
import type { PanelKey } from '../../contract/switchPanel/wallKey';
import { useTheme } from '../../store/hooks';
import { chooseOne } from '../../utils/choose';
import { Toast } from '../../utils/overlays';

/**
 * Both the row and its height take their texts from here, so what is measured is what is drawn.
 * The memo replaces the content of `logTexts`, and an entry without one has an empty content.
 */
const textsOf = (entry: LogEntry) => ({ ...logTexts(entry), content: entry.memo ?? '' });

/** What a device or a scene did, day by day. */
export default function DeviceLog() {
  const { businessId, type = 1, name = '', attributeType } = useParams<'Setting_Log'>();
  const [key, setKey] = useState<PanelKey>();
  // For panel 5 the query asks for 5 until key 51 is chosen, then for 51.
  const list = useLog({ businessId: key?.id ?? businessId, type, isShowTimer: false });
  return (
    <Page backTitle={`${name}日志`} hiddenBorder>
      {attributeType === 'zigbee-panel' && <KeyFilter panel={businessId} chosen={key} onChoose={setKey} />}
      <LogList
        list={list}
        rowHeight={(entry) => logHeight(textsOf(entry))}
        row={(entry) => <LogRow entry={entry} texts={textsOf(entry)} />}
      />
    </Page>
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
  // Stays undefined until keys have come, so a failed or empty answer is asked for again by the
  // next press.
  const [known, setKnown] = useState<PanelKey[]>();

  const choose = async () => {
    let keys = known;
    if (!keys) {
      const answer = await callCloud(
        'getCurrentZigbeePanelButtonList',
        { id: panel },
        { spinner: true, whenLeft: 'end' },
      );
      if (!answer.ok) return;
      keys = answer.result?.ledList;
      if (!keys?.length) return Toast.show('暂无按键数据');
      setKnown(keys);
    }
    // The dialog deals in ids, which are turned back into the whole key below, as the page needs
    // the name too.
    const entries = keys.map(({ id, name }) => ({ text: name, value: id }));
    const chosenId = await chooseOne('选择按键', entries, chosen?.id);
    const key = keys.find(({ id }) => id === chosenId);
    // Without a match, as when nothing was chosen, the filter stays as it is.
    if (key) onChoose(key);
  };
  return (
    <Touchable onPress={() => void choose()} style={[styles.filter, { backgroundColor: colors.themeBg }]}>
      <Text numberOfLines={1}>{chosen?.name ?? '全部按键'}</Text>
      <Icon name="keyboard_arrow_down" size={18} color={tones.second} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  filter: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: space.page },
});
