import type { FloorRecord } from '../../contract/places';
import { Tabs } from '../Tabs';

/** The entry before the floors, for all of them. */
export const wholeHouse: FloorRecord = { floor: 0, floorText: '整屋' };

interface Props {
  floors: FloorRecord[];
  currentIndex: number;
  onClick: (floor: number, index: number) => void;
  /** Marks the chosen floor with a dot below it instead of a bar. */
  dot?: boolean;
}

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
