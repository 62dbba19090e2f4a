import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Page } from '../../components/page/Page';
import { FieldRow, Rows } from '../../components/form/Rows';

/** After-sales staff see the form, but saving changes nothing: they may not rename a house. */
export default function HouseSettingForSaleStaff() {
  const [name, setName] = useState('');
  return (
    <Page backTitle="房屋设置" buttonArrays={[{ text: '保存', onPress: Keyboard.dismiss }]}>
      <Rows>
        <FieldRow
          label="房屋名称"
          value={name}
          onChangeText={setName}
          placeholder="请输入房屋名称(不超过8个字)"
        />
      </Rows>
    </Page>
  );
}
