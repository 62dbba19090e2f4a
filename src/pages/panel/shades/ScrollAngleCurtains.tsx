/*
 * Controls a blind that has both a height and turning slats. The height is set by dragging the
 * drawing itself, so `DraggedBlind` gets the whole panel, while the angle has a `LevelControl`
 * below.
 */
import { StyleSheet, View } from 'react-native';
import { whole } from '../../../components/panel/fields';
import { LevelControl, levelOf } from '../../../components/panel/LevelControl';
import { positionWord, Reading } from '../../../components/panel/readings';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { DraggedBlind } from './Blind';
import { Louver } from './covers';
import { MotionPanel } from '../../../components/panel/MotionPanel';

const louver: PanelSpec<{ closed: number; angle: number }> = {
  fields: { closed: whole('unwind', { min: 0, max: 100 }), angle: whole('angle', { min: 0, max: 180 }) },
  // The value goes in under the raw name `unwind`, which the field `closed` reads.
  seed: ({ value }) => ({ unwind: value }),
};

/** A blind whose slats turn. */
export default function ScrollAngleCurtains() {
  const panel = usePanel(louver);
  // The readings use `known`, which may lack a value; the slats are drawn from `panel.state`, as
  // they need some angle in any case.
  const { closed, angle } = panel.known;
  return (
    <MotionPanel
      panel={panel}
      type={1}
      color="#5C8DFF"
      stage={
        <>
          <View style={styles.above}>
            <Reading value={closed} unit="%" word={positionWord(closed)} color="#FFFFFF" />
          </View>
          <DraggedBlind panel={panel} onColor>
            <Louver angle={panel.state.angle} isHeld={panel.isHeld} />
          </DraggedBlind>
        </>
      }
    >
      <Reading label="角度" value={angle} unit="°" />
      <LevelControl
        label="角度"
        unit="°"
        max={180}
        quick={[0, 45, 90, 135, 180]}
        {...levelOf(panel, 'angle')}
      />
    </MotionPanel>
  );
}

const styles = StyleSheet.create({ above: { marginTop: -8, marginBottom: 8 } });
