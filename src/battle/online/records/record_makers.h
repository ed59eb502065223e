// The classes and functions that record an operation for the opponent's client. FollowForRecords connects them to the
// battle's events.
#pragma once
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "battle/online/send/register_action.h"

namespace battle {
class OnlineBattle;

class HiddenFinds {  // hidden cards that skills found, for OnlineBattle::Unapproved
public:
    explicit HiddenFinds(OnlineBattle&);
    HiddenFinds(const HiddenFinds&) = delete;
    void OnStart(SkillBase&, const CardList& targets, const Happened&);
    void OnEnd(SkillBase&, const CardList& targets);

private:
    RegisterUnapproved Make(SkillBase&, BattleCardBase&, NetworkCardPlaceState from, NetworkCardPlaceState to,
                            int movement, bool withCardId);
    OnlineBattle& online_;
    std::unordered_map<const BattleCardBase*, std::vector<int>> alternatives_;  // of the target text, by card
    std::vector<int> metamorphoseIds_;  // the cards into which the running skill transformed its targets
    bool isDeckShort_ = false;
};

class BattleRecords {  // changes in the battle, whatever caused them
public:
    explicit BattleRecords(OnlineBattle&);
    BattleRecords(const BattleRecords&) = delete;

private:
    struct MoveDetails {
        bool isOpen = false, isFlood = false, hasGuard = false, isSpell = false;
        bool isNotCheck = false;  // recorded even if the card was in no zone, banished, fused or united before
    };
    void FollowCards();
    void FollowSides();
    void FollowForcedStates();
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
    int stacks_[2] = {};  // the last recorded stacks: enemy, player
};

class TargetRecords {  // conditions for cards that this client can't see
public:
    explicit TargetRecords(OnlineBattle& online) : online_(online) {}
    void OnStart(SkillBase&, const CardList& targets);
    void OnEnd(SkillBase&, const CardList& targets);
    void OnStop(SkillBase&, const CardList& targets);
    void OnStopEnd();

private:
    struct Pick {
        const BattleCardBase* card;
        std::optional<double> drawn;  // the random number drawn for this card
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
    bool isPaused_ = false;  // until the skill ends, everything is already recorded
};

// For cards that skills create (IBattleContext::CreateBattleCardWithGameObject).
void RecordToken(OnlineBattle&, const BattleCardBase&, const CardCreateInfo&, const IndexInfo&);
// Merges all cards that the skill created into one record: a choice among these cards.
void RecordChoice(OnlineBattle&, const SkillBase&);
// What single skills did.
void RecordSkill(OnlineBattle&, const SkillBase&, const CardList& targets);
void RecordSkillStop(OnlineBattle&, const SkillBase&, const CardList& targets);
void RecordFusion(OnlineBattle&, const BattleCardBase&, const CardList& ingredients);
void RecordExtract(OnlineBattle&, bool isSelf, const CardList&);       // cards from which a later text takes a value
void RecordSpecialWin(OnlineBattle&, const BattlePlayerBase& winner);  // only records it once
void RecordOpenCards(OnlineBattle&, const SkillBase&, const Happened&);

// For conditions and numbers that the opponent's client needs from the server, because it can't see the cards.
void RegisterSkillConditionChecks(OnlineBattle&, SkillBase&, const Happened&);
}  // namespace battle
