import { useRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import type { BodyOf, CloudKey } from '../../contract';
import type { FeedbackAttachment } from '../../contract/afterService/afterService';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { Toast } from '../../utils/overlays';
import { IssueDescriptionInput, type IssueDescription } from './IssueDescriptionInput';

interface Props<Key extends CloudKey> {
  title: string;
  /** "提交" stands below the form rather than above it. */
  hasFoot?: boolean;
  /** `missing` is said when nothing was written. */
  description: { title: string; placeholder: string; missing: string };
  /** Returns what to say about the first field that is missing among `children`. */
  findProblem?: () => string | false;
  sendTo: Key;
  body: (text: string, attachments: FeedbackAttachment[] | null) => BodyOf<Key>;
  /** The other fields of the form, above the description. */
  children?: ReactNode;
}

/** A form about an order. It uploads the photos first, is sent only once, and stays filled in when that fails. */
export function ServiceForm<Key extends CloudKey>({
  title,
  hasFoot,
  description: { missing, ...description },
  findProblem,
  sendTo,
  body,
  children,
}: Props<Key>) {
  const { cb } = useParams<'UserFeedBack'>();
  const { pop, isOpen } = useNavigation();
  const described = useRef<IssueDescription>(null);
  const isSent = useRef(false);

  const trySending = async (text: string) => {
    const attachments = await described.current?.getAttachments();
    if (attachments === undefined) return false;
    // The person may have left while the photos were sent: no spinner may cover the next screen.
    const options = { spinner: isOpen(), whenLeft: 'goOn' } as const;
    return (await callCloud(sendTo, body(text, attachments), options)).ok;
  };
  const submit = async () => {
    if (isSent.current) return;
    Keyboard.dismiss();
    const text = described.current?.getDesc() ?? '';
    const problem = findProblem?.() || (!text && missing);
    if (problem) return Toast.show(problem);
    isSent.current = true;
    isSent.current = await trySending(text);
    if (!isSent.current) return;
    cb?.();
    pop();
    Toast.show('提交成功');
  };

  const button = { text: '提交', onPress: () => void submit() };
  return (
    <Page
      backTitle={title}
      scroll
      buttonArrays={[!hasFoot && button]}
      footer={hasFoot && <FootButton isFooter {...button} />}
    >
      {children}
      <IssueDescriptionInput ref={described} {...description} />
    </Page>
  );
}
