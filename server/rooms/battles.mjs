// Battles in a room: they begin when both players are ready, and the room keeps the score.
import {isDrafted} from './room.mjs';

const KIND = 'room';
const CARD_MASTER = 1;
const MATCHING = {waiting: 3003, found: 3004, foundAsOwner: 3007};

export function roomBattles({battles, players, rows, store}, {find, needRoom, ofGatherings, presence, roomOf, rules}) {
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
        isOneFirst: {2: true, 3: false}[room.turn],
        onResults: (results, culprit) =>
          store.change(() => {
            if (culprit !== undefined) ofGatherings.spoils(room, ids[culprit]);
            count(room.id, battle, ids, decks, results);
            ofGatherings.updateClocks(find(room.id));
          }),
      },
    );
    Object.assign(room, {battle, battles: room.battles + 1, said: []});
    for (const id of ids) {
      presence.tell(room, id, {uri: 'RoomReady'});
      presence.move(room, id, 'playing');
      Object.assign(room.people[id], {isReady: false, letters: 0, emotes: 0});
    }
    ofGatherings.updateClocks(room);
  };
  const count = (id, battle, ids, decks, results) => {
    // results: OUTCOME in battle/results.mjs
    const room = find(id);
    if (room?.battle !== battle) return; // a player has left
    if (results.some((result) => result > 1))
      return void (battles.live(battle).hasBegun && ofGatherings.endsOpen(room)); // without a winner
    ids.forEach((one, i) => {
      const person = room.people[one];
      const {class_id, cards: list, leader_skin_id} = decks[i];
      person.results.push({class_id, battle_result: results[i], ...(isDrafted(room) && {cards: list, leader_skin_id})});
      person.isUsed = isDrafted(room);
      if (room.battle_rule > 1) Object.assign(person, {deck: undefined, draft: undefined}); // in a series each game needs a new choice
    });
    ofGatherings.count(room, ids, results);
  };
  battles.rules[KIND] = (player) => {
    // a device that resumes the battle has to use the room's line
    const room = roomOf(player);
    return room && {roomId: Number(room.id), ...rules(room, player)};
  };
  const matching = (player, asked, client) => {
    const room = needRoom(player);
    const {id} = player.battle;
    const isFound = battles.last(player).isAt(room.id);
    if (isFound) battles.hideStages(id, asked);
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
