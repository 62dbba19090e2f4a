/*
 * Leads through two steps on one page: instructions that have to be confirmed, then a field for
 * the address, which is sent to the cloud. `isFinalStep` decides which step is drawn, and "next"
 * stays disabled until the confirmation is ticked. After saving, the opener's callback runs and
 * the page closes.
 */
import { useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { ConfirmRow } from '../../components/ConfirmRow';
import { FootButton } from '../../components/FootButton';
import { FieldRow, Rows } from '../../components/form/Rows';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { radius } from '../../config/look';
import { airy, deviceWidth } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

/** A panel takes a new address once somebody has held its first key. */
export default function PanelAddress() {
  // What is left in `pictures` goes to `Instructions` as it is, so the opener's parameter names
  // must match `PictureProps`.
  const { title, deviceData, callBack, ...pictures } = useParams<'PanelAddress'>();
  const { pop } = useNavigation();
  const [isChecked, setChecked] = useState(false);
  const [isFinalStep, setFinalStep] = useState(false);
  // Kept as text: "0" is a non-empty string and passes the check in `finish`, which the number 0
  // would not.
  const [address, setAddress] = useState('');
  // The opener is told before the page closes, and the message comes last, over the page that is
  // then in front.
  const send = useSave(
    'panelConfigSet',
    () => {
      callBack?.();
      pop();
      Toast.show('配置成功');
    },
    { timeout: 60, whenLeft: 'goOn' },
  );
  // Closes the keyboard first, so that it doesn't cover the message about an empty field. An empty
  // address is not sent.
  const finish = () => {
    Keyboard.dismiss();
    if (!address) return Toast.show('请输入地址位');
    void send({ deviceId: deviceData?.deviceId ?? '', businessType: 1, value: address });
  };

  // This early return has to stay below the hooks, which must run in the same order in both steps.
  if (isFinalStep)
    return (
      <Page backTitle={title} scroll footer={<FootButton isFooter text="完成" onPress={finish} />}>
        <Rows>
          <FieldRow
            label="地址位"
            value={address}
            onChangeText={setAddress}
            placeholder="请输入地址位"
            keyboardType="numeric"
            returnKeyType="done"
          />
        </Rows>
      </Page>
    );
  return (
    <Page
      backTitle={title}
      scroll
      footer={
        <View>
          <ConfirmRow center text="已完成上述操作" isOn={isChecked} onPress={() => setChecked(!isChecked)} />
          <FootButton isFooter text="下一步" disabled={!isChecked} onPress={() => setFinalStep(true)} />
        </View>
      }
    >
      <Instructions {...pictures} />
    </Page>
  );
}

/**
 * The two names differ in the case of "Back" and "back"; they are keys of the page's parameters
 * and have to be spelled exactly so.
 */
interface PictureProps {
  panelAddressSetBackImage?: string;
  panelAddressSetbackImageNight?: string;
}

function Instructions({ panelAddressSetBackImage: day, panelAddressSetbackImageNight: night }: PictureProps) {
  const { colors, tones, isDark } = useTheme();
  // Without a picture for the current theme, a plain box of the same size takes its place and the
  // text stays where it is.
  const uri = isDark ? night : day;
  return (
    <View style={styles.instructions}>
      {uri ? (
        <Image source={{ uri }} resizeMode="contain" style={styles.picture} />
      ) : (
        <View style={[styles.picture, { backgroundColor: colors.themeBg }]} />
      )}
      <Text kind="dialog" bold center>
        长按面板按键,进入配置模式
      </Text>
      <Text center color={tones.second} style={styles.hint}>
        请长按左上角第一个按键3秒钟，直至面板指示灯闪烁。
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  instructions: { alignItems: 'center', gap: 8, paddingTop: airy(40), paddingHorizontal: 32 },
  picture: {
    width: airy(deviceWidth * 0.4),
    height: airy(deviceWidth * 0.6),
    borderRadius: radius.card,
    marginBottom: airy(24),
  },
  hint: { lineHeight: 22 },
});
