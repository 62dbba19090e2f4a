import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ColorsLight } from '../../config/palettes';
import { useLowerEdge } from '../../native/screen/lowerEdge';
import { belowField } from '../../native/touch/belowField';
import { useTheme } from '../../store/hooks';
import { AlwaysLight } from './AlwaysLight';
import { Header, type HeaderProps } from './header';
import { ScrollArea } from './ScrollArea';
import { useStatusBar } from './useStatusBar';

interface PageProps extends HeaderProps {
  /** False: the screen draws its own bar. */
  header?: boolean;
  /** The content moves, and keeps the focused field above the keyboard. */
  scroll?: boolean;
  background?: string;
  /** Lies behind the content and stays when it moves. */
  backdrop?: ReactNode;
  /** Stays below the content. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** A screen: its header, its background and room for the phone's edges. */
export function Page({
  header = true,
  scroll,
  background,
  backdrop,
  footer,
  children,
  ...headerProps
}: PageProps) {
  const { colors } = useTheme();
  const edge = useLowerEdge();
  const { themeBaseBg } = headerProps.disableNight ? ColorsLight : colors;
  const page = (
    <View style={[styles.page, { backgroundColor: background ?? themeBaseBg }]}>
      {backdrop}
      {header && <Header {...headerProps} />}
      {scroll ? (
        <ScrollArea
          background={background ?? themeBaseBg}
          style={styles.body}
          contentContainerStyle={[styles.content, { paddingBottom: footer ? 24 : edge + 24 }]}
          {...belowField}
          automaticallyAdjustKeyboardInsets
        >
          {children}
        </ScrollArea>
      ) : (
        <View style={styles.body}>{children}</View>
      )}
      {footer}
    </View>
  );
  return headerProps.disableNight ? <LightPage>{page}</LightPage> : page;
}

function LightPage({ children }: { children: ReactNode }) {
  useStatusBar('dark');
  return <AlwaysLight>{children}</AlwaysLight>;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flex: 1 },
  // What stands in for missing content is in the middle.
  content: { flexGrow: 1 },
});
