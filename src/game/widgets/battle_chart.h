// The battles of a run or series in a row: won, lost, next, and later ones.
//     chart->Show(5, {true, false});  // the third battle is next
//     chart->SetResult(2, true);      // the third battle was won; its orb lights up
#pragma once
#include <string>
#include <vector>

#include "engine/ui/widget.h"

namespace quivel {
class BattleOrb : public engine::Component {
public:
    enum class eState { None, Won, Lost, Next };  // None: a later battle
    void ChangeState(eState);
    void LightUp();  // for a result that is new
    void SetTitleText(std::string_view text) { _titleLabel->text = text; }
    void SetInvalid(bool isInvalid);  // pale, because it can't be played
    eState State() const { return _state; }
    void Fields(engine::Binder&) override;

private:
    eState _state = eState::None;
    engine::Ref<engine::Sprite> _stateIcon, _glow;
    engine::Ref<engine::GameObject> _nextBattleMark;
    engine::Ref<engine::Label> _titleLabel, _resultLabel;
};

class BattleChartUI : public engine::Component {  // "UI/layoutParts/BattleChart"
public:
    // hasNext: false if the run ended early.
    void Show(int count, const std::vector<bool>& results, bool hasNext = true);
    void SetResult(int battle, bool isWin);
    BattleOrb& Orb(int battle) const { return *orbs_.at(std::size_t(battle)); }  // from 0
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Sprite> m_line;  // the orbs are spread along this line
    engine::Ref<BattleOrb> m_matchOriginal;
    std::string titleId_ = "Common_0103";
    std::vector<engine::Ref<BattleOrb>> orbs_;
};
}  // namespace quivel
