// Reads and writes CSV. Fields can be quoted, and a doubled quote stands for one.
export function readCsv(text) {
  const rows = [];
  let row = [];
  let cell = '';
  let quoted = false;
  const source = text.replace(/^\ufeff/, '').replace(/\r\n?/g, '\n');
  for (let i = 0; i < source.length; i++) {
    const c = source[i];
    if (quoted) {
      if (c !== '"') cell += c;
      else if (source[i + 1] === '"') cell += source[++i];
      else quoted = false;
    } else if (c === '"' && cell.trim() === '') {
      cell = '';
      quoted = true;
    } else if (c === ',') {
      row.push(cell.trim());
      cell = '';
    } else if (c === '\n') {
      if (row.length || cell.trim()) rows.push([...row, cell.trim()]);
      row = [];
      cell = '';
    } else cell += c;
  }
  if (row.length || cell.trim()) rows.push([...row, cell.trim()]);
  return rows;
}

/** Rows as objects. The title row names their members. */
export function readTable(text) {
  const [title, ...rows] = readCsv(text);
  return rows.map((row) => {
    if (row.length > title.length) throw new Error(`more cells than the title row, missing quotes? ${row.join(',')}`);
    return Object.fromEntries(title.map((name, i) => [name, row[i] ?? '']));
  });
}

export const writeCsv = (rows) =>
  rows
    .map(
      (row) =>
        row.map((v) => (/[",\n]/.test(`${v}`) ? `"${`${v}`.replaceAll('"', '""')}"` : `${v ?? ''}`)).join(',') + '\n',
    )
    .join('');
