/** The browser plays an Android phone, or an iPhone when the address says `?platform=ios`. */
export const isIOS = new URLSearchParams(globalThis.location?.search).get('platform') === 'ios';
export const isBrowser: boolean = true;
