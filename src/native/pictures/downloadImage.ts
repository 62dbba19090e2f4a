import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Toast } from '../../utils/overlays';

/** Saves a picture from the web to the phone's album, and reports the result. */
export async function downloadImage(address: string): Promise<void> {
  try {
    // `true`: only to add photos, so the person needn't let the app see theirs.
    if (!(await requestPermissionsAsync(true)).granted) return Toast.show('请在手机设置中允许保存图片');
    const name = `${Date.now()}${Math.floor(Math.random() * 1_000_000)}.png`;
    const file = await File.downloadFileAsync(address, new File(Paths.cache, name));
    await Asset.create(file.uri);
    Toast.show('图片保存成功。');
  } catch (failure) {
    Toast.show(`保存失败！\n${(failure as Error).message}`, 2000);
  }
}
