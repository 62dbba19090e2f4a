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
import { PICK_NAME, PickRow, PLAIN_NAME } from './PickRow';
import { PlaceBar } from './PlaceBar';
import { usePlaces, type Places, type Start } from './usePlaces';

type Thing = '设备' | '场景';

interface Look {
  id: Id;
  name: string;
  /** After the name. */
  badge?: ReactNode;
  dayIcon?: string;
  nightIcon?: string;
}

interface Props<Key extends CloudKey, Row> extends Pick<HeaderProps, 'title' | 'backTitle' | 'buttonArrays'> {
  thing: Thing;
  /** Where there are several kinds of things to choose from. */
  tabs?: ComponentProps<typeof PlaceBar>['tabs'];
  start: Start;
  /** Whose floors and rooms are offered, as in `floorAndRoomList`. */
  floorType: number;
  request: Key;
  /** The first page has no number. */
  question: (where: Pick<Places, 'name' | 'floor' | 'roomId'>, page?: number) => BodyOf<Key>;
  read: (result: ResultOf<Key>) => { rows: Row[]; pages?: Id };
  look: (row: Row) => Look;
  /** What is chosen so far, unless a tap settles it. */
  chosen?: { thing: Thing; ids: Id[] };
  /** There is one choice: another one takes its place. */
  isOnly?: boolean;
  /** Why a row cannot be chosen. */
  refusal?: (row: Row) => string | undefined;
  onPick: (row: Row) => void;
}

/** Picks things of the house by name, floor and room. Each screen says what is different there. */
export function PickPage<Key extends CloudKey, Row extends Placed>({
  thing,
  tabs,
  start,
  floorType,
  request,
  question,
  read,
  look,
  chosen,
  isOnly,
  refusal,
  onPick,
  ...header
}: Props<Key, Row>) {
  const places = usePlaces(floorType, start);
  const list = useCloudList(request, (page) => question(places, page > 1 ? page : undefined), {
    idOf: (row: Row) => look(row).id,
    read,
  });
  return (
    <Page {...header} hiddenBorder>
      <PlaceBar
        places={places}
        tabs={tabs}
        right={chosen && <ChosenCount thing={chosen.thing} count={chosen.ids.length} />}
      >
        <ListView
          list={list}
          joined={chosen && !isOnly ? PICK_NAME : PLAIN_NAME}
          rowHeight={64}
          row={(row) => (
            <Candidate
              row={row}
              look={look}
              isChosen={chosen && chosen.thing === thing && hasId(chosen.ids, look(row).id)}
              isOnly={isOnly}
              reason={refusal?.(row)}
              onPick={onPick}
            />
          )}
          skeleton={<ItemSkeleton columns={1} height={64} picture={40} />}
          empty={<NothingToPick thing={thing} isRoom={Boolean(start.roomId)} />}
        />
      </PlaceBar>
    </Page>
  );
}

interface CandidateProps<Row> {
  row: Row;
  look: (row: Row) => Look;
  isChosen?: boolean;
  isOnly?: boolean;
  /** Why it cannot be chosen. */
  reason?: string;
  onPick: (row: Row) => void;
}

/** Draws itself anew when it is ticked, and not when another one is. */
const Candidate = memo(function Candidate<Row extends Placed>({
  row,
  look,
  isChosen,
  isOnly,
  reason,
  onPick,
}: CandidateProps<Row>) {
  const { isDark, tones } = useTheme();
  const { name, badge, dayIcon, nightIcon } = look(row);
  return (
    <PickRow
      picture={isDark ? nightIcon : dayIcon}
      grey={Boolean(reason)}
      name={name}
      badge={badge}
      place={row.floorText && row.roomName && `${row.floorText} ${row.roomName}`}
      isChosen={isChosen}
      isOnly={isOnly}
      onPress={reason ? undefined : () => onPick(row)}
      right={
        reason && (
          <Text kind="extra" color={tones.second} style={{ marginRight: 16 }}>
            {reason}
          </Text>
        )
      }
    />
  );
}) as <Row extends Placed>(props: CandidateProps<Row>) => ReactNode;
