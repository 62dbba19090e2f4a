import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius } from '../config/look';
import { NetUrls } from '../config/netUrls';
import { deviceHeight } from '../native/screen';
import { WebUrls } from '../network/hosts';
import { useTheme } from '../store/hooks';
import { openView, Toast } from '../utils/overlays';
import { Icon } from './art/Icon';
import { Touchable } from './Touchable';
import { WebPage } from './WebPage';

/** What the page may say: that the person gave up, that the challenge failed, or a uuid. */
const isAnswer = (text: string) => /^(cancel|[\w-]{16,64})?$/.test(text);

function CaptchaPage({ onAnswer }: { onAnswer: (text: string) => void }) {
  const { colors, tones, isDark } = useTheme();
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View style={[styles.sheet, { backgroundColor: colors.themeBg }, tones.hairline]}>
      <WebPage
        title="安全验证"
        source={{ uri: `${WebUrls(NetUrls.captchah5)}?dark=${isDark ? 1 : 0}` }}
        onMessage={(text) => isAnswer(text) && onAnswer(text)}
        onLoad={() => setLoaded(true)}
        scrollEnabled={false}
      />
      {!isLoaded && (
        // Later the page has its own.
        <Touchable label="关闭" onPress={() => onAnswer('cancel')} style={styles.close}>
          <Icon name="close" size={24} color={colors.themeText} />
        </Touchable>
      )}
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
  close: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
