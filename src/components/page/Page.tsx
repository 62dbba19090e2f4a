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
  /** False if the screen draws its own header. */
  header?: boolean;
  /** Makes the content scroll, and keeps the focused field above the keyboard. */
  scroll?: boolean;
  background?: string;
  /** Lies behind the content and doesn't scroll. */
  backdrop?: ReactNode;
  /** Stays below the content and doesn't scroll. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** The frame of a screen: its header, its background, and room for the phone's safe areas. */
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
  // Lets a placeholder for missing content be centered.
  content: { flexGrow: 1 },
});
