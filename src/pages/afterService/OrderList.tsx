import { useState } from 'react';
import { useCloudList } from '../../components/list/useCloudList';
import type { HeaderProps } from '../../components/page/header';
import { Page } from '../../components/page/Page';
import { HeaderTabs } from '../../components/page/PageTabs';
import type { BodyOf } from '../../contract';
import type { WorkOrder } from '../../contract/afterService/afterService';
import { useNavigation } from '../../navigation/useNavigation';
import type { Opener } from './issueView';
import { RecordCard, RecordList, type RecordTexts } from './RecordCard';

type Source = 'feedbackRecord' | 'afterServiceList';

interface Part<Key extends Source> {
  /** Title of the tab; a list with a single part has no tabs. */
  name?: string;
  question: BodyOf<Key>;
  /** Passed to the opened order: decides what its reader can do there. */
  opener?: Opener;
}

interface Props<Key extends Source> extends Pick<HeaderProps, 'title' | 'backTitle'> {
  from: Key;
  parts: readonly Part<Key>[];
  /** Index of the part that shows first. */
  first?: number;
  card: (order: WorkOrder, part: Part<Key>) => RecordTexts;
  /** The form behind the button that adds an order. */
  form?: 'UserFeedBack' | 'CreatFeedBack';
  /** Text of the empty list. */
  empty: string;
}

/** A list of orders. Its screens differ in what they ask for, what their cards say and what can be done there. */
export function OrderList<Key extends Source>({
  from,
  parts,
  first = 0,
  card,
  form,
  empty,
  ...header
}: Props<Key>) {
  const { push } = useNavigation();
  const [chosen, setChosen] = useState(first);
  const part = parts[chosen];
  const list = useCloudList<Source, WorkOrder>(
    from,
    (page) => ({ ...part.question, page: page > 1 ? page : undefined }),
    {
      idOf: ({ orderCode }) => orderCode,
      read: ({ list: rows = [], pages } = {}) => ({ rows, pages }),
    },
  );
  const cb = list.refresh;
  return (
    <Page
      {...header}
      hiddenBorder={parts.length > 1}
      buttonArrays={[form && { icon: 'add_circle', label: '新建反馈', onPress: () => push(form, { cb }) }]}
    >
      {parts.length > 1 && (
        <HeaderTabs names={parts.map(({ name = '' }) => name)} chosen={chosen} onChoose={setChosen} />
      )}
      <RecordList
        list={list}
        row={(order) => (
          <RecordCard
            {...card(order, part)}
            onPress={() => push('IssueDetail', { orderCode: order.orderCode, ...part.opener, cb })}
          />
        )}
        none={empty}
      />
    </Page>
  );
}
