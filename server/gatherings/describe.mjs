// A gathering as devices read it.
import {GATHERING_BATTLE, isTournament, stateOf} from './gathering.mjs';

/** person(id): a player as the reader sees that one. */
export function describeGathering(gathering, clock, person) {
  const {
    id,
    owner,
    type,
    members,
    limit,
    isOwnerPlaying,
    watch,
    description,
    deck_format,
    battle_rule,
    begins,
    ends,
    isDeckEntry,
    format,
    isReset,
    isOver,
  } = gathering;
  return {
    gathering: {
      id,
      status: stateOf(gathering),
      master_viewer_id: owner,
      master_user: person(owner),
      join_member_count: members.length,
      join_member_limit: limit,
      is_master_joined: Number(isOwnerPlaying),
      watch_type: watch,
      gathering_type: type,
      battle_type: GATHERING_BATTLE,
      deck_format,
      battle_rule,
      two_pick_type: 0,
      is_deck_confirmable: 0,
      battle_begin_time: clock.text(begins),
      ...(ends && {battle_end_time: clock.text(ends)}),
      is_battle_finished: Number(Boolean(isOver)),
      description,
    },
    gathering_config: {
      is_deck_entry: Number(isDeckEntry),
      ...(isTournament(gathering) && {format, is_reset: Number(isReset)}),
    },
    members: members.map((member) => person(member.viewer_id)),
  };
}
