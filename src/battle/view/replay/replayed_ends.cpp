// Records about how the battle ended.
#include "battle/flow/battle_flow.h"
#include "battle/online/limits/battle_judge.h"
#include "battle/view/replay/replay_handlers.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/tokens/deck_end_effects.h"
#include "framework/util/system_text.h"

namespace battle::replayed {
Vfx AttachShortageDeckWin(const Record& now) {
    // The side is taken from the owner card. Its leader shows the record's effect first, and the
    // deck end card follows.
    auto& side = now.Owner().Self();
    Sequence all = now.Effect({&side.Class()});
    all.Add(now.Replay.VfxCreator(side).CreateDeckEndCard(side));
    return all;
}
static Vfx Fall(const Record& now, Side& loser, FINISH_TYPE type) {
    // The effect is made before the leader is flagged. The flag is set now, while the returned
    // effect plays later.
    Vfx shown = DeadClass(now.Battle(), loser.IsPlayer, type);
    loser.Class().FlagCardAsDestroyedBySkill();
    return shown;
}
// hasWon is about the side whose deck ran out. If true, its opponent falls with SPECIAL_WIN; if
// false, the side itself falls with NORMAL.
static Vfx DeckOut(const Record& now, bool hasWon) {
    auto& side = now.Side();
    Sequence all;
    // A leader who isn't seen skips the deck effect, but the fall below is still added, so the
    // battle state ends up the same.
    if (now.Replay.IsSeen(side.Class()))
        all.Add(hasWon ? DeckOutWinVfx(now.Replay, side.IsPlayer) : DeckOutVfx(now.Replay, side.IsPlayer));
    all.Add(hasWon ? Fall(now, side.Opponent(), FINISH_TYPE::SPECIAL_WIN) : Fall(now, side, FINISH_TYPE::NORMAL));
    return all;
}
Vfx ShortageDeckWin(const Record& now) { return DeckOut(now, true); }
Vfx ShortageDeckLose(const Record& now) { return DeckOut(now, false); }

static Vfx SpecialEnd(const Record& now, SkillKeyword keyword, Side& loser) {
    auto& card = now.Owner();
    Parallel shown = now.Effect({&loser.Class()});
    // If the card has no skill of this kind, just the record's effect is shown. Otherwise both
    // play together, and the fall waits for them.
    if (auto* skill = card.Skills().Find([&](const SkillBase& one) { return IsKind(one, keyword); }))
        shown.Add(now.Replay.VfxCreator(card).CreateSpecialEnd(*skill));
    Sequence all(std::move(shown));
    all.Add(Fall(now, loser, FINISH_TYPE::SPECIAL_WIN));
    return all;
}
Vfx SpecialWin(const Record& now) { return SpecialEnd(now, SkillKeyword::special_win, now.Owner().Opponent()); }
Vfx SpecialLose(const Record& now) { return SpecialEnd(now, SkillKeyword::special_lose, now.Owner().Self()); }

static void ShowResult(NewReplayBattleMgr& replay, bool hasWon, RESULT_CODE code) {
    // The result code wins over hasWon: only NotFinish picks the text by winner, for example
    // "Battle_0420" for a win. An empty key leaves the text as it is, and the end sequence starts
    // anyway.
    std::string_view const key =
        code == RESULT_CODE::NotFinish ? hasWon ? "Battle_0420" : "Battle_0421" : BattleJudge::TextOf(code);
    if (auto* const scene = replay.Scene.BattleResult.Get(); scene && !key.empty())
        scene->NeedComponent<BattleResultUIController>().SetSpecialResultTypeText(
            std::string(quivel::SystemText::Current().Get(key)));
    replay.InitiateGameEndSequence(replay.GetBattle(), hasWon);
}
Vfx BattleFinish(const Record& now) {
    auto& replay = now.Replay;
    auto const& record = now.Data;
    // isWin is told from the recording player's view, so isWin = true gives SideOf(false) as the
    // loser.
    auto& loser = replay.SideOf(!record.isWin);
    Sequence all;
    // A leader who is already dead, for example from an earlier attack, must not fall a second
    // time.
    if (!loser.Class().IsDead()) all.Add(Fall(now, loser, FINISH_TYPE(record.FinishType)));
    replay.DisablePace();
    // The result waits in the sequence until the fall has played. The lambda copies both values
    // from the record, so it doesn't depend on the record by then.
    all.Add(InstantVfx::Create(
        [&replay, hasWon = record.isWin, code = RESULT_CODE(record.ResultCode)] { ShowResult(replay, hasWon, code); }));
    auto& hand = replay.SideOf(true);
    // This happens while the sequence is being built, so the lights go out before the fall and the
    // result play.
    for (auto& card : hand.HandCardList) replay.BattleView(hand).HideCanPlayEffect(card);
    return all;
}
}  // namespace battle::replayed
