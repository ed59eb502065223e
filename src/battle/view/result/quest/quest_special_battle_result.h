// What a quest has brought: its points, counted kind by kind, on the way to the next reward. A part of the result's
// screen.
#pragma once
#include <string>
#include <vector>

#include "battle/view/result/battle_result_ui_controller.h"
#include "net/requests/quest/quest_tasks.h"

namespace battle {
class QuestSpecialBattleResult : public engine::Component {  // "Prefab/UI/BattleResult/QuestSpecialBattleResultUI"
public:
    static QuestSpecialBattleResult& Make(BattleResultUIController&, const quivel::QuestFinishDetail&);
    static QuestSpecialBattleResult* Of(const BattleResultUIController&);  // none: this battle has told nothing
    void ComeIn();                                                         // with the class
    engine::Routine ShowPoints();                                          // all that the battle has brought
    void Fields(engine::Binder&) override;

private:
    template <class T>
    using Ref = engine::Ref<T>;
    struct Line {  // a sentence that slides in, with its points
        std::string title;
        int points = 0;
    };
    struct Kind {  // of points, counted together
        std::vector<Line> lines;
        int points = 0;
    };
    static std::vector<Kind> KindsOf(const quivel::QuestFinishDetail&);
    void SetQuestPoint(int points, bool isLvUpCheck);
    void ShowWinBonus(const quivel::QuestFinishDetail&);
    void ShowLines(const Kind&);
    void HideLines();

    int basic_ = 0, points_ = 0, _questLvPrev = 0;  // points_: those that are counted already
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
    std::vector<LineParts> lines_;  // as many as the layout has
};
}  // namespace battle
