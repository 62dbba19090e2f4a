/*
 * Shows two tabs, recommended automations and the house's own list, in one page with a hilly
 * backdrop. The tab number is the index into the names, and switching changes styles instead of
 * unmounting, so a body that has been shown keeps its state while hidden. A second flag decides
 * whether the recommendations are mounted at all.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Hills } from '../../components/art/Hills';
import { SmartListView } from '../../components/cards/SmartListView';
import { Page } from '../../components/page/Page';
import { PageTabs } from '../../components/page/PageTabs';
import { useNavigation } from '../../navigation/useNavigation';
import { QZTips } from '../../config/constants';
import { useTheme } from '../../store/hooks';
import { asManager } from '../../store/asManager';
import { SmartRecommendPage } from './SmartRecommendPage';

const pages = ['推荐', '我的'];

/** The automations of the current house, and recommended ones. */
export default function Smart() {
  const { isDark } = useTheme();
  const { push } = useNavigation();
  // Index 1 is the second name in `pages`, so the house's own list is what opens first.
  const [page, setPage] = useState(1);
  const [isRecommendSeen, setRecommendSeen] = useState(false);
  const choose = (next: number) => {
    setPage(next);
    // The flag is never set back to false; resetting it would unmount the recommendations and lose
    // their scroll position.
    if (next === 0) setRecommendSeen(true);
  };
  const add = () => void asManager(QZTips.limitsCreatSmart, () => push('AddSmart', { title: '新增智能' }));
  return (
    <Page
      bigTitle="智能"
      transparent
      backdrop={<Hills isDark={isDark} at="top" />}
      buttonArrays={[
        { icon: 'history', label: '智能日志', onPress: () => push('Logs', { title: '智能日志', type: 3 }) },
        { icon: 'add_circle', label: '新增智能', onPress: add },
      ]}
    >
      <PageTabs names={pages} page={page} onChange={choose} buttons={[]} />
      {/* The recommendations load on the first visit, and then stay mounted, so that they keep their place. */}
      {isRecommendSeen && (
        <View style={page === 0 ? styles.shown : styles.hidden}>
          <SmartRecommendPage />
        </View>
      )}
      <View style={page === 1 ? styles.shown : styles.hidden}>
        <SmartListView />
      </View>
    </Page>
  );
}

/**
 * `display: 'none'` takes a body out of the layout but leaves it mounted.
 */
const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
