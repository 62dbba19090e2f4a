import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchField } from '../../../components/form/SearchField';
import { readAll, useCloudList } from '../../../components/list/useCloudList';
import { useSave } from '../../../components/loading/useSave';
import { Page } from '../../../components/page/Page';
import { TickList } from '../../../components/places/TickList';
import { space } from '../../../config/look';
import type { Id } from '../../../contract/call';
import type { LinkedGatewayRow } from '../../../contract/gateway/gatewayLinks';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

/** Chooses the gateways that are to work with another one. */
export default function AddAssociate() {
  const { title, serialNumber = '', callBack } = useParams<'AddAssociate'>();
  const { pop } = useNavigation();
  const { colors, tones } = useTheme();
  const [text, setText] = useState('');
  const [searched, setSearched] = useState('');
  const [chosen, setChosen] = useState<Id[]>([]);
  const list = useCloudList(
    'querylink',
    () => ({ serialNumber, linkGatewayName: searched, type: 1 as const }),
    {
      idOf: (gateway: LinkedGatewayRow) => gateway.serialNumber,
      read: readAll,
      name: searched,
    },
  );
  const link = useSave('gatewayAddLink', () => {
    Toast.show('添加成功');
    callBack?.();
    pop();
  });
  const save = () => {
    if (!chosen.length) return Toast.show('至少选择一个网关');
    void link({ serialNumber, linkSerialNumbers: chosen.map(String) });
  };
  return (
    <Page
      backTitle={title}
      hiddenBorder
      buttonArrays={[{ text: '保存', tintColor: tones.link, onPress: save }]}
    >
      <View style={{ backgroundColor: colors.themeBg }}>
        <SearchField
          value={text}
          onChangeText={setText}
          onBlur={() => setSearched(text)}
          style={styles.field}
        />
      </View>
      <TickList
        list={list}
        look={({ serialNumber: id, gatewayName, gatewayNumber }) => ({
          id,
          name: gatewayName,
          place: gatewayNumber === undefined ? undefined : String(gatewayNumber),
        })}
        chosen={chosen}
        onChange={setChosen}
        none="暂无网关"
      />
    </Page>
  );
}

const styles = StyleSheet.create({ field: { marginHorizontal: space.page, marginBottom: space.row } });
