/*
 * Makes its content a button that asks for the Apple authorisation, then hands the account's `uid`
 * to `onSuccess` or the message to `onError`.
 */
import { Pressable } from 'react-native';
import type { SignWithAppleProps } from './signWithApple';
import { UMShareModule } from './umShareModule';

export function SignWithApple({ onSuccess, onError, children }: SignWithAppleProps) {
  const authorise = async () => {
    const answer = await UMShareModule.auth(3);
    if ('account' in answer) onSuccess(answer.account.uid);
    else onError(answer.message);
  };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="Apple" onPress={authorise}>
      {children}
    </Pressable>
  );
}
