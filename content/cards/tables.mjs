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

// A card's id begins with its set and its class. The head of build.mjs has a list of sets.
export const setOf = (id) => Number(`${id}`.slice(0, 3));
export const classOf = (id) => Number(`${id}`[3]);
export const LATEST_SET = 107;
/** Sets that are sold in packs. */
export const PACK_SETS = [101, 102, LATEST_SET];
export const REPRINTS = 701;

/** What a card's picture depends on. */
export const drawnCard = ({id, scene}) => ({id: Number(id), clan: classOf(id), scene});
