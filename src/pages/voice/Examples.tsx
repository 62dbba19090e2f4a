/*
 * Shows sample commands in two steps within one night page. The kinds of devices come first, each
 * with one full example, and a press on a kind stores its title. From then on the same page lists
 * phrases, made by putting that title behind each of the fixed beginnings. Both lists are
 * constants, so nothing is loaded or sent, and leaving is up to the close function from the
 * caller.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { radius, space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import { NightPage } from './NightPage';

/**
 * The title does two jobs: it labels the row and it becomes the last part of the phrases, so it
 * has to read well after each of the beginnings.
 */
const categories: { title: string; content: string; icon: IconName }[] = [
  { title: '电视', content: '打开1楼客厅电视', icon: 'tv' },
  { title: '空调', content: '打开2楼卧室空调', icon: 'ac_unit' },
  { title: '窗帘', content: '打开3楼客厅窗帘', icon: 'roller_shades' },
];

/**
 * Joined to a title without a space: '打开所有' and '电视' give '打开所有电视'. They also serve as React keys,
 * so no two may be equal.
 */
const beginnings = ['打开所有', '打开1楼客厅', '关闭所有', '关闭1楼客厅', '打开2楼卧室和大厅'];

/** Examples of commands, by kinds of devices. */
export function Examples({ close }: { close: () => void }) {
  // Undefined while the kinds are shown. The back button calls close in both steps.
  const [title, setTitle] = useState<string>();
  return (
    <NightPage backTitle="返回" onBack={close}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" kind="page" bold color="#FFFFFF" style={styles.heading}>
          {title ?? '您可以这样问我：'}
        </Text>
        {title ? (
          <View style={styles.phrases}>
            {beginnings.map((beginning) => (
              <Text key={beginning} kind="row" color="#FFFFFF">
                {beginning + title}
              </Text>
            ))}
          </View>
        ) : (
          categories.map((category) => (
            <Touchable key={category.title} onPress={() => setTitle(category.title)} style={styles.row}>
              <View style={styles.disc}>
                <Icon name={category.icon} size={28} color="#FFFFFF" />
              </View>
              <View style={styles.texts}>
                <Text kind="row" bold color="#FFFFFF">
                  {category.title}
                </Text>
                <Text kind="extra" color="rgba(255,255,255,0.7)">
                  {category.content}
                </Text>
              </View>
              <Icon name="chevron_right" size={20} color="#FFFFFF" />
            </Touchable>
          ))
        )}
      </ScrollView>
    </NightPage>
  );
}

/**
 * The disc is a circle because its radius of 24 is half of its 48. The bottom padding adds the
 * safe margin, so the last row can scroll clear of the screen's edge.
 */
const styles = StyleSheet.create({
  content: { gap: space.tile, padding: space.page, paddingBottom: BottomSafeMargin + space.page },
  heading: { marginBottom: 8 },
  phrases: { gap: 24, borderTopWidth: 1, borderColor: 'rgba(255,255,255,0.2)', paddingTop: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    borderRadius: radius.alert,
    padding: 16,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  disc: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  texts: { flex: 1, gap: 4 },
});
