// Shows what a move would do before it is made. The move is played on a copy of the battle, and icons mark the affected
// cards. The game never enables this feature. Its icons are in notices/forecast_icons.h.
#pragma once
#include <functional>
#include <vector>

#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "battle/model/battle.h"
#include "battle/show/vfx_mgr.h"
#include "battle/view/notices/forecast_icons.h"

namespace battle {
class ShownBattle;

struct ForecastMark {
    Ptr<BattleCardBase> Card;  // the card of the real battle
    ForecastIcon Icon;
    int Damage = 0;
};
struct Forecast {
    std::vector<ForecastMark> Marks;
    bool IsRandom = false;  // the result depends on chance
};

class Prediction {
public:
    using Card = BattleCardBase;
    static inline bool _isFeatureEnabled = false;
    static bool IsEnabled();  // enabled, and the player wants to see it

    explicit Prediction(ShownBattle& battle) : battle_(battle) {}
    void Play(Card&);  // if the card needs targets, the forecast follows when the player aims at one
    void Evolve(Card&);
    // target: the last one that the player chooses, not yet in `chosen`
    void SkillSelect(Card& acting, const CardList& chosen, Card& target, bool isEvolve);
    void Attack(Card& attacker, Card& target);
    void TurnEnd();
    void Clear();
    void Update(float dt) { _vfxMgr.Update(dt); }
    void Dispose();

    // ---- forecasts without a screen; they don't change the battle
    using Move = std::function<Vfx(const BattleState& copy)>;
    static Forecast OfMove(const BattleState&, const Move&);  // marks certain results, and warns of random ones
    static Forecast OfAttack(const BattleState&, Card& attacker, Card& target);

private:
    void Show(const Forecast&);
    void ShowMove(const Move&);
    ShownBattle& battle_;
    VfxMgr _vfxMgr;  // its own queue, so that icons don't wait for the battle's effects
    bool isShown_ = false;
};
}  // namespace battle
