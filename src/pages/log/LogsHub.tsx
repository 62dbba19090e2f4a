import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LogList, logRowHeight, LogRow } from './LogList';
import { logTexts, useLog } from './useLog';
import { Page } from '../../components/page/Page';
import { Tabs } from '../../components/Tabs';
import { useParams } from '../../navigation/useNavigation';
import type { LogType } from '../../contract/message/logs';
import { useTheme } from '../../store/hooks';

const kinds: LogType[] = [2, 1, 3];
const names = ['场景', '设备', '智能'];

/** What the scenes, devices and automations of the house did, or one of them alone. */
export default function LogsHub() {
  const { colors } = useTheme();
  const { title = '日志', type: only, businessId } = useParams<'LogsHub'>();
  const [chosen, setChosen] = useState<LogType>(2);
  const type = only ?? chosen;
  const list = useLog({ type, businessId, isShowTimer: false });
  return (
    <Page title={title} hiddenBorder>
      {!only && (
        <View style={[styles.tabs, { backgroundColor: colors.themeBg }]}>
          <Tabs
            names={names}
            chosen={kinds.indexOf(type)}
            mark="line"
            onChoose={(position) => list.status !== 'loading' && setChosen(kinds[position]!)}
          />
        </View>
      )}
      <LogList
        list={list}
        rowHeight={logRowHeight}
        row={(entry) => <LogRow entry={entry} texts={logTexts(entry, type)} />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ tabs: { height: 40 } });
