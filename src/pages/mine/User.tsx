import { Page } from '../../components/Page';
import { CardButton, Row, Rows } from '../../components/Rows';
import { useNavigation } from '../../components/useNavigation';
import { LocalStorageKeys } from '../../config/constants';
import { keyValueStore } from '../../native/keyValueStore';
import { signOut } from '../../network/signOut';
import { store, updateAppTheme } from '../../store';
import { useTheme, useUserInfo } from '../../store/hooks';
import { ActionSheet } from '../../utils/overlays';

const modes = ['明亮模式', '黑夜模式'];

async function chooseTheme() {
  const mode = await ActionSheet.open({ title: '选择主题模式', items: modes.map((text) => ({ text })) });
  if (mode === undefined) return;
  store.dispatch(updateAppTheme(mode === 1));
  void keyValueStore.setItem(LocalStorageKeys.kAppThemeIsDark, String(mode));
}

/** The account, and what belongs to the phone rather than to the house. */
export default function User() {
  const { isDark } = useTheme();
  const { username, phone, memberType, isHouseHolder, houseId } = useUserInfo();
  const { navigate } = useNavigation();
  return (
    <Page bigTitle="我的" scroll>
      <Rows>
        <Row label={username ?? '我的账号'} value={phone} />
      </Rows>
      {houseId !== undefined && (Number(isHouseHolder) > 0 || Number(memberType) === 1) && (
        <Rows>
          <Row label="成员管理" onPress={() => navigate('Member', { isHouseHolder })} />
          <Row label="房屋布线" onPress={() => navigate('HouseLayout', { id: houseId })} />
        </Rows>
      )}
      <Rows>
        <Row label="定时管理" onPress={() => navigate('TimingManager')} />
      </Rows>
      <Rows>
        <Row label="主题模式" value={modes[isDark ? 1 : 0]} onPress={chooseTheme} />
        <Row label="TCP模式" onPress={() => navigate('TCPSetting')} />
      </Rows>
      <CardButton label="退出当前账号" danger onPress={signOut} />
    </Page>
  );
}
