import type { FloorRecord } from '../../contract/places';
import { Tabs } from '../Tabs';

/** Stands before the floors. */
export const wholeHouse: FloorRecord = { floor: 0, floorText: '整屋' };

interface Props {
  floors: FloorRecord[];
  currentIndex: number;
  onClick: (floor: number, index: number) => void;
  /** A dot under the chosen one, in place of the bar. */
  dot?: boolean;
}

/** The floors above a list. */
export function FloorTabs({ floors, currentIndex, onClick, dot }: Props) {
  return (
    <Tabs
      names={floors.map(({ floorText }) => floorText)}
      chosen={currentIndex}
      onChoose={(index) => onClick(floors[index].floor, index)}
      mark={dot ? 'dot' : 'bar'}
      style={!dot && { marginLeft: 4 }}
    />
  );
}
