import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { LocalStorageKeys, NotificationKeys } from '../../config/constants';
import { keyValueStore } from '../../native/keyValueStore';
import { heardAhead } from '../../network/callCloud';
import type { HouseSummaryRecord } from '../../contract/house/home';
import { enterHouse } from '../../store/updateUserInfo';
import { useEvent } from '../../utils/eventBus';
import { openOverlay, OVERLAY_EXIT, Toast } from '../../utils/overlays';
import { EnergyReportDialog } from './EnergyReportDialog';
import { refreshAllInfos } from '../../utils/refreshAllInfos';
import type { HouseAlerts } from './houseAlerts';
import type { OutsideWays } from './outsideWays';
import { summaryOf } from './houseSummary';

function canRead(record: HouseSummaryRecord): boolean {
  try {
    return Boolean(summaryOf(record));
  } catch {
    return false;
  }
}

/** The current house. Its energy report and the form for a first house wait until the dashboard is in front. */
export function useHouse({ newMemberJoin, inTurn }: HouseAlerts, { navigate }: OutsideWays) {
  const { closeAbove } = useNavigation();
  const isHere = useIsFocused();
  const [known, setKnown] = useState(() => {
    const heard = heardAhead('houseInfo', {});
    return heard && canRead(heard) ? heard : undefined;
  });
  const house = known && summaryOf(known);
  /** Known before the rest of a house that the person has chosen. */
  const [name, setName] = useState(house?.name);
  const [isHomeless, setHomeless] = useState(false);
  const [report, setReport] = useState<string>();
  /**
   * The report that was opened last. The person may have closed it, so only pulling the page down opens it again: other
   * answers come after refusals, too.
   */
  const opened = useRef<string>(undefined);

  const take = (record: HouseSummaryRecord | undefined) => {
    if (record && !canRead(record)) {
      Toast.show('网络错误');
      return;
    }
    setKnown(record);
    setName(record?.name);
    // While the person was to make a first house, somebody has added them to one: closes the form.
    if (isHomeless && record) closeAbove();
    setHomeless(!record);
    enterHouse(record?.id);
    if (!record) return;
    void keyValueStore.setItem(LocalStorageKeys.kHouseId, String(record.id));
    for (const { type, message } of record.alert ?? []) if (type === 'join_house') newMemberJoin(message);
    const { id, hasEnergyPush, energyPushTitle = '' } = record;
    const ready = hasEnergyPush ? id + energyPushTitle : undefined;
    if (!ready) setReport(undefined);
    else if (ready !== opened.current) setReport(energyPushTitle);
    opened.current = ready;
  };
  const { status, change, reload } = useAnswer('houseInfo', {}, { onAnswer: take });
  useEvent(NotificationKeys.kOtherHouseNotification, (name) => {
    setKnown(undefined);
    setName(name);
    setReport(undefined);
    opened.current = undefined;
    // Otherwise the form for a first house would open again until the answer.
    setHomeless(false);
  });
  useEvent(NotificationKeys.kHouseInfoNotification, (change) => {
    if (change?.isPulled) opened.current = undefined;
    reload();
  });
  useEvent(NotificationKeys.DeviceChangeNotification, reload);

  const mustCreate = isHomeless && isHere;
  const createHouse = useEffectEvent(() => navigate('AddHouse', { force: true, callBack: refreshAllInfos }));
  useEffect(() => {
    if (mustCreate) createHouse();
  }, [mustCreate]);

  const hasReport = report !== undefined && isHere;
  const openReport = useEffectEvent(() =>
    openOverlay('view', {
      render: (close) => (
        <EnergyReportDialog
          title={report ?? ''}
          onClose={() => close(true)}
          onPress={() => house && navigate('ElectricityReport', { houseId: house.id })}
        />
      ),
    }),
  );
  useEffect(() => {
    if (!hasReport) return;
    let dialog: ReturnType<typeof openReport> | undefined;
    let isLeft = false;
    inTurn(async () => {
      // The alert before may have opened another screen.
      await new Promise((resolve) => setTimeout(resolve, OVERLAY_EXIT));
      if (isLeft) return;
      dialog = openReport();
      // A report that was closed by leaving the dashboard opens again when the person is back.
      if ((await dialog.answer) || !isLeft) setReport(undefined);
    });
    return () => {
      isLeft = true;
      dialog?.close();
    };
  }, [hasReport, inTurn]);

  return {
    house,
    name,
    /** Also true without a house, since the form for a first house is about to cover the dashboard. */
    isLoading: !house && (status === 'loading' || isHomeless),
    updateEnergyDay: (totalEnergyDay: number) => {
      const measured = <House,>(house: House) => house && { ...house, totalEnergyDay };
      change(measured);
      setKnown(measured);
    },
  };
}
