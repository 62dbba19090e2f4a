import { File } from 'expo-file-system';

export interface PickedFile {
  path: string;
  /** Media type. */
  type: string;
  filename?: string;
}

/** The form reads the file when it is sent. A part of React Native's own kind, with a `uri`, it would refuse. */
export async function appendFile(form: FormData, field: string, file: PickedFile): Promise<void> {
  const stored = new File(file.path);
  const part = { name: file.filename ?? stored.name, type: file.type, bytes: () => stored.bytes() };
  form.append(field, part as unknown as Blob);
}
