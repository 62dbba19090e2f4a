/*
 * Shows an empty-list picture under a title taken from the route: a fixed big one for the names in
 * `firstScreens`, and the `title` parameter, if given, beside the back button.
 */
import { useRoute } from '@react-navigation/native';
import { ListNoContent } from '../components/loading/listStates';
import { Page } from '../components/page/Page';

const firstScreens: Record<string, string> = { Home: '我的房屋', Room: '房间', Smart: '智能', User: '我的' };

/** Stands for every screen that is not built yet. */
export function Placeholder() {
  const { name, params } = useRoute();
  const title = (params as { title?: string } | undefined)?.title;
  return (
    <Page bigTitle={firstScreens[name]} backTitle={title}>
      <ListNoContent picture="noRecord" text="功能建设中，敬请期待" />
    </Page>
  );
}
