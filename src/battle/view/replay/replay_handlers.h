// What each kind of record does in a replay: one function for each entry of replay_operations.inc. It changes the
// battle at once, without rules or skills, and returns the effects. If a card is missing, it throws or skips it. Both
// are logged, and the replay continues. The functions are implemented in the replayed_….cpp files, by topic.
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

struct Record {  // a record, and the cards that it names
    NewReplayBattleMgr& Replay;
    const ReplayReceiveData& Data;

    battle::Battle& Battle() const { return Replay.GetBattle(); }
    BattlePlayerBase& Side() const { return Replay.SideOf(Data.isSelf); }
    Card& Find(bool isSelf, int index) const;  // throws if there is no such card
    Card& Owner() const;                       // the card whose skill it was, or the side's leader
    // The named cards. Missing ones are logged, and none takes their place.
    std::vector<Card*> Named(const Names&) const;
    CardList Cards(const Names&) const;
    CardList Targets() const { return Cards(Data.CardNameList); }
    template <class Do>
    void EachTarget(Do&& act) const {  // act(card, index in the record's lists)
        auto const cards = Named(Data.CardNameList);
        for (std::size_t i = 0; i < cards.size(); ++i)
            if (cards[i]) act(*cards[i], i);
    }

    // ---- common ends of handlers
    Vfx Effect(const CardList& targets) const;  // the effect of the skill
    Vfx ShowSkills() const;                     // skills that have acted, in the side log
    Vfx Leave() const;                          // all cards that are destroyed, banished or returned by this record
    Vfx Summon(SummonInfo, bool isGetoff = false) const;
};

// The parts of a skill that its effects need. It must not outlive its record.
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

// ---- cards that move
Vfx Destroy(Card&, DestroyType);
Vfx Banish(Card&, bool isReturn = false);
// Turns a hidden card into this one, with these values.
void Reveal(NewReplayBattleMgr&, Card&, const CardInfo&);
Vfx ShowSkillsOf(NewReplayBattleMgr&, const std::vector<SideLogSkillInfo>&);

#define OPERATION(name) Vfx name(const Record&);
#include "battle/record/replay_operations.inc"
#undef OPERATION
}  // namespace battle::replayed
