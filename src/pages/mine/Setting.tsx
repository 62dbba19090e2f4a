/*
 * Lists the settings of the signed-in account and of the installed app. The account comes from the
 * store, so a role or phone written through `updateUserInfo` shows up here without further work.
 * Two questions go out when the page opens: one decides whether the role row appears, the other
 * whether the version row carries a dot.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '../../components/page/Page';
import { CardButton, Row, Rows } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { CurrentEnv } from '../../config/environment';
import { PhoneInfo } from '../../native/phoneInfo';
import { isIOS } from '../../native/platform';
import { callCloud } from '../../network/callCloud';
import { isTooOld, LaunchUtil, openAppStore } from '../../network/launchUtil';
import { signOut } from '../../network/signOut';
import { useTheme, useUserInfo } from '../../store/hooks';
import { updateUserInfo } from '../../store/updateUserInfo';
import { ActionSheet, Alert, Toast } from '../../utils/overlays';
import { isPhoneless, isStaff } from './roles';

/**
 * Only the wording depends on the platform. `update` calls `openAppStore` after a yes to either
 * text.
 */
const newVersion = isIOS
  ? 'AppStore已有新版本发布，是否前往AppStore更新版本?'
  : '当前不是最新版本，请前往应用应用市场更新至最新版本。';

async function clearHistory() {
  if (!(await Alert.confirm('确定要清空登录过的账号记录吗？', '清空'))) return;
  await LaunchUtil.cleanAccountNumber();
  Toast.show('清除成功');
}

/** Roles between which after-sales staff can switch. The index is `platform` less one. */
const characters = ['用户', '售后人员'];

/**
 * `current` is an index into `characters`, not a `platform`. Choosing index 1 sends platform 2; a
 * dismissed sheet gives undefined, and that or the present role ends here before anything is sent.
 * The store changes only after the cloud has agreed, so a refused switch leaves the old role on
 * the page.
 */
async function changeCharacter(current: number) {
  const items = characters.map((text) => ({ text }));
  const chosen = await ActionSheet.open({ title: '切换当前角色', items });
  if (chosen === undefined || chosen === current) return;
  const platform = chosen === 0 ? 1 : 2;
  const answer = await callCloud('platformSwitch', { platform }, { spinner: true });
  if (!answer.ok) return;
  void updateUserInfo({ platform });
  void updateUserInfo();
  Toast.show('角色切换成功');
}

/** Settings of the account and of the app on this phone. */
export default function Setting() {
  const { colors } = useTheme();
  const { push } = useNavigation();
  const account = useUserInfo();
  const current = isStaff(account) ? 1 : 0;
  // The role may come as a number or as text, hence the `Number` further down. Without an answer
  // that gives NaN, and the row stays hidden.
  const { result: check } = useAnswer('accoutCheck', { type: 1 });

  const appVersion = PhoneInfo.getAppVersion();
  const [lastVersion, setLastVersion] = useState<string>();
  // An answer without a version keeps the one known before, so a failed repeat can't take the dot
  // away. The `void` also makes this return nothing, as an effect must not return a promise.
  const askVersion = () =>
    void LaunchUtil.lastVersion().then((version) => setLastVersion((known) => version ?? known));
  useEffect(askVersion, []);
  const isOutdated = lastVersion !== undefined && isTooOld(appVersion, lastVersion);

  // An account without a phone has to bind one first. The callback stores the phone alone out of
  // what the binding page hands back, so other fields such as a token don't reach the store from
  // here.
  const setPassword = () => {
    const { phone } = account;
    if (!isPhoneless(account)) return push('ForgetPsw', { title: '设置密码', phone, isSettingPass: true });
    push('BindPhone', {
      isChangePhone: true,
      updateUserInfo: (changed) => void updateUserInfo({ phone: changed.phone }),
    });
  };
  // While the version is unknown, a tap asks for it again instead of claiming that the app is up
  // to date.
  const update = async () => {
    if (!lastVersion) {
      askVersion();
      return Toast.show('正在获取版本信息，请稍后');
    }
    if (!isOutdated) return Toast.show('当前已是最新版本');
    if (await Alert.confirm(newVersion, '去更新')) void openAppStore();
  };

  // A long press on the version row leads to the debug page, except in production.
  return (
    <Page backTitle="设置" hiddenBorder scroll>
      <Rows>
        <Row label="设置密码" onPress={setPassword} />
        <Row label="用户协议" onPress={() => push('Protocol', { title: '用户协议', type: 1 })} />
        <Row label="隐私政策" onPress={() => push('Protocol', { title: '隐私政策', type: 2 })} />
        <Row label="清空登录历史" onPress={() => void clearHistory()} />
        {Number(check?.accountRole) === 2 && (
          <Row label="角色" value={characters[current]} onPress={() => void changeCharacter(current)} />
        )}
        <Row
          label="版本信息"
          onPress={() => void update()}
          onLongPress={() => CurrentEnv !== 'production' && push('DebugPage')}
        >
          {isOutdated && <View style={[styles.dot, { backgroundColor: colors.red }]} />}
          {`v${appVersion}`}
        </Row>
      </Rows>
      <CardButton label="退出当前账号" danger onPress={() => void signOut()} />
    </Page>
  );
}

const styles = StyleSheet.create({ dot: { width: 8, height: 8, borderRadius: 4, marginRight: 6 } });
