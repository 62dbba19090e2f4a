/*
 * Shows its children inside a native view that carries out the Apple authorisation and reports the
 * outcome in one event, which is split here into `onSuccess` and `onError`. Where the installed
 * app lacks that view, a tap only reports a message.
 */
import type { ReactNode } from 'react';
import { Pressable, requireNativeComponent, UIManager, type NativeSyntheticEvent } from 'react-native';

export interface SignWithAppleProps {
  onSuccess: (userId: string) => void;
  onError: (message: string) => void;
  children: ReactNode;
}

interface NativeProps {
  onClick: (event: NativeSyntheticEvent<{ success?: string; error?: string }>) => void;
  children: ReactNode;
}

/**
 * Looked up once on loading; null makes the component fall back to a plain `Pressable`.
 */
const NativeView = UIManager.hasViewManagerConfig('SignWithApple')
  ? requireNativeComponent<NativeProps>('SignWithApple')
  : null;

/** Runs the Apple authorisation when its content is tapped. */
export function SignWithApple({ onSuccess, onError, children }: SignWithAppleProps) {
  if (!NativeView)
    return <Pressable onPress={() => onError('当前版本暂不支持该登录方式')}>{children}</Pressable>;
  return (
    <NativeView
      onClick={({ nativeEvent: { success, error } }) => (success ? onSuccess(success) : onError(error ?? ''))}
    >
      {children}
    </NativeView>
  );
}
