import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { PanelHills } from '../../components/art/PanelHills';
import { Page } from '../../components/page/Page';
import { useTheme } from '../../store/hooks';

/** Covers the page while somebody speaks or types. Dark enough that the answers below cannot be read through it. */
export const nightVeil = 'rgba(4,9,28,0.95)';

/** A page with a blue night sky over hills, in both themes. */
export function NightPage(props: ComponentProps<typeof Page>) {
  const { isDark } = useTheme();
  return (
    <Page
      transparent
      hiddenBorder
      tint="#FFFFFF"
      backdrop={
        <>
          <LinearGradient
            colors={isDark ? ['#0B1026', '#101A3E', '#0C1230'] : ['#14266B', '#2347B8', '#1B3692']}
            locations={[0, 0.62, 1]}
            style={StyleSheet.absoluteFill}
          />
          <PanelHills tone="voice" />
        </>
      }
      {...props}
    />
  );
}
