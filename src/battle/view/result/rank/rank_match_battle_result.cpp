/*
 * Fills the panel with points, bonus, rank gauge and wins in a row after a ranked battle, and
 * animates its numbers. Make creates it from a prefab, GetServerData derives the old and new
 * values, and ShowTexts puts the panel into its state before the gain. Later the count-up
 * callbacks pass the points gained so far to SetRankExp, which finds the matching rank through
 * PlaceOf. ShowTexts and the animations read fields that GetServerData sets, so that call has to
 * come first.
 */
#include "battle/view/result/rank/rank_match_battle_result.h"

#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/count_up.h"
#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_gauge.h"
#include "game/ui/ui_util.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"

namespace battle {
using engine::Vec3;
using Me = quivel::PlayerStaticData;
namespace tween = engine::tween;

void RankMatchBattleResult::Fields(engine::Binder& b) {
    b("RankInfo", RankInfo), b("WinsObj", WinsObj), b("WinsCount", WinsCount), b("WinsCaption", WinsCaption);
    b("RankIcon", RankIcon), b("RankGaugeBar", RankGaugeBar), b("formatLabel", _formatLabel);
    b("RankExpTitle", RankExpTitle), b("RankExpLabel", RankExpLabel), b("RankExpAddLabel", RankExpAddLabel);
    b("RankExpNextTitle", RankExpNextTitle), b("RankExpNextLabel", RankExpNextLabel);
    b("RankExpBonusTitle", RankExpBonusTitle), b("RankExpBonusLabel", RankExpBonusLabel);
    b("RankExpBonusInfo", RankExpBonusInfo);
    b("BlackBg", BlackBg), b("DivPanelBg", band_.back), b("DivRankIcon", band_.icon);
    // DivCaption is bound twice: as the widget that ShowTexts makes transparent, and as the label
    // that carries the text.
    b("DivCaption", band_.caption), b("DivCaption", band_.text), b("DivName", band_.name);
    b("PromoPanel", PromoPanel), b("PromoTitle", PromoTitle), b("PromoRankIcon", PromoRankIcon);
    b("PromoOrbs", PromoOrbs), b("TapLabel", TapLabel), b("BgBtn", BgBtn);
}

RankMatchBattleResult* RankMatchBattleResult::Of(const BattleResultUIController& result) {
    return result.gameObject().GetComponentInChildren<RankMatchBattleResult>(true);
}
RankMatchBattleResult& RankMatchBattleResult::Make(BattleResultUIController& result,
                                                   const quivel::RankMatchFinishDetail& finish) {
    auto& object =
        engine::MakeTemplate("Prefab/UI/BattleResult/RankMatchBattleResultUI", &result.MainPanel->gameObject());
    object.SetLayer(result.gameObject().layer, true);
    auto& panel = object.NeedComponent<RankMatchBattleResult>();
    panel.result_ = &result;
    panel.GetServerData(finish);
    panel.ShowTexts();
    object.SetActive(true);
    return panel;
}

// ShowTexts passes false for the paths that it gives to icons_, ShowIcon passes true to read a
// texture.
static std::string IconPath(int rank, bool isFetch) {
    return GetAssetTypePath(quivel::TwoDigits(rank), quivel::AssetLoadPathType::RankIcon_L, isFetch);
}
void RankMatchBattleResult::ShowIcon(engine::Picture& picture, int rank) const {
    // Only the two emblem pictures of the theatre try the large image. If there is none for the
    // rank, they get the ordinary icon like other pictures.
    bool const isOnMedal = &picture == theatre_.icon.Get() || &picture == RankUpOldIcon.Get();
    auto* const large =
        isOnMedal ? engine::LoadResource<engine::Texture>("Images/Results/emblem_" + quivel::TwoDigits(rank)) : nullptr;
    picture.mainTexture = large ? large : quivel::GameAssets::Load<engine::Texture>(IconPath(rank, true));
}

// The player's records already have the new values. The old ones are in the server's answer.
void RankMatchBattleResult::GetServerData(const quivel::RankMatchFinishDetail& finish) {
    auto const format = quivel::Data::CurrentFormat();
    auto& own = Me::RankRecord(format);
    auto const& before = finish.Before;
    auto const& ranks = Me::Ranks(format);
    BeforeRankLv = before.rank;
    rank_ = own.rank;

    // Copied before the record is cleared below, so the panel still knows the matches of a series
    // that has just ended.
    played_ = own.user_promotion_match;
    if (auto const* const row = Me::GetRankInfo(format, BeforeRankLv)) series_ = *row;
    // A battle that ended with CONSISTENCY is not treated as a match of the series, even if one is
    // running.
    bool const isCounted = finish.battleResult != quivel::BattleResultType::CONSISTENCY;
    IsPromoPrev = isCounted && played_.match_count > 0 && series_.match_count > 0;
    IsPromoNow = played_.is_promotion;
    isSeriesOver_ = IsPromoPrev && !IsPromoNow;
    if (!IsPromoNow) own.user_promotion_match = {};  // or the matching screen would still show the series

    bool const isMaster = own.is_master_rank, hasGrand = quivel::UserRank::IsGrandMasterAvailability;
    // With grand masters there is a next rank as long as the old one is below the last RankId in
    // the table; without them, as long as the player isn't master.
    hasNext_ = hasGrand ? !ranks.empty() && BeforeRankLv < ranks.back().RankId : !isMaster;
    basic_ = finish.BasicExp_and_SuperiorBonus();
    RankExpBonus = finish.SuccessiveWinBonus;
    WinCount = finish.SuccessiveWinNumber;
    afterRankExp_ = finish.AfterExp();
    _beforeRankExp = isMaster ? before.master_point : before.battle_point;
    if (isMaster && hasGrand && !Me::IsMaxRank(format)) {  // masters on the way to grand master have separate points
        // Moves the old value by the same distance as the new one, so the gain stays the same.
        // With 500 before, 600 after and 150 current master points, the panel counts from 50 to
        // 150.
        _beforeRankExp += own.grandMasterData.currentMasterPoint - afterRankExp_;
        afterRankExp_ = own.grandMasterData.currentMasterPoint;
    }
    // The table counts points through all ranks. If the ranks below master need 1000 together, 50
    // master points are looked up as 1050, while the label still shows 50.
    if (isMaster && hasGrand) shift_ = PointsToMaster(ranks);
    isGrandMaster_ = own.is_grand_master_rank;
    RankGaugeBar->gameObject().SetActive(hasNext_ && !before.is_grand_master_rank);
    // A series that continues or is lost keeps the old rank. Without grand masters, master is the last rank.
    bool const isHeld = IsPromoNow || (IsPromoPrev && !result_->IsWin);
    // 0 lets the points decide, as after a won series. A held rank stays even if the points would
    // be enough for the next one.
    ownRank_ = isHeld ? BeforeRankLv : isMaster && !hasGrand ? rank_ : 0;
}
void RankMatchBattleResult::ShowTexts() {
    auto const text = [](std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); };
    auto const format = quivel::Data::CurrentFormat();
    _formatLabel->text = quivel::UIUtil::GetFormatName(format);
    RankExpTitle->text = text(Me::IsMasterRank(format) ? "Common_0048" : "Common_0047");
    RankExpNextTitle->text = text("Battle_0206");
    RankExpBonusTitle->text = text("Battle_0208");
    RankExpBonusInfo->text = text("Battle_0465");
    WinsCount->text = std::to_string(WinCount);
    WinsCaption->text = text("Battle_0466");
    PromoTitle->text = text("Battle_Result_Series");
    TapLabel->text = text("Battle_Result_Tap");
    for (auto* const label : {&RankExpNextTitle, &RankExpNextLabel}) (*label)->gameObject().SetActive(hasNext_);
    // These parts keep their place in the layout and are faded in by alpha; the ones in the next
    // loop are switched off as whole objects.
    for (engine::Widget* const part : std::initializer_list<engine::Widget*>{
             RankExpAddLabel.Get(), RankExpBonusTitle.Get(), RankExpBonusLabel.Get(), RankExpBonusInfo.Get(),
             WinsObj.Get(), BlackBg.Get(), band_.icon.Get(), band_.caption.Get()})
        part->alpha = 0;
    for (engine::Component* const part :
         std::initializer_list<engine::Component*>{RankInfo.Get(), band_.back.Get(), PromoPanel.Get(), BgBtn.Get()})
        part->gameObject().SetActive(false);
    // Shows the old points. _rankLvPrev is still 0 here, so this first call only records the
    // starting rank and plays no level-up effect.
    SetRankExp(0);
    if (rank_ > BeforeRankLv) MakeTheatre();

    std::vector<std::string> paths;  // also for the neighbouring ranks, in case the rank changes
    // Old rank 5 gives 4, 5 and 6; old rank 1 gives 1 and 2. Ranks without a row in the table are
    // skipped.
    for (int rank = std::max(1, BeforeRankLv - 1); rank <= BeforeRankLv + 1; ++rank)
        if (Me::GetRankInfo(format, rank)) paths.push_back(IconPath(rank, false));
    // The panel may be gone when the icons have arrived, so the callback holds a Ref and checks
    // it.
    icons_.Load(std::move(paths), [self = Ref<RankMatchBattleResult>(*this)] {
        if (self) self->ShowIcon(*self->RankIcon, self->BeforeRankLv);
    });
}

// ---- animations
void RankMatchBattleResult::ComeIn() {
    // In a series the points stay hidden at first, because RankInfo was switched off in ShowTexts.
    if (!IsPromoPrev) ShowArea(0.4f);
    ShowWins();
}
void RankMatchBattleResult::ShowArea(float delay) {
    auto& area = RankInfo->gameObject();
    area.SetActive(true);
    // The layout position is the end of the movement; the start lies 2000 units to the left.
    tween::MoveFrom(area,
                    {.vector = area.LocalPosition() - Vec3(2000, 0, 0), .time = 0.5f, .delay = delay, .isLocal = true});
}
void RankMatchBattleResult::ShowWins() {
    // A single win is no streak. WinsObj then keeps the alpha of 0 from ShowTexts.
    if (WinCount <= 1) return;
    auto& wins = WinsObj->gameObject();
    tween::AlphaTo(wins, {.to = 1, .time = 0.3f, .delay = 1});
    tween::MoveFrom(wins, {.vector = wins.LocalPosition() + Vec3(50, 0, 0), .time = 0.5f, .delay = 1, .isLocal = true});
}
// Takes the total gained so far, not the step since the last call. Everything is calculated anew
// from _beforeRankExp, so repeated or skipped values do no harm.
void RankMatchBattleResult::SetRankExp(int gained) {
    auto const& ranks = Me::Ranks(quivel::Data::CurrentFormat());
    auto const points = shift_ + _beforeRankExp + gained;
    auto place = PlaceOf(points, ranks, ownRank_);
    // grand masters can't lose their rank
    if (isGrandMaster_ && place.rank < BeforeRankLv) place = PlaceOf(points, ranks, BeforeRankLv);
    RankExpLabel->text = quivel::GroupedNumber(_beforeRankExp + gained);
    // The last rank has a need of 0 and therefore no distance to show.
    RankExpNextLabel->text = place.need ? quivel::GroupedNumber(place.Next()) : "-";
    RankGaugeBar->SetValue(place.Filled());
    // Runs once for each newly reached rank, in the middle of counting, when the gauge starts
    // again for the next rank.
    if (_rankLvPrev && place.rank > _rankLvPrev && !isGrandMaster_) {
        ShownBattle::Sound().PlaySe(quivel::SeType::SYS_RESULT_LEVELUP);
        ShownBattle::Effects().Start(quivel::EffectType::CMN_RESULT_GAUGE_2,
                                     RankGaugeBar->GetTransformGaugeStartEdge().Position());
    }
    // Keeps the maximum, so points that fall and rise again don't repeat the effect for the same
    // rank.
    _rankLvPrev = std::max(_rankLvPrev, place.rank);
}
void RankMatchBattleResult::SettingAddRankExpTextAnimation() {
    CountUp(gameObject(), RankExpAddLabel, basic_, [self = Ref<RankMatchBattleResult>(*this)](int counted) {
        if (self) self->SetRankExp(counted);
    });
}
void RankMatchBattleResult::AddRankExpBonus() {
    CountUp(gameObject(), RankExpBonusLabel, RankExpBonus, [self = Ref<RankMatchBattleResult>(*this)](int counted) {
        if (!self) return;
        // The bonus continues where the basic points ended, but never beyond the server's final
        // value. With 100 before, 250 after, 120 basic and 50 bonus points, the sum of 170 is cut
        // to 150.
        self->SetRankExp(std::min(self->basic_ + counted, self->afterRankExp_ - self->_beforeRankExp));
        // The title fades out only once the full bonus has been counted.
        if (counted == self->RankExpBonus)
            tween::AlphaTo(self->RankExpBonusTitle->gameObject(), {.to = 0, .time = 0.5f, .delay = 0.5f});
    });
    for (auto* const label : {&RankExpBonusTitle, &RankExpBonusInfo}) {
        auto& object = (*label)->gameObject();
        tween::AlphaTo(object, {.to = 1, .time = 0.3f});
        tween::MoveFrom(object, {.vector = object.LocalPosition() - Vec3(50, 0, 0), .time = 0.5f, .isLocal = true});
    }
}
}  // namespace battle
