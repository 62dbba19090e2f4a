/*
 * Puts the voice page together around one assistant, which holds the conversation, the recording,
 * the typed line and the area. The microphone, the text field and the list of answers all get this
 * same object, so a change made by one shows in the others. Opening the settings and the examples
 * is left to the caller, which lets the page work both as a screen and as an overlay.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import type { SpeechArea } from '../../contract/voice/speech';
import { numberOf } from '../../utils/json';
import { openSheet } from './openSheet';
import { Conversation } from './Conversation';
import type { SettingCallbacks } from './SettingsPage';
import { Listening } from './Listening';
import { Microphone, MICROPHONE, MICROPHONE_BELOW } from './Microphone';
import { NightPage } from './NightPage';
import { TextCommand } from './TextCommand';
import { useAssistant } from './useAssistant';
import { VoiceFeedbackSheet } from './VoiceFeedbackSheet';

/**
 * The caller owns the signal and has to abort it on closing. The assistant and the feedback sheet
 * both depend on it to stop.
 */
interface Props {
  /** Aborted as soon as the page closes, while it still slides away. */
  left: AbortSignal;
  close: () => void;
  openSettings: (callbacks: SettingCallbacks) => void;
  openExamples: () => void;
}

/**
 * Without a floor number the area is called '整屋'. A floorText of '2楼' with the rooms '卧室' gives
 * '2楼（ 卧室 ）', and without rooms just '2楼'. The page calls this only when the area is ready, so no
 * false '整屋' shows while it loads.
 */
function areaText({ floorName, floorText = '', areaNames }: SpeechArea) {
  const floor = numberOf(floorName) ? floorText : '整屋';
  return areaNames ? `${floor}（ ${areaNames} ）` : floor;
}

/** Takes spoken or typed commands for the house, and shows the answers. */
export function VoiceControl({ left, close, openSettings, openExamples }: Props) {
  const assistant = useAssistant(left, close);
  const { area, settings, isListening, line, setLine } = assistant;

  // Saved rooms and turned switches come back through these callbacks. Reloading by way of the
  // assistant also marks the area as unknown, so a command sent in between fetches it anew.
  const setUp = () => openSettings({ callBack: assistant.reloadArea, broadCastCallBack: settings.reload });
  // The order in the footer matters, as later children are drawn on top: the microphone stays
  // visible and can be released above the listening veil, while the text field covers the
  // microphone too.
  return (
    <NightPage
      backTitle="语音控制"
      onBack={close}
      buttonArrays={[{ text: '设置', onPress: setUp }]}
      // In the footer, so that it can cover the whole page.
      footer={
        <>
          {isListening && <Listening getLoudness={assistant.getLoudness} />}
          <Microphone assistant={assistant} />
          {line.isOpen && <TextCommand assistant={assistant} />}
        </>
      }
    >
      <Text kind="extra" color={pale} style={styles.tip}>
        按住话筒说话，说完后松开即可!
      </Text>
      <Touchable onPress={setUp} style={styles.area}>
        <Text kind="extra" numberOfLines={2} color="#FFFFFF" style={styles.areaText}>
          <Text kind="extra" color={pale}>
            {'当前控制区域:  '}
          </Text>
          {area.status === 'ready' && areaText(area.result ?? {})}
        </Text>
        <Icon name="chevron_right" size={20} color="#FFFFFF" />
      </Touchable>
      <Conversation
        assistant={assistant}
        onFeedback={(reply) =>
          void openSheet(left, {
            // The sheet hangs on the page's signal, so it closes along with the page even if
            // nobody has answered it.
            render: (closeSheet) => <VoiceFeedbackSheet selectVal={reply} callBack={() => closeSheet()} />,
          })
        }
      />
      <View style={styles.foot}>
        <RoundButton label="输入文字" icon="keyboard" onPress={() => setLine({ text: '', isOpen: true })} />
        <RoundButton label="怎么说" icon="question_mark" onPress={openExamples} />
      </View>
    </NightPage>
  );
}

interface RoundButtonProps {
  label: string;
  icon: IconName;
  onPress: () => void;
}

/**
 * Only the icon is drawn inside; the label and the press handler go on to Touchable.
 */
const RoundButton = ({ icon, ...rest }: RoundButtonProps) => (
  <Touchable {...rest} style={styles.button}>
    <Icon name={icon} size={26} color="#FFFFFF" />
  </Touchable>
);

/**
 * Declared below its use, which works because the components read it only when they render, after
 * the whole module has run.
 */
const pale = 'rgba(255,255,255,0.7)';

/**
 * The foot has the height and the bottom distance of the microphone, which floats in the footer.
 * So the two round buttons line up with it, and the space between them leaves room for it.
 */
const styles = StyleSheet.create({
  tip: { marginHorizontal: space.page, marginTop: 4 },
  area: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: space.page,
    marginTop: 8,
    borderRadius: 22,
    paddingLeft: 16,
    paddingRight: 10,
    paddingVertical: 8,
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  areaText: { flex: 1 },
  foot: {
    height: MICROPHONE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 40,
    marginTop: 12,
    marginBottom: MICROPHONE_BELOW,
  },
  button: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: 'rgba(255,255,255,0.18)',
  },
});
