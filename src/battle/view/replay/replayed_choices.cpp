// The recording player's choices, step by step. The acting card is in the hand, or in play if it evolves.
#include "battle/view/replay/replay_handlers.h"

namespace battle {
// A choice whose card comes back null is skipped, so the result can be shorter than the choices
// and positions in the two lists need not match.
CardList NewReplayBattleMgr::CreateChoiceTokenCards(Card& acting, const std::vector<CardInfo>& choices) {
    CardList cards;
    for (auto const& choice : choices) {
        auto& card = ShownBattle::CreateTransformCard(acting, choice.Id, acting.IsPlayer());
        if (card.IsNull()) continue;
        // The recorded numbers are set before the card joins the list, so the offer is made of
        // cards that already carry them.
        UpdateSkillDescriptionValueList(card, choice);
        cards.Add(card);
    }
    return cards;
}

namespace replayed {
static constexpr float ReadFor = 1;  // seconds; without them the next step might follow before the offer can be seen
// The side is fixed to the recording player, whatever isSelf says in the record.
static Card& Acting(const Record& now) { return now.Find(true, now.Data.CardIndex); }

// ---- targets
static Vfx ShowTargets(const Record& now) {
    auto& replay = now.Replay;
    auto& acting = Acting(now);
    // The hand lights are played now and not put into the returned effect, so they are handled
    // before the offer opens and don't use up its reading time.
    replay.PlayNow(replay.ShowHandEffect(false));
    // The text is made when the callback is called. It therefore holds its own copies of IsEvolve
    // and CardInfo, while replay and acting are references and must outlive the offer. Without
    // CardInfo an empty one is used.
    replay.Choice.ShowTargets(acting, now.Data.IsEvolve, now.Targets(),
                              [&replay, &acting, isEvolve = now.Data.IsEvolve, info = now.Data.CardInfo] {
                                  return replay.ChoiceText(acting, isEvolve, info.value_or(CardInfo()));
                              });
    return WaitVfx::Create(ReadFor);
}
Vfx StartSelect(const Record& now) { return ShowTargets(now); }
Vfx Select(const Record& now) {
    auto* selected = now.Replay.GetOwnerCard(now.Data.SelectCard);
    if (!selected) throw std::runtime_error("there is no card " + now.Data.SelectCard);
    now.Replay.Choice.TakeTarget(*selected);
    // The offer is shown again with the targets of this record, after the selected card has been
    // taken.
    return ShowTargets(now);
}
Vfx CompSelect(const Record& now) {
    auto const targets = now.Targets();
    // An empty list is allowed and just completes the choice. Otherwise the first target must be
    // taken before Complete is called.
    if (!targets.Empty()) now.Replay.Choice.TakeTarget(targets[0]);
    now.Replay.Choice.Complete();
    return {};
}
// All three cancel records end here. ShowHandEffect lights the hand again from the last infos it
// was given.
static Vfx GiveUp(const Record& now) {
    now.Replay.Choice.GiveUp();
    return now.Replay.ShowHandEffect(true);
}
Vfx CancelSelect(const Record& now) { return GiveUp(now); }

// ---- forms
Vfx StartChoice(const Record& now) {
    auto& replay = now.Replay;
    auto& acting = Acting(now);
    replay.PlayNow(replay.ShowHandEffect(false));
    replay.Choice.ShowForms(acting, now.Data.IsEvolve, replay.CreateChoiceTokenCards(acting, now.Data.CardInfoList));
    return WaitVfx::Create(ReadFor);
}
Vfx CompChoice(const Record& now) {
    now.Replay.Choice.TakeForms(now.Data.TargetIndexList);
    return {};
}
Vfx CancelChoice(const Record& now) { return GiveUp(now); }

// ---- fusions
Vfx StartFusion(const Record& now) {
    auto& replay = now.Replay;
    CardList selectable;
    // These are card indexes on the recording player's side, which Find turns into cards.
    for (int const index : now.Data.TargetIndexList) selectable.Add(now.Find(true, index));
    replay.PlayNow(replay.ShowHandEffect(false));
    replay.Choice.ShowMaterials(Acting(now), selectable);
    return WaitVfx::Create(ReadFor);
}
Vfx SelectFusion(const Record& now) {
    // This touches just the offer. The materials are used up later, when CompFusion calls Fusion.
    now.Replay.Choice.TickMaterial(now.Data.CardIndex, now.Data.IsActive);
    return {};
}
Vfx CancelFusion(const Record& now) { return GiveUp(now); }
}  // namespace replayed
}  // namespace battle
