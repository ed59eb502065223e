// A run of the two-pick arena: one of three leaders, a deck of 30 cards, some battles, and a reward box. Each answer
// contains the current state.
#pragma once
#include <optional>

#include "net/requests/arena/draft_records.h"
#include "net/requests/data.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"

namespace quivel {
struct TwoPickInfo {
    enum class PREPARE_STATE { NO_ENTRY, CLASS_SELECT, CARD_SELECT, SETTING_COMPLETED };
    struct EntryInfo {
        int maxBattleCount = 0;
        bool isRetire = false;
    };
    std::optional<EntryInfo> entryInfo;  // none: no run
    CandidateClass classInfo;
    CandidateCardInfo candidateCardInfo;  // keeps the last offer when the deck is complete
    std::optional<TwoPickDeck> deckInfo;  // only after a leader was chosen
    std::vector<bool> battleResult;       // true: won

    TwoPickInfo() = default;
    explicit TwoPickInfo(const engine::Json& data);
    PREPARE_STATE GetPrepareState() const;
};
namespace Data {
inline Slot<quivel::TwoPickInfo> TwoPickInfo;
}  // namespace Data

void ReadTwoPickRun(const engine::Json&, const int&);
void ReadTwoPickClass(const engine::Json&, const int&);
void ReadTwoPickCards(const engine::Json&, const int&);
// the argument is always 0
inline constexpr Request<void(int)> TwoPickTopTask{ApiType::ArenaTwoPickTop, {"mode"}, ReadTwoPickRun};
inline constexpr Request<void(int)> TwoPickClassCharaChooseTask{
    ApiType::ArenaTwoPickClassCharaChoose, {"class_id"}, ReadTwoPickClass};
inline constexpr Request<void(int)> TwoPickCardChooseTask{
    ApiType::ArenaTwoPickCardChoose, {"selected_id"}, ReadTwoPickCards};

// Both end the run and return its rewards.
std::vector<ReceivedReward> ReadRunRewards(const engine::Json&);
using RunRewardsTask = std::shared_ptr<AnsweredTask<std::vector<ReceivedReward>>>;
inline constexpr Request<std::vector<ReceivedReward>()> TwoPickFinishTask{
    ApiType::ArenaTwoPickFinish, {}, ReadRunRewards};
inline constexpr Request<std::vector<ReceivedReward>()> TwoPickRetireTask{
    ApiType::ArenaTwoPickRetire, {}, ReadRunRewards};
}  // namespace quivel
