import type { ServerResponse } from 'node:http';
import type { Request } from '../http';
import type { Pod } from '../pod';
import type { Drawing } from './drawing';
import { drawIllustration, STAND_INS } from './illustrations';
import { drawProduct } from './products';

/**
 * The paths of pictures. The pod plays two hosts, `IMAGE_CDN` and `MEDIA_HOST`, and answers every path that
 * begins with `PICTURES`.
 */
export const PICTURES = '/pictures/';
export const IMAGE_CDN = '/pictures';
export const MEDIA_HOST = '/pictures/media';
export const OPERATIONS_FOLDER = 'store-operations';

const UPLOADS = 'pelvan/image/upload/';

export const pictureAddress = (pod: Pod, path: string) => `${pod.address}${PICTURES}${UPLOADS}${path}`;

const RENDITION = /^(?:[a-z]{1,2}_[^,/]+,?)+$/;
const VERSION = /^v\d+$/;

/** The size and the colours that a rendition asks for, and the path of the picture itself. */
function readAddress(path: string) {
  const parts = decodeURIComponent(path).split('/').filter(Boolean);
  const renditions = parts.filter((part) => RENDITION.test(part)).join(',');
  const size = (side: 'w' | 'h') =>
    Number(new RegExp(`(?:^|,)${side}_(\\d+)`).exec(renditions)?.[1]) || undefined;
  return {
    name: parts.filter((part) => !RENDITION.test(part) && !VERSION.test(part)).join('/'),
    width: size('w'),
    height: size('h'),
    isGrey: renditions.includes('grayscale'),
  };
}

const fileKey = (name: string) =>
  (name.split('/').at(-1) ?? '')
    .replace(/\.\w+$/, '')
    .toLowerCase()
    .replace(/[^a-z\d]/g, '');

function find(pod: Pod, name: string): Drawing | undefined {
  const drawn = drawProduct(name) ?? drawIllustration(fileKey(name));
  if (drawn) return drawn;
  pod.undrawnPictures.add(name);
  return name.startsWith('products/') ? STAND_INS.product : STAND_INS.illustration;
}

const GREY = '<filter id="grey"><feColorMatrix type="saturate" values="0"/></filter>';

export function answerPicture(pod: Pod, { path }: Pick<Request, 'path'>, response: ServerResponse) {
  const asked = path.slice(PICTURES.length).replace(UPLOADS, '');
  const { name, width, height, isGrey } = readAddress(asked);
  const picture = find(pod, name);
  if (!picture) return void response.writeHead(404).end();
  const content = isGrey ? `${GREY}<g filter="url(#grey)">${picture.content}</g>` : picture.content;
  const shown = `width="${width ?? picture.width}" height="${height ?? picture.height}"`;
  response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=600' });
  response.end(
    `<svg xmlns="http://www.w3.org/2000/svg" ${shown} viewBox="0 0 ${picture.width} ${picture.height}">${content}</svg>`,
  );
}
