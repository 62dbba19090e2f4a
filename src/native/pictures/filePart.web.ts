/*
 * Reads the picked file fully into a blob before adding it.
 */
import type { PickedFile } from './filePart';

export async function appendFile(form: FormData, field: string, file: PickedFile): Promise<void> {
  form.append(field, await (await fetch(file.path)).blob(), file.filename);
}
