import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import { Rows, RowView } from '../../../components/form/Rows';
import { Text } from '../../../components/Text';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useParams } from '../../../navigation/useNavigation';
import type { UpgradeLogEntry } from '../../../contract/gateway/gatewaySetting';
import { useTheme } from '../../../store/hooks';
import formatTime from '../../../utils/timeLabels';

const states: Record<string, string | undefined> = { 1: '已提交', 2: '升级成功', 3: '升级失败' };

/** The past upgrades of a wall panel, and how they ended. */
export default function FirmwareUpgradeLog() {
  const { getwayData } = useParams<'FirmwareUpgradeLog'>();
  const { status, reason, result, reload } = useAnswer('upgradePanelLog', { id: getwayData?.id ?? '' });
  const upgrades = result?.list ?? [];
  return (
    <Page title="升级日志" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Rows>
          {upgrades.map((upgrade, index) => (
            <UpgradeRow key={index} upgrade={upgrade} />
          ))}
        </Rows>
        {!upgrades.length && <ListNoContent picture="noLog" text="暂无升级日志" />}
      </AnswerArea>
    </Page>
  );
}

function UpgradeRow({ upgrade }: { upgrade: UpgradeLogEntry }) {
  const { tones } = useTheme();
  const { currentVersion = '', newVersion = '', createTime, status = '' } = upgrade;
  return (
    <RowView style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.version}>升级前版本: {currentVersion}</Text>
        <Text kind="extra" color={tones.second}>
          {createTime ? formatTime(createTime) : ''}
        </Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.version}>升级后版本: {newVersion}</Text>
        <Text kind="extra" color={Number(status) === 3 ? tones.alarm : tones.link}>
          {states[status]}
        </Text>
      </View>
    </RowView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'column', alignItems: 'stretch', gap: 6, paddingVertical: 14 },
  line: { flexDirection: 'row', gap: 8 },
  version: { flex: 1 },
});
