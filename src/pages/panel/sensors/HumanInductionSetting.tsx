/*
 * Edits the settings of a presence sensor on a local copy of the cloud's answer. `useAnswer` loads
 * that copy, and `edit` merges changes into it, whether they come from the delay chooser, the
 * sliders or a light that was switched. The lights are sent to the cloud first and copied only on
 * success, while the other changes stay local until `save` sends the whole set. A successful save
 * then tells the page that opened this one.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../components/Card';
import { FootButton } from '../../../components/FootButton';
import { Row, Rows, SwitchRow } from '../../../components/form/Rows';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { useAnswer } from '../../../components/loading/useAnswer';
import { Page } from '../../../components/page/Page';
import { PullScroll } from '../../../components/PullScroll';
import { Slider } from '../../../components/Slider';
import { Figure, Text } from '../../../components/Text';
import { space } from '../../../config/look';
import type { DetectionSetting, InductionDetail } from '../../../contract/device/induction';
import { deviceHeight, deviceWidth } from '../../../native/screen/screen';
import { useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { chooseDelay, delayText } from '../../../utils/choose';
import { isSet, numberOf } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';

/**
 * In hundredths of a metre, as the display divides by 100: 450 reads 4.5m. With steps of 75 the
 * slider has six steps from 0 to here.
 */
const FARTHEST = 450;

const LABEL = 64;
const VALUE = 68;
/** The width that label and value leave for the slider in the card. */
const SLIDER = deviceWidth - 4 * space.page - LABEL - VALUE;

/** Limits a range to what the slider can set; anything else is saved as the sensor reported it. */
const withinReach = (detection?: DetectionSetting | null) =>
  detection && (numberOf(detection.range) ?? 0) > FARTHEST ? { ...detection, range: FARTHEST } : detection;

/** How a presence sensor behaves. Its two lights are switched at once, all else waits to be saved. */
export default function HumanInductionSetting() {
  const { deviceId = '', _onRefresh } = useParams<'HumanInductionSetting'>();
  const { status, reason, result, isAsking, change, reload } = useAnswer(
    'inductionQuery',
    { deviceId },
    // What isn't changed here is saved as it came.
    { isEdited: true, raw: true },
  );
  const sensor = result ?? {};
  // An answer without any content counts as failed below: the page then offers a retry and no save
  // button, so an empty set can't be saved over the real settings.
  const isKnown = status === 'ready' && Object.keys(sensor).length > 0;
  // Merges only the top level, so a changed detection must be passed whole. Does nothing while
  // there is no answer to change.
  const edit = (changes: InductionDetail) => change((now) => now && { ...now, ...changes });

  // The switch moves only after the cloud has accepted the new value, so a failed call leaves it
  // as it was. Just this one key is merged, which keeps slider changes that aren't saved yet.
  const turn = async (light: 'lightFlash' | 'lightOnOff') => {
    const value = isSet(sensor[light]) ? 0 : 1;
    const answer = await callCloud('inductionLightFlash', { deviceId, [light]: value }, { spinner: true });
    if (!answer.ok) return;
    edit({ [light]: value });
    if (answer.msg) Toast.show(answer.msg);
  };

  const delay = numberOf(sensor.delayTime);
  const setDelay = async () => {
    // The chooser starts at 0 when no delay is known. Undefined means that nothing was chosen; the
    // explicit comparison lets a delay of 0 through.
    const delayTime = await chooseDelay(delay ?? 0);
    if (delayTime !== undefined) edit({ delayTime });
  };

  const save = async () => {
    // `human` and `textValue` are what the sensor reports, not settings, and are left out of the
    // body. The two detections are taken out to be limited first. Whatever else came with the
    // answer, the lights included, goes back with it.
    const { human, textValue, sportDetection, staticDetection, ...settings } = sensor;
    const body = {
      ...settings,
      sportDetection: withinReach(sportDetection),
      staticDetection: withinReach(staticDetection),
      deviceId,
    };
    // After a failure the edits remain on the page, so saving can be tried again.
    if (!(await callCloud('inductionConfig', body, { spinner: true })).ok) return;
    Toast.show('保存成功');
    _onRefresh?.();
  };

  return (
    <Page
      backTitle="人体感应设置"
      footer={isKnown && <FootButton isFooter text="保存" onPress={() => void save()} />}
    >
      <PullScroll onPull={reload} isAsking={isAsking}>
        <AnswerArea
          status={status === 'ready' && !isKnown ? 'failed' : status}
          reason={reason}
          height={deviceHeight * 0.6}
          onRetry={reload}
        >
          <Rows>
            <SwitchRow
              label="灯光闪烁"
              value={isSet(sensor.lightFlash)}
              onPress={() => void turn('lightFlash')}
            />
            <SwitchRow
              label="人来亮灯"
              value={isSet(sensor.lightOnOff)}
              onPress={() => void turn('lightOnOff')}
            />
            <Row
              label="延时设置"
              value={delay === undefined ? undefined : delayText(delay)}
              onPress={() => void setDelay()}
            />
          </Rows>
          <Detection
            title="运动侦测"
            detection={sensor.sportDetection}
            onChange={(sportDetection) => edit({ sportDetection })}
          />
          <Detection
            title="静止侦测"
            detection={sensor.staticDetection}
            onChange={(staticDetection) => edit({ staticDetection })}
          />
        </AnswerArea>
      </PullScroll>
    </Page>
  );
}

interface DetectionProps {
  title: string;
  detection?: DetectionSetting | null;
  /**
   * Receives the complete detection, not just the changed value, because `edit` replaces the
   * stored one. Spreading a missing or null detection is harmless and yields an object with only
   * the new value.
   */
  onChange: (detection: DetectionSetting) => void;
}

function Detection({ title, detection, onChange }: DetectionProps) {
  // Only for display: a reported 600 shows as 4.5m, 120.7 as 1.2m, and a missing range as 0m. The
  // stored detection changes only when a slider is moved, or on saving if its range lies beyond
  // the limit.
  const range = Math.min(Math.trunc(numberOf(detection?.range) ?? 0), FARTHEST);
  const sensitive = numberOf(detection?.sensitive) ?? 0;
  return (
    <Card style={styles.card}>
      <Text kind="row" bold>
        {title}
      </Text>
      <View style={styles.line}>
        <Text style={styles.label}>范围</Text>
        <Slider
          label={`${title}范围`}
          marks
          line={8}
          step={75}
          maximumValue={FARTHEST}
          value={range}
          textOf={(value) => `${value / 100}m`}
          onValueChange={(range) => onChange({ ...detection, range })}
          width={SLIDER}
        />
        <Figure size={18} unit="m" style={styles.value}>
          {range / 100}
        </Figure>
      </View>
      <View style={styles.line}>
        <Text style={styles.label}>灵敏度</Text>
        <Slider
          label={`${title}灵敏度`}
          line={8}
          maximumValue={99}
          value={sensitive}
          onValueChange={(sensitive) => onChange({ ...detection, sensitive })}
          width={SLIDER}
        />
        <Figure size={18} unit="%" style={styles.value}>
          {sensitive}
        </Figure>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group, paddingBottom: 8 },
  line: { height: 56, flexDirection: 'row', alignItems: 'center' },
  label: { width: LABEL },
  value: { width: VALUE, textAlign: 'right' },
});
