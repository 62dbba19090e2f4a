/*
 * Draws a virtual remote whose keys send their number and can be renamed by holding them. Commands
 * and the key list go through the shared panel, while names are saved by a separate call, after
 * which the panel is reloaded. The screen itself remembers only which keys have been pressed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { usePanel } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { VirtualButtonRecord } from '../../../contract/protocoler/virtual';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { hasId } from '../../../utils/ids';
import { VirtualKeys, virtualRemote } from './VirtualKeys';

/** A remote whose keys have the colors that the cloud gives them. Holding a key renames it. */
export default function RemoteControl() {
  const panel = usePanel(virtualRemote);
  const { push, closeAbove } = useNavigation();
  const { colors } = useTheme();
  // Ids are added on a press and not removed, so bold text means pressed at least once since
  // opening, not that the command succeeded. A repeated id changes nothing in the look.
  const [pressed, setPressed] = useState<Id[]>([]);

  const press = ({ id, number }: VirtualButtonRecord) => {
    void panel.send({ number });
    setPressed((before) => [...before, id]);
  };
  // Three identifiers are in play: `number` goes out with a command, `id` marks the pressed key,
  // and `buttonId` names the key that gets the alias.
  const rename = ({ buttonId, name = '', primitiveName = '' }: VirtualButtonRecord) => {
    // The name screen closes before the call, so the user does not wait there. After a failure the
    // list is not reloaded and the old name stays.
    const save = async (alias: string) => {
      closeAbove();
      if ((await callCloud('virtualButtonName', { buttonId, name: alias })).ok) void panel.reload();
    };
    push('ReName', {
      title: '设置别名',
      name: String(name),
      subTips: `按钮原始名: ${primitiveName}`,
      isAllowEmpty: true,
      callBack: (alias) => void save(alias),
    });
  };
  return (
    <VirtualKeys
      panel={panel}
      draw={(key) => {
        const isPressed = hasId(pressed, key.id);
        // The text may be unreadable if only one of its two colors is given.
        const [background, color] =
          key.bgcolor && key.color ? [key.bgcolor, key.color] : [colors.themeBg, colors.themeText];
        return (
          <Touchable
            onPress={() => press(key)}
            onLongPress={() => rename(key)}
            style={[styles.key, { backgroundColor: background }]}
          >
            <Text bold={isPressed} center numberOfLines={2} color={color} style={isPressed && styles.pressed}>
              {key.name}
            </Text>
          </Touchable>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  key: { height: 55, borderRadius: 14, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  pressed: { fontSize: 18, lineHeight: 22 },
});
