/*
 * Narrows the code library down in steps, from brand to protocol to remote, and saves the code
 * that is found. Each level's question contains the choices above it and stays undefined until
 * those are known, so the lists load one after another. The saved configuration fills the rows
 * until the user chooses something; from then on only the choice made here counts. The confirm
 * button works once all parts of the configuration are known.
 */
import { useState } from 'react';
import { FootButton } from '../../../components/FootButton';
import { ActionRow, Row, Rows } from '../../../components/form/Rows';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useSave } from '../../../components/loading/useSave';
import { Page } from '../../../components/page/Page';
import type { BodyOf } from '../../../contract';
import type { IrCodeOption } from '../../../contract/protocoler/codeLibrary';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { chooseOne } from '../../../utils/choose';
import { Toast } from '../../../utils/overlays';

/**
 * The brand's name is kept beside its id because the row shows the name while the questions need
 * the id.
 */
type Choice = Pick<IrCodeOption, 'brandId' | 'brandName' | 'protocol' | 'remote'>;

/** The cloud asks the gateway itself, which may take long. */
const patient = { timeout: 60, isEdited: true };

/**
 * Placeholder text by the status of the saved configuration. `ready` has none, so `??` in the row
 * falls through to the row's own text.
 */
const unknown = { loading: '加载中...', failed: '-', ready: undefined };

/** The choices in the code library that answer `question`. */
function useCodes(question: BodyOf<'queryRemoteCommand'> | undefined) {
  // An answer without a question also has the status `loading`. `isAwaited` tells the two apart,
  // so that a row can ask for the missing choice instead of claiming to load.
  const answer = useAnswer('queryRemoteCommand', question, patient);
  const list = (answer.status === 'ready' && answer.result) || [];
  return { ...answer, isAwaited: question !== undefined && answer.status === 'loading', list };
}

interface LevelProps {
  label: string;
  value?: string;
  field: 'brandName' | 'protocol' | 'remote';
  codes: ReturnType<typeof useCodes>;
  /** Shown while the saved choice is unknown. */
  unknown?: string;
  /** Why there is nothing to choose yet. */
  missing: string;
  onChoose: (option: IrCodeOption) => void;
}

function LevelRow({ label, value, field, codes, unknown, missing, onChoose }: LevelProps) {
  const { status, list, isAwaited, reload } = codes;
  const choose = async () => {
    // A tap on a failed level starts it again and shows the loading message; the list opens on a
    // later tap.
    if (status === 'failed') reload();
    if (status !== 'ready') return Toast.show(isAwaited || status === 'failed' ? '数据加载中' : missing);
    // Options without a text for this level are left out. The chosen position therefore counts in
    // `named`, not in `list`: if the first of three options has no text, position 0 means the
    // second one.
    const named = list.filter((option) => option[field]);
    if (!named.length) return Toast.show('暂无数据');
    const entries = named.map((option, index) => ({ text: String(option[field]), value: index }));
    const now = named.findIndex((option) => option[field] === value);
    const position = await chooseOne(`请选择${label}`, entries, now);
    if (position !== undefined) onChoose(named[position]);
  };
  return (
    <Row
      label={label}
      value={value}
      placeholder={unknown ?? (isAwaited ? '加载中...' : '请选择')}
      onPress={() => void choose()}
    />
  );
}

/** Chooses the infrared codes for an appliance by its brand, its protocol and its remote. */
export default function PlerAirConditionSetting() {
  const { deviceId = '', name = '', categoryId = '', categoryName } = useParams<'PlerAirConditionSetting'>();
  const { pop } = useNavigation();
  const { status, result: saved, reload } = useAnswer('queryControlConfig', { deviceId }, patient);
  /** The choice made on this screen. It outranks the saved one, even if that one loads later. */
  const [own, setOwn] = useState<Choice>();
  // The two sources are never mixed. A new brand sets `own` without protocol and remote, so the
  // old ones disappear instead of being combined with a brand they may not belong to.
  const { brandId, brandName, ...chosen } = own ?? saved ?? {};
  const stillUnknown = own ? undefined : unknown[status];

  const all = { deviceId, categoryId, brandId: '', protocol: '', remote: '' };
  const brands = useCodes(all);
  const ofBrand = brandId ? { ...all, brandId } : undefined;
  const protocols = useCodes(ofBrand);
  // A level with a single option needs no tap. If a brand has one protocol and that has one
  // remote, choosing the brand is enough to reach the code.
  const protocol = chosen.protocol ?? onlyOne(protocols.list)?.protocol;
  const ofProtocol = ofBrand && protocol ? { ...ofBrand, protocol } : undefined;
  const remotes = useCodes(ofProtocol);
  const remote = chosen.remote ?? onlyOne(remotes.list)?.remote;
  // The code is asked for only after a choice on this screen. Before that, `remoteMap` and its id
  // come from the saved configuration, which can thus be confirmed unchanged.
  const codes = useCodes(own && ofProtocol && remote ? { ...ofProtocol, remote } : undefined);
  const { remoteMap, id: remoteId } = (own ? codes.list.at(0) : saved) ?? {};

  const save = useSave(
    'ifControlConfig',
    (msg) => {
      pop();
      if (msg) Toast.show(msg);
    },
    { timeout: 60, whenLeft: 'goOn' },
  );
  // One missing part leaves `change` undefined, which disables the button and stops its handler
  // from saving.
  const change =
    brandId && protocol && remote && remoteMap && remoteId
      ? { deviceId, categoryId, brandId, protocol, remote, remoteMap, remoteId }
      : undefined;
  return (
    <Page
      backTitle={`${name}配置`}
      scroll
      footer={
        <FootButton isFooter text="确定" disabled={!change} onPress={() => change && void save(change)} />
      }
    >
      <Rows>
        <Row label="设备类型" value={categoryName} />
      </Rows>
      <Rows>
        <LevelRow
          label="品牌"
          field="brandName"
          value={brandName}
          codes={brands}
          unknown={stillUnknown}
          missing="数据加载中"
          onChoose={({ brandId, brandName }) => setOwn({ brandId, brandName })}
        />
        <LevelRow
          label="协议"
          field="protocol"
          value={protocol}
          codes={protocols}
          unknown={stillUnknown}
          missing="请先选择品牌"
          onChoose={(option) => setOwn({ brandId, brandName, protocol: option.protocol })}
        />
        <LevelRow
          label="遥控"
          field="remote"
          value={remote}
          codes={remotes}
          unknown={stillUnknown}
          missing="请先选择协议"
          onChoose={(option) => {
            // Stores the protocol that is in effect, even if it was filled in as the only option
            // and never tapped.
            setOwn({ brandId, brandName, protocol, remote: option.remote });
            codes.reload();
          }}
        />
      </Rows>
      <Rows>
        {status === 'failed' && !own ? (
          <ActionRow label="指令值" verb="加载失败，点击重试" onPress={reload} />
        ) : (
          <Row label="指令值" value={codes.isAwaited ? '加载中...' : remoteMap} />
        )}
      </Rows>
    </Page>
  );
}

/**
 * An empty list gives undefined just as a list of two or more does: in neither case is there an
 * obvious choice.
 */
const onlyOne = (list: IrCodeOption[]) => (list.length === 1 ? list[0] : undefined);
