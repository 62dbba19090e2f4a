import type { ReactNode } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { Touchable } from './Touchable';

export interface TabsProps {
  names: readonly string[];
  /** Position of the chosen one. */
  chosen: number;
  /** Also for the chosen one: a tap on it may ask again. */
  onChoose: (position: number) => void;
}

interface Props extends TabsProps {
  style: (isChosen: boolean) => StyleProp<ViewStyle>;
  hitSlop?: number;
  onLayout?: (position: number, event: LayoutChangeEvent) => void;
  /** Draws one of them. */
  children: (name: string, isChosen: boolean, position: number) => ReactNode;
}

/** The buttons of every row of tabs, whatever it looks like. */
export const TabButtons = ({ names, chosen, onChoose, style, hitSlop, onLayout, children }: Props) =>
  names.map((name, position) => (
    <Touchable
      key={`${position}${name}`}
      accessibilityRole="tab"
      accessibilityState={{ selected: position === chosen }}
      onPress={() => onChoose(position)}
      onLayout={onLayout && ((event) => onLayout(position, event))}
      hitSlop={hitSlop}
      style={style(position === chosen)}
    >
      {children(name, position === chosen, position)}
    </Touchable>
  ));
