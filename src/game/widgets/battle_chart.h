// The battles of a run or a series, side by side: won, lost, the next one, and those to come.
//     chart->Show(5, {true, false});  // the third comes next
//     chart->SetResult(2, true);      // it has ended: its orb lights up
#pragma once
#include <string>
#include <vector>

#include "engine/ui/widget.h"

namespace quivel {
class BattleOrb : public engine::Component {
public:
    enum class eState { None, Won, Lost, Next };  // None: it is to come
    void ChangeState(eState);
    void LightUp();  // it has only just become what it is
    void SetTitleText(std::string_view text) { _titleLabel->text = text; }
    void SetInvalid(bool isInvalid);  // pale: it can't be played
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
    // hasNext: false when the run is over before all of them have been played.
    void Show(int count, const std::vector<bool>& results, bool hasNext = true);
    void SetResult(int battle, bool isWin);
    BattleOrb& Orb(int battle) const { return *orbs_.at(std::size_t(battle)); }  // from 0 on
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Sprite> m_line;  // they stand along it, from end to end
    engine::Ref<BattleOrb> m_matchOriginal;
    std::string titleId_ = "Common_0103";
    std::vector<engine::Ref<BattleOrb>> orbs_;
};
}  // namespace quivel
