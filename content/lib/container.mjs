// The container of bundles and cue sheets (docs/formats.md).
import {deflateSync, inflateSync} from 'node:zlib';

const MAGIC = 'QPAK';
const HEAD = 16;

/** entries: [{path, kind, data: Buffer, …more members}] */
export function writeContainer(entries) {
  const blobs = [];
  let offset = 0;
  const index = entries.map(({data, ...entry}) => {
    const row = {...entry, offset, size: data.length};
    const packed =
      data.length > 64 && !/texture|sprite|sound|pictures/.test(entry.kind) ? deflateSync(data, {level: 9}) : data;
    if (packed.length < data.length) row.packed = packed.length;
    const blob = row.packed === undefined ? data : packed;
    blobs.push(blob);
    offset += blob.length;
    return row;
  });
  const json = Buffer.from(JSON.stringify({entries: index}));
  const head = Buffer.alloc(HEAD);
  head.write(MAGIC);
  head.writeUInt32LE(1, 4);
  head.writeUInt32LE(json.length, 8);
  return Buffer.concat([head, json, ...blobs]);
}

export function readContainer(file) {
  if (file.toString('latin1', 0, 4) !== MAGIC || file.readUInt32LE(4) !== 1) throw new Error('not a container');
  const start = HEAD + file.readUInt32LE(8);
  return JSON.parse(file.toString('utf8', HEAD, start)).entries.map((entry) => {
    const blob = file.subarray(start + entry.offset, start + entry.offset + (entry.packed ?? entry.size));
    return {...entry, data: entry.packed === undefined ? blob : inflateSync(blob)};
  });
}
