// Who decides in an online battle. What the other client's skills do with hidden cards is known only from the server's
// last message. The network protocol keeps the message here and marks the skills that must ask it.
#pragma once
#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "battle/model/battle_context.h"
#include "battle/model/battle_types.h"
#include "battle/online/receive/receive_data.h"

namespace battle {
class NetworkExecutionInfoCreator : public ExecutionInfoCreatorBase {
public:
    explicit NetworkExecutionInfoCreator(Battle& battle) : battle_(battle) {}

    ReceiveData receiveData;

    // ---- what the set-up of an online battle notes of a skill
    enum class Mark : std::uint8_t {
        ValidateSkillCheck,          // runs if the server names it among the valid ones
        PlaySkill,                   // runs
        NotPlaySkill,                // does not
        ReceiveSkillConditionCheck,  // the server has worked out its condition
        UnapprovedSkill,             // acts on cards that the server names
        AllHandCardTarget,
        AllDeckCardTarget,
        CheckOppoActionData,  // needs the targets that the other player has chosen
        NotCheckBuriaRiteCondition,
        NotNetwrokConditionCheck,  // as the rules say after all
        Count
    };
    std::function<void(const SkillBase&)> SetUpSkill;  // asked before a skill's marks are read for the first time
    void SetUpAgain(const BattleCardBase&);            // a message tells more of it
    void Set(const SkillBase& skill, Mark mark, bool isSet = true);
    bool Has(const SkillBase& skill, Mark mark) const;
    void AddSkillMovementNum(const SkillBase& skill) { ++notes_[&skill].movementNum; }
    void ClearSkillMovementNum(const SkillBase& skill) { notes_[&skill].movementNum = 0; }
    void ClearSkillMovementNums() {
        for (auto& [skill, notes] : notes_) notes.movementNum = 0;
    }
    int GetSkillMovementNum(const SkillBase&) const;

    // ---- the skill of the move that has ended the battle; -1: none yet
    int LethalPublishedActiveSkillCount = -1, LethalMovementCount = -1;

    // ---- how peers name a skill
    int GetPublishSkillCount(const SkillBase&) const;
    static int GetSkillIndex(const SkillBase&);
    SkillBase* FindPublished(int count) const;  // none: no skill has that number

    // ---- what the message says
    bool IsUnapprovedSkill(const SkillBase&) const;
    bool IsContainUnapprovedSkill(const SkillBase&) const;
    CardList CalculationUnapprovedCardList(const SkillBase&);  // each card goes to one skill
    std::vector<int> UnapprovedCards() const;                  // for IBattleContext, like the next
    bool HasLeftDeck(const BattleCardBase&, bool isForOneCopy, bool isByDraw) const;
    bool HasLeftDeck(const SkillBase&, const BattleCardBase&) const override;
    int RevealedCardId(const BattlePlayerBase&, int cardId) const override;
    bool IsToldAsInvoked(const SkillBase&) const override;
    std::optional<std::vector<int>> MetamorphoseIdList(const SkillBase&) const override;
    int GetExpectCount(int publishedActiveSkillCount);  // what such a skill has found; each answer once. -1: none
    std::vector<double> DrawnForPeer;                   // for the skill that runs: a number for each card
    std::vector<CardDataModel> NotReplaceCardList;      // known, but not here yet
    std::optional<CardDataModel> GetAndRemoveNotReplaceCard(int index, bool isPlayer);  // it is being made

    // ---- the questions
    bool IsSkipTargetAiSelect(const SkillBase&) const override { return false; }
    bool CheckCondition(SkillBase&, const SkillConditionCheckerOption&, bool isPrePlay,
                        const ConditionLeaveOut&) override;
    bool CheckScanCondition(SkillBase&, const SkillConditionCheckerOption&, bool isPrePlay) override;
    std::optional<bool> CheckPreprocessCondition(SkillBase&, const PreprocessDeclaration&,
                                                 bool PreexecutionCheck) override;
    CardList GetSelectableCards(SkillBase&, const SkillConditionCheckerOption&, bool isSkipForceSelect,
                                const CardList& selectedCards) override;
    CardList CalcApplyTargets(SkillBase&, const SkillConditionCheckerOption&, bool isCheckInHand) override;
    FixedTargets FixedSkillApplyTarget(SkillBase&, const SkillConditionCheckerOption&) override;
    void AddPublishedSkillList(SkillBase& skill) override { publishedSkills_.push_back(&skill); }
    void RecordLethal(SkillBase&) override;

private:
    struct Notes {
        EnumSet<Mark> marks;
        bool isSetUp = false;
        int movementNum = 0;
    };
    bool IsReceived(const BattleCardBase&, bool isOpen) const;
    bool IsMovement(const CardDataModel&, const SkillBase&) const;
    bool Matches(const CardDataModel&, const SkillBase&) const;
    bool HasSelectData(const SkillBase&) const;
    bool HasChosenNobody(const SkillBase&) const;
    std::optional<bool> CheckUnapproved(SkillBase&, bool holds);
    bool CheckReceived(const SkillBase&) const;

    Battle& battle_;
    mutable std::unordered_map<const SkillBase*, Notes> notes_;
    std::vector<SkillBase*> publishedSkills_;
};
}  // namespace battle
