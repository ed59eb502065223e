// The queue of triggered skills of one battle step, and how an event becomes an entry of it.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "battle/model/vfx_creators.h"
#include "battle/skill/run/checker_option.h"
#include "battle/skill/run/skill_base.h"

namespace battle {
struct ProcessInfo {
    BattleCardBase* OwnerCard;
    std::shared_ptr<Happened> CheckerOption;
    std::vector<SkillBase*> ActiveSkills;  // chosen when the entry is made: a skill may leave its card meanwhile
    SkillCollectionBase* SkillCollection = nullptr;  // none: one skill by itself
    bool IsResidentStop = false, NeedOwnerDeadCheck = false;
    std::optional<bool> WasResidentStarted = {};  // of a lasting skill, which was marked when the entry was made
    bool IsContainDeckSkill() const;
};

class SkillProcessor {
public:
    explicit SkillProcessor(Battle& battle) : battle(battle) {}
    SkillProcessor(const SkillProcessor&) = delete;
    ~SkillProcessor() { Drop(); }  // a queue may be filled only to be dropped
    void Register(std::optional<ProcessInfo>, bool ignoreOwnerDeadCheck = false);
    void InsertRegister(std::vector<ProcessInfo>, bool ignoreOwnerDeadCheck = false);  // ahead of all that wait
    // Runs all, and what they add. `self` is the side whose step it is. Immediate: inside another run.
    Vfx Process(BattlePlayerBase& self, bool isImmediate = false);
    std::vector<SkillBase*> GetDeckSkils() const;  // those that wait and act from the deck
    bool Step();                                   // false: the chain of this move is endless and ends here
    // Its life was raised, and the raise has ended: it dies when the queue goes on, unless it has recovered by then.
    void CheckDeath(BattleCardBase& card) { weakened_.push_back(&card); }

    Battle& battle;
    std::vector<SkillBase*> ProcessSkillList;               // started so far
    std::vector<std::function<Vfx()>> OnSkillProcedureEnd;  // closures are fine here: the queue dies with the move
    std::vector<SideLogLine>
        OnSkillStart;  // lines of the entry that runs: they come with the first thing that it shows

private:
    Vfx ProcessOneSkill(ProcessInfo&, BattlePlayerBase& self);
    void OrderDeckSkills(const BattlePlayerBase& self);
    void Drop();  // what waits never runs: lasting skills are as they were
    Vfx DestroyWeakened();
    std::vector<BattleCardBase*> weakened_;
    std::vector<ProcessInfo> queue_;
    std::size_t next_ = 0;
    bool m_needOwnerDeadCheck = false;
};

// ---- entries (process_entries.cpp)
// CreateWhenBanishInfo and its sixty siblings are this with their timing and event:
//     queue.Register(CreateProcessInfo(card, {Timing::OnWhenBanish}, event), true);
// None if no skill of the card answers and may start now.
std::optional<ProcessInfo> CreateProcessInfo(BattleCardBase&, const TimingMask&, const Happened& = NothingHappened,
                                             bool isCheckPreviousSkill = false);
std::optional<ProcessInfo> CreateProcessInfo(SkillBase&, const TimingMask&, const Happened&);
// Lasting skills start when their condition comes true and stop when it fails; others start as "when summoned".
void CreateAndRegisterResidentProcessInfo(BattleCardBase&, const TimingMask&, SkillProcessor&,
                                          const Happened& = NothingHappened);
Vfx RegisterAndProcessWhenChangeInplayImmediateInfo(BattleCardBase&);  // a queue of its own, run at once

// The few with rules of their own.
std::optional<ProcessInfo> CreateWhenPlayInfo(BattleCardBase&, const Happened&);
std::pair<Vfx, std::optional<ProcessInfo>> CreateWhenDestroyInfo(BattleCardBase&, SkillProcessor&);
std::optional<ProcessInfo> CreateBeforeFightInfo(SkillBase&, BattleCardBase& attacker, BattleCardBase& target);
std::optional<ProcessInfo> CreateAfterFightInfo(SkillBase&, BattleCardBase& attacker, BattleCardBase& target);
std::optional<ProcessInfo> CreateWhenSpellChargeInfo(BattleCardBase&, int addChargeCount);
void CreateAndRegisterWhenChangeInplayInfo(BattleCardBase&, const CardList* summonCards, SkillProcessor&,
                                           bool isSummonCheck, const TimingMask& more = {},
                                           const Happened& = NothingHappened);
void CreateAndRegisterWhenChangeInplaySelfhandInfo(BattleCardBase&, const CardList& drawCards, SkillProcessor&);

// The cards of these zones that answer one of the timings, in the order in which they act: the side on turn first,
// hands, then leaders and play, then decks. Without timings all cards.
CardList GetCardsOrderBySkillActivation(BattlePlayerBase&, const TimingMask&, const ZoneMask& = Everywhere,
                                        bool containsClass = true);
// All entries of one event for these cards: most triggers are a line of it.
void StartSkills(const CardList& listeners, const TimingMask&, const Happened&, SkillProcessor&);

// ---- the skills of one entry, one after the other (process_start.cpp)
Vfx CallStart(ProcessInfo&, SkillProcessor&);
// The last words that the leader repeats for a card of this kind.
std::vector<SkillBase*> GetRepeatSkillsWithTiming(const BattleCardBase& owner, const std::vector<SkillBase*>& active);
std::vector<SkillBase*> GetRepeatableWhenPlaySkill(const BattleCardBase& owner, const std::vector<SkillBase*>& active,
                                                   bool isInvokeCheck);
Vfx AllStopRepeatSkill(const BattleCardBase& owner, bool reservation, SkillProcessor&, bool isProcess);
}  // namespace battle
