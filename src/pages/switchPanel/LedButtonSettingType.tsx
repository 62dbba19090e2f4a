/*
 * Offers a single row that leads on to the light types of the keys, handing the device and the
 * opener's callback through unchanged.
 */
import { Row, Rows } from '../../components/form/Rows';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';

/** What can be set of an LED panel's keys. */
export default function LedButtonSettingType() {
  const { title, deviceData = { deviceId: '' }, callBack } = useParams<'LedButtonSettingType'>();
  const { push } = useNavigation();
  const name = '灯光按键配置';
  // Serves both as the label of the row and as the title of the page that it opens.
  return (
    <Page backTitle={title} scroll>
      <Rows>
        <Row label={name} onPress={() => push('LedButtonSetting', { title: name, deviceData, callBack })} />
      </Rows>
    </Page>
  );
}
