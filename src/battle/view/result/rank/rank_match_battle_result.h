// What a ranked battle has done to the player's place: his points, his series, perhaps another rank. A part of the
// result's screen. Points: rank_match_battle_result.cpp; series and changes of rank: rank_changes.cpp.
#pragma once
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/result/rank/rank_place.h"
#include "game/widgets/battle_chart.h"
#include "masterdata/player_records.h"
#include "net/requests/battle/match_finish.h"

namespace battle {
class RankMatchBattleResult : public engine::Component {  // "Prefab/UI/BattleResult/RankMatchBattleResultUI"
public:
    static RankMatchBattleResult& Make(BattleResultUIController&, const quivel::RankMatchFinishDetail&);
    static RankMatchBattleResult* Of(const BattleResultUIController&);  // none: this battle has told nothing
    // A series that goes on shows nothing but itself.
    bool NeedsBattlePoints() const { return !IsPromoPrev || isSeriesOver_; }
    void ComeIn();                 // with the class; after a series only when that has been shown
    engine::Routine ShowResult();  // what has changed, one after the other
    void Fields(engine::Binder&) override;

private:
    template <class T>
    using Ref = engine::Ref<T>;
    // ---- points
    void ShowArea(float delay);
    void ShowWins();  // the streak
    void GetServerData(const quivel::RankMatchFinishDetail&);
    void ShowTexts();
    void SetRankExp(int gained);
    void SettingAddRankExpTextAnimation();
    void AddRankExpBonus();
    void ShowIcon(engine::Picture&, int rank) const;
    // ---- changes
    struct Change;
    static const Change Up, Down;
    engine::Routine RunMatchUI();
    engine::Routine RunChange(const Change&);
    engine::Routine RunTierUp();
    engine::Routine RunFailed();
    engine::Routine Tapped();

    BattleResultUIController* result_ = nullptr;  // it lies within that one
    quivel::AssetGroup icons_;
    quivel::RankInfo series_;  // of the rank before the battle: how many matches, how many of them to win
    quivel::UserRank::PromotionMatch played_;
    bool IsPromoPrev = false, IsPromoNow = false;  // this battle was one of a series; the next one is
    bool isSeriesOver_ = false, hasNext_ = false, isGrandMaster_ = false;
    int BeforeRankLv = 0, rank_ = 0;
    int basic_ = 0, RankExpBonus = 0, WinCount = 0;
    int _beforeRankExp = 0, afterRankExp_ = 0;
    std::int64_t shift_ = 0;  // of a master's points in the table
    int ownRank_ = 0;         // which he keeps whatever his points say
    int _rankLvPrev = 0;      // the highest one that the gauge has shown

    // ---- the layout
    Ref<engine::Widget> RankInfo, WinsObj;
    Ref<engine::Picture> RankIcon;
    Ref<quivel::UIGauge> RankGaugeBar;
    Ref<engine::Label> _formatLabel, RankExpTitle, RankExpLabel, RankExpAddLabel, RankExpNextTitle, RankExpNextLabel,
        RankExpBonusTitle, RankExpBonusLabel, RankExpBonusInfo, WinsCount, WinsCaption;
    Ref<engine::Widget> BlackBg, DivPanelBg;
    Ref<engine::Panel> PromoPanel;
    Ref<engine::Picture> DivRankIcon, PromoRankIcon;
    Ref<engine::Label> DivCaption, PromoTitle, TapLabel;
    Ref<quivel::BattleChartUI> PromoOrbs;
    Ref<engine::Button> BgBtn;  // above all, while a tap is waited for
};
}  // namespace battle
