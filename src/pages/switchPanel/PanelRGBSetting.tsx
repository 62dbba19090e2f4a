/*
 * Shows and changes the light colors of a panel's keys, and switches single keys on or off.
 * attributeType decides the path: for a wired panel a color change goes straight to lights.keep,
 * for the others to lights.preview, and it stays unsaved until the person finishes. usePanelLights
 * holds the colors and buttons, and this screen adds the chosen mode and the isTrying flag. While
 * isTrying is set, leaving asks for confirmation first.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Chip } from '../../components/Chip';
import { CardButton } from '../../components/form/Rows';
import { useUnbindGateway } from '../../components/gateway/useUnbindGateway';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { PullScroll } from '../../components/PullScroll';
import { space } from '../../config/look';
import { ColorsLight } from '../../config/palettes';
import type { PanelLightButton } from '../../contract/switchPanel/panelConfig';
import { BottomSafeMargin, deviceWidth } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { callCloud } from '../../network/callCloud';
import { sameId } from '../../utils/ids';
import { Alert, Toast } from '../../utils/overlays';
import { ColourCard } from './ColourCard';
import { usePanelLights } from './usePanelLights';

/**
 * A type that is not in this list, or a missing one, takes the preview path.
 */
const wiredPanels = ['led_control_panel', 'temp_control_panel', 'switch_control_panel'];
/**
 * These types alone get the 解除绑定 button at the end of the page.
 */
const ownGateways = ['wifi-panel-button-gateway', 'panel_remote_btn_gateway'];

/** The colors of the lights on a panel's keys. A wired panel saves each at once; a Wi-Fi panel previews it first. */
export default function PanelRGBSetting() {
  const { title, deviceId = '', attributeType = '' } = useParams<'PanelRGBSetting'>();
  const { pop } = useNavigation();
  const isWired = wiredPanels.includes(attributeType);
  const lights = usePanelLights(deviceId, isWired);
  const { status } = lights;
  // Passed to paint and preview as well as to the card, so a picked color goes to the mode that is
  // on show.
  const [mode, setMode] = useState(0);
  /** Whether the panel shows a color that is not saved. */
  const [isTrying, setTrying] = useState(false);
  const unbind = useUnbindGateway(deviceId);

  // Resolves to the position of the pressed button: 0 is 直接退出 and leaves, while 1 is 取消 and stays.
  const leave = async () => {
    const answer = await Alert.open({
      title: '提示',
      message: '您有灯光设置未保存，确定要直接退出？',
      buttons: [{ text: '直接退出' }, { text: '取消' }],
    });
    if (answer === 0) pop();
  };
  // Needed even when there is nothing to ask: without it, dragging a slider could swipe the screen away.
  const goBack = isTrying ? () => void leave() : pop;
  useWayBack(goBack);

  // A preview that fails doesn't set isTrying, so it adds no question on leaving. One that worked
  // earlier keeps the flag set.
  const apply = async () => {
    if (isWired) await lights.keep();
    else if (await lights.preview(mode)) setTrying(true);
  };
  const finish = async () => {
    // While the colors are being saved, leaving needs no question.
    setTrying(false);
    // isTrying here is still the value from the render in which the button was pressed. After a
    // preview it is true, so a failed save puts the flag back from false to true, and leaving asks
    // again.
    if (!(await lights.keep())) return setTrying(isTrying);
    Toast.show(isWired ? '设置完成' : '完成设置');
    pop();
  };
  const synchronise = async () => {
    const answer = await callCloud('lightSync', { deviceId }, { spinner: true });
    if (answer.ok) Toast.show(answer.msg);
  };
  // Turns a key over: value 1 sends status 0, and other values send 1. The chip changes after the
  // cloud has accepted the command, so a refused one leaves it as it was.
  const press = async ({ id, value }: PanelLightButton) => {
    const to = sameId(value, 1) ? 0 : 1;
    const command = { id: deviceId, panelButtonId: id, status: to };
    if (!(await callCloud('controlCommon', command, { spinner: true })).ok) return;
    // Works on the buttons as they are now, not as they were at the press, because other changes
    // may have arrived during the wait.
    lights.changeButtons((now) => ({
      ...now,
      panelButtonList: now?.panelButtonList?.map((each) =>
        sameId(each.id, id) ? { ...each, value: to } : each,
      ),
    }));
  };

  // Shared by both layouts below. A wired panel puts it into a PullScroll, which is why Page's own
  // scrolling is off there.
  const content = (
    <>
      <ColourCard
        colours={lights.colours}
        mode={mode}
        onMode={setMode}
        onMove={lights.mix}
        onChange={() => void apply()}
        onPick={(colour) => {
          // Must come before apply: keep gets no arguments and preview gets just the mode, so the
          // new color has to be in lights already.
          lights.paint(mode, colour);
          void apply();
        }}
      />
      {lights.buttons.length > 0 && (
        <View style={styles.keys}>
          {lights.buttons.map((button) => (
            <Chip
              key={button.id}
              role="switch"
              onPage
              text={button.name ?? ''}
              on={sameId(button.value, 1)}
              onPress={() => void press(button)}
              style={styles.key}
            />
          ))}
        </View>
      )}
      {ownGateways.includes(attributeType) && (
        <CardButton label="解除绑定" danger onPress={() => void unbind()} />
      )}
    </>
  );
  // The footer waits for this, so nobody can finish or synchronise before the lights have loaded.
  const isReady = status === 'ready';
  return (
    <Page
      title={title}
      disableNight
      hiddenBorder
      onBack={goBack}
      scroll={isReady && !isWired}
      footer={
        isReady && (
          <View style={styles.foot}>
            {isWired && (
              <Button large quiet text="批量同步" onPress={() => void synchronise()} style={styles.white} />
            )}
            <Button large text="完成设置" onPress={() => void finish()} />
          </View>
        )
      }
    >
      <AnswerArea status={status} reason={lights.reason} onRetry={lights.reload}>
        {isWired ? (
          <PullScroll onPull={lights.reload} isAsking={lights.isAsking}>
            {content}
          </PullScroll>
        ) : (
          content
        )}
      </AnswerArea>
    </Page>
  );
}

/**
 * Also part of the key width, which fits four keys in a row. On a screen 390 wide with a page
 * margin of 16, a key is (390 - 32 - 24) / 4 = 83.5 wide.
 */
const gap = 8;

const styles = StyleSheet.create({
  keys: { flexDirection: 'row', flexWrap: 'wrap', gap, marginHorizontal: space.page, marginTop: 16 },
  key: { width: (deviceWidth - 2 * space.page - 3 * gap) / 4, paddingHorizontal: 6 },
  foot: { gap: 12, paddingTop: 12, paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
  white: { backgroundColor: ColorsLight.themeBg },
});
