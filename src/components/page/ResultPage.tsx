/*
 * Shows how a task ended, as a disc and a heading in scrolling content, with one or two buttons in
 * a footer that stays in place. `result` decides whether disc and heading appear at all; without
 * it the children stand alone. The remaining props go to Page for its header. Nothing is kept
 * here: each button just calls the `onPress` it was given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { airy, BottomSafeMargin } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';
import { SymbolDisc } from '../art/SymbolDisc';
import { Button } from '../Button';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import type { HeaderProps } from './header';
import { Page } from './Page';

interface Choice {
  text: string;
  onPress: () => void;
}

interface Props extends HeaderProps {
  /**
   * Matters only together with `result`; left out, it counts as failed and gives the cross in the
   * alarm color.
   */
  isDone?: boolean;
  /** What was done or has failed; undefined while the person still has to decide. */
  result?: string;
  first: Choice & { color?: string };
  /**
   * `isFramed` adds a border and changes the kind and color of the text. Without `second` the
   * footer holds one button.
   */
  second?: Choice & { isFramed?: boolean };
  /** Details below the result. */
  children?: ReactNode;
}

/** The outcome of a longer task, and buttons for what to do next. */
export function ResultPage({ isDone, result, first, second, children, ...header }: Props) {
  const { colors, tones } = useTheme();
  const { teal } = useHues();
  return (
    <Page
      {...header}
      scroll
      footer={
        <View style={styles.foot}>
          <Button
            large
            text={first.text}
            onPress={first.onPress}
            style={first.color !== undefined && { backgroundColor: first.color }}
          />
          {second && (
            <Touchable
              onPress={second.onPress}
              style={[
                styles.second,
                second.isFramed && [styles.framed, { borderColor: colors.themeInactive }],
              ]}
            >
              <Text
                kind={second.isFramed ? 'row' : 'body'}
                color={second.isFramed ? undefined : tones.second}
              >
                {second.text}
              </Text>
            </Touchable>
          )}
        </View>
      }
    >
      <View style={styles.content}>
        {result !== undefined && (
          <>
            <SymbolDisc
              icon={isDone ? 'check' : 'close'}
              size={airy(120)}
              color={isDone ? teal : tones.alarm}
            />
            <Text role="heading" kind="title" bold center style={styles.result}>
              {result}
            </Text>
          </>
        )}
        {children}
      </View>
    </Page>
  );
}

/**
 * The foot adds the safe margin itself, since Page leaves it out of the content's padding when
 * there is a footer. A radius of 26, half the height of 52, rounds the ends of the frame fully.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: airy(120), paddingHorizontal: 32 },
  result: { marginTop: airy(32), marginBottom: 12 },
  foot: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
  second: { height: 52, alignItems: 'center', justifyContent: 'center' },
  framed: { marginTop: 12, borderWidth: 1, borderRadius: 26 },
});
