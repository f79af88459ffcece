import { SharedObject } from './sharedObject.ts';

type Answer = {
  status: number;
  statusText: string;
  url: string;
  headers: string[][];
  text: string;
};
type Request = { method: string; headers: [string, string][] };

/** The answer to a call, as Expo's `fetch` takes it from the phone. */
class NativeResponse extends SharedObject {
  answer?: Answer;
  redirected = false;

  get _rawHeaders() {
    return this.answer?.headers ?? [];
  }
  get status() {
    return this.answer?.status ?? -1;
  }
  get statusText() {
    return this.answer?.statusText ?? '';
  }
  get url() {
    return this.answer?.url ?? '';
  }
  text = async () => this.answer?.text;
  arrayBuffer = async () => new TextEncoder().encode(this.answer?.text).buffer;
  startStreaming = async () => new TextEncoder().encode(this.answer?.text);
  cancelStreaming() {}
}

/** Sends just what it is given: unlike Node's own `fetch`, phones add no content type. */
class NativeRequest extends SharedObject {
  response: NativeResponse;
  ending = new AbortController();

  constructor(response: NativeResponse) {
    super();
    this.response = response;
  }

  async start(url: string, { method, headers }: Request, body?: Uint8Array) {
    const answer = await fetch(url, {
      method,
      headers,
      body: body?.length ? Buffer.from(body) : undefined,
      signal: this.ending.signal,
    });
    this.response.answer = {
      status: answer.status,
      statusText: answer.statusText,
      url: answer.url,
      headers: [...answer.headers],
      text: await answer.text(),
    };
  }

  cancel() {
    this.ending.abort(new Error('Fetch request has been canceled'));
  }
}

export const network = { NativeRequest, NativeResponse };
