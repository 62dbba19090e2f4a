/*
 * Lists automations as cards and makes an action out of the tapped one. The list request carries
 * the id of the automation being edited, and a tap goes through `pick`, which waits for the wheels
 * of `useResultChoice` before it calls `callBack` and closes two screens.
 */
import { StyleSheet } from 'react-native';
import { smartFaceHeight, SmartCardSkeleton, SmartFace } from '../../../components/cards/SmartCard';
import { ListView } from '../../../components/list/ListView';
import { readAll, useCloudList } from '../../../components/list/useCloudList';
import { ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import { Touchable } from '../../../components/Touchable';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { radius, space } from '../../../config/look';
import type { SmartRecord } from '../../../contract/smart/smart';
import { useTheme } from '../../../store/hooks';
import { useResultChoice } from './useResultChoice';

/** Picks an automation that another one switches on or off. */
export default function ExecuteSmart() {
  const { type = 2, intelligentId, callBack } = useParams<'ExecuteSmart'>();
  const { pop } = useNavigation();
  const choose = useResultChoice(type);
  // A new automation has the id 0, which goes out as null, as does an absent id.
  const list = useCloudList('smartExecuteList', () => ({ type, intelligentId: intelligentId || null }), {
    // Renamed to `id` so that it doesn't hide the route's `intelligentId`, which belongs to the
    // automation being edited.
    idOf: ({ intelligentId: id }) => id,
    read: readAll<SmartRecord>,
  });

  // The tapped automation's id goes out as `executeIntelligentId`, which keeps it apart from the
  // automation that will own the action. Without a choice from the wheels it returns before
  // `callBack`, and the list stays open.
  const pick = async (smart: SmartRecord) => {
    const chosen = await choose('停启用智能');
    if (!chosen) return;
    const { conditionIcon, nightConditionIcon } = smart;
    callBack?.({
      executeType: type,
      executeIntelligentId: smart.intelligentId,
      name: smart.intelligentName,
      icon: conditionIcon,
      dayIcon: conditionIcon,
      nightIcon: nightConditionIcon,
      ...chosen,
    });
    // Also closes the menu that led here.
    pop(2);
  };
  return (
    <Page backTitle="添加智能作为执行">
      <ListView
        list={list}
        rowHeight={(smart) => smartFaceHeight(smart)}
        gap={space.group}
        row={(smart) => <ExecuteSmartCard rowData={smart} callBack={() => void pick(smart)} />}
        skeleton={<SmartCardSkeleton />}
        skeletons={6}
        empty={<ListNoContent picture="noSmart" text="您还未添加智能" />}
      />
    </Page>
  );
}

/**
 * Takes its height from `smartFaceHeight`, the same function that gives the list its `rowHeight`.
 * Both must keep using it, or the cards no longer match the space reserved for them.
 */
function ExecuteSmartCard({ rowData, callBack }: { rowData: SmartRecord; callBack: () => void }) {
  const { colors, tones } = useTheme();
  return (
    <Touchable
      onPress={callBack}
      style={[styles.card, { height: smartFaceHeight(rowData), backgroundColor: colors.themeBg }, tones.card]}
    >
      <SmartFace smart={rowData} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card },
});
