import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Button } from '../../components/Button';
import { Page } from '../../components/page/Page';
import { PullScroll } from '../../components/PullScroll';
import { Row, Rows } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NetParams } from '../../config/environment';
import { callCloud } from '../../network/callCloud';
import type { BodyOf, CloudKey } from '../../contract';
import type { Id } from '../../contract/call';
import type { DaliDeviceConfig } from '../../contract/gateway/daliSetting';
import { Alert, Toast } from '../../utils/overlays';
import { askLevel } from './askLevel';
import { DictionaryRow } from './DictionaryRow';
import { Foot, Pill } from './Foot';

const options = { spinner: true, timeout: NetParams.networkDaliTimeout, whenLeft: 'goOn' } as const;

/** Fields of the answer, by the `type` under which `daliSaveSetting` saves them. */
const levels = { 1: 'powerOn', 2: 'maxLev', 3: 'fadetLev' } as const;

const textOf = (value?: Id) => String(value ?? '');

/** Settings of a lamp's driver on the lighting bus. */
export default function DaliCCTLightSetting() {
  const { push } = useNavigation();
  const { deviceId = '', title } = useParams<'DaliCCTLightSetting'>();
  const config = useAnswer('getDaliDeviceConfig', { deviceId }, { timeout: options.timeout, isEdited: true });
  const { result = {}, status, reason, isAsking, change, reload } = config;
  const set = (fields: DaliDeviceConfig) => change((now) => ({ ...now, ...fields }));

  /** Shows the cloud's own message when the order succeeded. */
  const order = async <Key extends CloudKey>(key: Key, body: BodyOf<Key>) => {
    const answer = await callCloud(key, body, options);
    if (answer.ok) Toast.show(answer.msg);
    return answer.ok;
  };
  const save = async (type: 1 | 2 | 3, configValue: Id) => {
    const isSaved = await order('daliSaveSetting', { type, configValue, deviceId });
    if (isSaved) set({ [levels[type]]: configValue });
  };
  const withAddress = (key: 'detectingDaliAddressConflict' | 'setDaliDeviceAddress') => {
    const { address = '' } = result;
    if (address === '') return Toast.show('请输入地址');
    void order(key, { deviceId, address });
  };
  const removeAddress = async () => {
    if (await Alert.confirm('确定要删除地址?', '删除')) await order('delDaliDeviceAddress', { deviceId });
  };
  const changeLevel = async (type: 1 | 2, title: string) => {
    const level = await askLevel(title);
    if (level !== undefined) await save(type, level);
  };
  return (
    <Page
      backTitle={title}
      footer={
        <Foot>
          <View style={styles.pills}>
            <Pill danger text="删除地址" onPress={() => void removeAddress()} />
            <Pill text="查重地址" onPress={() => withAddress('detectingDaliAddressConflict')} />
          </View>
          <Button large text="保存地址" onPress={() => withAddress('setDaliDeviceAddress')} />
        </Foot>
      }
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <PullScroll onPull={reload} isAsking={isAsking}>
          <Rows>
            <Row label="设备驱动" value={result.driverName} />
            <DictionaryRow
              label="设备地址"
              type="dali_device_address"
              value={result.address}
              answer={config.result}
              // Changes only the form: the buttons below send the address to the bus.
              onChange={(address) => set({ address })}
            />
          </Rows>
          <Rows>
            <Row
              label="上电亮度"
              value={textOf(result.powerOn)}
              onPress={() => void changeLevel(1, '设置上电亮度')}
            />
            <Row
              label="最大亮度"
              value={textOf(result.maxLev)}
              onPress={() => void changeLevel(2, '设置最大亮度')}
            />
            <DictionaryRow
              label="时间等级"
              type="dali_device_gradient_level"
              value={result.fadetLev}
              answer={config.result}
              onChange={(level) => void save(3, level)}
            />
          </Rows>
          <Rows>
            <Row label="分组查询" onPress={() => push('DaliDeviceGroup', { deviceId })} />
            <Row label="单灯点名" onPress={() => void order('daliDeviceBlink', { deviceId })} />
          </Rows>
        </PullScroll>
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({ pills: { flexDirection: 'row', gap: 12 } });
