import { Page } from '../../components/Page';
import { useNavigation, useParams } from '../../components/useNavigation';
import { useWithoutVoiceButton } from '../../components/voiceButton';
import { IconGrid } from './IconGrid';

/** Chooses a picture for a scene. */
export default function SelectThumb() {
  useWithoutVoiceButton();
  const { callBack } = useParams<'SelectThumb'>();
  const { goBack } = useNavigation();
  return (
    <Page backTitle="选择图标" hiddenBorder scroll>
      <IconGrid
        onChoose={(icon) => {
          callBack?.(icon);
          goBack();
        }}
      />
    </Page>
  );
}
