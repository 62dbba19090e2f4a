import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { Chip } from '../../components/Chip';
import { CardButton } from '../../components/form/Rows';
import { useUnbindGateway } from '../../components/gateway/useUnbindGateway';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { PullScroll } from '../../components/PullScroll';
import { Slider } from '../../components/Slider';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { chooseColour } from '../../components/ask/chooseColour';
import { radius, space, tonesLight } from '../../config/look';
import { ColorsLight } from '../../config/palettes';
import type { PanelLightButton } from '../../contract/switchPanel/panelConfig';
import { BottomSafeMargin, deviceWidth } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { callCloud } from '../../network/callCloud';
import { sameId } from '../../utils/ids';
import { Alert, Toast } from '../../utils/overlays';
import { channelsOf, lightModes, usePanelLights, type Colour } from './usePanelLights';

const wiredPanels = ['led_control_panel', 'temp_control_panel', 'switch_control_panel'];
const ownGateways = ['wifi-panel-button-gateway', 'panel_remote_btn_gateway'];

const channels = [
  { name: 'R', color: '#E0203A' },
  { name: 'G', color: '#1F9D4D' },
  { name: 'B', color: ColorsLight.themeButton },
];

/** "#0f8" and "#00ff88" are the same. */
const colourOf = (text: string): Colour =>
  (text.length === 4 ? text.replace(/[\da-f]/gi, '$&$&') : text)
    .match(/[\da-f]{2}/gi)!
    .map((channel) => parseInt(channel, 16));

/** The colours of the little lights on a panel's keys. One on a bus keeps each at once, one in the Wi-Fi tries them. */
export default function PanelRGBSetting() {
  const { title, deviceId = '', attributeType = '' } = useParams<'PanelRGBSetting'>();
  const { pop } = useNavigation();
  const isWired = wiredPanels.includes(attributeType);
  const lights = usePanelLights(deviceId, isWired);
  const { status, colours, setColours } = lights;
  const [mode, setMode] = useState(0);
  /** The panel shows a colour that it will not keep. */
  const [isTrying, setTrying] = useState(false);
  const unbind = useUnbindGateway(deviceId);

  const leave = async () => {
    const answer = await Alert.open({
      title: '提示',
      message: '您有灯光设置未保存，确定要直接退出？',
      buttons: [{ text: '直接退出' }, { text: '取消' }],
    });
    if (answer === 0) pop();
  };
  // Also without a question: a finger on a slider is not to swipe the screen away.
  const goBack = isTrying ? () => void leave() : pop;
  useWayBack(goBack);

  const withColour = (colour: Colour) =>
    lightModes.map((_, index) => (index === mode ? colour : colours[index]));
  const apply = async (colour: Colour) => {
    const next = withColour(colour);
    setColours(next);
    if (isWired) await lights.keep(next);
    else if (await lights.preview(colour)) setTrying(true);
  };
  const pick = async () => {
    const colour = await chooseColour();
    if (colour) await apply(colourOf(colour));
  };
  const finish = async () => {
    if (!(await lights.keep())) return;
    Toast.show(isWired ? '设置完成' : '完成设置');
    pop();
  };
  const synchronise = async () => {
    const answer = await callCloud('lightSync', { deviceId }, { spinner: true });
    if (answer.ok) Toast.show(answer.msg);
  };
  const press = async ({ id, value }: PanelLightButton) => {
    const to = sameId(value, 1) ? 0 : 1;
    const command = { id: deviceId, panelButtonId: id, status: to };
    if (!(await callCloud('controlCommon', command, { spinner: true })).ok) return;
    lights.changeButtons((now) => ({
      ...now,
      panelButtonList: now?.panelButtonList?.map((each) =>
        sameId(each.id, id) ? { ...each, value: to } : each,
      ),
    }));
  };

  const content = (
    <>
      <Card style={styles.card}>
        <Text kind="row" bold>
          面板灯光设置
        </Text>
        <View role="radiogroup" style={styles.modes}>
          {lightModes.map(({ name }, index) => (
            <ModeButton
              key={name}
              name={name}
              colour={colours[index]}
              isChosen={index === mode}
              onPress={() => setMode(index)}
            />
          ))}
        </View>
        {channels.map(({ name, color }, channel) => {
          const value = channelsOf(colours[mode])[channel];
          const changed = (to: number) => {
            const [, , , ...more] = colours[mode] ?? [];
            return [
              ...channelsOf(colours[mode]).map((now, index) => (index === channel ? to : now)),
              ...more,
            ];
          };
          return (
            <View key={`${mode}${name}`} style={styles.channel}>
              <Figure size={18} style={styles.letter}>
                {name}
              </Figure>
              <Slider
                label={name}
                value={value}
                maximumValue={255}
                textOf={String}
                color={color}
                style={styles.slider}
                onValueChange={(to) => setColours(withColour(changed(to)))}
                onSlidingComplete={(to) => void apply(changed(to))}
              />
              <View style={styles.value}>
                <Figure size={18}>{value}</Figure>
              </View>
            </View>
          );
        })}
        <Touchable onPress={() => void pick()} style={styles.pick}>
          <Icon name="palette" size={20} color={tonesLight.link} />
          <Text kind="row" bold color={tonesLight.link}>
            调色盘选色
          </Text>
        </Touchable>
      </Card>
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
      <AnswerArea status={status} onRetry={lights.reload}>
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

interface ModeProps {
  name: string;
  colour: Colour | undefined;
  isChosen: boolean;
  onPress: () => void;
}

function ModeButton({ name, colour, isChosen, onPress }: ModeProps) {
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen }}
      onPress={onPress}
      style={[styles.mode, isChosen && styles.chosen]}
    >
      <View style={[styles.light, colour && { backgroundColor: `rgb(${channelsOf(colour).join()})` }]} />
      <Text
        kind="extra"
        bold={isChosen}
        numberOfLines={1}
        color={isChosen ? ColorsLight.white : tonesLight.second}
      >
        {name}
      </Text>
    </Touchable>
  );
}

const gap = 8;

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  modes: { flexDirection: 'row', gap, marginTop: 12, marginBottom: 16 },
  mode: {
    flex: 1,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: radius.card,
    backgroundColor: tonesLight.well,
  },
  chosen: { backgroundColor: ColorsLight.themeButton },
  light: {
    width: 30,
    height: 8,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,.8)',
  },
  channel: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  letter: { width: 16 },
  slider: { flex: 1 },
  value: {
    width: 52,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: tonesLight.well,
  },
  pick: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    paddingHorizontal: 16,
    marginTop: 4,
    marginBottom: -6,
  },
  keys: { flexDirection: 'row', flexWrap: 'wrap', gap, marginHorizontal: space.page, marginTop: 16 },
  key: { width: (deviceWidth - 2 * space.page - 3 * gap) / 4, paddingHorizontal: 6 },
  foot: { gap: 12, paddingTop: 12, paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
  white: { backgroundColor: ColorsLight.themeBg },
});
