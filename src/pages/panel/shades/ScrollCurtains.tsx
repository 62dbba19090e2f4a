/*
 * Controls a roller blind, whose single field `closed` drives the drawing, the reading and the
 * level control alike. The device's kind picks between two layouts: one with a plain drawing, the
 * other with a drawing that can be dragged and a control for the exact position.
 */
import { StyleSheet, View } from 'react-native';
import { whole } from '../../../components/panel/fields';
import { lanValue } from '../../../components/panel/lanText';
import { LevelControl, levelOf } from '../../../components/panel/LevelControl';
import { positions, positionWord, Reading } from '../../../components/panel/readings';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Blind, DraggedBlind } from './Blind';
import { Cloth } from './covers';
import { MotionPanel } from '../../../components/panel/MotionPanel';

const roller: PanelSpec<{ closed: number }> = {
  fields: { closed: whole('unwind', { min: 0, max: 100 }) },
  seed: ({ value }) => ({ unwind: value }),
  lan: { codes: { unwind: 0, number: 0 }, read: lanValue('unwind') },
};

/** A blind that comes down from its rail. */
export default function ScrollCurtains() {
  const panel = usePanel(roller);
  const { state, known, isHeld, device } = panel;
  // Both layouts hang the same cloth, so a change here shows in each.
  const cloth = <Cloth isHeld={isHeld} />;

  // This motor can only open, stop and close.
  if (device?.attributeTypeName === 'shutter-wifi') {
    // `Blind` takes just the position and not the panel, so dragging it cannot send one.
    const window = (
      <>
        <View style={styles.above} />
        <Blind closed={state.closed} isHeld={isHeld}>
          {cloth}
        </Blind>
        <View style={styles.below} />
      </>
    );
    return <MotionPanel panel={panel} type={1} stage={window} />;
  }
  return (
    <MotionPanel panel={panel} type={1} stage={<DraggedBlind panel={panel}>{cloth}</DraggedBlind>}>
      <Reading value={known.closed} unit="%" word={positionWord(known.closed)} />
      <LevelControl label="位置" quick={positions} {...levelOf(panel, 'closed')} />
    </MotionPanel>
  );
}

/**
 * The space left over is shared 15 to 85, which keeps the plain blind near the top.
 */
const styles = StyleSheet.create({ above: { flex: 15 }, below: { flex: 85 } });
