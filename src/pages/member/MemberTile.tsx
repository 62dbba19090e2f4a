/*
 * Draws one member as a tile whose upper part opens the member and whose two round buttons delete
 * or set up. Whether access holds at this moment decides the colors and the mark 已停用, but the
 * buttons work either way. The flag reader isOn also serves the other member screens.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Avatar } from '../../components/Avatar';
import { Figure, Text } from '../../components/Text';
import { Touchable, type TouchableProps } from '../../components/Touchable';
import { radius } from '../../config/look';
import type { Flag } from '../../contract/call';
import type { MemberRecord } from '../../contract/house/member';
import { useTheme } from '../../store/hooks';
import { typeText } from './memberRows';

/**
 * The tile's style and the list in Member both use this height, so the list can count on it for
 * its rows.
 */
export const MEMBER_HEIGHT = 208;

/** Undefined when the cloud doesn't send the flag. */
export const isOn = (flag?: Flag) => (flag === undefined ? undefined : Number(flag) === 1);

/**
 * Both ends belong to the period: with start 1000 and end 2000, the member is active at 2000 but
 * not at 2001. An absent time sets no limit, and an absent flag counts as enabled, because only an
 * explicit off gives false.
 */
const isInEffect = ({ isEnabled, startTime = 0, endTime = Infinity }: MemberRecord, now = Date.now()) =>
  isOn(isEnabled) !== false && now >= Number(startTime) && now <= Number(endTime);

interface Props {
  member: MemberRecord;
  onPress: () => void;
  onDelete: () => void;
  onSetting: () => void;
}

export function MemberTile({ member, onPress, onDelete, onSetting }: Props) {
  const { colors, tones } = useTheme();
  const { phone, memberRemark, type, img } = member;
  // Judged by the clock at render. No timer runs, so a tile whose period ends while it is shown
  // changes with its next render.
  const isActive = isInEffect(member);
  const second = isActive ? tones.second : tones.offline;
  // The buttons lie outside the upper Touchable, so pressing them doesn't open the member as well.
  // Their labels contain the phone number, which tells the buttons of different tiles apart for a
  // screen reader.
  return (
    <View
      style={[
        styles.tile,
        isActive ? [{ backgroundColor: colors.themeBg }, tones.card] : { backgroundColor: colors.offlineBg },
      ]}
    >
      <Touchable onPress={onPress} style={styles.about}>
        <Avatar uri={img} size={50} opacity={isActive ? 1 : 0.45} />
        <Figure size={18} numberOfLines={1} style={styles.phone}>
          {phone}
        </Figure>
        {memberRemark ? (
          <Text center numberOfLines={1}>
            {memberRemark}
          </Text>
        ) : null}
        <View style={styles.type}>
          <Text kind="caption" color={second}>
            {typeText(type)}
          </Text>
          {!isActive && (
            <Text kind="caption" bold>
              已停用
            </Text>
          )}
        </View>
      </Touchable>
      <View style={styles.actions}>
        <Action icon="delete" label={`删除${phone}`} isActive={isActive} onPress={onDelete} />
        <Action icon="settings" label={`设置${phone}`} isActive={isActive} onPress={onSetting} />
      </View>
    </View>
  );
}

interface ActionProps extends Pick<TouchableProps, 'label' | 'onPress'> {
  icon: 'delete' | 'settings';
  isActive: boolean;
}

/**
 * The label and the press handler reach the Touchable through rest. A hitSlop of 4 on each side
 * makes the 36-point circle a target of 44.
 */
function Action({ icon, isActive, ...rest }: ActionProps) {
  const { colors, tones, isDark } = useTheme();
  // The fixed gray is for inactive tiles in the light theme only.
  const surface = isActive || isDark ? tones.well : '#EFEFEF';
  return (
    <Touchable hitSlop={4} {...rest} style={[styles.action, { backgroundColor: surface }]}>
      <Icon name={icon} size={20} color={colors.themeText} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { height: MEMBER_HEIGHT, borderRadius: radius.card },
  about: { flex: 1, alignItems: 'center', paddingTop: 16, paddingHorizontal: 8, gap: 2 },
  phone: { marginTop: 10 },
  type: { flexDirection: 'row', gap: 12, marginTop: 2 },
  actions: { flexDirection: 'row', justifyContent: 'center', gap: 28, paddingBottom: 16 },
  action: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
