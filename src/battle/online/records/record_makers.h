// Who makes which records of an operation. FollowForRecords asks them as the battle goes on.
#pragma once
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "battle/online/send/register_action.h"

namespace battle {
class OnlineBattle;

class HiddenFinds {  // OnlineBattle::Unapproved
public:
    explicit HiddenFinds(OnlineBattle&);
    HiddenFinds(const HiddenFinds&) = delete;
    void OnStart(SkillBase&, const CardList& targets, const Happened&);
    void OnEnd(SkillBase&, const CardList& targets);

private:
    RegisterUnapproved Make(SkillBase&, BattleCardBase&, NetworkCardPlaceState from, NetworkCardPlaceState to,
                            int movement, bool withCardId);
    OnlineBattle& online_;
    std::unordered_map<const BattleCardBase*, std::vector<int>> alternatives_;  // of its target, which each card is
    std::vector<int> metamorphoseIds_;  // into which the skill that runs has just turned its targets
    bool isDeckShort_ = false;
};

class BattleRecords {  // what changes in the battle, whoever does it: follows its events
public:
    explicit BattleRecords(OnlineBattle&);
    BattleRecords(const BattleRecords&) = delete;

private:
    struct MoveDetails {
        bool isOpen = false, isFlood = false, hasGuard = false, isSpell = false;
        bool isNotCheck = false;  // wherever it comes from
    };
    void FollowCards();
    void FollowSides();
    void FollowStates();
    RegisterActionBase* Add(OrderListParameter, bool isSelf, std::string_view key = {}, engine::Json value = {});
    void Move(BattleCardBase&, NetworkCardPlaceState from, NetworkCardPlaceState to, SkillBase*, const MoveDetails&);
    void Move(BattleCardBase& card, NetworkCardPlaceState from, NetworkCardPlaceState to, SkillBase* skill) {
        Move(card, from, to, skill, MoveDetails());
    }
    void ToCemetery(BattleCardBase&, CEMETERY_TYPE, bool isOpen, SkillBase*);
    void TurnInto(BattleCardBase&, int cardId, bool isChoice);
    void ChangeParameter(const BattlePlayerBase&, std::string_view name, int value);
    void Trigger(const BattlePlayerBase&, std::string_view name, engine::Json value);
    void CheckStacks(const BattlePlayerBase&);
    void CheckRevenge(const BattlePlayerBase&, int lifeBefore);
    NetworkCardPlaceState PlaceOf(const BattleCardBase&) const;
    OnlineBattle& online_;
    int stacks_[2] = {};  // as last told: enemy, player
};

class TargetRecords {  // whom skills have found among cards that this device doesn't see
public:
    explicit TargetRecords(OnlineBattle& online) : online_(online) {}
    void OnStart(SkillBase&, const CardList& targets);
    void OnEnd(SkillBase&, const CardList& targets);
    void OnStop(SkillBase&, const CardList& targets);
    void OnStopEnd();

private:
    struct Pick {
        const BattleCardBase* card;
        std::optional<double> drawn;  // for it
    };
    void RegisterPicks(SkillBase&, const std::vector<Pick>&, int others);
    void RegisterForm(SkillBase&, const std::string& group, int at);
    void RegisterFilter(SkillBase&, const CardList& targets, bool isStop);
    void RegisterValidate(SkillBase&, CardList);
    void RegisterScan(SkillBase&, const CardList& targets);
    void TraceLostDraw(const SkillBase&) const;
    void InsertScan(RegisterActionBase);
    void SetValidateData(engine::Json&, SkillBase&) const;
    OnlineBattle& online_;
    bool isStopped_ = false;  // until the skill ends, nothing more is recorded
};

// Skills make new cards, in IBattleContext::CreateBattleCardWithGameObject.
void RecordToken(OnlineBattle&, const BattleCardBase&, const CardCreateInfo&, const IndexInfo&);
// All that such a skill has made is one record: a form that was chosen among these.
void RecordChoice(OnlineBattle&, const SkillBase&);
// What single skills have done.
void RecordSkill(OnlineBattle&, const SkillBase&, const CardList& targets);
void RecordSkillStop(OnlineBattle&, const SkillBase&, const CardList& targets);
void RecordFusion(OnlineBattle&, const BattleCardBase&, const CardList& ingredients);
void RecordExtract(OnlineBattle&, bool isSelf, const CardList&);       // cards from which a later text takes a value
void RecordSpecialWin(OnlineBattle&, const BattlePlayerBase& winner);  // once
void RecordOpenCards(OnlineBattle&, const SkillBase&, const Happened&);

// What only the server can answer to the other device: whether a condition on hidden cards holds, and what they count.
void RegisterSkillConditionChecks(OnlineBattle&, SkillBase&, const Happened&);
}  // namespace battle
