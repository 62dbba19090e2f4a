import type { ReactNode } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { Touchable } from './Touchable';

export interface TabsProps {
  names: readonly string[];
  /** The position of the chosen name. */
  chosen: number;
  /** Also called for the chosen name, for example to reload. */
  onChoose: (position: number) => void;
}

interface Props extends TabsProps {
  style: (isChosen: boolean) => StyleProp<ViewStyle>;
  hitSlop?: number;
  onLayout?: (position: number, event: LayoutChangeEvent) => void;
  /** Draws the content of a button. */
  children: (name: string, isChosen: boolean, position: number) => ReactNode;
}

/** The buttons of a row of tabs. Each kind of row draws them in its own way. */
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
