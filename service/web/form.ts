export type SentFile = { name: string; type: string; content: Buffer };

/** What a form with files carries. */
export type Form = { fields: Record<string, string>; files: SentFile[] };

/** Nothing for any other body, and for a form that was cut off. */
export async function readForm(type: string, body: Buffer): Promise<Form | undefined> {
  if (!type.startsWith('multipart/form-data')) return undefined;
  const headers = { 'Content-Type': type };
  const entries = await new Response(new Uint8Array(body), { headers }).formData().catch(() => []);
  const form: Form = { fields: {}, files: [] };
  for (const [field, value] of entries) {
    if (typeof value === 'string') form.fields[field] = value;
    else form.files.push(await readFile(value));
  }
  return form;
}

const readFile = async (file: File): Promise<SentFile> => ({
  name: file.name,
  type: file.type,
  content: Buffer.from(await file.arrayBuffer()),
});
