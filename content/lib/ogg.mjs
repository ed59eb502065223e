/** The length of an Ogg Vorbis file in milliseconds: the position of the last page, divided by the sample rate. */
export function oggLength(file) {
  const head = file.indexOf('\x01vorbis', 0, 'latin1');
  const last = file.lastIndexOf('OggS', file.length, 'latin1');
  if (head < 0 || last < 0) throw new Error('not an Ogg Vorbis file');
  const rate = file.readUInt32LE(head + 12);
  return Math.round((Number(file.readBigInt64LE(last + 6)) * 1000) / rate);
}
