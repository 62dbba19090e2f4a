import { StyleSheet, View } from 'react-native';
import { radius } from '../config/look';
import { NetUrls } from '../config/netUrls';
import { deviceHeight } from '../native/screen';
import { WebUrls } from '../network/hosts';
import { store } from '../store';
import { useTheme } from '../store/hooks';
import { openView, Toast } from '../utils/overlays';
import { WebPage } from './WebPage';

function CaptchaPage({ onAnswer }: { onAnswer: (text: string) => void }) {
  const { colors, tones } = useTheme();
  const dark = store.getState().themeInfo.isDark ? '?dark=1' : '';
  return (
    <View style={[styles.sheet, { backgroundColor: colors.themeBg }, tones.hairline]}>
      <WebPage
        title="安全验证"
        source={{ uri: WebUrls(NetUrls.captchah5) + dark }}
        onMessage={onAnswer}
        scrollEnabled={false}
      />
    </View>
  );
}

export const CaptchaModal = {
  /**
   * Lets the person solve the cloud's challenge; the uuid vouches for it when a code is requested. Backdrop and back
   * button give up, so a page that cannot load holds nobody.
   */
  async open(): Promise<string | undefined> {
    const answer = await openView<string>({
      from: 'bottom',
      render: (close) => <CaptchaPage onAnswer={close} />,
    });
    if (answer === '') Toast.show('验证失败');
    return answer === 'cancel' ? undefined : answer || undefined;
  },
};

const styles = StyleSheet.create({
  sheet: {
    height: deviceHeight * 0.75,
    borderTopLeftRadius: radius.panel,
    borderTopRightRadius: radius.panel,
    overflow: 'hidden',
  },
});
