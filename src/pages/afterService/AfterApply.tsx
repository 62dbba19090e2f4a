/*
 * Shows one of two screens, depending on whether a grant has been created. At first a wheel picks
 * the number of days, and the button submits it as `debugCreate`. The answer is kept as
 * `authCode`, and its presence alone switches the page to the result with the service number. A
 * refusal leaves it unset, so the form stays with its choice and a dialog gives the reason.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../components/Card';
import { FootButton } from '../../components/FootButton';
import { useSave } from '../../components/loading/useSave';
import { Wheel, WheelBand } from '../../components/overlays/Wheel';
import { Page } from '../../components/page/Page';
import { ResultPage } from '../../components/page/ResultPage';
import { Text } from '../../components/Text';
import { space } from '../../config/look';
import { useNavigation } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { Alert } from '../../utils/overlays';
import { willCall } from './debugGrant';
import { ServiceNumber } from './ServiceNumber';

/**
 * The wheel's texts are made from this list in the same order, so its position is also the index
 * here.
 */
const days = [1, 2, 3];

/** Lets after-sales staff into the house for some days, by a service number that the household tells them. */
export default function AfterApply() {
  const { push, startAnew } = useNavigation();
  const { colors, tones } = useTheme();
  // An index into `days`, not a number of days: 0 stands for one day.
  const [position, setPosition] = useState(0);
  const [authCode, setAuthCode] = useState<string>();
  // An answer without a number becomes '', not undefined, so the page still moves on to the
  // result.
  const submit = useSave('debugCreate', (_, result) => setAuthCode(String(result ?? '')), {
    refused: (msg) => void Alert.tell(msg, '确定'),
  });
  const header = {
    backTitle: '售后申请',
    buttonArrays: [{ text: '申请记录', onPress: () => push('AfterLogList') }],
  };

  // Compared with undefined because '' also means that the grant was created; a test for truth
  // would show the form again and invite a second request.
  if (authCode !== undefined) {
    return (
      <ResultPage {...header} isDone result="提交成功" first={{ text: '返回首页', onPress: startAnew }}>
        <Text center color={tones.second} style={styles.next}>
          {willCall}
        </Text>
        <ServiceNumber onSurface label="服务号: " authCode={authCode} />
      </ResultPage>
    );
  }
  // Position 2, for example, sends `authDays` 3.
  const apply = () => void submit({ authDays: days[position] });
  return (
    <Page {...header} scroll footer={<FootButton isFooter text="提交" onPress={apply} />}>
      <Card style={styles.card}>
        <Text kind="row" bold>
          请选择授权时长
        </Text>
        <WheelBand color={tones.well}>
          <Wheel
            texts={days.map((count) => `${count}天`)}
            position={position}
            onChange={setPosition}
            color={colors.themeText}
            faint={tones.second}
          />
        </WheelBand>
      </Card>
      <Text kind="extra" color={tones.second} style={styles.note}>
        注：授权调试员房屋权限后调试员才能对房屋设备进行操作，调试员收调试申请时授权时间开始，授权时长超时将会自动取消调试员权限
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group, gap: 8 },
  note: { marginHorizontal: space.page + 4, marginTop: 12 },
  next: { marginBottom: 24 },
});
