/*
 * Gives a remote whose keys live in the cloud both its data rules and its layout. `virtualRemote`
 * tells a panel how to load the keys and how to send one; `VirtualKeys` then lays out whatever
 * that panel holds in `state.keys`. The look of a key is left to the caller, through `draw`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PanelAnswer } from '../../../components/panel/PanelAnswer';
import { list } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { sendCommand, type Panel as PanelState, type PanelSpec } from '../../../components/panel/usePanel';
import { space } from '../../../config/look';
import { NetParams } from '../../../config/environment';
import type { VirtualButtonRecord } from '../../../contract/protocoler/virtual';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';

interface Keys {
  keys: VirtualButtonRecord[];
}

/** A device that has no attributes, but keys that the cloud keeps. */
export const virtualRemote: PanelSpec<Keys> = {
  fields: { keys: list('keys') },
  // The cloud answers with a bare list, which is wrapped as `{ keys }` to match the one field of
  // this panel. A failed answer is passed on unchanged.
  async load(deviceId, options) {
    const timeout = NetParams.networkUserReactTimeoutTime;
    const answer = await callCloud('getVirtualButton', { deviceId }, { ...options, timeout });
    return answer.ok ? { ...answer, result: { keys: answer.result } } : answer;
  },
  // A push contributes no state here; the keys come from `load`.
  push: () => undefined,
  send: sendCommand('id', {}),
};

interface Props {
  panel: PanelState<Keys>;
  draw: (key: VirtualButtonRecord) => ReactNode;
}

/** The keys of a virtual remote, three to a row. */
export function VirtualKeys({ panel, draw }: Props) {
  const { isLoaded, state } = panel;
  return (
    <Panel panel={panel} ownRetry={!isLoaded}>
      <PanelAnswer panel={panel} isKnown={isLoaded} isEmpty={!state.keys.length}>
        <ScrollView contentContainerStyle={styles.keys}>
          {state.keys.map((key, index) => (
            <View key={index} style={styles.place}>
              {draw(key)}
            </View>
          ))}
        </ScrollView>
      </PanelAnswer>
    </Panel>
  );
}

/**
 * Split in halves: each place pads 6 on both sides, so neighbours are 12 apart, and the row's own
 * padding is 6 less than the page margin, so the outer keys still line up with it.
 */
const gap = 12;

const styles = StyleSheet.create({
  keys: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingTop: 24,
    paddingHorizontal: space.page - gap / 2,
    paddingBottom: BottomSafeMargin + 24,
  },
  place: { width: `${100 / 3}%`, paddingHorizontal: gap / 2, paddingBottom: gap },
});
