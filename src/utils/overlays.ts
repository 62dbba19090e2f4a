// Everything that lies above the screens, such as a toast, an alert or a menu, is an entry of one stack. Any code may
// open one, and `OverlayHost` draws them. Opening one returns a promise of the person's choice: `undefined` if it was
// closed without any, by a tap beside it, the back button or "取消".
import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import type { IconName } from '../images/iconName';

export interface AlertOptions {
  title?: string;
  message?: string;
  /** From left to right. The last one acts and is filled, unless another says `primary`. */
  buttons?: AlertButton[];
  /** Only a button closes it. */
  mustAnswer?: boolean;
}

export interface AlertButton {
  text: string;
  primary?: boolean;
}

export interface SheetOptions {
  title?: string;
  /** Items with icons look like rows that open something; then there is no "取消", and a tap outside closes. */
  items: { text: string; icon?: IconName; danger?: boolean }[];
}

type WheelValue = string | number;

export interface WheelEntry<Value extends WheelValue = WheelValue> {
  text: string;
  value: Value;
  /** The entries of the next wheel, if that depends on this one. */
  next?: WheelEntry[];
}

/** The wheels side by side, each with its values. */
type WheelColumns<Values extends WheelValue[]> = { [Wheel in keyof Values]: WheelEntry<Values[Wheel]>[] };

export interface PickerOptions<Values extends WheelValue[] = WheelValue[]> {
  title?: string;
  columns: WheelColumns<Values> | { tree: WheelEntry[] };
  /** The wheels' shares of the whole width. By default all have the same. */
  widths?: number[];
  /** The values selected at first. */
  selected?: unknown[];
}

export interface PickerChoice<Values extends WheelValue[] = WheelValue[]> {
  values: Values;
}

export interface InputOptions {
  title?: string;
  value?: string;
  placeholder?: string;
  maxLength?: number;
  keyboardType?: 'default' | 'numeric' | 'number-pad' | 'decimal-pad';
  confirmText?: string;
  /** Returns what is wrong with a text: the dialog shows that and stays open. */
  check?: (text: string) => string | undefined;
}

export interface MenuOptions {
  /** Where the menu's upper right corner stands, from the top and the right edge. */
  frame: { top: number; right: number; width: number };
  /** Distance of the pointer from the menu's right edge. */
  triangleRight?: number;
  items: { icon: IconName; title: string }[];
}

export interface SpinnerOptions {
  text?: string;
  /** Cancels what the spinner waits for. Without it the back button does nothing. */
  onLeave?: () => unknown;
}

interface Kinds {
  toast: { options: { text: string; duration: number }; answer: void };
  spinner: { options: SpinnerOptions; answer: void };
  alert: { options: AlertOptions; answer: number };
  sheet: { options: SheetOptions; answer: number };
  picker: { options: PickerOptions; answer: PickerChoice };
  input: { options: InputOptions; answer: string };
  menu: { options: MenuOptions; answer: number };
  /** A dialog of one screen: it draws itself inside the layer. */
  view: { options: ViewOptions; answer: unknown };
}

export interface ViewOptions<Answer = unknown> {
  render: (close: (answer?: Answer) => void) => ReactNode;
  from?: 'bottom' | 'center' | 'right';
  /** Only the dialog's own buttons close it. */
  mustAnswer?: boolean;
  /** The back button does not close it, for what is typed there would be lost. */
  ignoresBack?: boolean;
}

export type OverlayKind = keyof Kinds;

export interface Overlay<Kind extends OverlayKind = OverlayKind> {
  id: number;
  kind: Kind;
  options: Kinds[Kind]['options'];
  /** False while it fades away. */
  open: boolean;
  close: (answer?: Kinds[Kind]['answer']) => void;
}

export type AnyOverlay = { [Kind in OverlayKind]: Overlay<Kind> }[OverlayKind];

/** How long a closed overlay stays to fade away. */
export const OVERLAY_EXIT = 200;

let stack: readonly AnyOverlay[] = [];
let lastId = 0;
const watchers = new Set<() => void>();

function change(next: readonly AnyOverlay[]) {
  stack = next;
  watchers.forEach((watcher) => watcher());
}

export const overlayStack = {
  get: () => stack,
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
};

export function openOverlay<Kind extends OverlayKind>(kind: Kind, options: Kinds[Kind]['options']) {
  const id = ++lastId;
  let settle: (answer: Kinds[Kind]['answer'] | undefined) => void;
  const answer = new Promise<Kinds[Kind]['answer'] | undefined>((resolve) => (settle = resolve));
  const isOpen = () => stack.some((each) => each.id === id && each.open);
  const close = (given?: Kinds[Kind]['answer']) => {
    if (!isOpen()) return;
    change(stack.map((each) => (each.id === id ? { ...each, open: false } : each)));
    setTimeout(() => change(stack.filter((each) => each.id !== id)), OVERLAY_EXIT);
    settle(given);
  };
  const redraw = (next: Kinds[Kind]['options']) => {
    if (isOpen())
      change(stack.map((each) => (each.id === id ? { ...each, options: next } : each) as AnyOverlay));
  };
  // On iPhones the keyboard would cover what rises from the bottom. Once that is open, it may have a field of its own.
  if (kind !== 'toast' && kind !== 'spinner') Keyboard.dismiss();
  change([...stack, { id, kind, options, open: true, close } as unknown as AnyOverlay]);
  return { answer, close, redraw };
}

function closeAll(kind: OverlayKind): void {
  stack.filter((each) => each.kind === kind).forEach((each) => each.close());
}

/** Closes everything but a toast, because the person goes elsewhere or is signed out. */
export function dismissOverlays(): void {
  stack.filter(({ kind }) => kind !== 'toast').forEach(turnAway);
}

/** Closes an overlay without a choice, and cancels what a spinner waits for. */
export function turnAway(overlay: AnyOverlay): void {
  overlay.close();
  if (overlay.kind === 'spinner') overlay.options.onLeave?.();
}

/** Whether an overlay covers the screens. A toast doesn't, since the person can go on under it. */
export const covers = ({ kind, open }: AnyOverlay) => open && kind !== 'toast';

/** Whether the back button leaves the overlay open. */
export function isHeld({ kind, options }: AnyOverlay): boolean {
  if (kind === 'view' && options.ignoresBack) return true;
  if (kind === 'spinner') return !options.onLeave;
  return (kind === 'alert' || kind === 'view') && Boolean(options.mustAnswer);
}

let toastTimer: ReturnType<typeof setTimeout> | undefined;

export const Toast = {
  /** Replaces the text on screen; `onGone` runs when the new one has gone. */
  show(text: string | undefined, duration = 800, onGone?: () => void): void {
    Toast.close();
    if (!text) return;
    const toast = openOverlay('toast', { text, duration });
    toastTimer = setTimeout(toast.close, duration);
    if (onGone) void toast.answer.then(onGone);
  },
  close(delay = 0): void {
    clearTimeout(toastTimer);
    if (delay > 0) toastTimer = setTimeout(() => closeAll('toast'), delay);
    else closeAll('toast');
  },
  netError(): void {
    Toast.show('网络错误，请稍后重试！');
  },
};

export const Spinner = {
  /** Calls don't nest: one `close` hides it. Returns a function that closes this spinner, but no later one. */
  show(text?: string, onLeave?: () => unknown): () => void {
    const isShown = (each: AnyOverlay) =>
      each.kind === 'spinner' && each.open && each.options.text === text && each.options.onLeave === onLeave;
    const shown = stack.find(isShown);
    if (shown) return shown.close;
    closeAll('spinner');
    return openOverlay('spinner', { text, onLeave }).close;
  },
  close(): void {
    closeAll('spinner');
  },
};

export const Alert = {
  /** Returns the position of the pressed button. */
  open: (options: AlertOptions) => openOverlay('alert', options).answer,
  /** Asks with two buttons, "取消" and `verb`. Returns true for `verb`. */
  async confirm(message: string, verb = '确定'): Promise<boolean> {
    const buttons = [{ text: '取消' }, { text: verb }];
    return (await Alert.open({ title: '提示', message, buttons })) === 1;
  },
  /** Shows a message with one button that closes it. */
  async tell(message: string, button = '我知道了', title = '提示'): Promise<void> {
    await Alert.open({ title, message, buttons: [{ text: button }] });
  },
};

export const ActionSheet = {
  /** Returns the position of the chosen item. "取消" is added. */
  open: (options: SheetOptions) => openOverlay('sheet', options).answer,
};

/** The wheel picker. Opening one closes the one before. */
export const CustomPicker = {
  open<Values extends WheelValue[] | []>(
    options: PickerOptions<Values>,
  ): Promise<PickerChoice<Values> | undefined> {
    CustomPicker.hide();
    return openOverlay('picker', options as PickerOptions).answer as Promise<
      PickerChoice<Values> | undefined
    >;
  },
  hide: () => closeAll('picker'),
};

export const InputDialog = {
  /** Returns the typed text, which is never blank. */
  open: (options: InputOptions) => openOverlay('input', options).answer,
};

export const PopMenu = {
  open: (options: MenuOptions) => openOverlay('menu', options).answer,
};

/** A dialog that only one screen has. */
export function openView<Answer>(options: ViewOptions<Answer>): Promise<Answer | undefined> {
  return openOverlay('view', options as ViewOptions).answer as Promise<Answer | undefined>;
}
