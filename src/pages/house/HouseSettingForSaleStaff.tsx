import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Page } from '../../components/page/Page';
import { FieldRow, Rows } from '../../components/form/Rows';

/** After-sales staff may look at the form, but name no house. */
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
