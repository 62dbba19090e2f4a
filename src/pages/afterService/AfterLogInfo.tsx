/*
 * Shows a grant from the record that the calling page hands over, without asking the cloud for it.
 * The status decides nearly everything: the heading, the hint, how the service number appears,
 * whether a start time is given and whether the grant can be canceled. Canceling informs the
 * caller through `callBack` and leaves the page, so the outdated record isn't shown any longer.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { inkOf, space } from '../../config/look';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { afterStatus, isInForce, willCall } from './debugGrant';
import { OrderTexts } from './OrderTexts';
import { ServiceNumber } from './ServiceNumber';

/** One grant that lets after-sales staff into the house. It can be canceled until they begin. */
export default function AfterLogInfo() {
  const { dataInfo, callBack } = useParams<'AfterLogInfo'>();
  // Without a record, `status` is '' and counts as 0 below, so the page offers neither a number
  // nor a cancel button.
  const { id = '', status = '', authCode, authDays, createTime, debugStartTime } = dataInfo ?? {};
  const { pop } = useNavigation();
  const { tones, isDark } = useTheme();
  const cancel = useSave('debugCancel', () => {
    Toast.show('已取消');
    // The caller's list reloads here, since its copy of the grant still has the old status. The
    // callback is optional.
    callBack?.();
    pop();
  });
  // Undefined for a status that the table lacks; the card with the heading is then left out.
  const known = afterStatus[status];
  // Status 1 shows the number through `ServiceNumber` and allows canceling. With status 2 the
  // number is a plain line among the others, and with any other status it isn't given.
  const isWaiting = Number(status) === 1;
  // A start time is passed on for 2 and 3 only, even if the record has one in another status.
  const hasBegun = [2, 3].includes(Number(status));
  return (
    <Page backTitle="申请详情" scroll>
      {known && (
        <Card style={[styles.card, styles.status]}>
          <Icon name={known.icon} size={28} color={known.color} />
          <Text role="heading" kind="dialog" bold color={inkOf(known.color, isDark)}>
            {known.statusInfo}
          </Text>
        </Card>
      )}
      {isInForce(status) && (
        <Text kind="extra" color={tones.second} style={styles.next}>
          {willCall}
        </Text>
      )}
      <Card style={styles.card}>
        <Text kind="row" bold style={styles.title}>
          服务信息
        </Text>
        {isWaiting && <ServiceNumber label="服务号" authCode={authCode} />}
        <OrderTexts
          lines={[
            ['服务号', Number(status) === 2 ? authCode : undefined],
            ['授权时长', authDays === undefined ? undefined : `${authDays}天`],
            ['申请时间', createTime],
            ['开始时间', hasBegun ? debugStartTime : undefined],
          ]}
        />
        {isWaiting && (
          <Button quiet text="取消申请" onPress={() => void cancel({ id })} style={styles.cancel} />
        )}
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  status: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  next: { marginHorizontal: space.page + 4, marginTop: 12 },
  title: { marginBottom: 8 },
  cancel: { alignSelf: 'flex-end', marginTop: 12 },
});
