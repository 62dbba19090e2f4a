/*
 * Lets the user tick several devices for one panel key and saves them together. The cloud list
 * supplies the candidates, the ticked ids are held here, and saving sends them as one text. The
 * success callback shows a message, informs the opening screen and then closes this one.
 */
import { useState } from 'react';
import { useCloudList } from '../../components/list/useCloudList';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { TickList } from '../../components/places/TickList';
import type { Id } from '../../contract/call';
import type { KeyLoad } from '../../contract/switchPanel/wallKey';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { isSet } from '../../utils/json';
import { Toast } from '../../utils/overlays';

/** Chooses the devices that a key of a Zigbee panel switches together. */
export default function ZigbeePanelBindDevice() {
  const { title, buttonId = '', callBack } = useParams<'ZigbeePanelBindDevice'>();
  const { pop } = useNavigation();
  const { tones } = useTheme();
  // Starts empty, so devices bound before are not ticked when the screen opens.
  const [chosen, setChosen] = useState<Id[]>([]);
  // The answer is treated as a single page; a missing answer or a missing ledList gives an empty
  // list instead of an error.
  const list = useCloudList('zigbeeBtnList', () => ({ panelButtonId: buttonId }), {
    idOf: ({ id }: KeyLoad) => id,
    read: ({ ledList = [] } = {}) => ({ rows: ledList, pages: 1 }),
  });
  const bind = useSave('bindingZigbeeScenePanel', () => {
    Toast.show('绑定成功');
    callBack?.();
    pop();
  });
  // An empty choice is stopped here with a message. Otherwise the ids are joined in the order of
  // `chosen`: [4, 9] is sent as "4,9".
  const save = () => {
    if (!chosen.length) return Toast.show('请选择一个设备绑定');
    void bind({ id: buttonId, ids: chosen.join(',') });
  };
  return (
    <Page backTitle={title} buttonArrays={[{ text: '保存', tintColor: tones.link, onPress: save }]}>
      <TickList
        list={list}
        look={({ id, name, floor, floorText, roomName }) => ({
          id,
          name,
          place: isSet(floor) && roomName ? `${floorText ?? ''} ${roomName}` : undefined,
        })}
        chosen={chosen}
        onChange={setChosen}
        none="暂无设备"
      />
    </Page>
  );
}
