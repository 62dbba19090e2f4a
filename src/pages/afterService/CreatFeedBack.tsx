/*
 * Collects the caller's name, phone, house and kind of problem, and passes them with the
 * description and photos to `ServiceForm`, which sends them as `applyFeedback`. The houses on
 * offer come from the phone number, so the number must be entered first, and editing it drops the
 * chosen house. `findProblem` names the first gap from top to bottom, and nothing is sent while it
 * finds one.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { FieldRow, Rows } from '../../components/form/Rows';
import type { ResultOf } from '../../contract';
import { callCloud } from '../../network/callCloud';
import { chooseOne } from '../../utils/choose';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { ChosenRow, EitherRows, TypeRow } from './fields';
import { ServiceForm } from './ServiceForm';
import { issueDescription, issueSources } from './workOrder';

type Houses = NonNullable<ResultOf<'houseByPhone'>>;

/** Files an order for a customer who called. */
export default function CreatFeedBack() {
  const [source, setSource] = useState<1 | 2>(1);
  const [applyUserName, setName] = useState('');
  const [applyUserPhone, setPhone] = useState('');
  const [house, setHouse] = useState<Houses[number]>();
  // Undefined until chosen. `findProblem` stops the submit before `body` runs, which is why
  // `type!` holds there.
  const [type, setType] = useState<string>();
  // The last number that turned out to have houses, with those houses. It is a ref because nothing
  // on screen is drawn from it.
  const known = useRef<{ phone?: string; houses: Houses }>({ houses: [] });

  const chooseHouse = async () => {
    Keyboard.dismiss();
    if (!applyUserPhone) return Toast.show('请先输入联系方式');
    // Opening the list twice for one number asks the cloud once; after an edit the numbers differ
    // and it asks again.
    if (known.current.phone !== applyUserPhone) {
      const answer = await callCloud(
        'houseByPhone',
        { phone: applyUserPhone },
        { spinner: true, whenLeft: 'end' },
      );
      if (!answer.ok) return;
      const houses = answer.result ?? [];
      if (!houses.length) return Toast.show('该账号暂未拥有房屋');
      // Reached only with at least one house. A failed or empty answer is not kept, so the next
      // tap asks again.
      known.current = { phone: applyUserPhone, houses };
    }
    const { houses } = known.current;
    const entries = houses.map(({ id, name = '' }) => ({ text: name, value: id }));
    const chosen = await chooseOne('请选择房屋', entries, house?.id);
    // Without a choice the earlier house stays.
    if (chosen !== undefined) setHouse(houses.find(({ id }) => sameId(id, chosen)));
  };

  return (
    <ServiceForm
      title="反馈问题"
      description={issueDescription}
      findProblem={() =>
        (!applyUserName && '请输入客户姓名') ||
        (!applyUserPhone && '请输入联系方式') ||
        (!house && '请选择房屋') ||
        (!type && '请选择问题类型')
      }
      sendTo="applyFeedback"
      body={(feedDesc, attachments) => ({
        platform: 2,
        source,
        applyUserName,
        applyUserPhone,
        houseId: house?.id ?? '',
        type: type!,
        feedDesc,
        attachments,
      })}
    >
      <EitherRows title="问题来源" names={issueSources} chosen={source} onChoose={setSource} />
      <Rows>
        <FieldRow
          label="反馈人"
          value={applyUserName}
          onChangeText={setName}
          placeholder="请输入客户姓名"
          autoCorrect={false}
        />
        <FieldRow
          label="联系方式"
          value={applyUserPhone}
          onChangeText={(phone) => {
            setPhone(phone);
            // The chosen house belongs to the previous phone number.
            setHouse(undefined);
          }}
          placeholder="请输入联系方式"
          maxLength={11}
          keyboardType="phone-pad"
        />
        <ChosenRow label="房屋" value={house?.name} onPress={() => void chooseHouse()} />
      </Rows>
      <Rows>
        <TypeRow type={type} onChoose={setType} />
      </Rows>
    </ServiceForm>
  );
}
