/*
 * Asks which of two results an order came to, with a required explanation and optional photos, and
 * sends it all as `handleFeedback` through `ServiceForm`.
 */
import { useState } from 'react';
import { useParams } from '../../navigation/useNavigation';
import { EitherRows } from './fields';
import { ServiceForm } from './ServiceForm';
import { handleResults } from './workOrder';

/** Settles an order without a visit. */
export default function HandleIssues() {
  const { orderCode = '' } = useParams<'HandleIssues'>();
  // Starts at 1, so there is a result to send from the beginning and the form needs no
  // `findProblem`.
  const [handleResult, setResult] = useState<1 | 2>(1);
  return (
    <ServiceForm
      title="立即处理"
      description={{
        title: '处理说明',
        placeholder: '请输入问题处理结果。',
        missing: '请输入处理说明',
      }}
      sendTo="handleFeedback"
      body={(handleDesc, attachments) => ({ orderCode, handleResult, handleDesc, attachments })}
    >
      <EitherRows title="处理结果" names={handleResults} chosen={handleResult} onChoose={setResult} />
    </ServiceForm>
  );
}
