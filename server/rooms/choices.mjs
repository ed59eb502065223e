// What players choose in a room before a battle: lists of decks, bans, who begins, and when they are ready.
import {isHere} from './presence.mjs';
import {deckForOpponent, opponentOf} from './room.mjs';
import {shownBans, shownLists, tellSpectators} from './spectators.mjs';

export function roomChoices({ofGatherings, presence, start}, {inRoom}) {
  const {seat, tell} = presence;
  const noteTime = (room, id) => {
    room.people[id].actedAt = seat(room, id).lastSignAt;
  };

  // ---- lists and bans
  /**
   * Each player gets the opponent's list, or ban, once both have chosen. part: 'list' or 'ban'; by: the player who has
   * just chosen; message(choice): what the opponent gets. Returns whether both have chosen.
   */
  const exchange = (room, by, part, message) => {
    noteTime(room, by);
    const people = Object.entries(room.people);
    if (people.length < 2 || people.some(([, person]) => !person[part])) return false;
    for (const [id, {[part]: choice}] of people) {
      if (!choice.isTold) tell(room, opponentOf(room, Number(id)), message(choice));
      choice.isTold = true;
    }
    return true;
  };
  const enterDecks = (room, id) => {
    const message = ({decks}) => ({uri: 'DeckEntry', deckList: decks.map(deckForOpponent(room))});
    if (exchange(room, id, 'list', message)) tellSpectators(room, id, {uri: 'DeckEntry', deckList: shownLists(room)});
  };
  const banDeck = (room, id) => {
    const message = ({place}) => ({uri: 'DeckBan', banDeckIdxList: [place]});
    if (exchange(room, id, 'ban', message)) tellSpectators(room, id, {uri: 'DeckBan', banDeckIdxList: shownBans(room)});
  };
  /** The owner asks for a new series, or the visitor agrees. */
  const rematch = (room, id) => {
    if (room.owner === id) room.isRematchAsked = true;
    delete room.people[id].agrees;
    tell(room, opponentOf(room, id), {uri: 'Rematch'});
    tellSpectators(room, id, {uri: 'Rematch'});
  };

  // ---- ready
  const setReady = (room, id, isReady) => {
    const uri = isReady ? 'SetupComplete' : 'SetupCancel';
    room.people[id].isReady = isReady;
    if (isReady) noteTime(room, id);
    tell(room, id, {uri, isSelf: 1});
    tell(room, opponentOf(room, id), {uri});
  };
  /** Would the player come to a battle? A visitor who was told to leave is leaving. */
  const wouldCome = (room, id) =>
    isHere(room.people[id]) &&
    Boolean(seat(room, id).socket) &&
    (room.match || id !== room.sentOut) &&
    !ofGatherings.check(room, id);
  /**
   * The battle begins once both players are ready, are here, and have a deck. Otherwise they have to get ready again.
   */
  const getReady = (room, id) => {
    setReady(room, id, true);
    const ids = Object.keys(room.people).map(Number);
    if (ids.length < 2 || ids.some((player) => !room.people[player].isReady)) return;
    const isGone = (player) => !wouldCome(room, player);
    const lacksDeck = (player) => !room.people[player].deck;
    for (const isMissing of [isGone, lacksDeck]) {
      const missing = ids.filter(isMissing);
      for (const player of missing) setReady(room, player, false);
      if (missing.length) return;
    }
    start(room);
  };

  return {
    banDeck,
    enterDecks,
    rematch,
    messages: {
      DeckBan: inRoom(banDeck),
      DeckEntry: inRoom(enterDecks),
      Rematch: inRoom(rematch),
      SetupCancel: inRoom((room, id) => {
        if (isHere(room.people[id])) setReady(room, id, false); // else the battle has begun
      }),
      SetupComplete: inRoom(getReady),
      /** The owner chooses who begins, until a player is ready. In gatherings, this is random. */
      TurnSelect: inRoom((room, id, _, {turnSelect}) => {
        if (room.owner !== id || room.gathering || ![1, 2, 3].includes(turnSelect)) return;
        const people = Object.entries(room.people);
        if (!people.some(([, {isReady}]) => isReady)) room.turn = turnSelect;
        tellSpectators(room, id, {uri: 'TurnSelect', turnSelect: room.turn});
        for (const [player] of people) tell(room, Number(player), {uri: 'TurnSelect', turnSelect: room.turn});
      }),
    },
  };
}
