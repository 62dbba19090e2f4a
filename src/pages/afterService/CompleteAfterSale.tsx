/*
 * Collects a required note and optional photos for one order and lets `ServiceForm` check them,
 * send them as `debugClose` and leave the screen.
 */
import { useParams } from '../../navigation/useNavigation';
import { ServiceForm } from './ServiceForm';

/** Ends a visit. */
export default function CompleteAfterSale() {
  const { orderCode = '' } = useParams<'CompleteAfterSale'>();
  return (
    <ServiceForm
      title="完成调试"
      description={{ title: '情况说明', placeholder: '请输入情况说明。', missing: '请输入处理说明' }}
      sendTo="debugClose"
      body={(serviceDesc, attachments) => ({ orderCode, serviceDesc, attachments })}
    />
  );
}
