/*
 * Draws a large router symbol with a line of text, and below it a card about the connected
 * devices. Only the title comes from the route; the online text and the count of 6 are fixed in
 * the markup, and the page makes no request and keeps no state. The card has a chevron but no
 * press handler.
 */
import { StyleSheet, View } from 'react-native';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';

/** A page with sample texts, which nothing leads to yet. */
export default function GatewayHomePage() {
  const { title } = useParams<'GatewayHomePage'>();
  const { colors, tones } = useTheme();
  const { blue } = useHues();
  return (
    <Page backTitle={title} hiddenBorder>
      <View style={[styles.gateway, { backgroundColor: colors.themeBg }]}>
        <SymbolDisc icon="router" size={160} color={blue} />
        <Text kind="row">已通过网络在线</Text>
      </View>
      <Card style={styles.row}>
        <Icon name="hub" color={blue} />
        <NameAndPlace kind="row" name="子设备列表" place="共有6个设备已链接在本网关下" />
        <Icon name="chevron_right" size={20} color={tones.quiet} />
      </Card>
    </Page>
  );
}

/**
 * `flex: 1` gives the symbol's area all the height that the card leaves, which pushes the card to
 * the bottom, 12 above the safe margin.
 */
const styles = StyleSheet.create({
  gateway: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 7,
    marginTop: space.group,
    marginHorizontal: space.page,
    marginBottom: BottomSafeMargin + 12,
  },
});
