/*
 * Carries requests of both `XMLHttpRequest` and `fetch` over Node's `http`. For the former,
 * `sendRequest` turns the body into bytes, `send` makes the exchange, and the outcome goes back to
 * React Native's JavaScript as device events. `open` is the shared state: once an id is gone from
 * it, the request counts as aborted and no more events are sent for it. `fetch` uses the same
 * `send`, but keeps its answer in a `FetchAnswer` and isn't entered in `open`.
 */
import { File } from 'expo-file-system';
import { request, type IncomingMessage } from 'node:http';
import { DeviceEventEmitter, NativeModules } from 'react-native';

/*
 * Replaces React Native's native code for requests. Up to here, the app's requests run through the
 * same JavaScript as on a phone, including forms and timeouts. From here, they go to a real server.
 */

type Headers = [name: string, value: string][];
type FormPart = { headers: Headers; string?: string; uri?: string };
type Body = { string?: string; base64?: string; formData?: FormPart[] };
type Answer = { status: number; headers: Record<string, string>; content: Buffer };

const BOUNDARY = 'a-part-of-the-form';
/** The running requests, by the id that React Native gave them. */
const open = new Map<number, ReturnType<typeof request> | undefined>();

/**
 * Resolves when the whole answer has arrived, whatever its status, so a 500 is an answer and not a
 * failure. `opened` gets the request before the body is sent, which lets the caller still destroy
 * it or set a timeout.
 */
function send(
  method: string,
  url: string,
  headers: Headers,
  body?: Buffer,
  opened?: (sent: ReturnType<typeof request>) => void,
): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const sent = request(url, { method, headers: Object.fromEntries(headers) });
    // Node doesn't add the length of a DELETE's body by itself.
    if (body) sent.setHeader('content-length', body.length);
    opened?.(sent);
    sent.on('error', reject).on('response', (answer: IncomingMessage) => {
      const chunks: Buffer[] = [];
      answer.on('data', (chunk) => chunks.push(chunk)).on('error', reject);
      answer.on('end', () => {
        const { statusCode, headers: received } = answer;
        const named = Object.entries(received).map(([name, value]) => [name, String(value)]);
        const content = Buffer.concat(chunks);
        resolve({ status: statusCode!, headers: Object.fromEntries(named), content });
      });
    });
    sent.end(body);
  });
}

/**
 * An empty `string` still counts as a body and gives an empty buffer; `undefined` means no body.
 * In a form, a part without `string` is read from the file at its `uri`, and the last boundary
 * ends with two more hyphens.
 */
async function contentOf({ string, base64, formData }: Body): Promise<Buffer | undefined> {
  if (string !== undefined) return Buffer.from(string);
  if (base64 !== undefined) return Buffer.from(base64, 'base64');
  if (!formData) return undefined;
  const parts = await Promise.all(
    formData.map(async ({ headers, string: text, uri }) => [
      `--${BOUNDARY}\r\n${headers.map((header) => header.join(': ')).join('\r\n')}\r\n\r\n`,
      text ?? (await new File(uri!).bytes()),
      '\r\n',
    ]),
  );
  return Buffer.concat([...parts.flat(), `--${BOUNDARY}--\r\n`].map((part) => Buffer.from(part)));
}

const phone = DeviceEventEmitter;
const tell = (event: string, ...news: unknown[]) => phone.emit(event, news);

/** Aborts all running requests without notifying the app, as if the app had been closed. */
export function hangUp() {
  // The list is copied because `clear` empties the map. With the ids gone, the errors that
  // `destroy` causes end silently in `sendRequest`.
  const left = [...open.values()];
  open.clear();
  for (const sent of left) sent?.destroy();
}

Object.assign(NativeModules.Networking, {
  async sendRequest(
    method: string,
    url: string,
    id: number,
    headers: Headers,
    data: Body,
    responseType: 'text' | 'base64',
    _incremental: boolean,
    timeout: number,
  ) {
    // Entered before the body is read, when there is no request yet. If the app aborts during the
    // reading, the id is missing later and the new request is destroyed at once.
    open.set(id, undefined);
    const isType = ([name]: [string, string]) => name.toLowerCase() === 'content-type';
    const type = headers.find(isType);
    try {
      // React Native's native code rejects these two mistakes before it sends anything.
      if (data.string && !type) throw new Error('Payload is set but no content-type header');
      if (data.formData?.some((part) => part.uri && !part.headers.some(isType))) {
        throw new Error('Binary FormData part needs a content-type header.');
      }
      const own = headers.filter((header) => header !== type);
      // Replaces the app's own content type, because the server can split the form only with the
      // boundary that `contentOf` writes.
      if (data.formData) own.push(['content-type', `multipart/form-data; boundary=${BOUNDARY}`]);
      else if (type) own.push(type);

      const answer = await send(method, url, own, await contentOf(data), (sent) => {
        if (!open.has(id)) return void sent.destroy();
        open.set(id, sent);
        // The message `timeout` is what the `catch` below recognizes to report a timeout instead
        // of another error. A `timeout` of 0 sets no limit.
        if (timeout) sent.setTimeout(timeout, () => sent.destroy(new Error('timeout')));
      });
      const content = answer.content.toString(responseType === 'base64' ? 'base64' : 'utf8');
      if (!open.has(id)) return;
      // The app gets the status first, then the content, then the end. An empty answer, such as a
      // 204, skips the data event.
      tell('didReceiveNetworkResponse', id, answer.status, answer.headers, url);
      if (content) tell('didReceiveNetworkData', id, content);
      tell('didCompleteNetworkResponse', id, null, false);
    } catch (failure) {
      if (!open.has(id)) return;
      const { message } = failure as Error;
      tell('didCompleteNetworkResponse', id, message, message === 'timeout');
    } finally {
      open.delete(id);
    }
  },
  abortRequest(id: number) {
    // While the body is still being read, `sent` is undefined, and deleting the id is what stops
    // the request.
    const sent = open.get(id);
    open.delete(id);
    sent?.destroy();
  },
});

/** The native part of `fetch`, which doesn't use that of `XMLHttpRequest`. */
class FetchAnswer extends globalThis.expo.SharedObject {
  answer?: Answer;
  get status() {
    return this.answer!.status;
  }
  get _rawHeaders() {
    return Object.entries(this.answer!.headers);
  }
  async arrayBuffer() {
    // Copies the bytes, since a Buffer's own `buffer` can be a larger block of memory that also
    // holds other data.
    return new Uint8Array(this.answer!.content).buffer;
  }
  async text() {
    return this.answer!.content.toString();
  }
}

class FetchRequest extends globalThis.expo.SharedObject {
  constructor(private response: FetchAnswer) {
    super();
  }
  /**
   * Ends only after the whole answer has arrived. The getters of `FetchAnswer` rely on this, as
   * they read `answer` without a check.
   */
  async start(url: string, init: { method: string; headers: Headers }, body: Uint8Array | null) {
    const content = body ? Buffer.from(body) : undefined;
    this.response.answer = await send(init.method, url, init.headers, content);
  }
  cancel() {}
}

Object.assign(globalThis.expo.modules.ExpoFetchModule!, {
  NativeRequest: FetchRequest,
  NativeResponse: FetchAnswer,
});
