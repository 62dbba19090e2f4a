/*
 * Shows a grid of icons and gives the chosen one to the screen that opened it, without saving
 * anything itself.
 */
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { IconGrid } from './IconGrid';

/** Chooses a picture for a scene. */
export default function SelectThumb() {
  useWithoutVoiceButton();
  const { callBack } = useParams<'SelectThumb'>();
  const { pop } = useNavigation();
  return (
    <Page backTitle="选择图标" hiddenBorder scroll>
      <IconGrid
        onChoose={(icon) => {
          // The caller gets the icon first and does the saving, which may still be running when
          // this page closes.
          callBack?.(icon);
          pop();
        }}
      />
    </Page>
  );
}
