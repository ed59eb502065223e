// A series of matches: an orb for each, won, lost or still to come, and a marker around the next one.
//     chart->MatchCount = 5;
//     chart->Create();
//     chart->SetMatch(0, BattleChartUI::eRESULT::WIN);
//     chart->SetCurrent(1);
#pragma once
#include <vector>

#include "engine/ui/widget.h"

namespace quivel {
class BattleChartUI : public engine::Component {
public:
    enum class eRESULT { EMPTY, WIN, LOSE };
    int MatchCount = 3;
    void Create();  // anew, so that MatchCount counts
    void SetMatch(int matchNum, eRESULT);
    void SetCurrent(int matchNum);  // from this one on nothing has been played
    void Fields(engine::Binder&) override;

private:
    struct Match {
        engine::Ref<engine::GameObject> Parent;
        engine::Ref<engine::Sprite> Orb;
        engine::Ref<engine::Label> WinLabel, LoseLabel;
    };
    engine::Ref<engine::GameObject> m_matchOriginal, m_selecterOriginal;
    engine::Ref<engine::Label> number, winLabel, loseLabel;  // of the original
    engine::Ref<engine::Sprite> orb, m_line;
    std::vector<Match> m_matchArray;
};
}  // namespace quivel
