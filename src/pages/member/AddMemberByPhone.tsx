/*
 * Gathers the fields of a new member in local state and sends them in one request. The number goes
 * to useSmsCode as it is typed, so the code is asked for the same number that is sent later.
 * Nothing goes out until the number passes checkPhone and a code is entered.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { Page } from '../../components/page/Page';
import { FieldRow, Row, Rows } from '../../components/form/Rows';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { checkPhone, useSmsCode } from '../../components/ask/useSmsCode';
import { space } from '../../config/look';
import type { MemberType } from '../../contract/house/member';
import { Toast } from '../../utils/overlays';
import { houseDay } from '../../utils/timeLabels';
import { CodeRow } from './CodeRow';
import { TypeRow, typeText, ValidityRow, type Validity } from './memberRows';
import { isOn } from './MemberTile';

/** Adds a member by phone number, with the SMS code that this person has received. */
export default function AddMemberByPhone() {
  const { pop } = useNavigation();
  const { isHouseHolder, callBack } = useParams<'AddMemberByPhone'>();
  const [phone, setPhone] = useState('');
  const [memberRemark, setRemark] = useState('');
  const [code, setCode] = useState('');
  // 2 is an ordinary member. Only a householder gets the row that can change it; for others it
  // stays 2, and a press on the row just says why.
  const [type, setType] = useState<MemberType>(2);
  // Given as a function so that the first day is worked out once and not on each render. No
  // endTime means that access doesn't end.
  const [validity, setValidity] = useState<Validity>(() => ({
    isEnabled: true,
    startTime: houseDay(),
  }));
  const sms = useSmsCode(2, phone, 120);
  const send = useSave('createAndUpdate', () => {
    callBack?.();
    // Leaves two screens, this one and AddMember, which opened it.
    pop(2);
  });

  const add = () => {
    Keyboard.dismiss();
    if (!checkPhone(phone)) return;
    if (!code) return Toast.show('请输入验证码');
    // A missing endTime becomes null, since JSON would drop an undefined field. It has to stay
    // after the spread, or an undefined endTime in validity could replace it.
    void send({ phone, type, code, memberRemark, ...validity, endTime: validity.endTime ?? null });
  };

  return (
    <Page backTitle="添加成员" scroll>
      <Rows>
        <FieldRow
          label="成员手机号"
          figures
          value={phone}
          // Numbers copied from the address book have spaces and dashes.
          onChangeText={(text) => setPhone(text.replace(/\s|-|——/g, ''))}
          placeholder="请输入成员手机号"
          keyboardType="phone-pad"
          maxLength={20}
        />
        <FieldRow
          label="备注名"
          value={memberRemark}
          onChangeText={setRemark}
          placeholder="请输入备注名(可选)"
          maxLength={8}
        />
        <CodeRow value={code} onChange={setCode} sms={sms} />
      </Rows>
      <Rows>
        {isOn(isHouseHolder) ? (
          <TypeRow type={type} onChange={setType} />
        ) : (
          <Row
            label="成员类型"
            value={typeText(type)}
            onPress={() => Toast.show('管理员身份只能添加普通成员')}
          />
        )}
        <ValidityRow value={validity} endless="长期有效" onChange={setValidity} />
      </Rows>
      <Button text="添加成员" large onPress={add} style={styles.add} />
    </Page>
  );
}

const styles = StyleSheet.create({ add: { marginHorizontal: space.page, marginTop: 24 } });
