import { StyleSheet, View } from 'react-native';
import { Card } from '../../components/Card';
import { Icon } from '../../components/art/Icon';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { inkOf, space } from '../../config/look';
import type { BodyOf } from '../../contract';
import type { WorkOrder } from '../../contract/afterService/afterService';
import { useNavigation } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import type { Line } from './issueView';
import { OrderTexts } from './OrderTexts';

interface OrderCard {
  title?: string;
  /** Of the title and the bar before it. */
  color: string;
  lines: Line[];
}

interface Props {
  title: string;
  question: Omit<BodyOf<'feedbackRecord'>, 'page'>;
  card: (order: WorkOrder) => OrderCard;
  /** The form behind the button that adds an order. */
  form: 'UserFeedBack';
  /** Without any order. */
  empty: string;
}

/** A list of orders. Its screens differ in what they ask for, what their cards say and what can be done there. */
export function OrderList({ title, question, card, form, empty }: Props) {
  const { push } = useNavigation();
  const list = useCloudList(
    'feedbackRecord',
    (page) => ({ ...question, page: page > 1 ? page : undefined }),
    {
      idOf: ({ orderCode = '' }: WorkOrder) => orderCode,
      read: ({ list: rows = [], pages } = {}) => ({ rows, pages }),
    },
  );
  const add = () => push(form, { cb: list.refresh });
  return (
    <Page backTitle={title} buttonArrays={[{ icon: 'add_circle', label: '新建反馈', onPress: add }]}>
      <ListView
        list={list}
        gap={space.group}
        row={(order) => (
          <OrderRow {...card(order)} onPress={() => push('IssueDetail', { orderCode: order.orderCode })} />
        )}
        skeleton={<ItemSkeleton columns={1} height={150} picture={0} />}
        skeletons={4}
        empty={<ListNoContent picture="noRecord" text={empty} />}
      />
    </Page>
  );
}

function OrderRow({ title, color, lines, onPress }: OrderCard & { onPress: () => void }) {
  const { colors, tones, isDark } = useTheme();
  return (
    <Touchable onPress={onPress}>
      <Card style={styles.card}>
        <View style={[styles.head, { borderColor: colors.split }]}>
          <View style={[styles.bar, { backgroundColor: color }]} />
          <Text kind="row" bold numberOfLines={1} color={inkOf(color, isDark)} style={styles.title}>
            {title}
          </Text>
          <Icon name="chevron_right" size={20} color={tones.quiet} />
        </View>
        <OrderTexts isShort lines={lines} />
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 0, paddingBottom: 12 },
  head: {
    height: 47,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    marginBottom: 10,
  },
  bar: { width: 4, height: 16, borderRadius: 1 },
  title: { flex: 1 },
});
