import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Toast } from '../../utils/overlays';

/** Puts a picture of the web into the phone's album, and says what became of it. */
export async function downloadImage(address: string): Promise<void> {
  try {
    // Only to add something: nobody has to show their photos for it.
    if (!(await requestPermissionsAsync(true)).granted) return Toast.show('请在手机设置中允许保存图片');
    const name = `${Date.now()}${Math.floor(Math.random() * 1_000_000)}.png`;
    const file = await File.downloadFileAsync(address, new File(Paths.cache, name));
    await Asset.create(file.uri);
    Toast.show('图片保存成功。');
  } catch (failure) {
    Toast.show(`保存失败！\n${(failure as Error).message}`, 2000);
  }
}
