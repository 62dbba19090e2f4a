/*
 * Sets up PermissionList for devices: the groups in the cloud's answer become its sections, and
 * the ticked ids are saved in the devices field.
 */
import { useParams } from '../../navigation/useNavigation';
import { PermissionList } from './PermissionList';

export default function DevicePermission() {
  const { memberId = '' } = useParams<'DevicePermission'>();
  return (
    <PermissionList
      title="设备权限"
      ask="listSetmanage"
      question={{ accountId: memberId }}
      read={(groups) => groups.map(({ name, list }) => ({ title: name, rows: list }))}
      unit="个设备"
      empty={{ picture: 'noDevice', text: '暂无设备' }}
      field="devices"
    />
  );
}
