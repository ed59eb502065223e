// What an ability does that a card has been given, as a sentence: worked out from its declaration, for tools that look
// through the card texts. Reading its numbers draws chance and uses up what a peer has sent for the next run, so all of
// it happens on a copy of the battle; the battle itself can't be read here.
#pragma once
#include "battle/log/log_texts.h"
#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "battle/skill/text/content_keyword.h"

namespace battle {
struct SentenceTexts {
    BattleLogUtility::Text Text;
    std::function<std::string(int)> ClanName, TribeName;  // by their numbers
};

class SkillSentences {
public:
    // Its skills are told as the battle stands now.
    SkillSentences(const BattleState& battle, SentenceTexts texts) : copy_(battle, silent_), texts_(std::move(texts)) {}

    // For the detail of a card (isBuffText), or for the log. isNow: it is in force. Empty: that is not told.
    std::string BuildTextAttachSkill(const SkillBase& attachedSkill, bool isBuffText, bool isNow) const;
    static bool HasBuilder(SkillKeyword);

    // What a skill does to cards that nobody may name: they are told by whom it seeks.
    std::string GetSkillTargetPlayerText(const SkillBase&) const;
    std::string GetPlayerAndPlace(const SkillBase&, ContentKeyword place) const;
    std::string BuildTextBuffInHandAdd(int addAttack, int addLife, const SkillBase&, bool isTargetInOpponentHand) const;
    std::string BuildTextBuffInDeckAdd(const SkillBase&, int addAttack, int addLife) const;
    std::string BuildTextMetamorphose(const BattleCardBase* newCard, const BattleCardBase* oldCard, const SkillBase&,
                                      bool isTargetInOpponentHand, int metamorphoseCardID) const;
    std::string BuildTextChangeClan(int newClan, const SkillBase&, bool isTargetInOpponentHand) const;
    std::string BuildTextChangeTribe(int newTribe, const SkillBase&, bool isTargetInOpponentHand) const;
    std::string BuildTextAttachSkill(const SkillBase& skill, bool isTargetInOpponentHand) const;  // that it gives one

private:
    std::string HiddenHand(std::string_view id, const SkillBase&, std::string effect) const;
    std::string Get(std::string_view id, std::initializer_list<quivel::TextValue> values = {}) const {
        return texts_.Text(id, {values.begin(), values.size()});
    }
    IBattleContext silent_;
    BattleState copy_;
    SentenceTexts texts_;
};
}  // namespace battle
