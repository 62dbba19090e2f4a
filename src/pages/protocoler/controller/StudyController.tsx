/*
 * Loads the kinds of device and shows them as rows. There is no save button: a tap on a row
 * creates the controller at once, and `finish` then replaces this page with the one where its keys
 * learn.
 */
import { Row, Rows } from '../../../components/form/Rows';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useSave } from '../../../components/loading/useSave';
import { Page } from '../../../components/page/Page';
import { useParams } from '../../../navigation/useNavigation';
import { useFinishController } from './useFinishController';

/** Makes a controller whose keys will learn from a real remote: asks for the kind of device that it controls. */
export function StudyController() {
  const { gatewayId = '', title } = useParams<'ProtocolControlCreat'>();
  const { status, reason, result, reload } = useAnswer('commonProtocolType', { gatewayId });
  // Empty while the answer is pending or failed, so the code below can map over it without a
  // check.
  const types = result?.typeList ?? [];
  const finish = useFinishController('RIStudySetting', gatewayId);
  // The first argument is ignored; the made controller carries the id that the next page needs.
  const create = useSave('addCommonProtocol', (_, made) => finish(made));
  return (
    <Page backTitle={title} scroll>
      <AnswerArea status={status} reason={reason} isEmpty={!types.length} onRetry={reload}>
        <Rows title="选择类型">
          {types.map(({ typeId, typeName }) => (
            <Row key={typeId} label={typeName} onPress={() => void create({ gatewayId, typeId })} />
          ))}
        </Rows>
      </AnswerArea>
    </Page>
  );
}
