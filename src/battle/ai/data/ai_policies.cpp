/*
 * Turns one row of a style table into a rule that can be evaluated. The constructor converts the
 * words for category and type by their position in fixed lists, picks an argument class by type,
 * and lets that object parse the argument text before the condition is parsed. A text that fails
 * to parse doesn't stop the loading: the rule is logged and loses its type.
 */
#include "battle/ai/data/ai_policies.h"

#include <iterator>

#include "battle/ai/ai_console.h"
#include "battle/ai/data/ai_policy_arguments.h"
#include "battle/ai/effects/skills/grant_arguments.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle::ai {
template <class Words>
static int WordAt(const Words& words, std::string_view word) {  // returns 0 for an unknown word
    auto const found = std::find(std::begin(words), std::end(words), word);
    return found == std::end(words) ? 0 : int(found - std::begin(words));
}
AICategory AIPolicyData::ConvertStringToCategory(std::string_view word) {
    // Must keep the order of AICategory: "Witch" is at index 3, and WITCH is 3. An unknown word
    // counts as ALL, so such a rule isn't tied to one class.
    static constexpr std::string_view Words[] = {"All",        "Elf",     "Royal",  "Witch",  "Dragon",
                                                 "Necromance", "Vampire", "Bishop", "Nemesis"};
    return AICategory(WordAt(Words, word));
}
AIPolicyType AIPolicyData::ConvertStringToPolicyType(std::string_view word) {
    // Must keep the order of AIPolicyType. The words don't always match the enum names, so only
    // the position links them: "allyPlayB" is at index 7, which is AllyPlayBonus. An unknown word
    // gives None.
    static constexpr std::string_view Words[] = {"",
                                                 "epValue",
                                                 "modUnitRate",
                                                 "unitBonus",
                                                 "playptnBonus",
                                                 "playBreak",
                                                 "barrierBonus",
                                                 "allyPlayB",
                                                 "allyPlayBonusRate",
                                                 "disableLethalCheck",
                                                 "delayTurnEndTime",
                                                 "setReferenceId",
                                                 "setReferenceTribe",
                                                 "emoOnTurnEnd",
                                                 "emoOnTurnStart",
                                                 "emoOnLeaderDamaged",
                                                 "playerEmoOnTurnEnd",
                                                 "playerEmoOnTurnStart",
                                                 "playerEmoOnLeaderDamaged",
                                                 "moveFirstBonus",
                                                 "gameStartAttachTag"};
    return AIPolicyType(WordAt(Words, word));
}
AICategory AIPolicyData::ConvertClassIDToCategory(int classId) {
    // Class IDs are cast straight to categories, which works only while both have the same range.
    // An ID that isn't a usable class becomes ALL.
    static_assert(int(AICategory::NEMESIS) == quivel::ClassCount);
    return quivel::CardBasePrm::ClanTypeIsUseable(quivel::ClanType(classId)) ? AICategory(classId) : AICategory::ALL;
}

// Types whose arguments have parts with special roles get a class that knows the layout; the
// others use the plain list of expressions. The object is returned unparsed, so Init must be
// called before it is used.
static std::shared_ptr<AIScriptArgumentExpressions> NewPolicyArgument(AIPolicyType type) {
    using enum AIPolicyType;
    switch (type) {
        case PlayBreak:
            return std::make_shared<AIFiltersArgument>();
        case AllyPlayBonus:
            return std::make_shared<AIOtherPlayBonus>();
        case AllyPlayBonusRate:
            return std::make_shared<AIOtherPlayBonusRate>();
        case MoveFirstBonus:
            return std::make_shared<AIFirstMoveBonus>();
        case EmoOnTurnEnd:
        case EmoOnTurnStart:
        case PlayerEmoOnTurnEnd:
            return std::make_shared<AIEmoteOnTurnTransition>();
        case GameStartAttachTag:
            return std::make_shared<AIGameStartAttachTag>();
        default:
            return std::make_shared<AIScriptArgumentExpressions>();
    }
}
AIPolicyData::AIPolicyData(const AIPolicyDataAsset& asset)
    : ID(asset.ID),
      Priority(asset.Priority),
      Category(ConvertStringToCategory(asset.Category)),
      PolicyType(ConvertStringToPolicyType(asset.Type)),
      ARG(asset.Arg),
      CONDITION(asset.Cond) {
    try {
        auto argument = NewPolicyArgument(PolicyType);
        // Init runs before the pointer is stored, so a throw can't leave a half-parsed object in
        // Argument.
        argument->Init(ARG);
        Argument = std::move(argument);
        ConditionExpressions = AIConditionExpressions(CONDITION);
    } catch (const std::exception& fault) {  // the text is too short; the rule is left out
        LogError("policy refused: " + asset.Type + " (" + asset.Arg + "): " + fault.what());
        // With None, the rule no longer matches a search for its real type. The empty argument
        // object keeps Argument from being null, because EvalArg uses it without a test. ID,
        // Priority and Category keep the values from the row.
        PolicyType = AIPolicyType::None;
        Argument = std::make_shared<AIScriptArgumentExpressions>();
    }
}
}  // namespace battle::ai
