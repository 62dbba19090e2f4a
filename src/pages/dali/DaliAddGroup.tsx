import { useState } from 'react';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import { FieldRow, Row, Rows } from '../../components/form/Rows';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import type { ChosenRoom } from '../../navigation/routes';
import { chooseOne } from '../../utils/choose';
import { Toast } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';

const types = [{ text: '灯光组', value: 1 }];

export default function DaliAddGroup() {
  const { push, replace, pop } = useNavigation();
  const { getwayData = { id: '', name: '' }, title, callBack } = useParams<'DaliAddGroup'>();
  const [groupName, setName] = useState('');
  const [type, setType] = useState(types[0]);
  const [room, setRoom] = useState<ChosenRoom>();

  const create = useSave('daliGroupEdit', (_, deviceId) => {
    callBack?.();
    if (deviceId === undefined) pop();
    else replace('DaliGroupAddDevice', { getwayData, groupData: { deviceId } });
  });
  const next = () => {
    if (!groupName) return Toast.show('请填写分组名称');
    void create({ parentId: getwayData.id, groupName, groupType: type.value, roomId: room?.id ?? null });
  };
  const chooseType = async () => {
    const chosen = await chooseOne('分组类型', types, type.value);
    setType(types.find(({ value }) => value === chosen) ?? type);
  };
  return (
    <Page backTitle={title} scroll footer={<FootButton isFooter text="下一步" onPress={next} />}>
      <Rows>
        <FieldRow label="分组名称" value={groupName} onChangeText={setName} placeholder="请输入名称" />
        <Row label="分组类型" value={type.text} onPress={() => void chooseType()} />
        <Row
          label="选择房间"
          value={room && placeText(room.floorText, room.name)}
          onPress={() => push('Setting_Room', { callBack: setRoom })}
        />
      </Rows>
    </Page>
  );
}
