/*
 * Shows a form for one key, whose title comes from the route. The name and the separation switch
 * live in local state, so they last as long as the screen stays mounted and start afresh on the
 * next opening. Typing and the suggested names write to the same `name`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Chip } from '../../components/Chip';
import { Field } from '../../components/form/Field';
import { Rows, RowView, SwitchRow } from '../../components/form/Rows';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { radius, space, tonesLight } from '../../config/look';
import { useParams } from '../../navigation/useNavigation';

/**
 * Texts occur more than once, so the chips below use the index as their React key. The text would
 * give duplicate keys.
 */
const names = ['吊灯', '床头灯', '吸顶灯', '吊灯', '床头灯'];

/** A form for the settings of a key. Nothing saves them yet. */
export default function ButtonSettingDetail() {
  const { title } = useParams<'ButtonSettingDetail'>();
  // Starts empty, so the placeholder shows first. A tap on a chip replaces whatever was typed and
  // doesn't append to it. The limit of 16 characters sits on the field, so a longer suggestion
  // wouldn't be held to it by `setName`.
  const [name, setName] = useState('');
  // Starts switched on for whichever key was opened, as no stored value is read.
  const [isSeparate, setSeparate] = useState(true);
  // Colors come from `tonesLight` and a fixed background, not from the theme, in keeping with
  // `disableNight`. They would stay light if the page were given a night look.
  return (
    <Page title={title} disableNight hiddenBorder scroll>
      <Text kind="extra" color={tonesLight.link} style={styles.tip}>
        为按键设置名称和房间以便于语言操作。如按键名称为吊灯，对音箱或小岫APP说“打开吊灯”。
      </Text>
      <Rows title="按键名称">
        <Field
          value={name}
          onChangeText={setName}
          placeholder="请输入按键名称"
          maxLength={16}
          returnKeyType="done"
          onSurface
        />
        <View style={styles.names}>
          {names.map((each, index) => (
            <Chip key={index} text={each} on={false} onPress={() => setName(each)} />
          ))}
        </View>
      </Rows>
      <Rows title="按键功能">
        <RowView>
          <Text kind="row" style={styles.label}>
            继电器
          </Text>
          <Icon name="keyboard_arrow_down" size={20} color={tonesLight.quiet} />
        </RowView>
      </Rows>
      <Rows>
        <SwitchRow label="按键分离" value={isSeparate} onPress={() => setSeparate(!isSeparate)} />
      </Rows>
      <Text kind="caption" color={tonesLight.second} style={styles.hint}>
        按键分离启用后，该物理按键不再控制电线的通断电，而且变为一个独立的开关，可以绑定场景来控制其他智能设备。
      </Text>
      <Rows title="所属房间">
        <RowView>
          <Text kind="row" style={styles.label}>
            房间管理
          </Text>
          <Icon name="chevron_right" size={20} color={tonesLight.quiet} />
        </RowView>
      </Rows>
    </Page>
  );
}

/**
 * In `tip`, `marginBottom` overrides `margin` for that one side, so the space below it is left to
 * the next section.
 */
const styles = StyleSheet.create({
  tip: {
    lineHeight: 22,
    padding: 14,
    margin: space.page,
    marginBottom: 0,
    borderRadius: radius.card,
    backgroundColor: '#E4E8F4',
  },
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  label: { flex: 1 },
  hint: { lineHeight: 18, marginHorizontal: 32, marginTop: 8 },
});
