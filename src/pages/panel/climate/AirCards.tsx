import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { Card } from '../../../components/Card';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { Reported } from '../../../components/panel/Reported';
import type { Panel } from '../../../components/panel/usePanel';
import { ValueSlider, type Level } from '../../../components/panel/ValueSlider';
import { Text } from '../../../components/Text';
import { inkOf, space } from '../../../config/look';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

export const whileOff = '关机状态下无法控制。';

/** Cards below each other; the page scrolls on short phones. */
export function CardPage({ children }: { children: ReactNode }) {
  return <ScrollArea contentContainerStyle={styles.page}>{children}</ScrollArea>;
}

export function ButtonCard({ children }: { children: ReactNode }) {
  return <Card style={styles.buttons}>{children}</Card>;
}

interface Props<State extends { on: boolean }> {
  panel: Panel<State>;
  level: Level<State>;
  /** Accent color of the controls, such as that of the current mode. */
  color: string;
  room?: string;
  /** Further buttons, such as mode and fan speed. */
  children: ReactNode;
}

/** Temperature, mode buttons and power switch of an air conditioner or a heat pump. */
export function AirCards<State extends { on: boolean }>({
  panel,
  level,
  color,
  room,
  children,
}: Props<State>) {
  const { tones, isDark } = useTheme();
  const { on } = panel.state;
  const power = { on: !on } as Partial<State>;
  return (
    <>
      <Card style={styles.temperature}>
        <ValueSlider
          panel={panel}
          level={level}
          style={styles.reading}
          off={!on}
          color={on ? inkOf(color, isDark) : undefined}
          refuse={on ? undefined : () => Toast.show(whileOff)}
        />
        {room && (
          <Reported style={styles.room}>
            <Text color={tones.second}>{`当前室温:${room}℃`}</Text>
          </Reported>
        )}
      </Card>
      <ButtonCard>{children}</ButtonCard>
      <Card style={styles.power}>
        <BigSwitch look="blue" on={on} onPress={() => void panel.send(power)} />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  page: {
    gap: space.tile,
    paddingHorizontal: space.page,
    paddingTop: 8,
    paddingBottom: BottomSafeMargin + 4,
  },
  // The slider already has room for the finger around it.
  temperature: { paddingTop: 6, paddingBottom: 0 },
  reading: { justifyContent: 'flex-start', marginTop: 0, marginBottom: -6 },
  room: { position: 'absolute', top: 24, right: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 8 },
  power: { alignItems: 'center', paddingVertical: 8 },
});
