/*
 * Shows one order with its box code, stations, waiting times and dates, and lets the user cancel
 * it. The page may be opened with a copy of the order, which is shown until the `robotTaskDetail`
 * answer is laid over it. A successful cancellation first changes what is shown here, then reloads
 * the order and tells the page that opened this one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { useAnswer } from '../../../components/loading/useAnswer';
import { Page } from '../../../components/page/Page';
import { PullScroll } from '../../../components/PullScroll';
import { Text } from '../../../components/Text';
import { space } from '../../../config/look';
import { deviceHeight } from '../../../native/screen/screen';
import { useParams } from '../../../navigation/useNavigation';
import { isSet, numberOf } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import formatTime from '../../../utils/timeLabels';
import { RobotPicture } from './RobotPicture';
import { BoxCode, placeLine } from './TaskCard';
import { useRobotOrder } from './useRobotOrder';

/** One order, which can be cancelled as long as the cloud allows it. */
export default function RobotOrderDetail() {
  // `orderDetail` is the copy known to the opening page and `callBack` its wish to hear of a
  // cancellation; both can be missing.
  const { orderId = '', orderDetail, callBack } = useParams<'RobotOrderDetail'>();
  const detail = useAnswer('robotTaskDetail', { id: orderId });
  const { status, reason, result, isAsking, change, reload } = detail;
  // Counts only while there is no answer with details; it then hides the button of an order that
  // was canceled anyway.
  const [isCanceled, setCanceled] = useState(false);
  // Fields of the answer win over those of the copy, and fields that only the copy has stay
  // visible.
  const task = { ...orderDetail, ...result };
  // An order can be canceled until the cloud says that it can't.
  const { canCancel } = result ?? { canCancel: !isCanceled && (orderDetail?.canCancel ?? true) };
  const { createTime } = task;
  // The function given here runs after the cloud has accepted the cancellation, not after a
  // refusal, which leaves the button in place for another try.
  const cancel = useRobotOrder('robotTaskCancel', () => {
    Toast.show('取消成功');
    setCanceled(true);
    // Hides the button at once instead of when the reload is answered. The reloaded answer has the
    // last word and can bring the button back.
    change((now) => ({ ...now, canCancel: false }));
    reload();
    callBack?.();
  });

  // Labels serve as keys below, so no two may be alike. Waiting times not yet known leave just the
  // unit, and an unreadable creation time leaves its line empty.
  const lines = [
    ['取物地点:', placeLine(task, 'from')],
    ['送物地点:', placeLine(task, 'to')],
    ['停留时间:', `取物 — ${task.fromWaitTime ?? ''}min\n送物 — ${task.toWaitTime ?? ''}min`],
    ['订单编号:', task.outId],
    ['下单时间:', numberOf(createTime) === undefined ? '' : formatTime(createTime!, 'yyyy-MM-dd hh:mm:ss')],
  ];
  // A failure takes the place of the lower card only if no copy was passed in; with a copy, its
  // data stay on screen. While the first request runs, the lines are there with whatever is known.
  return (
    <Page disableNight title="订单详情">
      <PullScroll onPull={reload} isAsking={isAsking}>
        <Card style={styles.card}>
          <Text kind="page" bold style={styles.state}>
            {task.taskStatusDesc}
          </Text>
          <BoxCode task={task}>
            {isSet(canCancel) && (
              <Button
                quiet
                text="取消召唤"
                onPress={() => void cancel({ id: orderId })}
                style={styles.cancel}
              />
            )}
          </BoxCode>
        </Card>
        <AnswerArea
          status={orderDetail || status !== 'failed' ? 'ready' : status}
          reason={reason}
          height={deviceHeight / 2}
          onRetry={reload}
        >
          <Card style={[styles.card, styles.about]}>
            <View style={styles.lines}>
              {lines.map(([label, value]) => (
                <View key={label} style={styles.line}>
                  <Text kind="extra" color="#666666" style={styles.label}>
                    {label}
                  </Text>
                  <Text kind="extra" style={styles.value}>
                    {value}
                  </Text>
                </View>
              ))}
            </View>
            <RobotPicture height={88} />
          </Card>
        </AnswerArea>
      </PullScroll>
    </Page>
  );
}

/**
 * `value` may shrink below the width of its text and wraps, while `label` keeps its full width.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  state: { minHeight: 32, marginBottom: 8 },
  cancel: { alignSelf: 'center', paddingHorizontal: 12 },
  about: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lines: { flex: 1, gap: 10 },
  line: { flexDirection: 'row', gap: 8 },
  label: { flexShrink: 0 },
  value: { flex: 1, minWidth: 0 },
});
