import { ScrollView, StyleSheet, View } from 'react-native';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { deviceHeight } from '../../native/screen/screen';

/** For testing: a scrolling text inside the first of several pages, to see which of the two a swipe moves. */
export default function ScrollViewEnable() {
  return (
    <Page backTitle="SVGDemo" hiddenBorder>
      <ScrollView pagingEnabled showsVerticalScrollIndicator={false}>
        <ScrollView nestedScrollEnabled style={styles.page}>
          <View style={styles.long}>
            <Text>第一页吗爱妈妈吗</Text>
          </View>
        </ScrollView>
        {['第2页', '第3页'].map((name) => (
          <View key={name} style={styles.page}>
            <Text>{name}</Text>
          </View>
        ))}
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { height: deviceHeight - 88 },
  long: { height: 2 * deviceHeight },
});
