import gcoord from 'gcoord';
import { askConsent } from '../../components/ask/askConsent';
import { MapService } from '../../config/environment';
import { phoneLocation } from '../../native/nearby/phoneLocation';
import { isIOS } from '../../native/platform';
import { getRequest } from '../../network/http';
import { fit } from '../../network/answers';
import { Alert } from '../../utils/overlays';

export interface AddressCandidate {
  name: string;
  address: string;
  /** Province, city and district. */
  district: string;
  /** Longitude and latitude, joined by ",". */
  location: string;
}

/** The map service sends an empty list for an empty field. */
type Field = string | [];

interface Place {
  name?: Field;
  address?: Field;
  district?: Field;
  location?: Field;
}

interface MapAnswer {
  status?: number | string;
  info?: string;
  regeocode?: {
    pois?: Place[];
    addressComponent?: { province?: Field; city?: Field; district?: Field; citycode?: Field };
  };
  tips?: Place[];
}

/** Codes of the map service for buildings that people live or work in. */
const poitype =
  '120000|120100|120200|120201|120202|120203|120300|120301|120302|120303|120304|170000|170000|170100|170200|' +
  '170201|170202|170203|170204|170205|170206|170207|170208|170209|170300|170400|170401|170402|170403|170404|' +
  '170405|170406|170407|170408';

const textOf = (field: unknown) => (typeof field === 'string' ? field : '');

const candidate = ({ name, address, district, location }: Place): AddressCandidate => ({
  name: textOf(name),
  address: textOf(address),
  district: textOf(district),
  location: textOf(location),
});

/** Rejects with an error whose message is shown to the person. */
async function ask(path: string, params: object): Promise<MapAnswer> {
  const { msg, ...answer } = await getRequest(MapService.host + path, params);
  const { status, info, ...found } = fit(answer) as MapAnswer;
  if (Number(status) !== 1) throw new Error(textOf(info) || msg);
  return found;
}

const purpose =
  '此操作会获取您的位置信息，现需要征求您的同意 \r\n1.目的: 方便您快速填写房屋信息 \r\n2.方式: 通过调用您的定位功能，获取您当前位置，并快速填写房屋所在区域 \r\n3.范围: 获取定位权限 \r\n';

/** Asks for consent in the app, before the phone asks for its permission. */
export const getLocationPermission = () => askConsent('kLocationPermission', purpose);

async function explainPermission(isBlocked: boolean) {
  const pressed = await Alert.open({
    title: '请开启定位权限',
    message: '请开启获取手机位置服务，否则系统部分功能将无法使用',
    buttons: [{ text: '拒绝授权' }, { text: '开启' }],
  });
  if (pressed !== 1) return;
  if (!isBlocked) return void phoneLocation.requestPermission();
  await Alert.open({
    title: '警告',
    message:
      '您将应用获取手机定位的权限设为拒绝且不再询问，功能无法使用!想要重新打开权限，请到手机-设置-权限管理中允许小岫管家app对该权限的获取',
  });
}

/** Returns false at once after a refusal: a permission that is given afterwards counts for the next attempt. */
async function getLocationPermissions(): Promise<boolean> {
  const permission = await phoneLocation.requestPermission();
  if (permission !== 'granted') void explainPermission(permission === 'blocked');
  return permission === 'granted';
}

/** The addresses around the phone, and the code of their city; undefined without the permission. */
export async function getLocation(): Promise<{ list: AddressCandidate[]; cityCode: string } | undefined> {
  // On iPhones `currentPosition` asks for the permission itself.
  if (!isIOS && !(await getLocationPermissions())) return undefined;
  const position = await phoneLocation.currentPosition().catch(() => {
    // On Android the permission was just granted, so the location service must be off.
    throw new Error(
      isIOS ? '定位失败,请检查App位置权限是否开启' : '定位失败,请检查手机定位服务是否开启,或直接搜索地址',
    );
  });
  // Maps of China are shifted by up to 700 m: where the phone says it is, they have a neighbor's address.
  const shifted = gcoord.transform([position.longitude, position.latitude], gcoord.WGS84, gcoord.GCJ02);
  const { regeocode } = await ask('/v3/geocode/regeo', {
    extensions: 'all',
    poitype,
    radius: 500,
    location: shifted.map((degrees) => degrees.toFixed(6)).join(),
    key: MapService.key,
  });
  const { province, city, district, citycode } = regeocode?.addressComponent ?? {};
  const region = [province, city, district].map(textOf).join('');
  return {
    list: (regeocode?.pois ?? []).map((place) => candidate({ ...place, district: region })),
    cityCode: textOf(citycode),
  };
}

/** Without `city` it searches everywhere. Results without a position, such as streets, are left out. */
export async function searchAddress({ keywords, city }: { keywords: string; city: string }) {
  const { tips = [] } = await ask('/v3/assistant/inputtips', { city, key: MapService.key, keywords });
  return tips.map(candidate).filter(({ location }) => location);
}
