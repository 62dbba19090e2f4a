/*
 * Lays the user's edits over two different bases. On screen, untouched fields show the route
 * parameters, which may be old; for saving, change() reads the member again through memberNow and
 * uses that as the base, so an old value isn't written back over a newer one. Deleting is left to
 * the callback of the screen that opened this one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardButton, FieldRow, Row, Rows } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { Figure } from '../../components/Text';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import type { ParamsOf } from '../../navigation/routes';
import { space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import type { Id } from '../../contract/call';
import type { MemberType } from '../../contract/house/member';
import { useTheme } from '../../store/hooks';
import { Alert } from '../../utils/overlays';
import { houseDay } from '../../utils/timeLabels';
import { memberNow } from './memberNow';
import { typeOf, TypeRow, ValidityRow, type Validity } from './memberRows';

/**
 * The check matters because houseDay() without a time gives a day as well, as the default start in
 * AddMemberByPhone shows: a missing end would become a date.
 */
const dayOf = (time?: Id) => (time ? houseDay(time) : '');

/**
 * The fields that the route parameters and a freshly read record have in common, so that
 * validityOf serves both.
 */
type Times = Pick<ParamsOf<'MemberSetting'>, 'isEnabled' | 'startTime' | 'endTime'>;

const validityOf = ({ isEnabled, startTime, endTime }: Times) => ({
  isEnabled,
  startTime: dayOf(startTime),
  endTime: dayOf(endTime),
});

/** A member's role and access period. Three screens opened from here save what the member may use. */
export default function MemberSetting() {
  const { tones } = useTheme();
  const { navigate, pop } = useNavigation();
  const { memberId = '', phoneNum = '', callBack, deletCallBack, ...member } = useParams<'MemberSetting'>();
  /** Only what was changed on this screen; all other fields are saved as the cloud has them by then. */
  const [type, setType] = useState<MemberType>();
  const [remark, setRemark] = useState<string>();
  const [validity, setValidity] = useState<Validity>();
  const memberType = type ?? typeOf(member.memberType);

  const remove = async () => {
    if (!(await Alert.confirm('确认删除该成员?', '删除'))) return;
    deletCallBack?.();
    pop();
  };
  // Returns the press handler. An untouched type or validity goes along as undefined, and the
  // device and message screens then take the cloud's type. If another type was picked here, saving
  // there saves it as well.
  const openPermission = (name: 'RoomPermission' | 'DevicePermission' | 'MessagePermission') => () =>
    navigate(name, { memberId, phoneNum, memberType: type, isEnabled: validity?.isEnabled, callBack });
  const change = async () => {
    const now = await memberNow(memberId);
    // Without the current record there is no base for the untouched fields, so no request body is
    // made.
    if (!now) return;
    // Taken as a whole, either edited or from the cloud; the two are never mixed field by field.
    const valid = validity ?? validityOf(now);
    // With ??, a remark that was cleared to '' still counts as a change. Times are included only
    // while the period is enabled; otherwise just isEnabled is sent.
    return {
      id: memberId,
      phone: phoneNum,
      type: type ?? now.type ?? memberType,
      memberRemark: remark ?? now.memberRemark ?? '',
      isEnabled: valid.isEnabled,
      ...(valid.isEnabled && valid),
    };
  };
  // The permission rows follow the type as picked, so they come and go before anything is saved.
  return (
    <SavePage
      backTitle="成员设置"
      saveTo="createAndUpdate"
      change={change}
      onSaved={() => {
        callBack?.();
        pop();
      }}
      footer={
        <View style={styles.footer}>
          <CardButton label="删除成员" danger onPress={() => void remove()} />
        </View>
      }
    >
      <Rows>
        <Row label="成员手机号">
          <Figure size={18} color={tones.second}>
            {phoneNum}
          </Figure>
        </Row>
        <FieldRow
          label="备注名"
          value={remark ?? member.remark ?? ''}
          placeholder="请输入备注名(可选)"
          maxLength={8}
          onChangeText={setRemark}
        />
        <TypeRow type={memberType} onChange={setType} />
        <ValidityRow value={validity ?? validityOf(member)} endless="永久" onChange={setValidity} />
      </Rows>
      {memberType === 2 && (
        <Rows>
          <Row label="房间权限" onPress={openPermission('RoomPermission')} />
          <Row label="设备权限" onPress={openPermission('DevicePermission')} />
          <Row label="消息权限" onPress={openPermission('MessagePermission')} />
        </Rows>
      )}
    </SavePage>
  );
}

const styles = StyleSheet.create({
  footer: { paddingBottom: BottomSafeMargin + space.group },
});
