/*
 * Shows a form for a house and saves it through `SavePage`, which gets the values from `change`
 * and calls `onSaved` afterwards. With an `id` the form changes that house, without one it adds a
 * house. `useHouse` opens it with `force` for an account without a house: going back is then
 * blocked, and signing out is offered instead. The area is filled in by the address sheet and
 * cannot be typed.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { CardButton, LongFieldRow, LongRow, Rows } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { NotificationKeys } from '../../config/constants';
import { signOut } from '../../network/signOut';
import { eventBus } from '../../utils/eventBus';
import { plainText } from '../../utils/json';
import { openView, Toast } from '../../utils/overlays';
import { AddressSheet } from './AddressSheet';
import { getLocationPermission, type AddressCandidate } from './location';

/** Replaces going back: an account without a house has to make one first. */
const stay = () => {};

/** Makes a house, or changes one. */
export default function AddHouse() {
  const { title, force = false, id, callBack, ...stored } = useParams<'AddHouse'>();
  const { pop } = useNavigation();
  // Unknown fields of an existing house are not sent, so that the cloud keeps them.
  const unknown = id ? undefined : '';
  // A city may come as one name or as a list, and `flat` makes a list of both. Names without text
  // drop out, since `flatMap` dissolves the empty array.
  const [house, setHouse] = useState({
    name: stored.name ?? '',
    city: [stored.city].flat().flatMap((name) => plainText(name) || []),
    address: stored.address ?? '',
    location: stored.location ?? unknown,
    remark: stored.remark ?? unknown,
  });
  // Kept here because the sheet loses its state when it closes; the next sheet starts with this
  // city.
  const [cityCode, setCityCode] = useState('');
  const [isSaved, setSaved] = useState(false);
  // Merges into the newest state. `chooseAddress` calls this after long waits, when the `house` it
  // was created with may be out of date.
  const edit = (changes: Partial<typeof house>) => setHouse((now) => ({ ...now, ...changes }));
  useWayBack(force ? stay : undefined);

  const chooseAddress = async () => {
    // The screen is about to close, and the sheet would stay open.
    if (isSaved) return;
    Keyboard.dismiss();
    // Asked before the sheet opens, since the answer decides whether it starts with addresses
    // nearby.
    const startsHere = await getLocationPermission();
    const chosen = await openView<AddressCandidate>({
      from: 'bottom',
      ignoresBack: true,
      render: (close) => (
        <AddressSheet startsHere={startsHere} cityCode={cityCode} onLocate={setCityCode} onChoose={close} />
      ),
    });
    // Closed without a choice: the form keeps its values.
    if (!chosen) return;
    const { district, address, name, location } = chosen;
    // Replaces the typed address. Without a district the list is empty, and `change` then asks for
    // the area.
    edit({ city: [district].filter(Boolean), address: address + name, location });
  };

  const change = () => {
    const [name, address] = [house.name.trim(), house.address.trim()];
    // The first failing check supplies the text. The field lets 20 characters in, so a name of 9
    // can be typed and is turned down here.
    const problem =
      (!name && '请输入房屋名称') ||
      (name.length > 8 && '房屋名称最多不超过8个字符') ||
      (!house.city.length && '请选择所在区域') ||
      (!address && '请输入详细地址');
    if (problem) Toast.show(problem);
    // After saving, the form stays visible for a second, in which the same house must not be
    // handed over again.
    if (problem || isSaved) return undefined;
    return { id, name, city: house.city, address, location: house.location, remark: house.remark?.trim() };
  };
  const onSaved = () => {
    setSaved(true);
    callBack?.();
    Toast.show(id ? '保存成功' : '添加成功');
    // If the person has left by then, other screens are still told, and `pop` does nothing.
    setTimeout(() => {
      // Carries no `isPulled`, so `useHouse` asks again without reopening an energy report that
      // was closed.
      eventBus.emit(NotificationKeys.kHouseInfoNotification);
      pop();
    }, 1000);
  };

  return (
    <SavePage
      backTitle={title}
      title={force ? '添加房屋' : undefined}
      showBackImg={!force}
      saveTo="addHouse"
      change={change}
      onSaved={onSaved}
    >
      <Rows>
        <LongFieldRow
          label="房屋名称"
          value={house.name}
          onChangeText={(name) => edit({ name })}
          placeholder="请输入房屋名称(不超过8个字)"
          maxLength={20}
          returnKeyType="done"
        />
        <LongRow
          label="所在区域"
          value={house.city.join(',')}
          placeholder="点击选择房屋所在地址"
          onPress={chooseAddress}
        />
        <LongFieldRow
          label="详细地址"
          value={house.address}
          onChangeText={(address) => edit({ address })}
          placeholder="请输入详细地址"
          maxLength={100}
          multiline
        />
        <LongFieldRow
          label="备注"
          value={house.remark ?? ''}
          onChangeText={(remark) => edit({ remark })}
          placeholder="请输入备注"
          maxLength={250}
          multiline
        />
      </Rows>
      {force && <CardButton label="暂不想创建房屋,退出当前账号" danger onPress={signOut} />}
    </SavePage>
  );
}
