// Uploads and downloads through signed links, and the bucket that takes the app's logs.
import { notFound } from '../core/errors';
import { storedFile, storeFile } from '../core/files';
import { Reply, route, type Call, type Route } from '../core/route';
import { checkLink } from '../core/signedLinks';
import { checkSignedRequest } from '../identity/credentials';

/**
 * No right is asked for on these routes; instead each handler checks a signed link or a signed
 * request before it touches a file.
 */
const open = { open: true };

function keep(key: string, { bytes, request }: Call) {
  const { 'content-type': type = 'application/octet-stream', 'content-disposition': disposition } = request.headers;
  storeFile({ key, type, bytes, disposition });
  return new Reply(200);
}

export const routes: Route[] = [
  route(
    'uploads',
    'PUT',
    '*',
    call => {
      checkLink('PUT', call.params.rest, call.query);
      return keep(call.params.rest, call);
    },
    open,
  ),
  route(
    'uploads',
    'GET',
    '*',
    ({ params, query }) => {
      // Comes before the lookup, so that without a valid link nobody learns whether a file exists.
      // The method is part of the check.
      checkLink('GET', params.rest, query);
      const file = storedFile(params.rest);
      if (!file) throw notFound('The file');
      return new Reply(200, file.bytes, {
        'Content-Type': file.type,
        ...(file.disposition ? { 'Content-Disposition': file.disposition } : {}),
      });
    },
    open,
  ),
  route(
    'bucket',
    'PUT',
    ':bucket/public/*',
    call => {
      checkSignedRequest(call.request, 's3', call.bytes);
      // The bucket's name leads the key, which keeps equal paths in two buckets apart. "public" is
      // left out: `logs/public/a.txt` is kept as `logs/a.txt`.
      return keep(`${call.params.bucket}/${call.params.rest}`, call);
    },
    open,
  ),
];
