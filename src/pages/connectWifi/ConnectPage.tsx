import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { Colors, ColorsLight } from '../../config/palettes';
import { BottomSafeMargin } from '../../native/screen/screen';
import { FixedTheme } from '../../store/hooks';
import type { HeaderProps } from '../../components/page/header';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useStatusBar } from '../../components/page/useStatusBar';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';

/** The light colors in both themes, with a white page and another blue for buttons. */
const look = {
  colors: { ...ColorsLight, themeBaseBg: ColorsLight.themeBg, themeButton: Colors.newBtnBlueBg },
  isDark: false,
};

interface Props extends HeaderProps {
  /** Text of the button that goes on to the next step. */
  verb?: string;
  onPress?: () => void;
  /** False: the button is grey, but still tells what is missing. */
  isReady?: boolean;
  /** Stands above the button, and doesn't scroll. */
  foot?: ReactNode;
  children?: ReactNode;
}

/** One step of adding a device to the house. Its content keeps 28 from the edges. */
export function ConnectPage({ verb, onPress, isReady = true, foot, children, ...header }: Props) {
  useStatusBar('dark');
  useWithoutVoiceButton();
  return (
    <FixedTheme value={look}>
      <Page
        hiddenBorder
        scroll
        {...header}
        footer={
          <View style={styles.footer}>
            {foot}
            {verb && (
              <Touchable
                onPress={onPress}
                style={[
                  styles.button,
                  { backgroundColor: isReady ? look.colors.themeButton : ColorsLight.lightGray },
                ]}
              >
                <Text kind="row" bold color={isReady ? ColorsLight.white : ColorsLight.themeTextLight}>
                  {verb}
                </Text>
              </Touchable>
            )}
          </View>
        }
      >
        <View style={styles.content}>{children}</View>
      </Page>
    </FixedTheme>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 28 },
  footer: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
  button: { height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
});
