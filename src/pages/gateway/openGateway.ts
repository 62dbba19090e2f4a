/*
 * Turns a gateway record into one push of the screen that fits it, judged by its web address,
 * panel type and type name. The first condition that fits decides, so a special case has to stand
 * above the broader ones.
 */
import type { Navigation } from '../../navigation/useNavigation';
import type { GatewayRecord } from '../../contract/gateway/gateway';

/** Each kind of gateway has a screen of its own. `callBack` runs after a change there that the list has to show. */
export function openGateway({ push }: Navigation, getwayData: GatewayRecord, callBack: () => void): void {
  const { name: title, h5Url, panelType, attributeTypename: attributeType = '' } = getwayData;
  const params = { title, getwayData };
  // A web page gets neither the record nor callBack. An absent type name was made '' above, so the
  // string checks below can run on it, and a bare record ends at GroupManageList.
  if (h5Url) push('BleConfigWebPage', { url: h5Url });
  else if (attributeType === 'multi-function4-gateway') push('MultiFunctionRelay', { ...params, callBack });
  else if (panelType === 'wifi_panel_led')
    push('WifiPanelButtonList', { ...params, showSetting: true, callBack });
  else if (/^multi-function-(io|light|relay)-gateway$/.test(attributeType))
    push('MultiGateway', { ...params, callBack });
  else if (attributeType.startsWith('instruction-'))
    push('ProtocolControlList', { ...params, attributeType });
  else if (attributeType.includes('remote-controller-gateway'))
    push('ProtocolerList', { ...params, attributeType });
  else if (attributeType.startsWith('dali-gateway')) push('DaliHome', { ...params, callBack });
  else if (attributeType.startsWith('panel-gateway')) push('PanelGatewayList', { ...params, attributeType });
  else push('GroupManageList', { ...params, attributeType, callBack });
}
