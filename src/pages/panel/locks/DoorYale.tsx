import { View } from 'react-native';
import { text, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { DoorButton, DoorFacts, doorPage } from './DoorControls';

const door: PanelSpec<{ isOpen: number; alarm: string }> = {
  fields: { isOpen: whole('status'), alarm: text('AlarmDesc') },
  without: { AlarmDesc: '' },
  // A push with `status` and without `AlarmDesc` means that there is no alarm; other pushes don't change the alarm.
  push: (message, _, isOwn) => isOwn && ('status' in message ? { AlarmDesc: '', ...message } : message),
};

/** A lock that can be opened and closed, and reports its state itself. */
export default function DoorYale() {
  const panel = usePanel(door);
  const { isOpen, alarm } = panel.known;
  return (
    <Panel panel={panel}>
      <View style={doorPage}>
        <DoorFacts
          facts={[
            {
              icon: 'door_front',
              name: '门状态:',
              value: isOpen === undefined ? '-' : isOpen ? '开' : '关',
            },
            { name: '报警信息:', value: alarm ?? '', alarm: Boolean(alarm) },
          ]}
        />
        <DoorButton text="关锁" icon="lock" onPress={() => void panel.send({ status: 0 })} />
        <DoorButton text="开锁" icon="lock_open_right" onPress={() => void panel.send({ status: 1 })} />
      </View>
    </Panel>
  );
}
