/*
 * Shows a series of battles as orbs along a line and updates them as results come in. Show
 * discards the old row, clones the template for each battle and sets its title and state.
 * SetResult then changes and animates a single orb, so Show must first have made one for that
 * index; otherwise the at() in Orb throws.
 */
#include "game/widgets/battle_chart.h"

#include "engine/tween/tween.h"
#include "framework/util/system_text.h"

namespace quivel {
using engine::Vec3;
namespace tween = engine::tween;

void BattleOrb::ChangeState(eState state) {
    struct Look {
        const char *icon, *result;
        float size;
        engine::Color color;
    };
    static constexpr engine::Color gold{1, 0.88f, 0.6f}, blue{0.62f, 0.68f, 0.95f};
    // The rows follow the order of eState, whose value is the index, so a new state needs a row at
    // the same place.
    static const Look looks[] = {{"orb_empty", "", 0.42f, {}},
                                 {"orb_win", "Battle_Orb_Win", 1, gold},
                                 {"orb_lose", "Battle_Orb_Lose", 1, blue},
                                 {"orb_empty", "Battle_Orb_Next", 1, gold}};
    // The index expression also stores the new state, which State() returns.
    auto const& look = looks[int(_state = state)];
    _stateIcon->spriteName = look.icon;
    _stateIcon->gameObject().SetLocalScale(Vec3(look.size));
    _resultLabel->text = SystemText::Current().Get(look.result);
    _resultLabel->color = look.color;
    _titleLabel->alpha = state == eState::None ? 0.6f : 1;
    _glow->gameObject().SetActive(state == eState::Won);
    _nextBattleMark->SetActive(state == eState::Next);
}
void BattleOrb::LightUp() {
    // Both tweens start at the given values and end at the present ones, so ChangeState must run
    // first: a won orb shrinks from 1.7 to 1.
    tween::ScaleFrom(_stateIcon->gameObject(), {.vector = Vec3(1.7f), .time = 0.5f});
    tween::MoveFrom(
        _resultLabel->gameObject(),
        {.vector = _resultLabel->gameObject().LocalPosition() - Vec3(0, 10, 0), .time = 0.5f, .isLocal = true});
}
void BattleOrb::SetInvalid(bool isInvalid) { _stateIcon->alpha = isInvalid ? 0.35f : 1; }
void BattleOrb::Fields(engine::Binder& b) {
    b("orbIcon", _stateIcon), b("orbGlow", _glow), b("orbNext", _nextBattleMark);
    b("orbTitle", _titleLabel), b("orbResult", _resultLabel);
}

void BattleChartUI::Show(int count, const std::vector<bool>& results, bool hasNext) {
    // The exchange empties the member before the old objects are destroyed, so orbs_ keeps no
    // references to them.
    for (auto const& old : std::exchange(orbs_, {})) old->gameObject().Destroy();
    auto const start = m_line->gameObject().LocalPosition() - Vec3(float(m_line->width) / 2, 0, 0);
    float const step = count > 1 ? float(m_line->width) / float(count - 1) : 0;
    int const played = int(results.size());
    for (int i = 0; i < count; ++i) {
        auto& object = engine::AddChild(gameObject(), m_matchOriginal->gameObject());
        object.SetActive(true);
        object.SetLocalPosition(start + Vec3(step * float(i), 0, 0));
        auto& orb = object.NeedComponent<BattleOrb>();
        orb.SetTitleText(SystemText::Current().Get(titleId_, {i + 1}));
        // With count 5 and results {true, false} the states are Won, Lost, Next, None, None.
        // Without hasNext the third is None too, and results beyond count are ignored.
        orb.ChangeState(i < played ? (results[std::size_t(i)] ? BattleOrb::eState::Won : BattleOrb::eState::Lost)
                        : i == played && hasNext ? BattleOrb::eState::Next
                                                 : BattleOrb::eState::None);
        orbs_.emplace_back(orb);
    }
}
void BattleChartUI::SetResult(int battle, bool isWin) {
    auto& orb = Orb(battle);
    orb.ChangeState(isWin ? BattleOrb::eState::Won : BattleOrb::eState::Lost);
    orb.LightUp();
}
void BattleChartUI::Fields(engine::Binder& b) {
    b("chartLine", m_line), b.Template("orb", m_matchOriginal), b("titleId", titleId_);
}
}  // namespace quivel
