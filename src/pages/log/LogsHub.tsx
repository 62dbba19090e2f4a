/*
 * Shows the log of scenes, devices or automations, with tabs to switch between them unless the
 * route fixes the type. The type goes into the query of `useLog` and also shapes the texts, so the
 * height and the row both depend on it.
 */
import { useState } from 'react';
import { logHeight, LogList, LogRow } from './LogList';
import { logTexts, useLog } from './useLog';
import { Page } from '../../components/page/Page';
import { HeaderTabs } from '../../components/page/PageTabs';
import { useParams } from '../../navigation/useNavigation';
import type { LogType } from '../../contract/message/logs';

/**
 * Matches `names` by position: place 0 is type 2 and 场景, so both arrays must change together.
 */
const kinds: LogType[] = [2, 1, 3];
const names = ['场景', '设备', '智能'];

/** What the scenes, devices and automations of the house did, or one of them alone. */
export default function LogsHub() {
  const { title = '日志', type: only, businessId } = useParams<'LogsHub'>();
  const [chosen, setChosen] = useState<LogType>(2);
  const type = only ?? chosen;
  // While this list is loading, a press on a tab is ignored, so the type doesn't change in the
  // middle of the first load.
  const list = useLog({ type, businessId, isShowTimer: false });
  return (
    <Page title={title} hiddenBorder>
      {!only && (
        <HeaderTabs
          names={names}
          chosen={kinds.indexOf(type)}
          onChoose={(position) => list.status !== 'loading' && setChosen(kinds[position]!)}
        />
      )}
      <LogList
        list={list}
        rowHeight={(entry) => logHeight(logTexts(entry, type))}
        row={(entry) => <LogRow entry={entry} texts={logTexts(entry, type)} />}
      />
    </Page>
  );
}
