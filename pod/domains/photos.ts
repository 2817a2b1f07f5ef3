import { randomUUID } from 'node:crypto';
import { bytes, filledText, Malformed, record } from '../checks';
import { type Domain, openRoute, type Reply, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders, requestHeaders, TASKS } from '../protocol';

const STORE_PATH = '/photos';
const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/;

interface Photo {
  name: string;
  sizeKb: number;
  /** The JPEG as Base64. */
  content: string;
}

interface PhotoState {
  /** File names by the key in the upload address. It stays valid, to repeat uploads whose answer was lost. */
  awaited: Record<string, string>;
  stored: Record<string, Photo>;
  /** Photos of picked orders, by order job id. */
  ofOrders: Record<string, Photo[]>;
}

function readPhoto(name: string, content: Buffer): Photo {
  if (content[0] !== 0xff || content[1] !== 0xd8) throw new Malformed('the photo is no JPEG');
  return { name, sizeKb: Math.ceil(content.length / 1024), content: content.toString('base64') };
}

/** The one part of a form that a photo upload sends. */
function readFilePart(contentType: string, body: Buffer): Photo {
  const boundary = /boundary=("?)([^";]+)\1/.exec(contentType)?.[2];
  if (!boundary) throw new Malformed('the body is no multipart form');
  const headEnd = body.indexOf('\r\n\r\n');
  const head = body.subarray(0, headEnd).toString('utf8');
  const end = body.indexOf(`\r\n--${boundary}`, headEnd);
  const name = /name="file"; filename="([^"]+)"/.exec(head)?.[1];
  if (!name || end < 0) throw new Malformed('the form has no part "file" with a file name');
  return readPhoto(name, body.subarray(headEnd + 4, end));
}

const addressOf = (pod: Pod, key: string) => `${pod.address}${STORE_PATH}/${key}`;

const jpeg = (photo: Photo | undefined): Reply =>
  photo
    ? { status: 200, type: 'image/jpeg', body: Buffer.from(photo.content, 'base64') }
    : { status: 404, body: { message: 'No such photo' } };

export const isStoredPhoto = (pod: Pod, link: string) =>
  Object.keys(pod.state.photos.stored).some((key) => link === addressOf(pod, key));

export const photos: Domain<PhotoState> = {
  opening: () => ({ awaited: {}, stored: {}, ofOrders: {} }),

  routes: [
    route('POST', `${TASKS}/api/v1/presignedFileUploadUrl`, {
      headers: { ...requestHeaders, flow: /^pr_attest_flow$/ },
      body: record({ objectName: filledText }),
      answer: ({ pod, body }) => {
        const key = randomUUID();
        pod.state.photos.awaited[key] = body.objectName;
        const address = addressOf(pod, key);
        return success({ preSignedUrl: `${address}?signature=${key.slice(0, 8)}`, unSignedUrl: address });
      },
    }),

    route('PUT', `${STORE_PATH}/{key}`, {
      headers: { ...requestHeaders, 'content-type': /^image\/jpeg$/, 'x-amz-meta-tid': /\S/ },
      query: { signature: filledText },
      body: bytes,
      answer: ({ pod, params, query, body }) => {
        const { awaited, stored } = pod.state.photos;
        const name = awaited[params.key];
        if (name === undefined || query.signature !== params.key.slice(0, 8)) {
          return { status: 403, body: { message: 'This address was not given out' } };
        }
        stored[params.key] = readPhoto(name, body);
        return { status: 200 };
      },
    }),

    openRoute('GET', `${STORE_PATH}/{key}`, {
      headers: {},
      answer: ({ pod, params }) => jpeg(pod.state.photos.stored[params.key]),
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/image/upload/{orderJobId}`, {
      headers: { ...pickerHeaders, 'media-upload-id': UUID },
      body: bytes,
      answer: ({ pod, params, headers, body }) => {
        const photo = readFilePart(headers['content-type'] ?? '', body);
        const { ofOrders } = pod.state.photos;
        ofOrders[params.orderJobId] = [...(ofOrders[params.orderJobId] ?? []), photo];
        return success();
      },
    }),
  ],
};
