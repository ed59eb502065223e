// Shows what a ranked battle has changed, one after the other: a decided promotion series, points, a new rank, a new
// series.
#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "battle/view/result/count_up.h"
#include "battle/view/result/rank/rank_match_battle_result.h"
#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_gauge.h"
#include "masterdata/player_static_data.h"

namespace battle {
using engine::Ease, engine::Seconds, engine::Vec3;
using quivel::EffectType, quivel::SeType;
namespace tween = engine::tween;

namespace {
void PlayRankSe(SeType sound) { ShownBattle::Sound().PlaySe(sound); }
// Takes the position at the time of the call, so a part that is still sliding gives the place
// where it is at that moment.
void StartAt(EffectType effect, const engine::Component& place) {
    ShownBattle::Effects().Start(effect, place.gameObject().Position());
}
std::string RankText(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }
// from is an offset from the place of rest, not a position. {0, -600, 0} starts 600 below, and the
// part ends where it stood before the call.
void SlideIn(engine::Component& part, Vec3 from, Ease ease, float time = 0.5f) {
    auto& object = part.gameObject();
    tween::MoveFrom(object, {.vector = object.LocalPosition() + from, .time = time, .ease = ease, .isLocal = true});
}
// Changes the height alone. Open goes from 0.01 to 1 and Close goes back, so the window looks like
// a band that unfolds from a thin line.
void Unfold(engine::Component& window, float from, float to) {
    window.gameObject().SetLocalScale({1, from, 1});
    tween::ScaleTo(window.gameObject(), {.vector = {1, to, 1}, .time = 0.5f, .ease = Ease::InOutExpo});
}
// Darkens the result behind a band, and hides the title, because the band would cross it.
void DimBehindBand(engine::Component& shade, engine::Component& title, bool isDim) {
    FadePart(shade, isDim ? 0.5f : 0, 0.5f);
    FadePart(title, isDim ? 0 : 1, 0.5f);
}
}  // namespace

// Runs the announcements one at a time. IsPromoPrev and IsPromoNow tell whether a series was
// running before and after this battle, and together they decide which parts appear.
engine::Routine RankMatchBattleResult::ShowResult() {
    if (IsPromoPrev) {
        co_await RunMatchUI();
        // The limit is at least 1. With a required number of 0, a series without a win would
        // already satisfy 0 >= 0 and show a promotion. The same holds for defeats below.
        if (played_.win >= std::max(1, series_.necessary_win))
            co_await RunTierUp();
        else if (played_.lose >= std::max(1, series_.reset_lose))
            co_await RunFailed();
        if (isSeriesOver_) {  // the points were hidden during the series
            ShowArea(0);
            co_await Seconds(0.5f);
        }
    }
    // Points are left out only while a series goes on. The battle that starts or ends one still
    // counts them.
    if (!IsPromoPrev || !IsPromoNow) {
        // A count of 0 is skipped, as CountUp requires. Each count is followed by the sound
        // routine, which waits until it is over, so the bonus starts after the basic points.
        if (basic_) {
            SettingAddRankExpTextAnimation();
            co_await PlayGaugeUpSe();
        }
        if (RankExpBonus > 0) {
            AddRankExpBonus();
            co_await PlayGaugeUpSe();
        }
    }
    // Covers a change of rank outside a series. A promotion through a series has already been
    // shown by RunTierUp.
    if (!IsPromoPrev && !IsPromoNow && rank_ != BeforeRankLv) co_await RunChange(rank_ > BeforeRankLv);
    // Announces a new series before its first match. Once a match has been played, match_count is
    // no longer 0.
    if (!IsPromoPrev && IsPromoNow && !played_.match_count)
        co_await result_->RunMatch(RankText("Battle_Result_Series"));
}

// Waits for a tap. The button only covers the screen during this wait.
engine::Routine RankMatchBattleResult::Tapped() {
    // Each wait gets a new flag, so an earlier tap can't end it. The handler shares ownership and
    // stays valid even if the routine is gone.
    auto const isTapped = std::make_shared<bool>(false);
    BgBtn->onClick.Set([isTapped] { *isTapped = true; });
    BgBtn->gameObject().SetActive(true);
    auto const wait = engine::Until([isTapped] { return *isTapped; });
    co_await wait;
    BgBtn->gameObject().SetActive(false);
}

// ---- the matches of a promotion series; this battle is the last one
engine::Routine RankMatchBattleResult::RunMatchUI() {
    // now is the index of this battle, counted from 0. With 5 matches and 3 played it is 2, so
    // bits 0 and 1 fill the earlier orbs; the value 5 (binary 101) gives a win and a defeat. The
    // limit keeps the index within the row of orbs.
    int const count = series_.match_count, now = std::min(played_.match_count, count) - 1;
    std::vector<bool> before;
    for (int i = 0; i < now; ++i) before.push_back(played_.battle_result >> i & 1);  // the bits of won matches are set
    PromoPanel->gameObject().SetActive(true);
    // The orbs first show the state before this battle. Its own result is added below, together
    // with the effect.
    PromoOrbs->Show(count, before);
    // Shows the rank that the series is about, one above the present one.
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
    // The effect plays on the orb for half a second before the result appears on it.
    co_await Seconds(0.5f);
    PromoOrbs->SetResult(now, isWin);
    co_await Seconds(1.5f);

    PlayRankSe(SeType::SYS_RANK_UP_MACH_WINDOW_MOVE);
    DimBehindBand(*BlackBg, *result_->ResultTitle, false);
    FadePart(*PromoPanel, 0, 0.5f);
    // The panel must stay active until its fade is over, or it would vanish at once.
    co_await Seconds(0.5f);
    PromoPanel->gameObject().SetActive(false);
}

// ---- a new rank
struct RankMatchBattleResult::Change {
    int step;  // 1: the next rank, -1: the previous one
    std::string_view text;
    SeType sound;
    EffectType effect;
};
// The two directions differ just in this data, so RunChange can play both with the same steps.
const RankMatchBattleResult::Change RankMatchBattleResult::Up{
    1, "Battle_Result_RankUp", SeType::SYS_RANK_UP_MACH_SUCCESS, EffectType::CMN_RESULT_RANKUP_1},
    RankMatchBattleResult::Down{-1, "Battle_Result_RankDown", SeType::SYS_RANK_UP_MACH_RANK_DOWN,
                                EffectType::CMN_RESULT_RANKDOWN_1};

void RankMatchBattleResult::MakeTheatre() {
    // Built at the first use and then kept. A set back widget means that it already exists.
    if (theatre_.back) return;
    auto& theatre = engine::MakeTemplate("Prefab/UI/BattleResult/RankUp", BlackBg->gameObject().Parent());
    theatre.SetLayer(gameObject().layer, true);
    auto& stage = theatre.At("Front/Bottom");
    auto const picture = [&](std::string_view name) -> engine::Picture& {
        return stage.At(name).NeedComponent<engine::Picture>();
    };
    auto& caption = stage.At("RankUpCaption");
    theatre_ = {theatre.NeedComponent<engine::Widget>(), caption.NeedComponent<engine::Widget>(), picture("RankUpIcon"),
                caption.At("RankUpCaptionLabel").NeedComponent<engine::Label>(),
                caption.At("RankUpName").NeedComponent<engine::Label>()};
    // The letters are drawn for a normal rank-up alone, and they get both the text and the caption
    // to work with.
    if (!IsPromoPrev)  // after a series, the caption says "Promoted!"
        ShowDrawnLetters(caption.At("RankUpLetters").NeedComponent<engine::Sprite>(), "rank_up", *theatre_.text,
                         *theatre_.caption);
    RankUpSun = picture("RankUpSun"), RankUpOldIcon = picture("RankUpOldIcon");
    // The large pictures belong to the skin of the player's leader. If there is none for the
    // leader, the class picture of the result takes its place; the hand has no such replacement.
    auto const large = [skin = quivel::TwoDigits(result_->Battle().Leader(true).SkinId())](const std::string& name) {
        return engine::LoadResource<engine::Texture>("Images/Results/rank_" + name + "_" + skin);
    };
    auto* const leader = large("leader");
    picture("RankUpLeader").mainTexture = leader ? leader : result_->ClassChar->mainTexture.Get();
    picture("RankUpLeader/RankUpHand").mainTexture = large("hand");
    // Hides what BringRank and the callers reveal later. The sun has scale 0 instead, since it
    // appears by growing.
    theatre_.icon->alpha = theatre_.caption->alpha = RankUpOldIcon->alpha = 0;
    RankUpSun->gameObject().SetLocalScale(Vec3(0));
}
// Opens with the old rank in both windows. BringRank replaces it later, so the player sees the
// change happen.
void RankMatchBattleResult::Open(const Window& window, std::string_view text) {
    ShowIcon(*window.icon, BeforeRankLv);
    window.text->text = RankText(text);
    window.back->gameObject().SetActive(true);  // finds the screen's edges, so it still has its full size
    DimBehindBand(*BlackBg, *result_->ResultTitle, true);
    Unfold(*window.back, 0.01f, 1);
}
// Only starts the folding. The caller waits half a second and then switches the window off,
// because that would cut the animation short.
void RankMatchBattleResult::Close(const Window& window) {
    DimBehindBand(*BlackBg, *result_->ResultTitle, false);
    Unfold(*window.back, 1, 0.01f);
}
// In the theatre, the new emblem jumps out of the old one, which falls.
void RankMatchBattleResult::BringRank(const Window& window, int rank) {
    // Decides by the window itself, so RunChange and RunTierUp needn't say which one they use. The
    // band skips this part and simply changes its emblem.
    if (window.back == theatre_.back) {
        auto& old = RankUpOldIcon->gameObject();
        ShowIcon(*RankUpOldIcon, BeforeRankLv);
        RankUpOldIcon->alpha = 1;
        tween::MoveBy(old, {.vector = {320, -340, 0}, .time = 0.7f, .ease = Ease::InQuad, .isLocal = true});
        tween::RotateTo(old, {.vector = {0, 0, -100}, .time = 0.7f, .ease = Ease::InQuad, .isLocal = true});
        // Begins after 0.5 seconds and takes 0.2, so the old emblem is gone exactly when its fall
        // of 0.7 seconds ends.
        tween::AlphaTo(old, {.to = 0, .time = 0.2f, .delay = 0.5f});
        ScalePart(*window.icon, 0.3f, 1, 0.5f, Ease::OutBack);
        ScalePart(*window.caption, 0.6f, 1, 0.5f, Ease::OutBack);
    }
    ShowIcon(*window.icon, rank);
    // If there is no data for the rank, the name label keeps its text and the rest goes on.
    if (auto const* const row = quivel::PlayerStaticData::GetRankInfo(quivel::Data::CurrentFormat(), rank))
        window.name->text = RankText(row->rank_name);
    FadePart(*window.caption, 1, window.back == theatre_.back ? 0.2f : 0.5f);
}

// Plays a change of one rank up in the theatre, or one down in the band. It waits for a tap while
// the new rank is shown, and then brings the new emblem to the result itself.
engine::Routine RankMatchBattleResult::RunChange(bool isUp) {
    // Must come before the window is used, since the parts of theatre_ are empty until then.
    if (isUp) MakeTheatre();
    auto const& change = isUp ? Up : Down;
    auto const& window = isUp ? theatre_ : band_;
    // Goes one step from the old rank: from 7, this is 8 on the way up and 6 on the way down.
    int const reached = BeforeRankLv + change.step;
    PlayRankSe(SeType::SYS_RANK_UP_MACH_WINDOW_MOVE);
    Open(window, change.text);
    co_await Seconds(0.2f);
    FadePart(*window.icon, 1, 0.5f);
    SlideIn(*window.icon, {0, -20, 0}, Ease::OutQuad);
    co_await Seconds(0.5f);
    PlayRankSe(change.sound);
    StartAt(change.effect, *window.icon);
    if (isUp) ScalePart(*RankUpSun, 0.2f, 1, 0.5f, Ease::OutBack);
    co_await Seconds(0.5f);
    BringRank(window, reached);
    // The sign follows the direction. A new higher rank rises from 20 below, a lower one sinks
    // from 20 above.
    SlideIn(*window.caption, {0, -20.0f * float(change.step), 0}, Ease::OutQuad);
    co_await Seconds(0.5f);
    co_await Tapped();

    // Lets the effect fade together with the emblem and the caption. The hard stop comes later,
    // when the window is folded.
    ShownBattle::Effects().FadeStop(change.effect);
    for (engine::Component* const part :
         std::initializer_list<engine::Component*>{window.icon.Get(), window.caption.Get()})
        FadePart(*part, 0, 0.5f);
    co_await Seconds(0.2f);
    PlayRankSe(SeType::SYS_RANK_UP_MACH_WINDOW_MOVE);
    Close(window);
    co_await Seconds(0.5f);
    ShownBattle::Effects().Stop(change.effect);  // the rest would fall over the result's texts
    window.back->gameObject().SetActive(false);
    // The emblem in the result changes after the window has gone, so the player can see it jump to
    // the new rank.
    ShowIcon(*RankIcon, reached);
    ScalePart(*RankIcon, 0.5f, 1, 0.5f, Ease::OutBack);
    co_await Seconds(0.5f);
}

// ---- the series is decided
engine::Routine RankMatchBattleResult::RunTierUp() {
    MakeTheatre();
    auto const& window = theatre_;
    // Updates the result's emblem right away, while the window is about to cover it. Unlike
    // RunChange, nothing has to follow after closing.
    ShowIcon(*RankIcon, rank_);
    if (BeforeRankLv == quivel::UserRank::MASTER_RANK_INDEX + 1) RankGaugeBar->gameObject().SetActive(false);
    PlayRankSe(SeType::SYS_RANK_UP_MACH_SUCCES_2);
    Open(window, "Battle_Result_TierUp");
    FadePart(*window.icon, 1, 0.5f);
    // The old emblem grows and makes one full turn in the same second. The effect and the new
    // emblem start when both are finished.
    ScalePart(*window.icon, 0.05f, 1, 1, Ease::InExpo);
    tween::RotateBy(window.icon->gameObject(), {.vector = {0, 360, 0}, .time = 1, .ease = Ease::Linear});
    co_await Seconds(1);
    StartAt(EffectType::CMN_RESULT_TIERUP_1, *window.icon);
    ScalePart(*RankUpSun, 0.2f, 1, 0.5f, Ease::OutBack);
    // A won series leads to the next rank, the same one that RunMatchUI showed beside the orbs.
    BringRank(window, BeforeRankLv + 1);
    SlideIn(*window.caption, {0, -60, 0}, Ease::OutQuad);
    co_await Seconds(1);
    co_await Tapped();

    ShownBattle::Effects().FadeStop(EffectType::CMN_RESULT_TIERUP_1);
    for (engine::Component* const part :
         std::initializer_list<engine::Component*>{window.icon.Get(), window.caption.Get()})
        FadePart(*part, 0, 0.5f);
    // The fading of the parts and the folding both take half a second. After the wait, the window
    // can be switched off without a visible jump.
    Close(window);
    co_await Seconds(0.5f);
    ShownBattle::Effects().Stop(EffectType::CMN_RESULT_TIERUP_1);
    window.back->gameObject().SetActive(false);
}
// Uses the band's text without opening the band, so no emblem is shown and no tap is needed.
engine::Routine RankMatchBattleResult::RunFailed() {
    PlayRankSe(SeType::SYS_RANK_UP_MACH_FAILED);
    band_.text->text = RankText("Battle_Result_SeriesFailed");
    FadePart(*band_.text, 1, 0.5f);
    // The slow slide takes 3 seconds. The fade starts after 2.5 and takes 0.5, so both end
    // together.
    SlideIn(*band_.text, {0, 50, 0}, Ease::OutExpo, 3);
    StartAt(EffectType::CMN_RESULT_FAILED_1, *band_.text);
    co_await Seconds(2.5f);
    FadePart(*band_.text, 0, 0.5f);
    co_await Seconds(0.5f);
}
}  // namespace battle
