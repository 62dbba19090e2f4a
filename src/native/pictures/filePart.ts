import { File } from 'expo-file-system';

export interface PickedFile {
  path: string;
  /** Media type. */
  type: string;
  filename?: string;
}

/** `FormData` here refuses React Native's usual parts with a `uri`, so this adds one that reads the file when sent. */
export async function appendFile(form: FormData, field: string, file: PickedFile): Promise<void> {
  const stored = new File(file.path);
  const part = { name: file.filename ?? stored.name, type: file.type, bytes: () => stored.bytes() };
  form.append(field, part as unknown as Blob);
}
