/*
 * Offers the choice of theme and, on iOS, the way to the Siri shortcuts. A chosen theme goes to
 * the store, which `useTheme` reads, and also to device storage.
 */
import { Page } from '../../components/page/Page';
import { Row, Rows } from '../../components/form/Rows';
import { useNavigation } from '../../navigation/useNavigation';
import { LocalStorageKeys } from '../../config/constants';
import { keyValueStore } from '../../native/keyValueStore';
import { isIOS } from '../../native/platform';
import { store, updateAppTheme } from '../../store';
import { useTheme } from '../../store/hooks';
import { ActionSheet } from '../../utils/overlays';

/**
 * The place is the value: 0 is light and 1 is dark, in `current`, in the answer of the sheet and
 * in the stored text.
 */
const modes = ['明亮模式', '黑夜模式'];

/** Features that not everybody needs. */
export default function LaboratoryList() {
  const { isDark } = useTheme();
  const { navigate } = useNavigation();
  const current = isDark ? 1 : 0;

  const chooseMode = async () => {
    const mode = await ActionSheet.open({
      title: '选择主题模式',
      items: modes.map((text) => ({ text })),
    });
    // `undefined` means that nothing was chosen. It is compared by name because 0, the light mode,
    // is a real choice.
    if (mode === undefined || mode === current) return;
    store.dispatch(updateAppTheme(mode === 1));
    void keyValueStore.setItem(LocalStorageKeys.kAppThemeIsDark, String(mode));
  };
  return (
    <Page backTitle="实验室功能" hiddenBorder>
      <Rows>
        <Row label="主题模式" value={modes[current]} onPress={chooseMode} />
        {isIOS && <Row label="添加Siri快捷指令" onPress={() => navigate('ShortCutList')} />}
      </Rows>
    </Page>
  );
}
