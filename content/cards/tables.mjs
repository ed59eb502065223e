// Reads the tables of cards and decks in this folder.
import {readdirSync, readFileSync} from 'node:fs';

import {readTable} from '../lib/csv.mjs';

const FOLDER = new URL('.', import.meta.url);

/** All rows of the files of one kind, such as cards_0.csv, cards_1.csv and so on. */
export const rowsOf = (kind) =>
  readdirSync(FOLDER)
    .filter((name) => new RegExp(`^${kind}_\\w+\\.csv$`).test(name))
    .sort()
    .flatMap((name) => readTable(readFileSync(new URL(name, FOLDER), 'utf8')));

export const classOf = (id) => Number(`${id}`[3]);

/** What a card's picture depends on. */
export const drawnCard = ({id, scene}) => ({id: Number(id), clan: classOf(id), scene});
