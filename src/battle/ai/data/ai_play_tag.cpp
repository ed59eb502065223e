/*
 * Builds the AI's tags from their texts and keeps them in one table for the whole process.
 * MakePlayTag looks up the three texts, and on a miss IsUsable decides whether the type may have
 * them before the expressions are parsed. A refused text is stored as null, so later calls get the
 * answer without parsing it again.
 */
#include "battle/ai/data/ai_play_tag.h"

#include <mutex>
#include <unordered_map>

#include "battle/ai/ai_console.h"
#include "battle/ai/tags/ai_tag_families.h"

namespace battle::ai {
const AIPlayTagTypes ClashTagTypes = [] {
    using enum AIPlayTagType;
    return AIPlayTagTypes{ClashDestroy, ClashHeal,   ClashToken,       ClashBanish, ClashBuff,
                          ClashDamage,  ClashKiller, ClashRemoveSkill, ClashShield, ClashDamageClip};
}();
// The tags that a card loses when another card takes its Last Words.
const AIPlayTagTypes LastwordTagTypes = [] {
    auto types = TypesOf(AITagFamily::Lastword);
    types.Remove(AIPlayTagType::LastwordAddDeck);  // the card keeps this one
    types |= {AIPlayTagType::Break, AIPlayTagType::IgnoreBreak};
    return types;
}();

static bool IsUsable(AIPlayTagType type, const AIPlayTagAsset& asset) {
    using enum AIPlayTagType;
    auto const has = [](const std::string& text, std::string_view word) { return text.find(word) != text.npos; };
    switch (type) {
        case None:
            return false;
        case FanfareToken:
        case PlayToken:  // otherwise the count would depend on itself
            if (has(asset.Arg, "PLAY_TOKEN_COUNT") || has(asset.Condition, "PLAY_TOKEN_COUNT")) return false;
            break;
        case TurnEndActivateCount:
            if (!has(asset.Condition, "IS_IN_HAND") && !has(asset.Condition, "IS_ON_FIELD")) return false;
            break;
        case PlaySkip:
        case PlaySkipWithEvo:
        case PlaySkipIfEvo:
        case PlaySkipWithAction:
            // These types return before the last test, so their conditions may use
            // NEXT_PLAY_PRIORITY.
            return true;
        default:
            break;
    }
    return !has(asset.Condition, "NEXT_PLAY_PRIORITY ");
}

const AIPlayTag* MakePlayTag(const AIPlayTagAsset& asset) {
    static std::mutex lock;
    // The map is never destroyed, so tag pointers stay valid even while static objects are torn
    // down at exit.
    static auto& tags = *new std::unordered_map<std::string, std::unique_ptr<const AIPlayTag>>;
    // The line breaks keep the parts apart: "A" with "BC" and "AB" with "C" would otherwise share
    // a key.
    auto const key = asset.Type + '\n' + asset.Arg + '\n' + asset.Condition;
    {
        // The lock is released before parsing, so parsing may call MakePlayTag again without a
        // deadlock. Two threads may then build the same tag; emplace keeps the first, and both get
        // that one.
        std::lock_guard guard(lock);
        if (auto const known = tags.find(key); known != tags.end()) return known->second.get();
    }
    std::unique_ptr<AIPlayTag> tag;
    if (auto const type = ConvertWordToTagType(asset.Type); IsUsable(type, asset)) try {
            tag = std::make_unique<AIPlayTag>();
            tag->Type = type;
            tag->Arg = asset.Arg;
            tag->Condition = asset.Condition;
            auto const hash = std::uint32_t(TextHash(asset.Arg)) * 79 + std::uint32_t(TextHash(asset.Condition)) * 167 +
                              std::uint32_t(type) * 2851;
            // The sum wraps at 32 bits and is then sign-extended, so 0x80000000 becomes
            // 0xFFFFFFFF80000000.
            tag->Hash = std::uint64_t(std::int64_t(std::int32_t(hash)));
            tag->ArgumentExpressions = MakeArgument(type, asset.Arg);
            tag->ConditionExpressions = AIConditionExpressions(asset.Condition);
        } catch (const std::exception& fault) {  // the text is too short
            LogError("tag refused: " + asset.Type + " (" + asset.Arg + "): " + fault.what());
            tag = nullptr;
        }
    std::lock_guard guard(lock);
    return tags.emplace(key, std::move(tag)).first->second.get();
}
}  // namespace battle::ai
