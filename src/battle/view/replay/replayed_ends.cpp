// How the battle was decided.
#include "battle/flow/battle_flow.h"
#include "battle/moves/leaving_play.h"
#include "battle/online/limits/battle_judge.h"
#include "battle/view/replay/replay_handlers.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/tokens/deck_end_effects.h"
#include "framework/util/system_text.h"

namespace battle::replayed {
Vfx AttachShortageDeckWin(const Record& now) {
    auto& side = now.Owner().Self();
    Sequence all = now.Effect({&side.Class()});
    all.Add(now.Replay.VfxCreator(side).CreateDeckEndCard(side));
    return all;
}
static Vfx DeckOut(const Record& now, bool hasWon) {
    if (!now.Replay.IsSeen(now.Side().Class())) return {};
    return hasWon ? DeckOutWinVfx(now.Replay, now.Data.isSelf) : DeckOutVfx(now.Replay, now.Data.isSelf);
}
Vfx ShortageDeckWin(const Record& now) { return DeckOut(now, true); }
Vfx ShortageDeckLose(const Record& now) { return DeckOut(now, false); }

static Vfx SpecialEnd(const Record& now, SkillKeyword keyword, const Side& hit) {
    auto& card = now.Owner();
    Parallel all = now.Effect({&hit.Class()});
    if (auto* skill = card.Skills().Find([&](const SkillBase& one) { return IsKind(one, keyword); }))
        all.Add(now.Replay.VfxCreator(card).CreateSpecialEnd(*skill));
    return all;
}
Vfx SpecialWin(const Record& now) { return SpecialEnd(now, SkillKeyword::special_win, now.Owner().Opponent()); }
Vfx SpecialLose(const Record& now) { return SpecialEnd(now, SkillKeyword::special_lose, now.Owner().Self()); }

static void ShowResult(NewReplayBattleMgr& replay, bool hasWon, RESULT_CODE code) {
    auto const key =
        code == RESULT_CODE::NotFinish ? hasWon ? "Battle_0420" : "Battle_0421" : BattleJudge::TextOf(code);
    if (auto* const scene = replay.Scene.BattleResult.Get(); scene && !key.empty())
        scene->NeedComponent<BattleResultUIController>().SetSpecialResultTypeText(
            std::string(quivel::SystemText::Current().Get(key)));
    replay.InitiateGameEndSequence(replay.GetBattle(), hasWon);
}
Vfx BattleFinish(const Record& now) {
    auto& [replay, record] = now;
    auto const type = FINISH_TYPE(record.FinishType);
    bool const wasDecided = replay.SideOf(true).Class().IsDead() || replay.SideOf(false).Class().IsDead();
    auto& loser = replay.SideOf(!record.isWin).Class();
    Sequence all;
    if (!(type == FINISH_TYPE::RETIRE && wasDecided)) all.Add(DeadClass(now.Battle(), !record.isWin, type));
    FlagCardAsDestroyedByKiller(loser);
    all.Add(InstantVfx::Create(
        [&replay, hasWon = record.isWin, code = RESULT_CODE(record.ResultCode)] { ShowResult(replay, hasWon, code); }));
    auto& hand = replay.SideOf(true);
    for (auto& card : hand.HandCardList) replay.BattleView(hand).HideCanPlayEffect(card);
    return all;
}
}  // namespace battle::replayed
