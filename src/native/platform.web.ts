/** The browser plays an Android phone, or an iPhone when the address says `?phone=ios`. */
export const isIOS = new URLSearchParams(globalThis.location?.search).get('phone') === 'ios';
export const isBrowser: boolean = true;
