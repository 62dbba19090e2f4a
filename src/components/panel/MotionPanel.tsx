import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlwaysLight } from '../page/AlwaysLight';
import { PanelHills } from '../art/PanelHills';
import { MotionButtons } from './MotionButtons';
import { motions, type CurtainType } from './motions';
import { Panel, PanelSheet, PanelStage } from './Panel';
import type { Panel as PanelState } from './usePanel';
import { useNavigation } from '../../navigation/useNavigation';
import { airy, deviceHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

interface Props<State extends object> {
  panel: PanelState<State>;
  type: CurtainType;
  /** The attribute in which motions are sent. */
  motion?: 'number' | 'state';
  /** Adds a button for setting up the motor. */
  debug?: boolean;
  /** The page's color in both looks. In the dark one only its sky gets darker. */
  color?: string;
  /** A drawing of the curtain or window. */
  stage: ReactNode;
  /** Sliders below the three buttons. */
  children?: ReactNode;
}

/** The panel of curtains, windows and everything else that a motor opens and closes. */
export function MotionPanel<State extends object>({
  panel,
  type,
  motion = 'number',
  debug = true,
  color,
  stage,
  children,
}: Props<State>) {
  const { navigate } = useNavigation();
  const { device, isTCP, send } = panel;
  const sheet = (
    <PanelSheet>
      <MotionButtons
        buttons={motions[type].map(({ icon, text, command, lan }) => ({
          icon,
          text,
          onPress: () => void send({ [motion]: isTCP ? lan : command } as Partial<State>),
        }))}
      />
      {children && <View style={styles.levels}>{children}</View>}
    </PanelSheet>
  );
  return (
    <Panel
      panel={panel}
      color={color}
      backdrop={color && <BlueSky color={color} />}
      buttons={
        debug
          ? [
              {
                icon: 'build',
                label: '设置行程',
                onPress: () =>
                  navigate('ScrollCurtainsDebug', { deviceId: device?.deviceId, curtainType: type }),
              },
            ]
          : []
      }
    >
      <PanelStage>
        <View style={styles.stage}>{stage}</View>
      </PanelStage>
      {color ? <AlwaysLight>{sheet}</AlwaysLight> : sheet}
    </Panel>
  );
}

function BlueSky({ color }: { color: string }) {
  const { isDark } = useTheme();
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <LinearGradient
        colors={[isDark ? '#1B337D' : '#2F4FA6', color]}
        style={{ height: isDark ? 470 : 220 }}
      />
      <PanelHills high />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flexShrink: 1, alignItems: 'center', marginTop: 3, marginBottom: 13 },
  // On a low screen the drawing needs the room.
  levels: { marginTop: airy(20), marginBottom: deviceHeight < 720 ? -24 : 17 },
});
