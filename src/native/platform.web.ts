/** The browser plays an Android phone, or an iPhone when the address says `?phone=ios`. */
export const isIOS = new URLSearchParams(globalThis.location?.search).get('phone') === 'ios';
export const isBrowser: boolean = true;
/** The system's fonts, because browsers pick another font for Chinese than phones do. */
export const systemFont: string | undefined =
  '-apple-system, BlinkMacSystemFont, "PingFang SC", "Microsoft YaHei", sans-serif';
