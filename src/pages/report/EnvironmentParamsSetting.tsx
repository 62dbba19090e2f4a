/*
 * Offers the air readings of a house as rows to tick and saves the ticked ones. The ticks start
 * from the tags the caller passed in, while the rows come from the loaded answer; what is counted
 * and saved is the overlap of the two, in the order of the answer.
 */
import { useState } from 'react';
import { Rows, TickRow } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

const MOST = 2;

/** Chooses which air readings the Home tab shows. */
export default function EnvironmentParamsSetting() {
  const { houseId = '', monitorList = [], callBack } = useParams<'EnvironmentParamsSetting'>();
  const { pop } = useNavigation();
  const loaded = useAnswer('enviromentQuery', { type: 1, houseId }, { isEdited: true });
  // The passed list is read on the first render only; from then on the ticks live in this state,
  // which may also hold tags without a row.
  const [selectedTags, setSelectedTags] = useState(() => monitorList.map(({ tag }) => tag));
  // A row without its key can be neither shown as chosen nor saved.
  const paramsList = loaded.result?.filter(({ value }) => value) ?? [];
  // A reading that is no longer offered doesn't count towards `MOST`.
  const chosen = paramsList.filter(({ value }) => selectedTags.includes(value));

  // Removal is tested first, so a ticked row can be cleared even when the limit is reached. With
  // two offered readings ticked, a third tap shows the toast and changes nothing.
  const toggle = (tag: string) => {
    if (selectedTags.includes(tag)) setSelectedTags(selectedTags.filter((each) => each !== tag));
    else if (chosen.length >= MOST) Toast.show('最多只能选择两个属性');
    else setSelectedTags([...selectedTags, tag]);
  };

  return (
    <SavePage
      backTitle="参数配置"
      loaded={loaded}
      isEmpty={!paramsList.length}
      saveTo="enviromentEdit"
      change={() => ({ configs: chosen.map(({ value, name }) => ({ key: value, name })), houseId })}
      onSaved={() => {
        // The caller and the listeners of the house event are told while this screen is still
        // open; `pop` comes last and gets a count of 2.
        callBack?.();
        eventBus.emit(NotificationKeys.kHouseInfoNotification);
        Toast.show('设置成功');
        pop(2);
      }}
    >
      <Rows>
        {paramsList.map(({ name, value }) => (
          <TickRow key={value} label={name} on={selectedTags.includes(value)} onPress={() => toggle(value)} />
        ))}
      </Rows>
    </SavePage>
  );
}
