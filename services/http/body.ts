import { Refusal } from './answer';

/** Reads the bytes of a request by its content type: JSON and both kinds of form become values. */
export async function readBody(bytes: Buffer | undefined, contentType: string): Promise<unknown> {
  if (!bytes?.length) return undefined;
  if (contentType.startsWith('application/json')) {
    try {
      return JSON.parse(bytes.toString('utf8'));
    } catch {
      throw new Refusal(400, 'the body is not JSON');
    }
  }
  if (/^(application\/x-www-form-urlencoded|multipart\/form-data)/.test(contentType)) {
    try {
      const headers = { 'Content-Type': contentType };
      const form = await new Response(new Uint8Array(bytes) as BodyInit, { headers }).formData();
      return Object.fromEntries(form as unknown as Iterable<[string, unknown]>);
    } catch {
      throw new Refusal(400, 'the body is not the form that its content type says');
    }
  }
  return bytes;
}
