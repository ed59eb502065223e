// A run of the two-pick arena: one of three leaders, 30 cards, some battles, a box. Each answer tells where it stands.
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
    std::optional<EntryInfo> entryInfo;  // none: he has no run
    CandidateClass classInfo;
    CandidateCardInfo candidateCardInfo;  // the last offer stays when the deck is complete
    std::optional<TwoPickDeck> deckInfo;  // none before he has a leader
    std::vector<bool> battleResult;       // of each battle so far: has he won?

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
inline constexpr Request<void(int)> TwoPickTopTask{ApiType::ArenaTwoPickTop, {"mode"}, ReadTwoPickRun};  // always 0
inline constexpr Request<void(int)> TwoPickClassCharaChooseTask{
    ApiType::ArenaTwoPickClassCharaChoose, {"class_id"}, ReadTwoPickClass};
inline constexpr Request<void(int)> TwoPickCardChooseTask{
    ApiType::ArenaTwoPickCardChoose, {"selected_id"}, ReadTwoPickCards};

// Both end the run, and answer what was in its box.
std::vector<ReceivedReward> ReadRunRewards(const engine::Json&);
using RunRewardsTask = std::shared_ptr<AnsweredTask<std::vector<ReceivedReward>>>;
inline constexpr Request<std::vector<ReceivedReward>()> TwoPickFinishTask{
    ApiType::ArenaTwoPickFinish, {}, ReadRunRewards, spending};
inline constexpr Request<std::vector<ReceivedReward>()> TwoPickRetireTask{
    ApiType::ArenaTwoPickRetire, {}, ReadRunRewards, spending};
}  // namespace quivel
