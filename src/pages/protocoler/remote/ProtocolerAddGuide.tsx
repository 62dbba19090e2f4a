/*
 * Leads through two pages of instructions and then on to the list of remote types. `step` selects
 * both the text and the label of the button. The gateway is handed on together with `isGuide`, by
 * which a later screen knows to close this guide as well.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FootButton } from '../../../components/FootButton';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { GuidePicture } from './GuidePicture';

/**
 * `step` is the index into this list. `goOn` knows just 0 and 1, so a third entry would also need
 * a change there.
 */
const steps = [
  {
    text: '进入红外学习状态后，选中任意一按键，相对应需要按下遥控器上相同的指令按键。学习过过程中留意频幕上的文字提示~',
    next: '下一步',
  },
  { text: '长按按键，可以对按钮重命名或删除', next: '添加设备' },
];

/** Explains how a remote learns, before the first one is added to a gateway. */
export default function ProtocolerAddGuide() {
  const { push } = useNavigation();
  const { getwayData = { id: '', name: '' } } = useParams<'ProtocolerAddGuide'>();
  const [step, setStep] = useState(0);
  // At step 0 the button shows the second text; at step 1 it leaves for the type list.
  const goOn = () => (step ? push('ProtocolerTypeList', { getwayData, isGuide: true }) : setStep(1));
  return (
    <Page backTitle="操作引导" scroll footer={<FootButton isFooter text={steps[step].next} onPress={goOn} />}>
      <View style={styles.step}>
        <Text kind="row" center style={styles.text}>
          {steps[step].text}
        </Text>
        <GuidePicture />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignItems: 'center', paddingTop: 40, paddingHorizontal: 32, gap: 40 },
  // The picture keeps its place when the text gets shorter.
  text: { minHeight: 104, lineHeight: 26 },
});
