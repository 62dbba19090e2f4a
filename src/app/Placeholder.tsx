import { useRoute } from '@react-navigation/native';
import { ListNoContent } from '../components/listStates';
import { Page } from '../components/Page';
import { ImagesDark, ImagesLight } from '../config/images';
import { useTheme } from '../store/hooks';

const firstScreens: Record<string, string> = { Home: '我的房屋', Room: '房间', Smart: '智能', User: '我的' };

/** Stands for every screen that is not built yet. */
export function Placeholder() {
  const { isDark } = useTheme();
  const { name, params } = useRoute();
  const title = (params as { title?: string } | undefined)?.title;
  return (
    <Page bigTitle={firstScreens[name]} backTitle={title}>
      <ListNoContent img={(isDark ? ImagesDark : ImagesLight).noRecord} text="功能建设中，敬请期待" />
    </Page>
  );
}
