/*
 * Shows the locks that a Bluetooth search turns up, together with those that were initialized but
 * not yet bound, and sends the chosen one to the result screen. Waiting locks go there directly
 * under the name they have; found ones must be in setting mode and get a name first. Rows appear
 * while the search is still running, so nobody has to wait for its end. The button to search again
 * comes only after that.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { Rings } from '../../../components/art/Rings';
import { SymbolDisc } from '../../../components/art/SymbolDisc';
import { lightHues } from '../../../store/hues';
import { ConnectPage } from '../ConnectPage';
import { ConnectTitle } from '../ConnectTitle';
import { NameAndPlace } from '../../../components/NameAndPlace';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { InputDialog, Toast } from '../../../utils/overlays';
import type { FoundLock } from './foundLocks';
import { useLockScan } from './useLockScan';

export default function TTLockScanInfo() {
  const { push } = useNavigation();
  const { waiting, locks, isOver, search } = useLockScan();

  // A found lock out of setting mode is turned away here, because the result screen reads
  // `isSettingMode: false` as "the key is already stored". That is what the waiting rows pass on
  // purpose.
  const choose = async (lock: FoundLock) => {
    if (!lock.isSettingMode) return Toast.show('该设备不可被添加,请重置锁后再试');
    const lockAlias = await InputDialog.open({ title: '请设置设备名称' });
    // A dialog that gives no name, or an empty one, leaves the person on the list. The alias is
    // added to the lock's own data, which initializing needs.
    if (lockAlias) push('TTLockInitResult', { selectDevice: { ...lock, lockAlias } });
  };
  // Counts both lists, so one waiting lock is enough to keep the "nothing found" heading away.
  // It's looked at only when the search is over, as both lists may well be empty before.
  const isEmpty = !waiting.length && !locks.length;
  // Without a `verb` the page draws no button, so `search` can't be called from here while one is
  // running.
  return (
    <ConnectPage backTitle="扫描设备" verb={isOver ? '重新扫描' : undefined} onPress={search}>
      {!isOver && <Searching />}
      {isOver && isEmpty && (
        <ConnectTitle
          icon="bluetooth_searching"
          title="未发现设备"
          line="请确保蓝牙已开启，设备已接通电源并处于唤醒状态，安卓12版本以上请确认开启蓝牙扫描权限。"
        />
      )}
      {waiting.map(({ lockMac, lockAlias }) => (
        <LockRow
          key={lockMac}
          name={lockAlias}
          about="门锁已初始化，点击完成绑定"
          onPress={() =>
            push('TTLockInitResult', { selectDevice: { lockMac, lockAlias, isSettingMode: false } })
          }
        />
      ))}
      {locks.map((lock) => (
        <LockRow
          key={lock.lockMac}
          name={lock.lockName || lock.lockMac}
          isFaint={!lock.isSettingMode}
          onPress={() => choose(lock)}
        />
      ))}
    </ConnectPage>
  );
}

function Searching() {
  const { tones } = useTheme();
  return (
    <View style={styles.searching}>
      <Rings icon="bluetooth_searching" />
      <Text kind="title" bold center style={styles.title}>
        正在扫描附近的蓝牙设备
      </Text>
      <Text kind="extra" center color={tones.second}>
        请确保手机蓝牙功能为开启状态
      </Text>
    </View>
  );
}

interface RowProps {
  name: string;
  about?: string;
  isFaint?: boolean;
  onPress: () => void;
}

/**
 * A faint row can still be pressed: the press is what brings up the message that the lock must be
 * reset first.
 */
function LockRow({ name, about, isFaint, onPress }: RowProps) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={[styles.row, { borderColor: tones.line }, isFaint && styles.faint]}>
      <SymbolDisc icon="lock" size={44} color={lightHues.blue} />
      <NameAndPlace kind="row" name={name} place={about} />
      <Icon name="chevron_right" size={20} color={tones.quiet} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  searching: { paddingTop: 16, paddingBottom: 20 },
  title: { marginTop: 16, marginBottom: 4 },
  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, borderBottomWidth: 1 },
  faint: { opacity: 0.4 },
});
