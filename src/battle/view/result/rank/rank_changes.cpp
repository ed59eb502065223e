// Shows what a ranked battle has changed, one after the other: a decided promotion series, points, a new rank, a new
// series.
#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "battle/view/result/count_up.h"
#include "battle/view/result/rank/rank_match_battle_result.h"
#include "engine/tween/tween.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_gauge.h"

namespace battle {
using engine::Ease, engine::Seconds, engine::Vec3;
using quivel::EffectType, quivel::SeType;
namespace tween = engine::tween;

namespace {
void PlayRankSe(SeType sound) { ShownBattle::Sound().PlaySe(sound); }
void StartAt(EffectType effect, const engine::Component& place) {
    ShownBattle::Effects().Start(effect, place.gameObject().Position());
}
std::string RankText(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }
void SlideIn(engine::Component& part, Vec3 from, Ease ease, float time = 0.5f) {
    auto& object = part.gameObject();
    tween::MoveFrom(object, {.vector = object.LocalPosition() + from, .time = time, .ease = ease, .isLocal = true});
}
void Open(engine::Component& window, float from, float to) {
    window.gameObject().SetLocalScale({1, from, 1});
    tween::ScaleTo(window.gameObject(), {.vector = {1, to, 1}, .time = 0.5f, .ease = Ease::InOutExpo});
}
// Darkens the result behind a band, and hides the title, because the band would cross it.
void DimBehindBand(engine::Component& shade, engine::Component& title, bool isDim) {
    FadePart(shade, isDim ? 0.5f : 0, 0.5f);
    FadePart(title, isDim ? 0 : 1, 0.5f);
}
}  // namespace

engine::Routine RankMatchBattleResult::ShowResult() {
    if (IsPromoPrev) {
        co_await RunMatchUI();
        if (played_.win >= std::max(1, series_.necessary_win))
            co_await RunTierUp();
        else if (played_.lose >= std::max(1, series_.reset_lose))
            co_await RunFailed();
        if (isSeriesOver_) {  // the points were hidden during the series
            ShowArea(0);
            co_await Seconds(0.5f);
        }
    }
    if (!IsPromoPrev || !IsPromoNow) {
        if (basic_) {
            SettingAddRankExpTextAnimation();
            co_await PlayGaugeUpSe();
        }
        if (RankExpBonus > 0) {
            AddRankExpBonus();
            co_await PlayGaugeUpSe();
        }
    }
    if (!IsPromoPrev && !IsPromoNow && rank_ != BeforeRankLv) co_await RunChange(rank_ > BeforeRankLv);
    if (!IsPromoPrev && IsPromoNow && !played_.match_count)
        co_await result_->RunMatch(RankText("Battle_Result_Series"));
}

// Waits for a tap. The button only covers the screen during this wait.
engine::Routine RankMatchBattleResult::Tapped() {
    auto const isTapped = std::make_shared<bool>(false);
    BgBtn->onClick.Set([isTapped] { *isTapped = true; });
    BgBtn->gameObject().SetActive(true);
    auto const wait = engine::Until([isTapped] { return *isTapped; });
    co_await wait;
    BgBtn->gameObject().SetActive(false);
}

// ---- the matches of a promotion series; this battle is the last one
engine::Routine RankMatchBattleResult::RunMatchUI() {
    int const count = series_.match_count, now = std::min(played_.match_count, count) - 1;
    std::vector<bool> before;
    for (int i = 0; i < now; ++i) before.push_back(played_.battle_result >> i & 1);  // the bits of won matches are set
    PromoPanel->gameObject().SetActive(true);
    PromoOrbs->Show(count, before);
    ShowIcon(*PromoRankIcon, BeforeRankLv + 1);
    PlayRankSe(SeType::SYS_RANK_UP_MACH_WINDOW_MOVE);
    DimBehindBand(*BlackBg, *result_->ResultTitle, true);
    PromoPanel->alpha = 0;
    FadePart(*PromoPanel, 1, 0.5f);
    SlideIn(*PromoPanel, {0, -600, 0}, Ease::OutExpo);
    SlideIn(*PromoTitle, {0, 1100, 0}, Ease::OutExpo);
    SlideIn(*PromoRankIcon, {0, -40, 0}, Ease::OutQuad);
    co_await Seconds(1);

    bool const isWin = result_->IsWin;
    PlayRankSe(isWin ? SeType::SYS_RANK_UP_MACH_WIN : SeType::SYS_RANK_UP_MACH_LOSE);
    StartAt(isWin ? EffectType::CMN_RESULT_ORB_1 : EffectType::CMN_RESULT_ORB_2, PromoOrbs->Orb(now));
    co_await Seconds(0.5f);
    PromoOrbs->SetResult(now, isWin);
    co_await Seconds(1.5f);

    PlayRankSe(SeType::SYS_RANK_UP_MACH_WINDOW_MOVE);
    DimBehindBand(*BlackBg, *result_->ResultTitle, false);
    FadePart(*PromoPanel, 0, 0.5f);
    co_await Seconds(0.5f);
    PromoPanel->gameObject().SetActive(false);
}

// ---- a new rank
struct RankMatchBattleResult::Change {
    int step;  // 1: the next rank, -1: the previous one
    std::string_view text;
    engine::Color color;
    SeType sound;
    EffectType effect;
};
const RankMatchBattleResult::Change RankMatchBattleResult::Up{
    1, "Battle_Result_RankUp", {1, 0.89f, 0.63f}, SeType::SYS_RANK_UP_MACH_SUCCESS, EffectType::CMN_RESULT_RANKUP_1},
    RankMatchBattleResult::Down{-1,
                                "Battle_Result_RankDown",
                                {0.66f, 0.77f, 0.91f},
                                SeType::SYS_RANK_UP_MACH_RANK_DOWN,
                                EffectType::CMN_RESULT_RANKDOWN_1};

engine::Routine RankMatchBattleResult::RunChange(bool isUp) {
    auto const& change = isUp ? Up : Down;
    int const reached = BeforeRankLv + change.step;
    ShowIcon(*DivRankIcon, BeforeRankLv);
    DivCaption->text = RankText(change.text);
    DivCaption->color = change.color;
    PlayRankSe(SeType::SYS_RANK_UP_MACH_WINDOW_MOVE);
    DivPanelBg->gameObject().SetActive(true);
    DimBehindBand(*BlackBg, *result_->ResultTitle, true);
    Open(*DivPanelBg, 0.01f, 1);
    co_await Seconds(0.2f);
    FadePart(*DivRankIcon, 1, 0.5f);
    SlideIn(*DivRankIcon, {0, -20, 0}, Ease::OutQuad);
    co_await Seconds(0.5f);
    PlayRankSe(change.sound);
    StartAt(change.effect, *DivRankIcon);
    co_await Seconds(0.5f);
    ShowIcon(*DivRankIcon, reached);
    FadePart(*DivCaption, 1, 0.5f);
    SlideIn(*DivCaption, {0, -20.0f * float(change.step), 0}, Ease::OutQuad);
    co_await Seconds(0.5f);
    co_await Tapped();

    ShownBattle::Effects().FadeStop(change.effect);
    for (engine::Component* const part : std::initializer_list<engine::Component*>{DivRankIcon.Get(), DivCaption.Get()})
        FadePart(*part, 0, 0.5f);
    co_await Seconds(0.2f);
    PlayRankSe(SeType::SYS_RANK_UP_MACH_WINDOW_MOVE);
    DimBehindBand(*BlackBg, *result_->ResultTitle, false);
    Open(*DivPanelBg, 1, 0.01f);
    co_await Seconds(0.5f);
    DivPanelBg->gameObject().SetActive(false);
    ShowIcon(*RankIcon, reached);
    ScalePart(*RankIcon, 0.5f, 1, 0.5f, Ease::OutBack);
    co_await Seconds(0.5f);
}

// ---- the series is decided
engine::Routine RankMatchBattleResult::RunTierUp() {
    ShowIcon(*RankIcon, rank_);
    ShowIcon(*DivRankIcon, BeforeRankLv);
    if (BeforeRankLv == quivel::UserRank::MASTER_RANK_INDEX + 1) RankGaugeBar->gameObject().SetActive(false);
    DivCaption->text = RankText("Battle_Result_TierUp");
    DivCaption->color = Up.color;
    PlayRankSe(SeType::SYS_RANK_UP_MACH_SUCCES_2);
    FadePart(*BlackBg, 0.5f, 0.5f);
    FadePart(*DivRankIcon, 1, 0.5f);
    ScalePart(*DivRankIcon, 0.05f, 1, 1, Ease::InExpo);
    tween::RotateBy(DivRankIcon->gameObject(), {.vector = {0, 360, 0}, .time = 1, .ease = Ease::Linear});
    co_await Seconds(1);
    StartAt(EffectType::CMN_RESULT_TIERUP_1, *DivRankIcon);
    ShowIcon(*DivRankIcon, BeforeRankLv + 1);
    FadePart(*DivCaption, 1, 0.5f);
    SlideIn(*DivCaption, {0, -60, 0}, Ease::OutQuad);
    co_await Seconds(1);
    co_await Tapped();

    ShownBattle::Effects().FadeStop(EffectType::CMN_RESULT_TIERUP_1);
    for (engine::Component* const part :
         std::initializer_list<engine::Component*>{DivRankIcon.Get(), DivCaption.Get(), BlackBg.Get()})
        FadePart(*part, 0, 0.5f);
    co_await Seconds(0.5f);
}
engine::Routine RankMatchBattleResult::RunFailed() {
    PlayRankSe(SeType::SYS_RANK_UP_MACH_FAILED);
    DivCaption->text = RankText("Battle_Result_SeriesFailed");
    DivCaption->color = Down.color;
    FadePart(*DivCaption, 1, 0.5f);
    SlideIn(*DivCaption, {0, 50, 0}, Ease::OutExpo, 3);
    StartAt(EffectType::CMN_RESULT_FAILED_1, *DivCaption);
    co_await Seconds(2.5f);
    FadePart(*DivCaption, 0, 0.5f);
    co_await Seconds(0.5f);
}
}  // namespace battle
