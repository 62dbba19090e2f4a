/*
 * Draws a square panel with one light for each entry in `keys`, and below it a row for each entry.
 * Both parts map over the same array, so a change there alters the picture and the list together.
 * A tap on a row goes to `open`, which picks the next screen by label.
 */
import { StyleSheet, View } from 'react-native';
import { Row, Rows } from '../../components/form/Rows';
import { Page } from '../../components/page/Page';
import { Colors } from '../../config/palettes';
import { deviceWidth } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { Glass } from './Glass';

const keys = ['左一', '左二', '左三', '左四', '右一', '右二', '右三', '右四'];

/** The keys of a panel that has eight. Only the first two can be opened so far. */
export default function ButtonSetting() {
  const { title } = useParams<'ButtonSetting'>();
  const { push } = useNavigation();
  // Compares the visible labels, so a text changed in `keys` must change here too, or its row
  // stops opening anything.
  const open = (key: string) => {
    if (key === '左一') push('PanelRGBSetting', { title: '面板设置' });
    if (key === '左二') push('ButtonSettingDetail', { title: key });
  };
  return (
    <Page title={title} disableNight hiddenBorder scroll>
      <Glass style={styles.panel}>
        {keys.map((key) => (
          <View key={key} style={styles.key}>
            <View style={styles.light} />
          </View>
        ))}
      </Glass>
      <Rows>
        {keys.map((key) => (
          <Row key={key} label={key} onPress={() => open(key)} />
        ))}
      </Rows>
    </Page>
  );
}

/**
 * Worked out once, when the module loads. At a device width of 400 the panel measures 240 by 240,
 * and each key 120 by 60, in two columns of four.
 */
const size = deviceWidth * 0.6;

const styles = StyleSheet.create({
  panel: {
    width: size,
    height: size,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    marginTop: 24,
    marginBottom: 12,
  },
  key: { width: '50%', height: '25%', alignItems: 'center', justifyContent: 'center' },
  light: { width: 26, height: 3, borderRadius: 2, backgroundColor: Colors.newTheme },
});
