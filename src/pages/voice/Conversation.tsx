/*
 * Draws the exchange with the voice assistant as a scrolling column of questions and replies. All
 * of its data comes from `assistant`, and it keeps no state apart from a handle on the scroll
 * view. Taps go back out: a question to `setLine` for editing, the stop button to `hush`, and the
 * feedback link to `onFeedback` with the reply it belongs to.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import type { SpeechReply } from '../../contract/voice/speech';
import { belowField } from '../../native/touch/belowField';
import { useTheme } from '../../store/hooks';
import { isSet } from '../../utils/json';
import type { Assistant } from './useAssistant';

interface Props {
  assistant: Assistant;
  /**
   * Receives the whole reply, so the caller knows which exchange the feedback is about.
   */
  onFeedback: (reply: SpeechReply) => void;
}

/** The questions, at the right, and the answers. */
export function Conversation({ assistant, onFeedback }: Props) {
  const { isDark } = useTheme();
  const { replies, settings, isPlaying, hush, setLine } = assistant;
  // Used to scroll to the end whenever the content changes size, which keeps the newest reply in
  // view as it arrives or grows.
  const list = useRef<ScrollView>(null);
  // Stopping is offered only while something plays and the setting for spoken replies is on. Until
  // the settings have loaded, `result` is undefined and is passed on as such. The button then
  // appears under the last reply alone, while the feedback link is under each one, even one with
  // neither question nor answer text.
  const canStop = isPlaying && isSet(settings.result?.isSpeechBroadcast);
  return (
    <ScrollView
      ref={list}
      {...belowField}
      style={styles.list}
      contentContainerStyle={styles.content}
      onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
    >
      {replies.map((reply, index) => (
        <View key={index} style={styles.block}>
          {reply.input ? (
            <Touchable onPress={() => setLine({ text: reply.input!, isOpen: true })} style={styles.question}>
              <View style={[styles.bubble, styles.asked]}>
                <Text kind="row" color="#FFFFFF">
                  {reply.input}
                </Text>
              </View>
              <Hint text="轻点以编辑" />
            </Touchable>
          ) : null}
          {reply.say ? (
            <View style={[styles.bubble, styles.said, { backgroundColor: isDark ? '#2B3873' : '#FFFFFF' }]}>
              <Text kind="row" accessibilityLiveRegion="polite">
                {reply.say}
              </Text>
            </View>
          ) : null}
          <View style={styles.below}>
            <Touchable onPress={() => onFeedback(reply)} hitSlop={8}>
              <Hint text="问题反馈" />
            </Touchable>
            {canStop && index === replies.length - 1 && (
              <Touchable onPress={hush} style={styles.stop}>
                <Icon name="stop" size={18} color="#FFFFFF" filled />
                <Text kind="extra" bold color="#FFFFFF">
                  停止播放
                </Text>
              </Touchable>
            )}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Shared by the text and the arrow of a hint, so that both look equally faint.
 */
const faint = 'rgba(255,255,255,0.65)';

/**
 * Only draws a caption with an arrow. The tap belongs to the `Touchable` around it, so a hint
 * placed outside one does nothing.
 */
const Hint = ({ text }: { text: string }) => (
  <View style={styles.hint}>
    <Text kind="caption" color={faint}>
      {text}
    </Text>
    <Icon name="chevron_right" size={14} color={faint} />
  </View>
);

/**
 * The row under a reply has a `minHeight` of 32, the height of the stop button, so it does not
 * grow when the button appears; a change of height would also set off a scroll to the end. Its
 * negative margin of 8 takes the gap of 14 in the block down to 6, which keeps the links close to
 * their reply. The one small corner of a bubble marks its side: right for a question, left for an
 * answer.
 */
const styles = StyleSheet.create({
  list: { flex: 1, marginTop: 12 },
  content: { gap: 24, paddingHorizontal: space.page, paddingBottom: 4 },
  block: { alignItems: 'flex-start', gap: 14 },
  question: { maxWidth: '90%', alignSelf: 'flex-end', alignItems: 'flex-end', gap: 6 },
  bubble: { borderRadius: 18, paddingHorizontal: 16, paddingVertical: 13 },
  asked: { borderBottomRightRadius: 4, backgroundColor: 'rgba(255,255,255,0.16)' },
  said: { maxWidth: '90%', borderBottomLeftRadius: 4 },
  below: {
    minWidth: '90%',
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: -8,
  },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  stop: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 16,
    paddingHorizontal: 14,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});
