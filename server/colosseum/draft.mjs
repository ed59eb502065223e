// The draft of a run: first the leader, then the cards, two at a time.
import {CHAOS, CHAOS_INFO} from '../base/drafts.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';

import {isDraft, RULE} from './event.mjs';

/** What the player can choose from: three classes, or in a chaos draft three leaders. */
const choices = ({rule, classes, chaos_id: chaos = 0, leader_skin_id: skin = 0}) => {
  if (rule !== RULE.chaos) return {class_id_1: classes[0], class_id_2: classes[1], class_id_3: classes[2]};
  return {
    ...Object.fromEntries(CHAOS.map(({chaos_id: id}, i) => [`chaos_id_${i + 1}`, id])),
    chaos_info: CHAOS_INFO,
    selected_chaos_id: chaos,
    selected_leader_skin_id: skin,
  };
};

export function colosseumDrafts({drafts, runOf}) {
  const describe = (run) => ({class_info: {...choices(run), selected_class_id: run.class_id}, ...drafts.describe(run)});
  const draftOf = (player) => {
    const run = runOf(player);
    if (!isDraft(run)) throw new Refused(EVENT_OVER);
    return run;
  };
  return {
    'arena_colosseum/get_candidate_classes': (player) => choices(draftOf(player)),
    // A choice is final. Choosing again only returns the current state.
    'arena_colosseum/class_choose': (player, parameters) => {
      const run = draftOf(player);
      if (!run.class_id) drafts.chooseClass(run, parameters, run.rule === RULE.chaos);
      return describe(run);
    },
    'arena_colosseum/get_candidate_cards': (player) => describe(draftOf(player)),
    'arena_colosseum/card_choose': (player, {selected_id: id}) => {
      const run = draftOf(player);
      drafts.choosePair(run, id);
      return describe(run);
    },
  };
}
