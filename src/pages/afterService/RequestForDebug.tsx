/*
 * Asks for an engineer, a time, an address and a remark, and sends them as `requestDebug` through
 * `ServiceForm`. The customer's name, phone and house come from the route and are only shown:
 * their rows cannot be pressed, and `body` leaves them out.
 */
import { useEffect, useState } from 'react';
import { LongFieldRow, Rows } from '../../components/form/Rows';
import type { StaffRecord } from '../../contract/afterService/afterService';
import { useParams } from '../../navigation/useNavigation';
import { askAhead } from '../../network/callCloud';
import { ChosenRow } from './fields';
import { ServiceForm } from './ServiceForm';
import { useStaff } from './StaffPicker';
import { useVisitTime } from './useVisitTime';

const hours = ['9:00~12:00', '14:00~18:00'];

/** Sends somebody of the staff to the customer. */
export default function RequestForDebug() {
  const { orderCode = '', addressText = '', ...customer } = useParams<'RequestForDebug'>();
  const [engineer, setEngineer] = useState<StaffRecord>();
  // The route's address is only the first value and can be edited. If it is missing or erased,
  // `findProblem` asks for one.
  const [serviceAddress, setAddress] = useState(addressText);
  // An empty `time` means that none is chosen yet, which `findProblem` reports.
  const { time = '', chooseTime } = useVisitTime(5, hours, '请选择上门时间');
  const chooseStaff = useStaff(2, '请选择调试人员');
  // Asks once, when the form opens, so the request for the staff is made before anybody taps the
  // row.
  useEffect(() => askAhead('afterStaffList', { businessType: 2 }), []);

  const chooseEngineer = async () => {
    const chosen = await chooseStaff(engineer);
    // Closing the list without a choice keeps the engineer chosen before.
    if (chosen) setEngineer(chosen);
  };
  return (
    <ServiceForm
      title="申请调试"
      description={{
        title: '备注',
        placeholder: '您可描述问题情况及所需配合项。',
        missing: '请输入问题描述',
      }}
      findProblem={() =>
        (!engineer && '请选择调试人员') ||
        (!time && '请选择上门时间') ||
        (!serviceAddress && '请输入服务地址')
      }
      sendTo="requestDebug"
      body={(serviceDesc, attachments) => ({
        orderCode,
        serviceAccountId: engineer?.accountId ?? '',
        serviceDate: time,
        serviceAddress,
        serviceDesc,
        attachments,
      })}
    >
      <Rows>
        <ChosenRow label="客户姓名" value={customer.applyUserName} placeholder="请输入客户姓名" />
        <ChosenRow label="客户手机号" value={customer.applyUserPhone} placeholder="" />
        <ChosenRow label="房屋" value={customer.houseName} placeholder="" />
        <ChosenRow label="调试人员" value={engineer?.userName} onPress={() => void chooseEngineer()} />
        <ChosenRow label="上门时间" value={time} onPress={chooseTime} />
        <LongFieldRow
          label="服务地址"
          value={serviceAddress}
          onChangeText={setAddress}
          placeholder="请输入详细地址"
          multiline
        />
      </Rows>
    </ServiceForm>
  );
}
