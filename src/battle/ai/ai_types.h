// Types that all parts of the AI use: its lists, play patterns and small enumerations. The AI is the computer opponent.
// "Ally" always means the AI's own side, "enemy" the human player's.
#pragma once
#include "battle/ai/script/ai_script_words.h"
#include "battle/flow/operation.h"
#include "battle/memory/card_list.h"

namespace battle::ai {
class AIParamQuery;
class AIStyleQuery;
class AIVirtualCard;
struct AICardData;
struct AIContext;
struct AIPlayTag;
struct AIScriptToken;
struct AISelectedTargetInfo;
struct AISelectedTargetInfoSet;
struct AISinglePlayptnRecord;
struct AISituationInfo;
struct AIVirtualActionInfo;
struct AIVirtualField;

using AICards = Vec<Link<AIVirtualCard>>;       // for fields of objects in a field's arena
using AICardList = CardListOf<AIVirtualCard>;   // for local variables, arguments and results
using AIPlayTagTypes = EnumSet<AIPlayTagType>;  // 427 bits

// The hand cards that the AI means to play, as positions in `AllyHandCards`, in the order of play. No pattern (None) is
// not the same as an empty one.
class PlayPtn {
public:
    static constexpr int MAX = 15;
    PlayPtn() = default;
    PlayPtn(std::initializer_list<int> positions) {
        for (int const at : positions) Add(at);
    }
    static PlayPtn None() {
        PlayPtn none;
        none.count_ = -1;
        return none;
    }
    bool IsNone() const { return count_ < 0; }
    bool Empty() const { return count_ <= 0; }
    int Count() const { return count_ < 0 ? 0 : count_; }
    int operator[](int i) const {
        if (unsigned(i) >= unsigned(Count())) ThrowRange();
        return at_[i];
    }
    void Add(int position) {
        if (count_ < 0) count_ = 0;
        if (count_ == MAX) ThrowRange();
        at_[count_++] = std::int8_t(position);
    }
    void RemoveAt(int i) {
        if (unsigned(i) >= unsigned(Count())) ThrowRange();
        std::copy(at_ + i + 1, at_ + count_, at_ + i);
        at_[--count_] = 0;
    }
    void Set(int i, int position) {
        if (unsigned(i) >= unsigned(Count())) ThrowRange();
        at_[i] = std::int8_t(position);
    }
    int IndexOf(int position) const {  // -1: not in it
        auto const found = std::find(begin(), end(), position);
        return found == end() ? -1 : int(found - begin());
    }
    bool Has(int position) const { return IndexOf(position) >= 0; }
    const std::int8_t* begin() const { return at_; }
    const std::int8_t* end() const { return at_ + Count(); }
    bool operator==(const PlayPtn&) const = default;

private:
    std::int8_t count_ = 0, at_[MAX] = {};
};
inline const PlayPtn EmptyPlayPtn;

enum class AI_LOGIC_LV : std::uint8_t { WEAK, MIDDLE, STRONG };
using AIOperationType = OperationType;
enum class PlaySimulationType : std::uint8_t { Normal, Enhance, Accelerate, Crystalize, ChoiceTransform, Undefined };
enum class AIRemovalType : std::uint8_t { None, Damage, Destroy, Banish, Bounce, Metamorphose };
// For the AI's side. If the target transforms, for the tag owner's side.
enum class AISelectTargetPattern : std::uint8_t { Worst, Best };
enum class TargetSelectType : std::uint8_t { Default, BurialRite, Choice, NormalRuleBase };
enum class TriggerType : std::uint8_t { Evolver, Damage, Banish, Bounce, Leave, Summon, WhenPlay, Undefined };

// Identifies a card in all copies of its field, and in records that outlive a field.
struct AICardName {
    int CardIndex = 0, BaseId = 0;
    bool IsAlly = false;
    bool operator==(const AICardName&) const = default;
};

inline constexpr float LowestValue = -3.4028235e38f;  // no value yet
inline constexpr int MaxInplayCards = 5, MaxHandCards = 9;
inline constexpr int NoClass = 10;  // for a leader without a second class, and for words that name no class

// Values within a thousandth count as equal. (player/ai_context.cpp)
bool IsLargerThan(float left, float right);
bool IsSameValue(float left, float right);
int ToInt(float value);  // truncated; too large values give the nearest int, NaN gives 0
}  // namespace battle::ai
