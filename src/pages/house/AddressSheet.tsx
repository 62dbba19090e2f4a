/*
 * Lets the person pick one address from a list and hands it to `onChoose`. The list comes from
 * locating the phone or from a keyword search, which starts when the field loses focus. Both go
 * through `show`, which numbers the questions so that a slow answer cannot replace a newer one.
 * Locating also sets the city that later searches are sent with.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Field } from '../../components/form/Field';
import { ListLoading } from '../../components/loading/listStates';
import { SheetFrame } from '../../components/SheetFrame';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { isIOS } from '../../native/platform';
import { BottomSafeMargin, deviceHeight } from '../../native/screen/screen';
import { belowField } from '../../native/touch/belowField';
import { useTheme } from '../../store/hooks';
import { Alert } from '../../utils/overlays';
import { getLocation, getLocationPermission, searchAddress, type AddressCandidate } from './location';

interface Props {
  /** The person has agreed to be located: the sheet opens with addresses around the phone. */
  startsHere: boolean;
  /** City in which the phone was last located: searches stay in it. */
  cityCode: string;
  /**
   * Tells the opener, which outlives the sheet, so that the next sheet can begin with this city.
   */
  onLocate: (cityCode: string) => void;
  onChoose: (candidate: AddressCandidate) => void;
}

/** Finds an address around the phone, or by keywords. */
export function AddressSheet({ startsHere, cityCode, onLocate, onChoose }: Props) {
  const { tones } = useTheme();
  const [keywords, setKeywords] = useState('');
  // The opener's `render` passes the city known when the sheet was opened. A city located since
  // then reaches the search through this state.
  const [city, setCity] = useState(cityCode);
  const [isAsking, setAsking] = useState(false);
  // The number of the question is stored with its rows and serves as the list's key, so the list
  // is rebuilt when an answer arrives and not when a question starts.
  const [addressList, setAddressList] = useState<{ turn: number; rows: AddressCandidate[] }>();
  /** Only the last question counts, and only while the sheet is open. */
  const turn = useRef(0);
  // Questions are numbered from 1, so -1 matches none that is still under way when the sheet
  // closes.
  useEffect(() => () => void (turn.current = -1), []);

  // Shows the answer to a question that has already been started. If a search is number 1 and
  // locating becomes number 2, the answer to 1 is dropped, whether it comes before or after the
  // other.
  const show = async (question: Promise<AddressCandidate[] | undefined>) => {
    const own = ++turn.current;
    setAsking(true);
    try {
      const rows = await question;
      // Without rows, as when the phone could not be located, the list shown before stays.
      if (own === turn.current && rows) setAddressList({ turn: own, rows });
    } catch (failure) {
      // A failure of an overtaken question is not worth an alert: the person has moved on to
      // another one.
      if (own === turn.current) void Alert.open({ message: (failure as Error).message });
    }
    // An overtaken question must not end the loading state of the newer one.
    if (own === turn.current) setAsking(false);
  };
  const locate = async () => {
    // The words no longer fit the list to come. With the field empty, leaving it starts no search
    // either.
    setKeywords('');
    const found = await getLocation();
    if (!found) return undefined;
    setCity(found.cityCode);
    onLocate(found.cityCode);
    return found.list;
  };
  // Lets the effect run once, on opening, and still use the current `startsHere` and `locate`.
  const start = useEffectEvent(() => {
    if (startsHere) void show(locate());
  });
  useEffect(() => start(), []);

  return (
    <SheetFrame label="选择地址" style={styles.sheet}>
      <View style={styles.bar}>
        <Field
          icon="search"
          value={keywords}
          onChangeText={setKeywords}
          placeholder="请输入地址搜索"
          returnKeyType="search"
          onBlur={() => keywords.trim() && void show(searchAddress({ keywords, city }))}
          style={[styles.field, { backgroundColor: tones.well }]}
        />
        <Touchable
          label="定位"
          onPress={async () => (await getLocationPermission()) && void show(locate())}
          style={[styles.locate, { backgroundColor: tones.well }]}
        >
          <Icon name="my_location" size={22} color={tones.link} />
        </Touchable>
      </View>
      {addressList?.rows.length ? (
        // A new list begins at its top.
        <ScrollView key={addressList.turn} {...belowField} contentContainerStyle={styles.list}>
          {addressList.rows.map((candidate, index) => (
            <Touchable
              key={index}
              onPress={() => onChoose(candidate)}
              style={[styles.row, index > 0 && { borderTopWidth: 1, borderColor: tones.line }]}
            >
              <Text kind="row" bold numberOfLines={1}>
                {candidate.name}
              </Text>
              <Text numberOfLines={2} color={tones.second} style={styles.second}>
                {candidate.district + candidate.address}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      ) : (
        (isAsking || addressList) && <ListLoading text={isAsking ? undefined : '暂无数据'} />
      )}
    </SheetFrame>
  );
}

/**
 * The sheet's height is fixed, so it does not jump between loading, an empty answer and a long
 * list. A screen 844 high gives 422, or 482 on iOS.
 */
const styles = StyleSheet.create({
  sheet: { height: deviceHeight / 2 + (isIOS ? 60 : 0) },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: space.page, paddingBottom: 8 },
  field: { flex: 1, height: 40, borderRadius: 20, gap: 8, paddingHorizontal: 14 },
  locate: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  list: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin },
  row: { paddingVertical: 12, gap: 2 },
  second: { fontSize: 13, lineHeight: 18 },
});
