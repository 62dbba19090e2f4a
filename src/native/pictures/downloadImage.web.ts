/*
 * Fetches the picture as a blob and clicks a temporary link to download it.
 */
import { Toast } from '../../utils/overlays';

/** Saves to the computer's downloads in place of the album. */
export async function downloadImage(address: string): Promise<void> {
  try {
    const answer = await fetch(address);
    // `fetch` resolves even for a 404, whose body would otherwise be saved as the picture.
    if (!answer.ok) throw new Error(`${answer.status}`);
    const href = URL.createObjectURL(await answer.blob());
    Object.assign(document.createElement('a'), { href, download: `${Date.now()}.png` }).click();
    setTimeout(() => URL.revokeObjectURL(href), 10_000);
    Toast.show('图片保存成功。');
  } catch (failure) {
    Toast.show(`保存失败！\n${(failure as Error).message}`, 2000);
  }
}
