// What the recording player has pointed at, step by step. The card that asks lies in his hand, or in play to evolve.
#include "battle/view/replay/replay_handlers.h"

namespace battle::replayed {
static Card& Acting(const Record& now) { return now.Find(true, now.Data.CardIndex); }
static CardInfo TextsOf(const Record& now) { return now.Data.CardInfo.value_or(CardInfo()); }

Vfx StartSelect(const Record& now) {
    return now.Replay.ReplayPlayer().StartSelect(Acting(now), now.Targets(), now.Data.IsEvolve, TextsOf(now));
}
Vfx Select(const Record& now) {
    auto* selected = now.Replay.GetOwnerCard(now.Data.SelectCard);
    if (!selected) throw std::runtime_error("there is no card " + now.Data.SelectCard);
    return now.Replay.ReplayPlayer().Select(Acting(now), *selected, now.Targets(), now.Data.IsEvolve, TextsOf(now));
}
Vfx CompSelect(const Record& now) {
    return now.Replay.ReplayPlayer().CompleteSelect(Acting(now), now.Targets()[0], now.Data.IsEvolve);
}
Vfx CancelSelect(const Record& now) {
    return now.Replay.ReplayPlayer().CancelSelect(Acting(now), now.Data.IsEvolve, false);
}

Vfx StartChoice(const Record& now) {
    return now.Replay.ReplayPlayer().StartChoice(Acting(now), now.Data.CardInfoList, now.Data.IsEvolve);
}
Vfx CompChoice(const Record& now) {
    auto& player = now.Replay.ReplayPlayer();
    Sequence all = player.SelectChoice(now.Data.TargetIndexList, now.Data.IsTransformSelect);
    all.Add(player.CompleteChoice(Acting(now), now.Data.IsTransformSelect, now.Data.IsEvolve));
    return all;
}
Vfx CancelChoice(const Record& now) {
    return now.Replay.ReplayPlayer().CancelChoice(Acting(now), now.Data.IsEvolve, false);
}

Vfx StartFusion(const Record& now) {
    CardList selectable;
    for (int const index : now.Data.TargetIndexList) selectable.Add(now.Find(true, index));
    return now.Replay.ReplayPlayer().StartFusion(Acting(now), selectable, TextsOf(now));
}
Vfx SelectFusion(const Record& now) {
    Sequence all = now.Replay.ReplayPlayer().SelectFusion(now.Data.CardIndex, now.Data.IsActive);
    all.Add(WaitVfx::Create(0.5f));
    return all;
}
Vfx CancelFusion(const Record& now) { return now.Replay.ReplayPlayer().CancelFusion(Acting(now), false); }
}  // namespace battle::replayed
