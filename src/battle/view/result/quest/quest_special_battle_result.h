// The part of the result that counts quest points, kind by kind, towards the next reward.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "battle/view/result/battle_result_ui_controller.h"
#include "net/requests/quest/quest_tasks.h"

namespace battle {
// the layout "Prefab/UI/BattleResult/QuestSpecialBattleResultUI"
class QuestSpecialBattleResult : public engine::Component {
public:
    static QuestSpecialBattleResult& Make(BattleResultUIController&, const quivel::QuestFinishDetail&);
    static QuestSpecialBattleResult* Of(const BattleResultUIController&);  // none if this battle has no quest result
    void ComeIn();                                                         // slides in together with the class panel
    engine::Routine ShowPoints();                                          // counts all gained points
    void Fields(engine::Binder&) override;

private:
    template <class T>
    using Ref = engine::Ref<T>;
    struct Line {  // a line with a title and points
        std::string title;
        int points = 0;
    };
    struct Kind {  // points that are counted together
        std::vector<Line> lines;
        int points = 0;
    };
    static std::vector<Kind> KindsOf(const quivel::QuestFinishDetail&);
    void SetQuestPoint(int points, bool isLvUpCheck);
    void ShowWinBonus(const quivel::QuestFinishDetail&);
    void ShowLines(const Kind&);
    void HideLines();

    int basic_ = 0, points_ = 0, _questLvPrev = 0;  // points_: already counted
    std::vector<int> necessary_;
    std::vector<Kind> kinds_;

    // ---- the layout
    Ref<engine::Widget> _questPointInfo;
    Ref<quivel::UIGauge> _questPointGaugeBar;
    Ref<engine::Label> _questPointTitle, _questPointLabel, _questPointAddLabel, questPointNext_, _questPointRestLabel,
        _winBonusLabel;
    struct LineParts {
        Ref<engine::Widget> plate;
        Ref<engine::Label> title, points;
    };
    std::array<LineParts, 4> lines_;  // further lines are counted, but not shown
};
}  // namespace battle
