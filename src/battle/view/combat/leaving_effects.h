// Cards that are destroyed, banished or discarded, and leaders that are destroyed.
#pragma once
#include <string>

#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
struct DeathTypeInformation;

struct LeavingEffects {
    static Vfx DestroyInPlay(BattleCardView&, const DeathTypeInformation&);
    static Vfx DestroyHand(BattleCardView&, const DeathTypeInformation&);
    static Vfx DestroyActionCard(BattleCardView&);    // a spell after it was played
    static Vfx DestroyOverflowCard(BattleCardView&);  // there was no free place for it
    static Vfx Banish(BattleCardView&, const DeathTypeInformation&);
    static Vfx BanishHand(BattleCardView&, const DeathTypeInformation&);
    static Vfx DestroyLeader(BattleCardView&, bool isRetire);

    struct FileNamePair {
        std::string ObjectFileName, SeFileName;
    };
    static FileNamePair GetDestroyEffectFileNames(const DeathTypeInformation&, const BattleCardView&);
};
}  // namespace battle
