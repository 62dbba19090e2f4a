/*
 * Warns that closing an account can't be undone, and calls `closeAccount` only from a button that
 * a ticked checkbox unlocks. The tick is the page's only state of its own: it decides both whether
 * the button can be pressed and which colours it wears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { closeAccount } from '../../network/signOut';
import { useTheme } from '../../store/hooks';

/**
 * Used as an expression in the paragraphs, because JSX drops plain spaces at the start of a line
 * of text.
 */
const INDENT = ' '.repeat(6);

/** Says what closing the account means, before it can be done. */
export default function CloseAccount() {
  const { colors, isDark } = useTheme();
  // Lives in this component alone, so a newly opened page starts unticked. A second press on the
  // checkbox locks the button again.
  const [isChecked, setChecked] = useState(false);
  // Colours of the button while it is locked. They differ by theme, while the unlocked button is
  // red with white text in both.
  const waiting = isDark
    ? { background: colors.tabInactive, text: colors.themeBg }
    : { background: colors.lightGray, text: colors.themeTextLight };
  // This changes only the looks; the `disabled` property on the button is what holds back the
  // press.
  const { background, text } = isChecked ? { background: colors.red, text: colors.white } : waiting;
  return (
    <Page backTitle="注销账号" hiddenBorder scroll>
      <View style={styles.content}>
        <Text role="heading" kind="title" bold center>
          重要提醒
        </Text>
        <Text style={styles.paragraph}>
          {INDENT}
          注销小岫管家账号是不可恢复的操作，操作之前，请确认与小岫管家相关的所有服务均已进行妥善处理。
        </Text>
        <Text style={styles.paragraph}>
          {INDENT}
          请谨记:
          注销小岫账号，你将无法再使用本账号或找回你添加或绑定的任何内容或信息（即使你使用相同的手机号码再次注册并使用小岫管家）。
        </Text>
        <Touchable
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isChecked }}
          onPress={() => setChecked(!isChecked)}
          style={styles.tick}
        >
          <Tick on={isChecked} size={22} />
          <Text>我已阅读并知晓。</Text>
        </Touchable>
        <Touchable
          disabled={!isChecked}
          accessibilityState={{ disabled: !isChecked }}
          onPress={() => void closeAccount()}
          style={[styles.button, { backgroundColor: background }]}
        >
          <Text kind="row" bold color={text} style={styles.buttonText}>
            注销账号
          </Text>
        </Touchable>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 32, paddingHorizontal: space.page + 8 },
  paragraph: { marginTop: 16, fontSize: 16, lineHeight: 28 },
  tick: {
    minHeight: 44,
    marginTop: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    alignSelf: 'flex-start',
  },
  button: { height: 48, marginTop: 16, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 19, lineHeight: 26 },
});
