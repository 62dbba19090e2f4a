/*
 * Searches devices or scenes by name and keeps a history of the searches for each of the two.
 * Typing changes `searchText` alone; submitting, or tapping an old search, copies the text to
 * `searched`, which swaps the history for the matching list. Focusing the field or clearing it
 * sets `searched` back to undefined and so brings the history back.
 */
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { DeviceListView } from '../../../components/cards/DeviceListView';
import { SceneListView } from '../../../components/cards/SceneListView';
import { Page } from '../../../components/page/Page';
import { Text, TextInput } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { space, type } from '../../../config/look';
import { StatusBarHeight } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';
import { searchHistory } from './searchHistory';

/** Finds devices or scenes by name. */
export default function SearchPage() {
  const { colors, tones, isDark } = useTheme();
  const { pop } = useNavigation();
  const { searchType } = useParams<'SearchPage'>();
  // What the field holds, kept apart from `searched` so that the lists are not asked anew for each
  // letter typed.
  const [searchText, setSearchText] = useState('');
  /** The text that the results are for; undefined while the history shows. */
  const [searched, setSearched] = useState<string>();
  const [historyData, setHistoryData] = useState<string[]>([]);
  // `void` keeps the promise from being returned, since React takes what an effect returns for its
  // cleanup function.
  useEffect(() => void searchHistory.read(searchType).then(setHistoryData), [searchType]);

  // Shared by the keyboard's search key and the tags of the history. An empty text stops here, so
  // `searched` is either undefined or a text with something in it.
  const search = (text: string) => {
    if (!text) return Toast.show('请输入关键字');
    // Needed for a tapped tag, whose text is not in the field yet.
    setSearchText(text);
    setSearched(text);
    // `add` resolves to the updated list, so the history is current without a second read.
    void searchHistory.add(searchType, text).then(setHistoryData);
  };
  // The screen empties at once; the stored list is removed without waiting for it.
  const clearHistory = () => {
    setHistoryData([]);
    void searchHistory.clear(searchType);
  };

  // The keyboard is usually up while this shows, because the field takes focus on opening. With
  // `handled`, a tap on a tag counts the first time instead of just closing the keyboard. The
  // texts can serve as keys because `searchHistory.add` stores no text twice.
  const history = (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.history}>
      <View style={styles.title}>
        <Text kind="row" bold>
          历史搜索
        </Text>
        {historyData.length > 0 && (
          <Touchable label="清空历史" onPress={clearHistory} hitSlop={12}>
            <Icon name="delete" size={20} color={tones.second} />
          </Touchable>
        )}
      </View>
      <View style={styles.tags}>
        {historyData.map((text) => (
          <Touchable
            key={text}
            onPress={() => {
              // This also takes the focus from the field, so a later tap on it fires `onFocus`
              // again and brings the history back.
              Keyboard.dismiss();
              search(text);
            }}
            style={[styles.tag, { backgroundColor: colors.themeBg }]}
          >
            <Text kind="extra" numberOfLines={1}>
              {text}
            </Text>
          </Touchable>
        ))}
      </View>
    </ScrollView>
  );
  // The page draws no header of its own, so the bar below makes room for the status bar itself.
  return (
    <Page header={false}>
      <View style={[styles.bar, { backgroundColor: colors.themeBg }]}>
        <View style={[styles.field, { backgroundColor: isDark ? tones.well : colors.searchBg }]}>
          <Icon name="search" size={20} color={tones.second} />
          <TextInput
            autoFocus
            value={searchText}
            placeholder="请输入关键字"
            returnKeyType="search"
            maxLength={30}
            onChangeText={setSearchText}
            onFocus={() => setSearched(undefined)}
            onSubmitEditing={() => search(searchText)}
            style={styles.input}
          />
          {searchText ? (
            <Touchable
              label="清除"
              hitSlop={12}
              onPress={() => {
                // Both have to go: with `searched` left in place, results would stay on screen for
                // a text that is no longer in the field.
                setSearchText('');
                setSearched(undefined);
              }}
            >
              <Icon name="cancel" size={18} filled color={tones.quiet} />
            </Touchable>
          ) : null}
        </View>
        <Touchable onPress={pop} style={styles.cancel}>
          <Text>取消</Text>
        </Touchable>
      </View>
      {searched === undefined ? (
        history
      ) : searchType === 'Scene' ? (
        <SceneListView sceneName={searched} isSearchList />
      ) : (
        <DeviceListView deviceName={searched} isSearchList />
      )}
    </Page>
  );
}

/**
 * Below the status bar, the bar's 52 are 4 of padding, 36 for the field and 12 left under it. A
 * radius of 18, half of 36, gives the field and the tags fully round ends.
 */
const styles = StyleSheet.create({
  bar: {
    height: StatusBarHeight + 52,
    paddingTop: StatusBarHeight + 4,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingLeft: space.page,
  },
  field: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 18,
    paddingHorizontal: 12,
  },
  input: { flex: 1, ...type.body },
  cancel: { height: 36, justifyContent: 'center', paddingHorizontal: space.page },
  history: { padding: space.page },
  title: { height: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 12, marginTop: 16 },
  tag: { maxWidth: '100%', height: 36, justifyContent: 'center', borderRadius: 18, paddingHorizontal: 16 },
});
