/*
 * Drives the screens that link gateways to one another, first the picker and then the list of
 * links. A test puts what the cloud is to say into cloud.answers, acts by visible text, and then
 * reads the sent bodies, the toast and the navigation calls. An answer that is a plain string
 * plays a refusal with that reason.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { Alert } from '../../utils/overlays';
import AddAssociate from './setting/AddAssociate';
import AssociateGatewayList from './setting/AssociateGatewayList';

const navigation = { push: vi.fn(), pop: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

const gateways = (...names: string[]) =>
  names.map((name) => ({ serialNumber: `S${name}`, gatewayName: name, gatewayNumber: 7 }));

test('gateways ticked before a new search are linked together with those after it', async () => {
  const callBack = vi.fn();
  cloud.answers.querylink = gateways('甲', '乙');
  await open(AddAssociate, { title: '', serialNumber: 'S', callBack });
  await tap('保存');
  expect(told()).toBe('至少选择一个网关');
  await press('乙');
  await press('甲');

  // The new results lack 甲, ticked before, and still hold 乙. The tick on 甲 therefore has to live
  // outside the list on screen, or the save below would lose it.
  cloud.answers.querylink = gateways('丙', '乙');
  const field = screen.getByPlaceholderText('请输入关键字');
  fireEvent.change(field, { target: { value: '丙' } });
  await act(async () => fireEvent.blur(field));
  expect(lastCommand()).toEqual({ serialNumber: 'S', linkGatewayName: '丙', type: 1 });
  expect(screen.getByLabelText('乙').getAttribute('aria-checked')).toBe('true');
  await press('丙');
  // Takes 乙 off again, so S甲 and S丙 remain, in the order of ticking.
  await press('乙');

  cloud.answers.gatewayAddLink = '网关忙';
  await tap('保存');
  expect(navigation.pop).not.toHaveBeenCalled();
  cloud.answers.gatewayAddLink = undefined;
  await tap('保存');
  expect(lastCommand()).toEqual({ serialNumber: 'S', linkSerialNumbers: ['S甲', 'S丙'] });
  expect([told(), callBack.mock.calls.length, navigation.pop.mock.calls.length]).toEqual(['添加成功', 1, 1]);
});

test('a link is removed once that is confirmed, by the name of the gateway', async () => {
  cloud.answers.querylink = gateways('甲', '乙');
  const text = await open(AssociateGatewayList, { title: '', serialNumber: 'S' });
  // The first 删除 is answered with no and the second with yes. After the first, the opening query
  // is still the sole call sent, so cloud.sent[1] is the removal.
  const confirm = vi.spyOn(Alert, 'confirm').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const remove = async () => {
    await act(async () => void fireEvent.contextMenu(screen.getByText('乙')));
    await tap('删除');
  };
  await remove();
  expect(confirm).toHaveBeenLastCalledWith('确定删除 乙?', '删除');
  expect(cloud.sent).toHaveLength(1);
  cloud.answers.querylink = gateways('甲');
  await remove();
  expect(cloud.sent[1].body).toEqual({ serialNumber: 'S', linkSerialNumber: 'S乙' });
  expect(text()).not.toContain('乙');
});
