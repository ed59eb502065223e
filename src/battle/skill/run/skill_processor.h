// The queue of triggered skills, and how events become its entries.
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
    std::vector<SkillBase*> ActiveSkills;            // stored, because a skill may leave its card before it runs
    SkillCollectionBase* SkillCollection = nullptr;  // null: a single skill
    bool IsResidentStop = false, NeedOwnerDeadCheck = false;
    std::optional<bool> WasResidentStarted = {};  // for a lasting skill: whether it was active before this entry
    bool IsContainDeckSkill() const;
};

class SkillProcessor {
public:
    explicit SkillProcessor(Battle& battle) : battle(battle) {}
    SkillProcessor(const SkillProcessor&) = delete;
    ~SkillProcessor() { Drop(); }  // entries may be left over
    void Register(std::optional<ProcessInfo>, bool ignoreOwnerDeadCheck = false);
    void InsertRegister(std::vector<ProcessInfo>, bool ignoreOwnerDeadCheck = false);  // ahead of all others
    // Runs all entries, and those that they add. `self` is the side whose move it is. isImmediate: called while another
    // queue runs.
    Vfx Process(BattlePlayerBase& self, bool isImmediate = false);
    std::vector<SkillBase*> GetDeckSkils() const;  // waiting skills that run from the deck
    bool Step();                                   // false: the chain is endless and ends here
    // Call it when a card loses extra life. The card dies before the next entry if its life is still 0.
    void CheckDeath(BattleCardBase& card) { weakened_.push_back(&card); }

    Battle& battle;
    std::vector<SkillBase*> ProcessSkillList;               // started so far
    std::vector<std::function<Vfx()>> OnSkillProcedureEnd;  // not copied with the battle, so closures are fine
    std::vector<SideLogLine> OnSkillStart;  // lines for the side log, shown with the entry's first effect

private:
    Vfx ProcessOneSkill(ProcessInfo&, BattlePlayerBase& self);
    void OrderDeckSkills(const BattlePlayerBase& self);
    void Drop();  // removes waiting entries and resets their lasting skills
    Vfx DestroyWeakened();
    std::vector<BattleCardBase*> weakened_;
    std::vector<ProcessInfo> queue_;
    std::size_t next_ = 0;
    bool m_needOwnerDeadCheck = false;
};

// ---- queue entries (process_entries.cpp)
// For example:
//     queue.Register(CreateProcessInfo(card, {Timing::OnWhenBanish}, event), true);
// Returns nothing if no skill of the card reacts and can start.
std::optional<ProcessInfo> CreateProcessInfo(BattleCardBase&, const TimingMask&, const Happened& = NothingHappened,
                                             bool isCheckPreviousSkill = false);
std::optional<ProcessInfo> CreateProcessInfo(SkillBase&, const TimingMask&, const Happened&);
// Starts lasting skills whose condition became true, and stops those whose condition became false. Other skills start
// as if their card had just been summoned.
void CreateAndRegisterResidentProcessInfo(BattleCardBase&, const TimingMask&, SkillProcessor&,
                                          const Happened& = NothingHappened);
Vfx RegisterAndProcessWhenChangeInplayImmediateInfo(BattleCardBase&);  // runs at once, in its own queue

// Events that need more than CreateProcessInfo.
std::optional<ProcessInfo> CreateWhenPlayInfo(BattleCardBase&, const Happened&);
std::pair<Vfx, std::optional<ProcessInfo>> CreateWhenDestroyInfo(BattleCardBase&, SkillProcessor&);
std::optional<ProcessInfo> CreateBeforeFightInfo(SkillBase&, BattleCardBase& attacker, BattleCardBase& target);
std::optional<ProcessInfo> CreateAfterFightInfo(SkillBase&, BattleCardBase& attacker, BattleCardBase& target);
std::optional<ProcessInfo> CreateWhenSpellChargeInfo(BattleCardBase&, int addChargeCount);
void CreateAndRegisterWhenChangeInplayInfo(BattleCardBase&, const CardList* summonCards, SkillProcessor&,
                                           bool isSummonCheck, const TimingMask& more = {},
                                           const Happened& = NothingHappened);
void CreateAndRegisterWhenChangeInplaySelfhandInfo(BattleCardBase&, const CardList& drawCards, SkillProcessor&);

// Finds the cards in these zones that react to an event, in the order in which they act: hands, then leaders and
// boards, then decks; in each zone, the side on turn first. Without timings, returns all cards.
CardList GetCardsOrderBySkillActivation(BattlePlayerBase&, const TimingMask&, const ZoneMask& = Everywhere,
                                        bool containsClass = true);
// Queues the skills of these cards for one event.
void StartSkills(const CardList& listeners, const TimingMask&, const Happened&, SkillProcessor&);

// ---- running the skills of one entry (process_start.cpp)
Vfx CallStart(ProcessInfo&, SkillProcessor&);
// ---- repeated skills (process_entries.cpp)
// The Last Words of this card that its leader repeats.
std::vector<SkillBase*> GetRepeatSkillsWithTiming(const BattleCardBase& owner, const std::vector<SkillBase*>& active);
std::vector<SkillBase*> GetRepeatableWhenPlaySkill(const BattleCardBase& owner, const std::vector<SkillBase*>& active,
                                                   bool isInvokeCheck);
Vfx AllStopRepeatSkill(const BattleCardBase& owner, bool reservation, SkillProcessor&, bool isProcess);
}  // namespace battle
