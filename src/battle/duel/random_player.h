// Plays by chance, but by the rules. Its choices come from a generator of its own, beside the battle's.
#pragma once
#include <cstdint>
#include <vector>

#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"

namespace battle {
class Chance {
public:
    explicit Chance(std::uint64_t seed) : state_(seed * 2 + 1) {}
    int Below(int count) {
        state_ = state_ * 6364136223846793005u + 1442695040888963407u;
        return int((state_ >> 33) % std::uint64_t(count));
    }

private:
    std::uint64_t state_;
};

struct Move {
    enum Kind : std::uint8_t { Play, Attack, Evolve, Fuse } What;
    BattleCardBase* Card;
    BattleCardBase* Target = nullptr;  // of an attack
};
std::vector<Move> LegalMoves(BattlePlayerBase&);

struct Choice {
    CardList Selected;
    std::vector<int> Ids;
};
Choice ChooseTargets(BattleCardBase&, bool isEvolve, Chance&);
CardList ChooseIngredients(const BattleCardBase&, Chance&);  // of a fusion
Choice Choose(const Move&, Chance&);
Vfx Begin(const Move&, const Choice&);
// One more move, or the end of the turn. The model has changed when they return; Begin… answer what shows it.
Vfx Begin(const Move&, Chance&);
Vfx BeginNext(Battle&, Chance&);
inline void Make(const Move& move, Chance& chance) { PlayToEnd(Begin(move, chance)); }
inline void PlayOn(Battle& battle, Chance& chance) { PlayToEnd(BeginNext(battle, chance)); }
}  // namespace battle
