// Shows what a move would do before it is made: it is played on copies of the battle, and small icons mark the cards
// that would fall. Nothing in the game switches it on. Bodies: prediction.cpp; its icons: notices/forecast_icons.h.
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
    Ptr<BattleCardBase> Card;  // of the real battle
    ForecastIcon Icon;
    int Damage = 0;
};
struct Forecast {
    std::vector<ForecastMark> Marks;
    bool IsRandom = false;  // chance decides whom something hits
};

class Prediction {
public:
    using Card = BattleCardBase;
    static inline bool _isFeatureEnabled = false;
    static bool IsEnabled();  // and the player wants it

    explicit Prediction(ShownBattle& battle) : battle_(battle) {}
    void Play(Card&);  // what asks for targets is shown once one is aimed at
    void Evolve(Card&);
    void SkillSelect(Card& acting, const CardList& chosen, Card& target,
                     bool isEvolve);  // the last one that it asks for
    void Attack(Card& attacker, Card& target);
    void TurnEnd();
    void Clear();
    void Update(float dt) { _vfxMgr.Update(dt); }
    void Dispose();

    // ---- without a screen. The battle stays as it is.
    using Move = std::function<Vfx(const BattleState& copy)>;
    static Forecast OfMove(const BattleState&, const Move&);  // what is sure; warnings for what may happen besides
    static Forecast OfAttack(const BattleState&, Card& attacker, Card& target);

private:
    void Show(const Forecast&);
    void ShowMove(const Move&);
    ShownBattle& battle_;
    VfxMgr _vfxMgr;  // its own: icons don't wait for the battle's effects
    bool isShown_ = false;
};
}  // namespace battle
