import { useState } from 'react';
import { useParams } from '../../../navigation/useNavigation';
import { RemoteKeys } from './RemoteKeys';
import { TemplateChoice } from './TemplateChoice';

/** Sets up a remote: first its template, which cannot be changed later, then its keys. */
export default function ProtocolerSetting() {
  const { deviceId = '', deviceName = '', ...params } = useParams<'ProtocolerSetting'>();
  const [templateId, setTemplate] = useState(params.templateId);
  if (!templateId) return <TemplateChoice deviceId={deviceId} onChosen={setTemplate} />;
  return <RemoteKeys deviceId={deviceId} deviceName={deviceName} templateId={templateId} />;
}
