// The part of the result that shows points, promotion series and rank after a ranked battle. Points are implemented in
// rank_match_battle_result.cpp, series and new ranks in rank_changes.cpp.
#pragma once
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/result/rank/rank_place.h"
#include "game/widgets/battle_chart.h"
#include "masterdata/player_records.h"
#include "net/requests/battle/match_finish.h"

namespace battle {
class RankMatchBattleResult : public engine::Component {  // the layout "Prefab/UI/BattleResult/RankMatchBattleResultUI"
public:
    static RankMatchBattleResult& Make(BattleResultUIController&, const quivel::RankMatchFinishDetail&);
    static RankMatchBattleResult* Of(const BattleResultUIController&);  // none if this battle has no ranked result
    // During a promotion series only the series is shown, not the points.
    bool NeedsBattlePoints() const { return !IsPromoPrev || isSeriesOver_; }
    void ComeIn();                 // slides in with the class panel, or after the matches of a series were shown
    engine::Routine ShowResult();  // shows all changes, one after the other
    void Fields(engine::Binder&) override;

private:
    template <class T>
    using Ref = engine::Ref<T>;
    // ---- points
    void ShowArea(float delay);
    void ShowWins();  // number of wins in a row
    void GetServerData(const quivel::RankMatchFinishDetail&);
    void ShowTexts();
    void SetRankExp(int gained);
    void SettingAddRankExpTextAnimation();
    void AddRankExpBonus();
    void ShowIcon(engine::Picture&, int rank) const;
    // ---- changes
    struct Change;
    struct Window {  // shows a change
        Ref<engine::Widget> back, caption;
        Ref<engine::Picture> icon;
        Ref<engine::Label> text, name;  // what has happened; the rank's name
    };
    static const Change Up, Down;
    engine::Routine RunMatchUI();
    engine::Routine RunChange(bool isUp);
    engine::Routine RunTierUp();
    engine::Routine RunFailed();
    engine::Routine Tapped();
    void MakeTheatre();
    void Open(const Window&, std::string_view text);
    void Close(const Window&);
    void BringRank(const Window&, int rank);

    BattleResultUIController* result_ = nullptr;  // the parent
    quivel::AssetGroup icons_;
    quivel::RankInfo series_;  // the series of the previous rank: number of matches, and wins needed
    quivel::UserRank::PromotionMatch played_;
    bool IsPromoPrev = false, IsPromoNow = false;  // whether this battle, and whether the next one, is part of a series
    bool isSeriesOver_ = false, hasNext_ = false, isGrandMaster_ = false;
    int BeforeRankLv = 0, rank_ = 0;
    int basic_ = 0, RankExpBonus = 0, WinCount = 0;
    int _beforeRankExp = 0, afterRankExp_ = 0;
    std::int64_t shift_ = 0;  // offset of a master's points in the table of ranks
    int ownRank_ = 0;         // a rank that the player keeps, whatever the points say
    int _rankLvPrev = 0;      // the highest rank that the gauge has reached

    // ---- the layout
    Ref<engine::Widget> RankInfo, WinsObj;
    Ref<engine::Picture> RankIcon;
    Ref<quivel::UIGauge> RankGaugeBar;
    Ref<engine::Label> _formatLabel, RankExpTitle, RankExpLabel, RankExpAddLabel, RankExpNextTitle, RankExpNextLabel,
        RankExpBonusTitle, RankExpBonusLabel, RankExpBonusInfo, WinsCount, WinsCaption;
    Window band_;     // for a lower rank
    Window theatre_;  // for a higher one; made when it is needed, because its pictures are large
    Ref<engine::Widget> BlackBg;
    Ref<engine::Picture> RankUpSun, RankUpOldIcon;  // in the theatre: behind the emblem; the emblem that falls
    Ref<engine::Panel> PromoPanel;
    Ref<engine::Picture> PromoRankIcon;
    Ref<engine::Label> PromoTitle, TapLabel;
    Ref<quivel::BattleChartUI> PromoOrbs;
    Ref<engine::Button> BgBtn;  // covers everything while waiting for a tap
};
}  // namespace battle
