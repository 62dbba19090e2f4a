/*
 * Shows the current robot order, if there is one, above a picture of the robot and a line that
 * tells whether a robot is free. One `robotPage` answer feeds both parts, and it is asked for
 * again by pulling, by an event, or by tapping the line after a failure. From here the user goes
 * on to the order, the list of orders, the map or the form that calls a robot.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { useAnswer } from '../../../components/loading/useAnswer';
import { Page } from '../../../components/page/Page';
import { PullScroll } from '../../../components/PullScroll';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { NotificationKeys } from '../../../config/constants';
import { space } from '../../../config/look';
import { Colors, ColorsLight } from '../../../config/palettes';
import { airy, BottomSafeMargin, deviceHeight } from '../../../native/screen/screen';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useEvent } from '../../../utils/eventBus';
import { isSet } from '../../../utils/json';
import { RobotPicture } from './RobotPicture';
import { TaskCard } from './TaskCard';

/** The delivery robots of the site: the order that is under way, and the button that calls one. */
export default function RobotHome() {
  const { title } = useParams<'RobotHome'>();
  const { push } = useNavigation();
  const { status, reason, result, isAsking, reload } = useAnswer('robotPage', {});
  // Lets other parts of the app have this page refreshed by sending the event, without the user
  // pulling.
  useEvent(NotificationKeys.kRobotHomeInfoChangedNoti, reload);
  // Until an answer is there, a robot counts as free. The default replaces the whole answer and
  // not a single field, so an answer without `isFree` reads as no free robot.
  const { task, isFree } = result ?? { isFree: true };

  // The task is handed on together with its id, so the detail page has something to show before
  // its own request is answered. After a failure the pill gives the reason and reloads; otherwise
  // it opens the map, even when no robot is free. The picture takes about a quarter of the screen
  // height, but at most 208.
  return (
    <Page
      disableNight
      title={title}
      buttonArrays={[{ icon: 'receipt', label: '订单记录', onPress: () => push('RobotOrderList') }]}
      footer={
        <Touchable onPress={() => push('RobotCall')} style={styles.call}>
          <Text kind="title" bold color={Colors.white}>
            召唤
          </Text>
          <Text kind="caption" color={Colors.white}>
            召唤机器人取送
          </Text>
        </Touchable>
      }
    >
      <PullScroll onPull={reload} isAsking={isAsking}>
        <View style={styles.content}>
          {task && (
            <TaskCard
              task={task}
              aside={
                <Text kind="extra" color="#666666">
                  {'查看更多>>'}
                </Text>
              }
              onPress={() => push('RobotOrderDetail', { orderId: task.id!, orderDetail: task })}
            >
              <Text kind="row" bold color={ColorsLight.blue} style={styles.state}>
                {task.taskStatusDesc}
              </Text>
            </TaskCard>
          )}
        </View>
        <View style={styles.robot}>
          <RobotPicture hills height={Math.min(208, airy(deviceHeight / 4))} />
          {status === 'failed' ? (
            <Pill text={reason ?? '网络错误,刷新重试'} isBlue onPress={reload} />
          ) : (
            <Pill
              text={isSet(isFree) ? '当前有空闲机器人' : '当前没有空闲机器人'}
              isBlue={isSet(isFree)}
              onPress={() => push('RobotLocation')}
            />
          )}
        </View>
      </PullScroll>
    </Page>
  );
}

/**
 * A button in the shape of a capsule. `isBlue` changes the color alone: a gray pill can be pressed
 * as well.
 */
function Pill({ text, isBlue, onPress }: { text: string; isBlue: boolean; onPress: () => void }) {
  const color = isBlue ? ColorsLight.blue : '#666666';
  return (
    <Touchable onPress={onPress} style={styles.pill}>
      <Text kind="row" bold color={color}>
        {text}
      </Text>
      <Icon name="chevron_right" size={20} color={color} />
    </Touchable>
  );
}

/**
 * The radius of `pill` and `call` is half their height, 22 of 44 and 30 of 60, which makes the
 * ends round; whoever changes a height must change its radius too.
 */
const styles = StyleSheet.create({
  // As high as the card of an order, so that nothing moves when one comes.
  content: { minHeight: 180, paddingHorizontal: space.page, paddingTop: space.group },
  state: { textAlign: 'right', marginTop: 4 },
  robot: { alignItems: 'center', gap: airy(20), marginTop: airy(48) },
  pill: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 22,
    paddingLeft: 22,
    paddingRight: 14,
    backgroundColor: Colors.white,
  },
  call: {
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    marginHorizontal: space.page,
    marginBottom: BottomSafeMargin + 8,
    backgroundColor: ColorsLight.themeButton,
  },
});
