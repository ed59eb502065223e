// What each recorded thing does when it is played back: a function for every kind of replay_operations.inc. It changes
// the battle at once, asks no rule and runs no skill, and answers what shows it. Whatever it can't find it throws or
// passes over with a line in the log; the replay goes on. Bodies, by subject:
// replayed_turns.cpp, replayed_cards.cpp, replayed_forms.cpp, replayed_fights.cpp, replayed_values.cpp,
// replayed_choices.cpp, replayed_effects.cpp, replayed_panels.cpp, replayed_ends.cpp.
#pragma once
#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/replay/replay_battle.h"

namespace battle::replayed {
using Card = BattleCardBase;
using Side = BattlePlayerBase;

template <class T>
T At(const std::vector<T>& list, std::size_t at, T none = {}) {
    return at < list.size() ? list[at] : none;
}

struct Record {  // one of them, and the cards that it names
    NewReplayBattleMgr& Replay;
    const ReplayReceiveData& Data;

    battle::Battle& Battle() const { return Replay.GetBattle(); }
    BattlePlayerBase& Side() const { return Replay.SideOf(Data.isSelf); }
    Card& Find(bool isSelf, int index) const;  // throws
    Card& Owner() const;                       // whose skill it was; else the side's leader
    // Those that it names. One that is missing costs a line in the log; none stands in its place.
    std::vector<Card*> Named(const Names&) const;
    CardList Cards(const Names&) const;
    CardList Targets() const { return Cards(Data.CardNameList); }
    template <class Do>
    void EachTarget(Do&& act) const {  // (card, its place in the lists beside the names)
        auto const cards = Named(Data.CardNameList);
        for (std::size_t i = 0; i < cards.size(); ++i)
            if (cards[i]) act(*cards[i], i);
    }

    // ---- what many of them end with
    Vfx Effect(const CardList& targets) const;  // of the skill
    Vfx ShowSkills() const;                     // that have acted, beside the table
    Vfx Leave() const;                          // all cards that fell with it, each in its way
    Vfx Summon(SummonInfo, bool isGetoff = false) const;
};

// A skill as far as its effects need one: whose it is and how it looked. It lives no longer than its record.
class ShownSkill {
public:
    explicit ShownSkill(const Record&);
    const SkillBase& operator*() const { return *skill_; }
    const SkillBase* operator->() const { return skill_; }

private:
    SkillPresentation looks_;
    SkillBase* skill_;
};
inline Vfx Whole(VfxWithLoading shown) {
    Sequence all = std::move(shown.loading);
    all.Add(std::move(shown.main));
    return all;
}

// ---- cards on their way
Vfx Destroy(Card&, DestroyType);
Vfx Banish(Card&, bool isReturn = false);
// A hidden card turns out to be this one, with these values.
void Reveal(NewReplayBattleMgr&, Card&, const CardInfo&);
Vfx ShowSkillsOf(NewReplayBattleMgr&, const std::vector<SideLogSkillInfo>&);

#define OPERATION(name) Vfx name(const Record&);
#include "battle/record/replay_operations.inc"
#undef OPERATION
}  // namespace battle::replayed
