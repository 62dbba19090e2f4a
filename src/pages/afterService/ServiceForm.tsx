import { useRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import type { FeedbackAttachment } from '../../contract/afterService/afterService';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { Toast } from '../../utils/overlays';
import { IssueDescriptionInput, type IssueDescription } from './IssueDescriptionInput';

interface Props {
  title: string;
  /** `missing` is said when nothing was written. */
  description: { title: string; placeholder: string; missing: string };
  /** The first thing that is missing above the description. */
  findProblem: () => string | false;
  send: (text: string, attachments: FeedbackAttachment[] | null) => Promise<{ ok: boolean }>;
  /** What is asked for besides the description. */
  children: ReactNode;
}

/** A form about an order: it is sent once, after its photos, and stays as it is until that has succeeded. */
export function ServiceForm({ title, description, findProblem, send, children }: Props) {
  const { cb } = useParams<'UserFeedBack'>();
  const { pop } = useNavigation();
  const described = useRef<IssueDescription>(null);
  const isSent = useRef(false);

  const trySending = async (text: string) => {
    const attachments = await described.current?.getAttachments();
    return attachments !== undefined && (await send(text, attachments)).ok;
  };
  const submit = async () => {
    if (isSent.current) return;
    Keyboard.dismiss();
    const text = described.current?.getDesc() ?? '';
    const problem = findProblem() || (!text && description.missing);
    if (problem) return Toast.show(problem);
    isSent.current = true;
    isSent.current = await trySending(text);
    if (!isSent.current) return;
    cb?.();
    pop();
    Toast.show('提交成功');
  };

  return (
    <Page backTitle={title} scroll footer={<FootButton isFooter text="提交" onPress={() => void submit()} />}>
      {children}
      <IssueDescriptionInput
        ref={described}
        title={description.title}
        placeholder={description.placeholder}
      />
    </Page>
  );
}
