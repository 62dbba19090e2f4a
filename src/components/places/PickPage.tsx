import { memo, type ComponentProps, type ReactNode } from 'react';
import type { BodyOf, CloudKey, ResultOf } from '../../contract';
import type { Id } from '../../contract/call';
import type { Placed } from '../../contract/places';
import { useTheme } from '../../store/hooks';
import { hasId } from '../../utils/ids';
import { ItemSkeleton } from '../cards/ItemCard';
import type { HeaderProps } from '../page/header';
import { ListView } from '../list/ListView';
import { useCloudList } from '../list/useCloudList';
import { Page } from '../page/Page';
import { Text } from '../Text';
import { ChosenCount } from './ChosenCount';
import { NothingToPick } from './NothingToPick';
import { PICK_NAME, pickHeight, PickRow, PLAIN_NAME } from './PickRow';
import { PlaceBar } from './PlaceBar';
import { usePlaces, type Places, type Start } from './usePlaces';

type Thing = '设备' | '场景';

interface Look {
  id: Id;
  name: string;
  /** Shown after the name. */
  badge?: ReactNode;
  dayIcon?: string;
  nightIcon?: string;
}

interface ListProps<Key extends CloudKey, Row> {
  thing: Thing;
  /** Tabs, if there are several kinds of things to choose from. */
  tabs?: ComponentProps<typeof PlaceBar>['tabs'];
  places: Places;
  /** The search starts in one room. */
  isRoom?: boolean;
  request: Key;
  /** Returns the request's body. `page` is undefined for the first page. */
  question: (where: Pick<Places, 'name' | 'floor' | 'roomId'>, page?: number) => BodyOf<Key>;
  read: (result: ResultOf<Key>) => { rows: Row[]; pages?: Id };
  look: (row: Row) => Look;
  /** The selected things so far. Undefined if a tap finishes the choice. */
  chosen?: { thing: Thing; ids: Id[] };
  /** Only one thing can be selected. */
  isOnly?: boolean;
  /** Returns why a row can't be selected. */
  refusal?: (row: Row) => string | undefined;
  /** Shown at the end of a row, such as a setting for the selected thing. */
  end?: (row: Row) => ReactNode;
  onTyping?: ComponentProps<typeof PlaceBar>['onTyping'];
  onPick: (row: Row) => void;
}

type Props<Key extends CloudKey, Row> = Omit<ListProps<Key, Row>, 'places' | 'isRoom'> &
  Pick<HeaderProps, 'title' | 'backTitle' | 'buttonArrays'> & {
    start: Start;
    /** Determines which floors and rooms are offered, as in `floorAndRoomList`. */
    floorType: number;
  };

/** Lets the person choose devices or scenes, filtered by name, floor and room. */
export function PickPage<Key extends CloudKey, Row extends Placed>({
  title,
  backTitle,
  buttonArrays,
  start,
  floorType,
  ...list
}: Props<Key, Row>) {
  const places = usePlaces(floorType, start);
  return (
    <Page title={title} backTitle={backTitle} buttonArrays={buttonArrays} hiddenBorder>
      <PickList places={places} isRoom={Boolean(start.roomId)} {...list} />
    </Page>
  );
}

/** The list of `PickPage` without the page, for screens that have filters of their own. */
export function PickList<Key extends CloudKey, Row extends Placed>({
  thing,
  tabs,
  places,
  isRoom = false,
  request,
  question,
  read,
  look,
  chosen,
  isOnly,
  refusal,
  end,
  onTyping,
  onPick,
}: ListProps<Key, Row>) {
  const list = useCloudList(request, (page) => question(places, page > 1 ? page : undefined), {
    idOf: (row: Row) => look(row).id,
    name: places.name,
    read,
  });
  const isTickFirst = chosen && (!isOnly || end);
  const start = isTickFirst ? PICK_NAME : PLAIN_NAME;
  const behind = end ? 80 : chosen && !isTickFirst ? PICK_NAME - PLAIN_NAME : 0;
  return (
    <PlaceBar
      places={places}
      tabs={tabs}
      onTyping={onTyping}
      right={chosen && <ChosenCount thing={chosen.thing} count={chosen.ids.length} />}
    >
      <ListView
        list={list}
        joined={start}
        rowHeight={(row) => pickHeight(look(row).name, start, behind)}
        row={(row) => (
          <Candidate
            row={row}
            look={look}
            isChosen={chosen && chosen.thing === thing && hasId(chosen.ids, look(row).id)}
            isOnly={isOnly}
            reason={refusal?.(row)}
            end={end}
            onPick={onPick}
          />
        )}
        skeleton={<ItemSkeleton columns={1} height={64} picture={40} />}
        empty={<NothingToPick thing={thing} isRoom={isRoom} />}
      />
    </PlaceBar>
  );
}

interface CandidateProps<Row> {
  row: Row;
  look: (row: Row) => Look;
  isChosen?: boolean;
  isOnly?: boolean;
  /** Why the row can't be selected. */
  reason?: string;
  end?: (row: Row) => ReactNode;
  onPick: (row: Row) => void;
}

/** Memoized, so that selecting one row doesn't render the others again. */
const Candidate = memo(function Candidate<Row extends Placed>({
  row,
  look,
  isChosen,
  isOnly,
  reason,
  end,
  onPick,
}: CandidateProps<Row>) {
  const { tones } = useTheme();
  const { name, badge, dayIcon, nightIcon } = look(row);
  return (
    <PickRow
      picture={[dayIcon, nightIcon]}
      grey={Boolean(reason)}
      name={name}
      badge={badge}
      place={row.floorText && row.roomName && `${row.floorText} ${row.roomName}`}
      isChosen={isChosen}
      isOnly={isOnly}
      onPress={reason ? undefined : () => onPick(row)}
      right={
        reason ? (
          <Text kind="extra" color={tones.second} style={{ marginRight: 16 }}>
            {reason}
          </Text>
        ) : (
          end?.(row)
        )
      }
    />
  );
}) as <Row extends Placed>(props: CandidateProps<Row>) => ReactNode;
