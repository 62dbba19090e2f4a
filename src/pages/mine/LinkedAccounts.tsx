/*
 * Lists the outside accounts bound to the signed-in user, and unbinds one when its row is pressed
 * and the question confirmed. The rows are derived from the user info on each drawing, so clearing
 * a flag there is enough to make a row vanish. With no bound account the whole part, title
 * included, is left out.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { useHues } from '../../store/hues';
import { Rows, RowView } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { ImagesDark, ImagesLight } from '../../config/images';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import { useTheme, useUserInfo } from '../../store/hooks';
import { updateUserInfo } from '../../store/updateUserInfo';
import { parseJson } from '../../utils/json';
import { Alert } from '../../utils/overlays';

/** The accounts of other apps that sign in to this one. */
export function LinkedAccounts() {
  const { tones, isDark } = useTheme();
  const hues = useHues();
  const account = useUserInfo();

  // Stops without any change if the person declines or the cloud refuses, so the row stays until
  // the unbinding has gone through.
  const unbind = async ({ type, name, flag }: (typeof linked)[number]) => {
    if (!(await Alert.confirm(`确定解除与${name}账号的绑定?`, '解绑'))) return;
    const answer = await callCloud('thirdUnbind', { type }, { spinner: true });
    if (!answer.ok) return;
    // The cloud's answer may leave out the flag of an unbound account, so it's cleared here.
    void updateUserInfo({ [flag]: 0 });
    // Then the account is fetched anew. The order matters: the flag is already 0 if the answer
    // doesn't mention it.
    void updateUserInfo();
  };

  // This sign is a picture, so the theme picks the file; the other two are icons that take a
  // colour.
  const apple = <Image source={(isDark ? ImagesDark : ImagesLight).appleLog} style={styles.apple} />;
  // `type` is sent to the cloud to name the account to unbind, and 0 is a valid one. `as const`
  // keeps each `flag` as an exact key, so that `account[flag]` can be type-checked.
  const linked = [
    {
      type: 2,
      name: '微信',
      flag: 'bindWechat',
      about: account.bindWechatJson,
      sign: <Icon name="forum" color={hues.teal} filled />,
    },
    {
      type: 0,
      name: 'QQ',
      flag: 'bindQQ',
      about: account.bindQQJson,
      sign: <Icon name="chat_bubble" color={hues.blue} filled />,
    },
    { type: 3, name: 'Apple', flag: 'bindApple', about: undefined, sign: apple },
  ] as const;
  // Takes 1 as well as '1'. A missing flag becomes NaN, which is not above 0, so its row is left
  // out.
  const rows = linked.filter(({ flag }) => Number(account[flag]) > 0);
  if (!rows.length) return null;
  return (
    <>
      <Text kind="row" bold style={styles.title}>
        第三方账号
      </Text>
      <Rows>
        {rows.map((row) => {
          const { type, name, about, sign } = row;
          // `Object` turns a parsed `null` into an empty object, so reading `name` can't throw.
          // The text '{"name":"abc"}' gives 'abc'; a name that isn't text is not drawn, as checked
          // below.
          const nickname = Object(parseJson<unknown>(about, {})).name;
          return (
            <Touchable key={type} label={`解绑${name}`} onPress={() => void unbind(row)}>
              <RowView style={styles.row}>
                <View style={[styles.disc, { backgroundColor: tones.well }]}>{sign}</View>
                <View style={styles.names}>
                  <Text kind="row" bold>
                    {name}
                  </Text>
                  {typeof nickname === 'string' && (
                    <Text kind="caption" numberOfLines={1} color={tones.second}>
                      {nickname}
                    </Text>
                  )}
                </View>
                <Text kind="extra" color={tones.second}>
                  解绑
                </Text>
                <Icon name="chevron_right" size={20} color={tones.quiet} />
              </RowView>
            </Touchable>
          );
        })}
      </Rows>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 24, marginHorizontal: space.page },
  row: { minHeight: 64 },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  names: { flex: 1, marginLeft: 4 },
  apple: { width: 24, height: 24 },
});
