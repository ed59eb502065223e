// Describes a given ability as a sentence, for tools that check card texts. Reading a skill's numbers uses random draws
// and values from the opponent's client, so this works on a copy of the battle.
#pragma once
#include "battle/log/log_texts.h"
#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "battle/skill/text/content_keyword.h"

namespace battle {
struct SentenceTexts {
    BattleLogUtility::Text Text;
    std::function<std::string(int)> ClanName, TribeName;  // by number
};

class SkillSentences {
public:
    // Describes skills in the current state of the battle.
    SkillSentences(const BattleState& battle, SentenceTexts texts) : copy_(battle, silent_), texts_(std::move(texts)) {}

    // isBuffText: for a card's detail panel, otherwise for the log. isNow: it is in force. Returns "" if it has no
    // sentence.
    std::string BuildTextAttachSkill(const SkillBase& attachedSkill, bool isBuffText, bool isNow) const;
    static bool HasBuilder(SkillKeyword);

    // For skills that hit hidden cards: names the side and the zone instead of the cards.
    std::string GetSkillTargetPlayerText(const SkillBase&) const;
    std::string GetPlayerAndPlace(const SkillBase&, ContentKeyword place) const;
    std::string BuildTextBuffInHandAdd(int addAttack, int addLife, const SkillBase&, bool isTargetInOpponentHand) const;
    std::string BuildTextBuffInDeckAdd(const SkillBase&, int addAttack, int addLife) const;
    std::string BuildTextMetamorphose(const BattleCardBase* newCard, const BattleCardBase* oldCard, const SkillBase&,
                                      bool isTargetInOpponentHand, int metamorphoseCardID) const;
    std::string BuildTextChangeClan(int newClan, const SkillBase&, bool isTargetInOpponentHand) const;
    std::string BuildTextChangeTribe(int newTribe, const SkillBase&, bool isTargetInOpponentHand) const;
    std::string BuildTextAttachSkill(const SkillBase& skill, bool isTargetInOpponentHand) const;  // "gives a skill"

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
