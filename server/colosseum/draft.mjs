// The draft of a run: first the leader, then the cards, two at a time.
import {EVENT_OVER, Refused} from '../base/refused.mjs';

import {CHAOS} from './decks.mjs';
import {isDraft, RULE} from './event.mjs';

/** What the player can choose from: three classes, or in a chaos draft three leaders. */
const choices = ({rule, classes, chaos_id: chaos = 0, leader_skin_id: skin = 0}) => {
  if (rule !== RULE.chaos) return {class_id_1: classes[0], class_id_2: classes[1], class_id_3: classes[2]};
  return {
    ...Object.fromEntries(CHAOS.map(({chaos_id: id}, i) => [`chaos_id_${i + 1}`, id])),
    chaos_info: Object.fromEntries(CHAOS.map((one) => [one.chaos_id, one])),
    selected_chaos_id: chaos,
    selected_leader_skin_id: skin,
  };
};

export function colosseumDrafts({drafts, runOf}) {
  const describe = (run) => ({class_info: {...choices(run), selected_class_id: run.class_id}, ...drafts.told(run)});
  const draftOf = (player) => {
    const run = runOf(player);
    if (!isDraft(run)) throw new Refused(EVENT_OVER);
    return run;
  };
  return {
    'arena_colosseum/get_candidate_classes': (player) => choices(draftOf(player)),
    // A choice is final. Choosing again only returns the current state.
    'arena_colosseum/class_choose': (player, {class_id: classId, chaos_id: chaosId}) => {
      const run = draftOf(player);
      const chaos = CHAOS.find(({chaos_id: id}) => id === Number(chaosId));
      if (!run.class_id) {
        if (run.rule === RULE.chaos ? !chaos : !run.classes.includes(Number(classId))) throw new Refused();
        Object.assign(
          run,
          chaos
            ? {
                chaos_id: chaos.chaos_id,
                class_id: chaos.main_class_id,
                leader_skin_id: chaos.leader_skin_id,
                sources: chaos.usable_class_ids,
              }
            : {class_id: Number(classId)},
        );
        drafts.offer(run);
      }
      return describe(run);
    },
    'arena_colosseum/get_candidate_cards': (player) => describe(draftOf(player)),
    'arena_colosseum/card_choose': (player, {selected_id: id}) => {
      const run = draftOf(player);
      drafts.choose(run, id);
      return describe(run);
    },
  };
}
