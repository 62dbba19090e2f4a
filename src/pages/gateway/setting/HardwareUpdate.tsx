/*
 * Compares the two version texts of the `controllerVersion` answer and offers the upgrade page
 * when they differ. The request carries no controller id: the controller from the route is merely
 * handed on to `FirmwareUpgrade`.
 */
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { Button } from '../../../components/Button';
import { Page } from '../../../components/page/Page';
import { Row, Rows } from '../../../components/form/Rows';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { space } from '../../../config/look';

/** The firmware of controllers. */
export default function HardwareUpdate() {
  // The blank controller stands in only when the route passes none, so `FirmwareUpgrade` gets an
  // object in either case.
  const { controlData = { id: '', name: '' } } = useParams<'ControllerSetting_HardwareUpdate'>();
  const { push } = useNavigation();
  const { status, reason, result = {}, reload } = useAnswer('controllerVersion', {});
  // Missing versions become empty texts, and then no button shows at all. Otherwise the texts are
  // compared for equality, not order: '1.0' and '1.1' give the upgrade button, '1.1' twice gives
  // the disabled one.
  const { versions1: current = '', versions2: newest = '' } = result;
  return (
    <Page backTitle="固件升级" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Rows>
          <Row label="当前固件版本：" value={current} />
          <Row label="最新固件版本：" value={newest} />
        </Rows>
        <View style={styles.foot}>
          {!current || !newest ? null : current === newest ? (
            <Button large disabled text="当前已是最新版本" />
          ) : (
            <Button large text="升级" onPress={() => push('FirmwareUpgrade', { getwayData: controlData })} />
          )}
        </View>
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({ foot: { paddingHorizontal: space.page, paddingTop: 24 } });
