// The AI's emotes by category. It avoids repeating the last ones.
#pragma once
#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <random>

#include "battle/ai/data/ai_data_library.h"

namespace battle {
struct AIEmoteCmd : ai::AIEmoteDataAsset {
    bool isAI = true;  // false: the player's leader says it
};

class AIEmoteQuery {
public:
    // clang-format off
    enum Category {  // built-in categories; cards and styles may use any other number
        UnexpectedPlayResult_Good = 1, UnexpectedPlayResult_Bad, LongThinking,
        UnexpectedBattleResult = 11, ReverseDisAdv, CheckMated, HuntDown, RemainTooPP,
        SpellBanishOverExpected = 21, FatalAttack,
        OpponentRemainTooPP = 31, OpponentReverseDisAdvFail, OpponentGetGreatMerit, OpponentPlayGiant,
        OpponentBanishSpell_Good, OpponentBanishSpell_Bad, OpponentWellHealing,
        EliminatedAllyLegion = 101, EnoughUnit, Awake = 401, EnoughGrave = 501
    };
    // clang-format on
    static bool IsSystemEmoteKey(int emoteKey) { return emoteKey < 1000; }

    explicit AIEmoteQuery(unsigned seed) : stableRandom_(seed) {}
    void SetOnOffEmote(bool isActivate, bool useInnerEmote) {
        _isActivate = isActivate, _useInnerEmote = useInnerEmote;
    }
    void SetEmoteSet(std::shared_ptr<const ai::AIEmoteSet> set) { _curEmoteSet = std::move(set); }
    bool IsActive() const { return _isActivate; }
    bool IsSilent() const { return !_isActivate || !_curEmoteSet; }
    bool UseInnerEmote() const { return _useInnerEmote; }  // built-in categories (below 1000) and answers to greetings

    std::optional<AIEmoteCmd> SearchEmoteAtRandom(int emoteKey, bool isAlly);
    void SetInterval(int emoteKey, int turnCount) { _categoryIntervalDic[emoteKey] = turnCount; }
    int GetCategoryInterval(int emoteKey) const;  // turns until this category may be used again
    void UpdateCategoryInterval();                // when a turn of the AI begins
    void OnOperation() { _emotePermission = true; }
    void OnCardPlayEmotion() { _emotePermission = false; }  // no further emote until its next move
    int AIStableRandom() { return int(stableRandom_() & 0x7fffffff); }

private:
    static constexpr std::size_t EMOTE_QUEUE_LENGTH = 3;
    std::mt19937 stableRandom_;  // its own generator, because the battle's generators are part of the rules
    std::shared_ptr<const ai::AIEmoteSet> _curEmoteSet;
    bool _isActivate = true, _emotePermission = true, _useInnerEmote = false;
    std::deque<int> _previousEmoteQueue, _previousPlayerEmoteQueue;
    std::map<int, int> _categoryIntervalDic;
};
}  // namespace battle
