import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { motion, radius } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { airy } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

interface Props {
  isOffline: boolean;
  /** Given while the device's state is unknown, since it couldn't be loaded. */
  onRetry?: () => void;
}

/** Says below a panel's header why the panel may be wrong. What is below gives way, so that nothing is covered. */
export function PanelNotice({ isOffline, onRetry }: Props) {
  const { tones } = useTheme();
  const isShown = isOffline || onRetry !== undefined;
  // The room stays when the notice goes: controls must not move away under somebody who taps them again.
  const [hasRoom, setRoom] = useState(isShown);
  if (isShown && !hasRoom) setRoom(true);
  const pill = (
    <View style={[styles.pill, { backgroundColor: tones.notice, borderColor: `${tones.noticeText}66` }]}>
      <Icon name={isOffline ? 'cloud_off' : 'refresh'} size={18} color={tones.noticeText} />
      <Text kind="extra" bold color={tones.noticeText}>
        {isOffline ? '设备离线' : '状态获取失败'}
        {onRetry && '，点击重试'}
      </Text>
    </View>
  );
  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      style={[
        styles.room,
        { height: hasRoom ? height : 0, transitionProperty: 'height', transitionDuration: motion.enter },
      ]}
    >
      {isShown && (onRetry ? <Touchable onPress={onRetry}>{pill}</Touchable> : pill)}
    </Animated.View>
  );
}

const height = 40 + airy(8);

const styles = StyleSheet.create({
  // Above the layer that removes the colors.
  room: { zIndex: 1, alignItems: 'center', overflow: 'hidden' },
  pill: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginTop: 8,
    marginBottom: airy(8),
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: radius.round,
  },
});
