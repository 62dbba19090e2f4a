export interface PickedFile {
  path: string;
  /** Media type. */
  type: string;
  filename?: string;
}

/** A phone reads the file itself when the form is sent. */
export async function appendFile(form: FormData, field: string, file: PickedFile): Promise<void> {
  form.append(field, { uri: file.path, type: file.type, name: file.filename } as unknown as Blob);
}
