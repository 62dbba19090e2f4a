/*
 * Loads the choices for a serial controller, and its stored settings if it exists already, then
 * lets them be edited and saved. `SerialController` waits for the answer and works out the
 * starting settings; `Form` is mounted only after that and copies them into its own state. A
 * missing `deviceId` means a new controller throughout. After a save, a new one leads on to its
 * keys, while an edited one leads back.
 */
import { useState } from 'react';
import { FootButton } from '../../../components/FootButton';
import { Row, Rows } from '../../../components/form/Rows';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useSave } from '../../../components/loading/useSave';
import { Page } from '../../../components/page/Page';
import type { ResultOf } from '../../../contract';
import type { Id } from '../../../contract/call';
import type { SerialControllerConfig } from '../../../contract/protocoler/controllers';
import { useParams } from '../../../navigation/useNavigation';
import { fit } from '../../../network/answers';
import { chooseOne } from '../../../utils/choose';
import { sameId } from '../../../utils/ids';
import { parseJson } from '../../../utils/json';
import { ProtocolCommandForm } from './ProtocolCommandForm';
import { useFinishController } from './useFinishController';

type Types = NonNullable<ResultOf<'instructionProtocolType'>>;
/**
 * What the form edits and saves: the line settings together with the chosen kind of device.
 */
type Config = SerialControllerConfig & { typeId?: Id };

/** The stored settings, if they came. Other fields of `deviceInfo` must not be saved with them. */
function configOf({ deviceInfo }: Types): Config | undefined {
  const known = fit(parseJson<unknown>(deviceInfo, undefined));
  // No object means no stored settings. The page then shows a failure instead of a form with
  // defaults, which could overwrite the real settings when saved.
  if (typeof known !== 'object') return undefined;
  // Fields are picked by name so that a `deviceId` or `gatewayId` inside `deviceInfo` cannot
  // override the real ones when the config is spread into the save request.
  const { instructionProtocolTypeId, address, hard, baud, parity, stop, cmdType, cmd } = known as Config & {
    instructionProtocolTypeId?: Id;
  };
  return { typeId: instructionProtocolTypeId, address, hard, baud, parity, stop, cmdType, cmd };
}

/**
 * Starts with the first baud rate, address and type on offer. The address falls back to 1 if none
 * is offered; the other two stay undefined.
 */
const newConfig = ({ typeList = [], baudDate = [], addressDate = [] }: Types): Config => ({
  hard: 0,
  baud: baudDate[0],
  parity: 0,
  stop: 1,
  cmdType: 0,
  cmd: '',
  address: addressDate[0] ?? 1,
  typeId: typeList[0]?.typeId,
});

/** Sets up the serial line of a controller. */
export function SerialController() {
  const { gatewayId = '', deviceId, title } = useParams<'ProtocolControlCreat'>();
  const {
    status,
    reason,
    result = {},
    reload,
  } = useAnswer('instructionProtocolType', { gatewayId, id: deviceId }, { isEdited: true });
  // While the answer is pending, `result` is an empty object, so this may be undefined or hold
  // bare defaults. It counts only once the status is ready.
  const config = deviceId === undefined ? newConfig(result) : configOf(result);
  // Without any type there is nothing to choose from, so an empty list goes to the answer area
  // below. An existing controller's type need not be in the list.
  if (status === 'ready' && config && result.typeList?.length) {
    return <Form title={title} types={result} config={config} />;
  }
  return (
    <Page backTitle={title}>
      <AnswerArea
        status={status === 'ready' && !config ? 'failed' : status}
        reason={reason}
        isEmpty
        onRetry={reload}
      />
    </Page>
  );
}

interface Props {
  title?: string;
  types: Types;
  /** The settings that the form starts with. */
  config: Config;
}

function Form({ title, types, config: known }: Props) {
  const { gatewayId = '', deviceId } = useParams<'ProtocolControlCreat'>();
  const isNew = deviceId === undefined;
  // `known` is read on the first render only, so a later answer does not replace edits while the
  // form stays mounted.
  const [config, setConfig] = useState(known);
  // Merges into the latest state, so two changes made before a render are both kept.
  const change = (changes: Config) => setConfig((now) => ({ ...now, ...changes }));
  const finish = useFinishController('ProtocolControlSetting', gatewayId);
  // Only a new controller passes on what was made. For an edited one undefined is passed, which
  // makes `finish` go back.
  const save = useSave('addInstructionProtocol', (_, made) => finish(isNew ? made : undefined));

  const { typeList = [], baudDate = [] } = types;
  // Type and address are taken out because the command form has no rows for them; they travel in
  // `target` for a test.
  const { typeId, address, ...command } = config;
  // Reachable for a new controller only, since the row gets no `onPress` otherwise.
  const chooseType = async () => {
    const entries = typeList.map((type) => ({ text: type.typeName, value: type.typeId }));
    const chosen = await chooseOne('设备种类', entries, typeId);
    if (chosen !== undefined) change({ typeId: chosen });
  };
  return (
    <Page
      backTitle={title}
      scroll
      footer={
        <FootButton
          isFooter
          text={isNew ? '下一步' : '保存'}
          onPress={() => void save({ deviceId, gatewayId, ...config })}
        />
      }
    >
      <Rows>
        <Row
          label="设备种类"
          value={typeList.find((type) => sameId(type.typeId, typeId))?.typeName}
          onPress={isNew ? () => void chooseType() : undefined}
        />
        <Row label="设备地址" value={String(address ?? '')} />
      </Rows>
      <ProtocolCommandForm
        command={command}
        onChange={change}
        bauds={baudDate}
        target={{ test: 1, btn: 1, gatewayId, address, typeId }}
      />
    </Page>
  );
}
