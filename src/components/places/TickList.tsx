import { hasId, toggleId } from '../../utils/ids';
import type { Id } from '../../contract/call';
import { ItemSkeleton } from '../cards/ItemCard';
import { ListView } from '../list/ListView';
import type { List } from '../list/useCloudList';
import { ListNoContent } from '../loading/listStates';
import { pickHeight, PickRow, TICK_NAME } from './PickRow';

interface Props<Row> {
  list: List<Row>;
  look: (row: Row) => { id: Id; name: string; place?: string };
  /** In the order of selecting. */
  chosen: Id[];
  onChange: (chosen: Id[]) => void;
  /** The text for an empty list. */
  none: string;
}

/** A list with check boxes. Selected rows stay selected when the list shows others. */
export function TickList<Row>({ list, look, chosen, onChange, none }: Props<Row>) {
  return (
    <ListView
      list={list}
      joined={TICK_NAME}
      rowHeight={(row) => pickHeight(look(row).name, TICK_NAME)}
      row={(row) => {
        const { id, ...texts } = look(row);
        return (
          <PickRow
            {...texts}
            picture={null}
            isChosen={hasId(chosen, id)}
            onPress={() => onChange(toggleId(chosen, id))}
          />
        );
      }}
      skeleton={<ItemSkeleton columns={1} height={64} picture={24} />}
      empty={<ListNoContent picture="noDevice" text={none} />}
    />
  );
}
