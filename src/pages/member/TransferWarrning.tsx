/*
 * Shows a picture, a warning that the handover can't be undone, and a numbered list of conditions,
 * with a footer button that opens the Transfer page. It checks none of the conditions itself and
 * passes nothing on to the next page.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '../../components/Card';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useNavigation } from '../../navigation/useNavigation';
import { ImagesLight } from '../../config/images';
import { space } from '../../config/look';
import { airy } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

/**
 * The order here gives the printed numbers, since each is the index plus 1: the first text gets 1,
 * the third gets 3. The texts also serve as React keys, so two entries must not be the same.
 */
const conditions = [
  '接收方手机号为11位手机号码',
  '账号为岫川科技的有效账号',
  '接收方账号不可与过户方账号为同一个',
];

/** What must be known before the house is given to somebody else. */
export default function TransferWarrning() {
  const { tones } = useTheme();
  const { navigate } = useNavigation();
  return (
    <Page
      backTitle="过户须知"
      scroll
      footer={<FootButton isFooter text="过户房产到其他账号" onPress={() => navigate('Transfer')} />}
    >
      <Image source={ImagesLight.transfer} style={styles.picture} />
      <Text kind="title" bold center>
        过户你的房产到其他岫川科技账号
      </Text>
      <Text bold center color={tones.link} style={styles.warning}>
        此功能不可逆，请确保：
      </Text>
      <Card style={styles.conditions}>
        {conditions.map((text, index) => (
          <View key={text} style={styles.condition}>
            <View style={[styles.number, { backgroundColor: tones.well }]}>
              <Text kind="extra" bold color={tones.second}>
                {index + 1}
              </Text>
            </View>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </Card>
    </Page>
  );
}

/**
 * Worked out once when the module loads, and used as both width and height so the picture stays
 * square.
 */
const size = airy(200);

/**
 * `number` is a circle because its radius of 12 is half of its side of 24; change them together.
 * `flex: 1` on `text` lets a long condition wrap beside the circle.
 */
const styles = StyleSheet.create({
  picture: { width: size, height: size, alignSelf: 'center', marginTop: airy(32) },
  warning: { marginTop: 12 },
  conditions: { marginHorizontal: space.page, marginTop: 20, gap: 14 },
  condition: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  number: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
});
