import type { ServerResponse } from 'node:http';

export type Answer = { status: number; headers?: Record<string, string>; body?: string | Buffer };

export function json(body: unknown, status = 200): Answer {
  if (body === undefined) return { status: 204 };
  return { status, headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) };
}

/** What a feature gives when its answer is a file. */
export class FileContent {
  readonly type: string;
  readonly content: Buffer;

  constructor(type: string, content: Buffer) {
    this.type = type;
    this.content = content;
  }
}

export function success(given: unknown): Answer {
  if (!(given instanceof FileContent)) return json(given);
  return { status: 200, headers: { 'Content-Type': given.type }, body: given.content };
}

export function html(body: string, status = 200): Answer {
  return { status, headers: { 'Content-Type': 'text/html; charset=utf-8' }, body };
}

/** Thrown by a feature to answer with anything but success. */
export class Refusal extends Error {
  readonly answer: Answer;

  constructor(status: number, body: unknown = { Message: 'This was refused.' }) {
    super(`Refused with ${status}`);
    this.answer = json(body, status);
  }
}

export function send(response: ServerResponse, answer: Answer) {
  response.writeHead(answer.status, answer.headers);
  response.end(answer.body);
}

export function escapeHtml(text: string) {
  const names: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
  return text.replace(/[&<>"]/g, (character) => names[character] ?? character);
}
