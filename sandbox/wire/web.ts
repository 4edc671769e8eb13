/*
 * Finds the file that a URL path names under a folder and streams it with its content type and a
 * caching rule. When serveFile returns false it has written nothing, so the caller can still
 * answer.
 */
import { createReadStream, statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile() ?? false;

/** Serves the built browser app. False when there is no such file. */
export function serveFile(folder: string, path: string, response: ServerResponse): boolean {
  // The closing separator matters to the prefix check below: without it, a sibling such as app-old
  // would pass as lying inside app.
  const root = normalize(`${folder}${sep}`);
  let file: string;
  try {
    // Decoding comes before joining, so an encoded `..` is resolved before the check. Malformed
    // escapes such as %zz throw.
    file = join(root, decodeURIComponent(path));
  } catch {
    return false;
  }
  if (path.endsWith('/')) file = join(file, 'index.html');
  if (!file.startsWith(root) || !isFile(file)) return false;
  response.writeHead(200, {
    'Content-Type': types[extname(file)] ?? 'application/octet-stream',
    // The bundler puts a hash into every name but those of the pages.
    'Cache-Control': /[.-][\da-f]{16,}\./.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
  });
  createReadStream(file).pipe(response);
  return true;
}
