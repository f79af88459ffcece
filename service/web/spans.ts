export type ReceivedSpan = {
  name: string;
  trace: string;
  parent?: string;
  ms: number;
  isFailed: boolean;
  /** Those of the span and of the app that sent it. */
  attributes: Record<string, string>;
};

type Fields = Map<number, (Buffer | bigint)[]>;

/** The spans of an export in the protobuf encoding of OpenTelemetry (`ExportTraceServiceRequest`). */
export function readSpans(body: Buffer): ReceivedSpan[] {
  return messages(readFields(body), 1).flatMap((resourceSpans) => {
    const [resource] = messages(resourceSpans, 1);
    const ofApp = resource ? readAttributes(resource, 1) : {};
    return messages(resourceSpans, 2)
      .flatMap((scopeSpans) => messages(scopeSpans, 2))
      .map((span) => readSpan(span, ofApp));
  });
}

function readSpan(span: Fields, ofApp: Record<string, string>): ReceivedSpan {
  const [start = 0n, end = 0n] = [7, 8].map((field) => span.get(field)?.[0] as bigint);
  const [status] = messages(span, 15);
  return {
    name: text(span, 5),
    trace: bytes(span, 1).toString('hex'),
    parent: bytes(span, 4).toString('hex') || undefined,
    ms: Number((end - start) / 1_000_000n),
    isFailed: status?.get(3)?.[0] === 2n,
    attributes: { ...ofApp, ...readAttributes(span, 9) },
  };
}

/** All that the app sends are texts. */
function readAttributes(message: Fields, field: number): Record<string, string> {
  return Object.fromEntries(
    messages(message, field).map((pair) => {
      const [value] = messages(pair, 2);
      return [text(pair, 1), value ? text(value, 1) : ''];
    }),
  );
}

const bytes = (message: Fields, field: number) =>
  (message.get(field)?.[0] as Buffer | undefined) ?? Buffer.alloc(0);
const text = (message: Fields, field: number) => bytes(message, field).toString();
const messages = (message: Fields, field: number) =>
  (message.get(field) ?? []).map((part) => readFields(part as Buffer));

function readFields(buffer: Buffer): Fields {
  const fields: Fields = new Map();
  let at = 0;

  function readNumber(): bigint {
    let number = 0n;
    for (let shift = 0n; ; shift += 7n) {
      const byte = buffer.readUInt8(at++);
      number |= BigInt(byte & 0x7f) << shift;
      if (byte < 0x80) return number;
    }
  }

  function readValue(kind: number): Buffer | bigint {
    if (kind === 0) return readNumber();
    const length = kind === 1 ? 8 : kind === 5 ? 4 : Number(readNumber());
    at += length;
    const value = buffer.subarray(at - length, at);
    return kind === 1 ? value.readBigUInt64LE() : value;
  }

  while (at < buffer.length) {
    const tag = Number(readNumber());
    const field = tag >> 3;
    fields.set(field, [...(fields.get(field) ?? []), readValue(tag & 7)]);
  }
  return fields;
}
