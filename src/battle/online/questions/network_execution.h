// Decides conditions and targets in online battles. Only the server's last message says what the opponent's skills did
// with hidden cards. It is stored here. Marks say which skills need it.
//
// Three known words of the protocol:
//     unapproved       a hidden card that a skill found. The other client must be told, because it can't find it.
//     published count  the number by which both clients identify a skill
//     movement         how often that skill had run before, if it runs several times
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

    // ---- marks for skills
    enum class Mark : std::uint8_t {
        ValidateSkillCheck,          // runs if the message lists it as valid
        PlaySkill,                   // runs, whatever its condition says
        NotPlaySkill,                // doesn't run, whatever its condition says
        ReceiveSkillConditionCheck,  // the message says whether its condition was true
        UnapprovedSkill,             // the message says which cards it hits
        AllHandCardTarget,           // hits all cards of its side's hand
        AllDeckCardTarget,           // hits all cards of its side's deck
        CheckOppoActionData,         // needs the targets that the opponent chose
        NotCheckBuriaRiteCondition,  // runs if the opponent chose a target for it
        NotNetwrokConditionCheck,    // the rules decide after all
        Count
    };
    std::function<void(const SkillBase&)> SetUpSkill;  // called before a skill's marks are read for the first time
    void SetUpAgain(const BattleCardBase&);            // a message contains more about this card
    void Set(const SkillBase& skill, Mark mark, bool isSet = true);
    bool Has(const SkillBase& skill, Mark mark) const;
    void AddSkillMovementNum(const SkillBase& skill) { ++notes_[&skill].movementNum; }
    void ClearSkillMovementNum(const SkillBase& skill) { notes_[&skill].movementNum = 0; }
    void ClearSkillMovementNums() {
        for (auto& [skill, notes] : notes_) notes.movementNum = 0;
    }
    int GetSkillMovementNum(const SkillBase&) const;

    // ---- the skill that ended the battle; -1: none yet
    int LethalPublishedActiveSkillCount = -1, LethalMovementCount = -1;

    // ---- how clients identify a skill
    int GetPublishSkillCount(const SkillBase&) const;
    static int GetSkillIndex(const SkillBase&);
    SkillBase* FindPublished(int count) const;  // null: no skill has this number

    // ---- the content of the message
    bool IsUnapprovedSkill(const SkillBase&) const;
    bool IsContainUnapprovedSkill(const SkillBase&) const;
    CardList CalculationUnapprovedCardList(const SkillBase&);  // each card belongs to one skill
    std::vector<int> UnapprovedCards() const;                  // for IBattleContext, like the next one
    bool HasLeftDeck(const BattleCardBase&, bool isForOneCopy, bool isByDraw) const;
    bool HasLeftDeck(const SkillBase&, const BattleCardBase&) const override;
    int RevealedCardId(const BattlePlayerBase&, int cardId) const override;
    bool IsReportedAsInvoked(const SkillBase&) const override;
    std::optional<std::vector<int>> MetamorphoseIdList(const SkillBase&) const override;
    int GetExpectCount(int publishedActiveSkillCount);  // what the skill found; each result can be read once. -1: none
    std::vector<double> DrawnForPeer;                   // random numbers for the running skill, one per card
    std::vector<CardDataModel> NotReplaceCardList;      // revealed, but not created yet
    std::optional<CardDataModel> GetAndRemoveNotReplaceCard(int index, bool isPlayer);  // when it is created

    // ---- conditions and targets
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
    bool HasChosenNothing(const SkillBase&) const;
    std::optional<bool> CheckUnapproved(SkillBase&, bool holds);
    bool CheckReceived(const SkillBase&) const;

    Battle& battle_;
    mutable std::unordered_map<const SkillBase*, Notes> notes_;
    std::vector<SkillBase*> publishedSkills_;
};
}  // namespace battle
