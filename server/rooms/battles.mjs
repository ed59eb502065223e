// Battles in a room: they begin when both players are ready, and the room keeps the score.
import {CARD_MASTER, MATCHING} from '../battle/codes.mjs';
import {OUTCOME} from '../battle/results.mjs';

import {roomRules} from './describe.mjs';
import {findRoom, isDrafted, needRoom, roomOf} from './room.mjs';

const KIND = 'room';

export function roomBattles(server, {ofGatherings, presence}) {
  const {battles, players, rows, store} = server;
  /** Both players are ready. The battle is played on their lines to the room. */
  const start = (room) => {
    const ids = [room.owner, room.visitor];
    const decks = ids.map((id) => room.people[id].deck);
    const battle = battles.pair(
      ids.map((id, i) => ({player: players.get(id), deck: decks[i]})),
      {
        kind: KIND,
        format: room.deck_format,
        line: room.id,
        isInArena: Boolean(room.gathering || room.event), // such rooms are found on that screen
        first: {2: 0, 3: 1}[room.turn], // else random
        onResults: (results, culprit) =>
          store.change(() => {
            if (culprit !== undefined) ofGatherings.penalize(room, ids[culprit]);
            count(room.id, battle, ids, decks, results);
            ofGatherings.updateClocks(findRoom(server, room.id));
          }),
      },
    );
    Object.assign(room, {battle, battles: room.battles + 1, said: []});
    for (const id of ids) {
      presence.tell(room, id, {uri: 'RoomReady'});
      presence.move(room, id, 'playing');
      Object.assign(room.people[id], {isReady: false, characters: 0, emotes: 0});
    }
    ofGatherings.updateClocks(room);
  };
  /** A game is over. ids, decks, results: of the owner and the visitor. */
  const count = (roomId, battle, ids, decks, results) => {
    const room = findRoom(server, roomId);
    if (room?.battle !== battle) return; // a player has left
    if (results.includes(OUTCOME.noContest)) {
      if (battles.live(battle).hasBegun) ofGatherings.endGame(room);
      return;
    }
    ids.forEach((id, i) => {
      const person = room.people[id];
      const {class_id, cards: list, leader_skin_id} = decks[i];
      person.results.push({class_id, battle_result: results[i], ...(isDrafted(room) && {cards: list, leader_skin_id})});
      person.isUsed = isDrafted(room);
      if (room.battle_rule > 1) Object.assign(person, {deck: undefined, draft: undefined}); // each game of a series needs a new choice
    });
    ofGatherings.countGame(room, ids, results);
  };
  /** A device that resumes the battle has to use the room's line. */
  battles.rules[KIND] = (player) => {
    const room = roomOf(server, player);
    return room && {roomId: Number(room.id), ...roomRules(server, room, player)};
  };
  /** The room's battle is found once both players are ready. */
  const matching = (player, request, client) => {
    const room = needRoom(server, player);
    const {id} = player.battle;
    const isFound = battles.last(player).isAt(room.id);
    if (isFound) battles.hideStages(id, request);
    const state = !isFound
      ? MATCHING.waiting
      : room.owner === player.viewer_id
        ? MATCHING.foundAsOwner
        : MATCHING.found;
    return {
      matching_state: state,
      battle_state: 0,
      timeout_period: 60,
      retry_period: 2,
      node_server_url: client.host,
      card_master_id: CARD_MASTER,
      ...(isFound && {battle_id: id, mission_parameter: rows('counted')}),
    };
  };
  return {matching, start, finish: battles.finish({kind: KIND})};
}
