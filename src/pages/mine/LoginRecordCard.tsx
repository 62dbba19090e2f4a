/*
 * Draws one sign-in record as a card: times and state on top, the phone below, with room for a
 * button from the caller. The card only shows what it is given, so lists for one's own account and
 * for a member can share it. Values may come as numbers or text, which is why the parts turn them
 * into numbers before comparing, and gaps show as '--'.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { Text } from '../../components/Text';
import type { LoginRecord } from '../../contract/account/loginRecord';
import { useTheme } from '../../store/hooks';
import formatTime from '../../utils/timeLabels';

interface Props {
  record: LoginRecord;
  /** The record is about this phone. */
  isOwn?: boolean;
  /** Buttons for the phone. */
  action?: ReactNode;
}

/** A phone on which somebody has signed in. */
export function LoginRecordCard({ record, isOwn, action }: Props) {
  // The empty defaults keep the word 'undefined' out of the joined text. If brand and model are
  // both missing, trimming the two spaces leaves '', which `Line` shows as '--'.
  const { loginTimespan, modifyTime, deviceName, phoneBrand = '', phoneModel = '' } = record;
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <View style={styles.fill}>
          <Time label="最近登录时间：" time={loginTimespan} />
          <Time label="最后操作时间：" time={modifyTime} />
        </View>
        {isOwn ? <OwnPhone /> : <State {...record} />}
      </View>
      <View style={styles.bottom}>
        <View style={styles.fill}>
          <Line icon="account_circle" text={deviceName} bold />
          <Line icon="mobile" text={`${phoneBrand}  ${phoneModel}`.trim()} />
        </View>
        {action}
      </View>
    </Card>
  );
}

/**
 * Takes the place of `State`, so the card of this phone doesn't say whether it is online.
 */
function OwnPhone() {
  const { colors } = useTheme();
  return (
    <View style={[styles.own, { backgroundColor: colors.themeButton }]}>
      <Text kind="caption" bold color={colors.white}>
        本机
      </Text>
    </View>
  );
}

/**
 * A disabled phone is told first: with `deviceStatus` 0 and `isOnline` 1 the icon shows, not 在线. A
 * record without `deviceStatus` counts as enabled.
 */
function State({ isOnline, deviceStatus = 1 }: LoginRecord) {
  const { tones } = useTheme();
  if (Number(deviceStatus) === 0) {
    return (
      <View role="img" aria-label="已停用">
        <Icon name="person_off" size={20} color={tones.second} />
      </View>
    );
  }
  // Whatever isn't 1 counts as offline, a missing value included.
  const isSignedIn = Number(isOnline) === 1;
  return (
    <Text kind="extra" bold={isSignedIn} color={isSignedIn ? tones.good : tones.second}>
      {isSignedIn ? '在线' : '离线'}
    </Text>
  );
}

/**
 * A missing time becomes NaN and a zero time stays 0; both show '--'. So `time` is known to be
 * there when it reaches `formatTime`.
 */
function Time({ label, time }: { label: string; time?: LoginRecord['modifyTime'] }) {
  const { tones } = useTheme();
  return (
    <Text kind="extra" color={tones.second}>
      {label}
      {Number(time) ? formatTime(time!) : '--'}
    </Text>
  );
}

/**
 * `||` makes an empty text show '--' just like a missing one. Long text is cut to one line, which
 * keeps the icon beside it.
 */
function Line({ icon, text, bold }: { icon: IconName; text?: string; bold?: boolean }) {
  const { tones } = useTheme();
  return (
    <View style={styles.line}>
      <Icon name={icon} size={20} color={tones.second} />
      <Text bold={bold} numberOfLines={1} style={styles.fill}>
        {text || '--'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingVertical: 12 },
  top: { flexDirection: 'row', gap: 8 },
  bottom: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  line: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  own: { width: 40, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
