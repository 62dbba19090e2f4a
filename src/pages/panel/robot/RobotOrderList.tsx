/*
 * Lists the robot orders under three tabs and opens the details of the one that is tapped. The
 * chosen tab decides the `type` in the request of `useCloudList`, which loads the orders page by
 * page. Each row passes its task and the list's `reload` to the detail page, so a cancellation
 * there also reaches this list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { ItemSkeleton } from '../../../components/cards/ItemCard';
import { ListView } from '../../../components/list/ListView';
import { useCloudList } from '../../../components/list/useCloudList';
import { ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import { Segments } from '../../../components/Segments';
import { Text } from '../../../components/Text';
import { space } from '../../../config/look';
import { ColorsLight } from '../../../config/palettes';
import type { Id } from '../../../contract/call';
import type { RobotTask } from '../../../contract/device/robot';
import { useNavigation } from '../../../navigation/useNavigation';
import { numberOf } from '../../../utils/json';
import formatTime from '../../../utils/timeLabels';
import { TaskCard } from './TaskCard';

/**
 * The order matters: the request sends the position plus one, so today is type 1, to be completed
 * is 2 and all is 3.
 */
const views = ['今日订单', '待完成', '全部订单'];

/** When an order was made; empty for a date after today. */
export function dateText(createTime: Id | undefined, now = Date.now()) {
  // Times may arrive as strings of digits, so they are turned into numbers before they are
  // compared.
  const time = numberOf(createTime);
  if (time === undefined) return '';
  // Comes before the comparison with `now`, so a time later on the same day still shows: at 09:05,
  // an order stamped 11:05 reads 今日  11:05.
  if (formatTime(time, 'yyyy-MM-dd') === formatTime(now, 'yyyy-MM-dd'))
    return formatTime(time, '今日  hh:mm');
  return time < now ? formatTime(time, 'yyyy-MM-dd  hh:mm') : '';
}

/** The orders for the robots: those of today, those to be completed, or all. */
export default function RobotOrderList() {
  const { push } = useNavigation();
  const [currentIndex, setCurrentIndex] = useState(0);
  // The first page is asked for without a page number; from the second on, `pageNum` is sent.
  const list = useCloudList(
    'robotTaskList',
    (page) => ({ type: currentIndex + 1, pageNum: page > 1 ? page : undefined }),
    {
      idOf: ({ id }: RobotTask) => id,
      // An answer that is undefined or has no `list` reads as no rows instead of throwing.
      read: ({ list: rows = [], totalPageNum } = {}) => ({ rows, pages: totalPageNum }),
    },
  );
  // Tapping the tab that is already chosen refreshes its list, because setting the same index
  // again would change nothing. Another tab changes the index and with it the request.
  return (
    <Page disableNight hiddenBorder title="订单记录">
      <Segments
        names={views}
        chosen={currentIndex}
        onChoose={(index) => (index === currentIndex ? list.refresh() : setCurrentIndex(index))}
      />
      <ListView
        list={list}
        gap={space.group}
        row={(task) => (
          <TaskCard
            task={task}
            aside={
              <Text kind="extra" bold color={ColorsLight.blue}>
                {task.taskStatusDesc}
              </Text>
            }
            date={
              <View style={styles.date}>
                <Icon name="schedule" size={16} color="#8A8F99" />
                <Text kind="extra" numberOfLines={1} color="#666666">
                  {dateText(task.createTime)}
                </Text>
              </View>
            }
            onPress={() =>
              push('RobotOrderDetail', { orderId: task.id!, orderDetail: task, callBack: list.reload })
            }
          />
        )}
        skeleton={<ItemSkeleton columns={1} height={160} picture={0} />}
        skeletons={4}
        empty={<ListNoContent picture="noRecord" text="暂无订单数据" />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  date: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: space.row },
});
