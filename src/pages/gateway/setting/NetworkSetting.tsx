/*
 * Fills a form with the Wi-Fi that the cloud has for a gateway, lets people change it and sends it
 * back. Once the cloud accepts, a spinner runs for a fixed time, after which the page shows a
 * message and closes itself. The steps hang on `isChanging`: `submit` sets it, and the effect
 * turns it into the timer.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Field } from '../../../components/form/Field';
import { SpinnerView } from '../../../components/overlays/feedback';
import { Page } from '../../../components/page/Page';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { space } from '../../../config/look';
import { callCloud } from '../../../network/callCloud';
import { Toast } from '../../../utils/overlays';

/** Milliseconds that a gateway takes to change its network. The cloud doesn't tell whether it joined the new one. */
const CHANGING = 5000;

/** The Wi-Fi that a gateway is to join. The password is kept nowhere. */
export default function NetworkSetting() {
  const { parentId = '' } = useParams<'NetworkSetting'>();
  const { pop } = useNavigation();
  // The request's status isn't used, so the form can be filled in while the answer is still on its
  // way or if it fails.
  const { result } = useAnswer('getWifi', { parentId });
  // Holds just the fields that were edited here. A field that nobody touched has no key and keeps
  // following the answer.
  const [typed, setTyped] = useState<{ ssid?: string; pwd?: string }>({});
  const [isChanging, setChanging] = useState(false);
  // Typed values come last and win. With an answer of ssid 'Home', typing 'Attic' gives 'Attic',
  // and clearing the field gives '' rather than 'Home' again, because the key is then present.
  const { ssid = '', pwd = '' } = { ...result, ...typed };

  // The cleanup stops the timer when the page goes away first. Without it, the late `pop` could
  // close whichever page is open by then.
  useEffect(() => {
    if (!isChanging) return;
    const timer = setTimeout(() => {
      setChanging(false);
      Toast.show('网络信息已发送至网关');
      pop();
    }, CHANGING);
    return () => clearTimeout(timer);
  }, [isChanging, pop]);

  const submit = async () => {
    Keyboard.dismiss();
    if (!ssid) return Toast.show('名称不能为空');
    if (!pwd) return Toast.show('密码不能为空');
    const answer = await callCloud('downWIFI', { ssid, pwd, parentId }, { spinner: true });
    // Starts the wait through the effect above. After a refusal nothing changes, so the typed
    // values stay for another attempt.
    if (answer.ok) setChanging(true);
  };

  return (
    <Page backTitle="配网" scroll>
      <View style={styles.form}>
        <Field
          onSurface
          icon="wifi"
          value={ssid}
          onChangeText={(text) => setTyped({ ...typed, ssid: text })}
          placeholder="请输入Wifi名称"
          autoCapitalize="none"
          autoCorrect={false}
        />
        <Field
          onSurface
          icon="lock"
          value={pwd}
          onChangeText={(text) => setTyped({ ...typed, pwd: text })}
          placeholder="请输入Wifi密码"
          isPassword
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
        />
        <Button large text="提交" onPress={() => void submit()} style={styles.submit} />
      </View>
      {/* Covers only the form, so that people can go back. */}
      {isChanging && <SpinnerView open options={{ text: '配网中...' }} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingHorizontal: space.page, paddingTop: space.group },
  submit: { marginTop: 12 },
});
