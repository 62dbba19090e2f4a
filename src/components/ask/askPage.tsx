import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { deviceHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { openView } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { Touchable } from '../Touchable';
import { WebPage } from '../page/WebPage';

interface Question {
  title: string;
  /** The address of a page of the cloud. */
  address: string;
  /** The form of valid answers. Besides them, the page can send "cancel". */
  answers: RegExp;
  /** The sheet's share of the screen's height. */
  height: number;
}

function PageSheet({
  title,
  address,
  answers,
  height,
  close,
}: Question & { close: (text?: string) => void }) {
  const { colors, tones } = useTheme();
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View
      style={[
        styles.sheet,
        { height: deviceHeight * height, backgroundColor: colors.themeBg },
        tones.hairline,
      ]}
    >
      <WebPage
        title={title}
        source={{ uri: address }}
        onMessage={(text) => (text === 'cancel' || answers.test(text)) && close(text)}
        onLoad={() => setLoaded(true)}
        scrollEnabled={false}
      />
      {!isLoaded && (
        // Once loaded, the page has its own button to close it.
        <Touchable label="关闭" onPress={close} style={styles.close}>
          <Icon name="close" size={24} color={colors.themeText} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * Opens a page of the cloud in a sheet and returns what it sends, "cancel" included. The backdrop and the back button
 * close the sheet without an answer, also if the page can't load.
 */
export const askPage = (question: Question) =>
  openView<string>({
    from: 'bottom',
    render: (close) => <PageSheet {...question} close={close} />,
  });

const styles = StyleSheet.create({
  sheet: {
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
