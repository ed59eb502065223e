// Reads the argument texts of tags. Filters come first. Fixed parameters are counted from the end (offset 1 is the
// last). If a text is too short, reading it throws, and the tag is refused when its table is read. Most tags with
// effects need no class of their own: they have a row, and `AIEffectArgument` reads their text (ai_tag_rows.h).
// (ai_tag_arguments.cpp)
#pragma once
#include "battle/ai/data/ai_play_tag.h"

namespace battle::ai {
struct LifeRecord {  // a target's life during predictions
    int MaxLife = 0, CurrentLife = 0;
};
struct AITagArgument : AIScriptArgumentExpressions {
    bool IsTextNeeded() const override { return true; }
    const Piece& FromEnd(int offset) const { return _exprList.at(_exprList.size() - std::size_t(offset)); }
    float ValueFromEnd(int offset, AIVirtualCard* tagOwner, const PlayPtn&, AIVirtualField&, AISituationInfo*) const;

protected:
    AITokenList FiltersBefore(int nonFilterOffset, std::size_t from = 0) const;
};

struct AIFiltersArgument : AITagArgument {
    void InitExpressions(std::string_view) override;
    virtual int NON_FILTER_FIRST_OFFSET() const { return 0; }
    virtual void RunMethod(AIVirtualCard& /*tagOwner*/, AIVirtualField&, const PlayPtn&, AISituationInfo*,
                           bool /*isBlockDeadCard*/) const {}
    virtual AICardList GetTargetsFromField(AIVirtualCard& owner, AIVirtualField&, const PlayPtn&, AISituationInfo*,
                                           bool isBlockDead) const;
    virtual AICardList GetFilteredTargets(const AICardList&, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*,
                                          bool isBlockDead) const;
    virtual AICardList GetCandidateRange(AIVirtualField&) const;
    using AITagArgument::Execute;
    void Execute(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, const AICardList& triggers, AISituationInfo*,
                 bool isBlockDeadCard) const;
    // For one trigger, even if it is dead.
    void Execute(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, AIVirtualCard& trigger, AISituationInfo*,
                 bool isBlockDeadCard) const;
    AITokenList Filters;
};

struct AIFiltersAndSelectTypeArgument : AIFiltersArgument {
    void InitExpressions(std::string_view) override;
    int NON_FILTER_FIRST_OFFSET() const override { return SELECT_TYPE_OFFSET(); }
    virtual int SELECT_TYPE_OFFSET() const { return 1; }
    // A card can't choose itself.
    AICardList GetFilteredTargets(const AICardList&, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*,
                                  bool isBlockDead) const override;
    void SetUpReferenceSelectedTargetInfoSelectType();
    AIScriptTokenArgType SelectType = AIScriptTokenArgType::NONE,
                         ReferenceSelectedTargetType = AIScriptTokenArgType::NONE;
};

// Two sets of filters: for the trigger and for the targets. Each begins with a subject word. No tag uses this class at
// present; rows with TriggerThenTargets do the same.
struct AITriggerAndTargetFiltersTagBase : AITagArgument {
    void InitExpressions(std::string_view) override;
    virtual int NON_FILTER_FIRST_OFFSET() const { return 0; }
    virtual void RunTagMethod(const AICardList& /*targets*/, AIVirtualField&, AIVirtualCard& /*tagOwner*/,
                              const PlayPtn&, AISituationInfo*) const {}
    virtual AICardList GetTargets(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, AISituationInfo*) const;
    virtual AICardList GetFilteredTargets(const AICardList&, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*,
                                          bool isBlockDead) const;
    virtual AICardList GetCandidateRange(AIVirtualField&) const;
    bool CheckTriggerLegal(const AICardList& triggers, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*,
                           bool isBlockDeadCard) const;
    bool CheckTriggerLegal(AIVirtualCard& trigger, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;
    using AITagArgument::Execute;
    void Execute(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, const AICardList& triggers, AISituationInfo*,
                 bool isBlockDeadCard) const;
    void Execute(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, AIVirtualCard& trigger,
                 AISituationInfo*) const;
    AITokenList TriggerFilters, TargetFilters;  // no target filters: the tag's owner

private:
    void RunOnTargets(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, AISituationInfo*) const;
};

struct AIBonusArgumentWithIgnoreInBattle : AITagArgument {
    void InitExpressions(std::string_view) override;
    virtual float GetBonusValue(AIVirtualCard* tagOwner, const PlayPtn&, AISituationInfo*,
                                bool useIgnoreInBattle) const;
    bool IsIgnoreInBattle = false;
};
struct AIBonusForOthers : AIBonusArgumentWithIgnoreInBattle {  // filters ; value [ ; IGNORE_IN_BATTLE ]
    void InitExpressions(std::string_view) override;
    // Does this card get the bonus? Some filters compare it with the candidates.
    bool IsFor(AIVirtualCard& card, const AICardList* candidates, AIVirtualCard& tagOwner, const PlayPtn&,
               AISituationInfo*) const;
    AITokenList Filters;
};
struct AIUseMinArgument : AITagArgument {
    void InitExpressions(std::string_view) override;
    virtual int USE_MIN_INDEX_OFFSET() const { return 1; }
    bool IsUseMin = false;
};
// … ; reset side ; skill owner card id ; skill index. Filters and a maximum per turn may come before them.
struct AIActivateCountTagArgument : AITagArgument {
    void InitExpressions(std::string_view) override;
    AIScriptTokenArgType ResetSideType = AIScriptTokenArgType::NONE;
    int SkillOwnerId = -1, SkillIndex = 0, TurnMaxActivateCount = -1;
};
struct AIFilteringActivateCountArgument : AIActivateCountTagArgument {
    void InitExpressions(std::string_view) override;
    AITokenList Filters;
};
}  // namespace battle::ai
