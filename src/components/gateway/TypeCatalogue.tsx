/*
 * Draws a two-column chooser from data that the caller has already requested. The status of the
 * answer decides between a loading view, an error with a retry, a text for an empty list, and the
 * columns. The left column sets the index of the chosen group, and the right column shows the
 * types at that index. Tapping a type runs the onPress that came with it, so what happens next is
 * up to the caller.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ImagesDark, ImagesLight } from '../../config/images';
import { space } from '../../config/look';
import { Colors } from '../../config/palettes';
import { Picture } from '../../native/screen/Picture';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { ListError, ListLoading, ListNoContent } from '../loading/listStates';
import type { Answer } from '../loading/useAnswer';
import { Page } from '../page/Page';
import { TabButtons } from '../TabButtons';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/**
 * A group without types still gets a tab. Choosing it shows "暂无数据" at the right.
 */
interface Group {
  name: string;
  types?: { name?: string; picture?: string; onPress: () => void }[];
}

interface Props {
  answer: Pick<Answer, 'status' | 'reason' | 'reload'>;
  groups?: Group[];
  /** The text if there are no groups. */
  none?: string;
}

/** Lets the person choose the type of a new device: groups at the left, the types of the chosen group at the right. */
export function TypeCatalogue({ answer: { status, reason, reload }, groups = [], none = '暂无数据' }: Props) {
  const { colors, tones, isDark } = useTheme();
  // An index, not a group, so it stays the same when new groups arrive. It is also the key of the
  // right ScrollView: another choice mounts a new one, which starts at the top instead of at the
  // old scroll position.
  const [chosen, setChosen] = useState(0);
  // An index beyond the list gives an empty grid instead of an exception: with two groups and
  // chosen = 3, groups[3] is undefined and types becomes [].
  const types = groups[chosen]?.types ?? [];
  const images = isDark ? ImagesDark : ImagesLight;
  return (
    <Page backTitle="选择设备类型" hiddenBorder>
      {status === 'loading' && <ListLoading />}
      {status === 'failed' && <ListError text={reason} onPress={reload} />}
      {status === 'ready' && !groups.length && <ListNoContent picture="noDevice" text={none} />}
      {status === 'ready' && groups.length > 0 && (
        <View style={styles.columns}>
          <ScrollView
            style={[styles.names, { backgroundColor: colors.themeBg }]}
            contentContainerStyle={styles.end}
          >
            <TabButtons
              names={groups.map(({ name = '' }) => name)}
              chosen={chosen}
              onChoose={setChosen}
              style={(isChosen) => [styles.name, isChosen && { backgroundColor: colors.themeBaseBg }]}
            >
              {(name, isChosen) => (
                <>
                  {isChosen && <View style={styles.bar} />}
                  <Text
                    center
                    bold={isChosen}
                    numberOfLines={2}
                    color={isChosen ? colors.themeText : tones.second}
                  >
                    {name}
                  </Text>
                </>
              )}
            </TabButtons>
          </ScrollView>
          <ScrollView key={chosen} style={styles.types} contentContainerStyle={styles.grid}>
            {types.map(({ name, picture, onPress }, index) => (
              <Touchable key={index} onPress={onPress} style={styles.type}>
                <Picture uri={picture} standIn={images.default} size={60} />
                <Text kind="extra" center numberOfLines={2}>
                  {name}
                </Text>
              </Touchable>
            ))}
            {!types.length && <ListNoContent text="暂无数据" />}
          </ScrollView>
        </View>
      )}
    </Page>
  );
}

/**
 * The names keep 30% because flexGrow is 0, and the types take the rest. Each type is half of the
 * grid's inner width, so two fit in a row. Of its 124 minimum height, padding, picture and gap use
 * 12 + 60 + 12 + 12 = 96, which leaves 28 for the name.
 */
const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  names: { flexGrow: 0, width: '30%' },
  end: { paddingBottom: BottomSafeMargin },
  name: { height: 50, justifyContent: 'center', paddingHorizontal: 10 },
  bar: { position: 'absolute', left: 0, width: 5, height: 20, backgroundColor: Colors.newBtnBlueBg },
  types: { flex: 1 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: space.tile,
    paddingBottom: BottomSafeMargin + space.tile,
  },
  type: { width: '50%', minHeight: 124, padding: 12, gap: 12, alignItems: 'center' },
});
