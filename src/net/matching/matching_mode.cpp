#include "net/matching/matching_mode.h"

#include <stdexcept>

#include "net/requests/arena/colosseum_tasks.h"
#include "net/requests/arena/competition_tasks.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel {
using battle::BattleType;
using Api = ApiType::Type;

template <Api path>
static DoMatchingTask SearchAt(const DoMatchingTaskParam& asked) {
    return DoMatchingTaskAt(path, asked);
}
template <Api path, auto& record, BattleType type>
static std::shared_ptr<BaseTask> ReportAt(const BattleFinishParam& told, bool /*isAgainstComputer*/) {
    return MatchFinishTaskAt(path, record, type, told);
}

static Api PathInRoom(RoomMatch::TwoPickStep step) { return RoomMatch::RoomConnectController::BattlePath(step); }
static DoMatchingTask StartInRoom(const DoMatchingTaskParam& asked) {
    return DoMatchingTaskAt(PathInRoom(RoomMatch::TwoPickStep::DoMatching), asked);
}
template <BattleType type>
static std::shared_ptr<BaseTask> ReportInRoom(const BattleFinishParam& told, bool /*isAgainstComputer*/) {
    return MatchFinishTaskAt(PathInRoom(RoomMatch::TwoPickStep::Finish), Data::RoomMatchFinish, type, told);
}
template <BattleType type>
static constexpr MatchingMode InRoom{type, StartInRoom, ReportInRoom<type>, ViewScene::Room, "Battle_0434", {}, true};

static constexpr std::string_view NobodyFound = "Battle_0461", ToTwoPick = "Battle_0429", ToColosseum = "Battle_0489",
                                  ToSealed = "Sealed_BattleResult_0001", ToCompetition = "Competition_0021";
static constexpr MatchingMode modes[] = {
    {BattleType::FreeBattle, FreeBattleDoMatchingTask, FreeBattleFinishTask},
    {BattleType::RankBattle, RankBattleDoMatchingTask, RankBattleFinishTask},
    {BattleType::TwoPick, SearchAt<Api::ArenaTwoPickDoMatching>,
     ReportAt<Api::ArenaTwoPickFinishBattle, Data::ArenaBattleFinish, BattleType::TwoPick>, ViewScene::TwoPick,
     ToTwoPick, NobodyFound},
    {BattleType::ColosseumNormal, ColosseumDoMatchingTask, ColosseumBattleFinishTask, ViewScene::Colosseum, ToColosseum,
     NobodyFound},
    {BattleType::ColosseumTwoPick, ColosseumDoMatchingTask, ColosseumBattleFinishTask, ViewScene::Colosseum,
     ToColosseum, NobodyFound},
    {BattleType::ColosseumHof, ColosseumDoMatchingTask, ColosseumBattleFinishTask, ViewScene::Colosseum, ToColosseum,
     NobodyFound},
    {BattleType::ColosseumWindFall, ColosseumDoMatchingTask, ColosseumBattleFinishTask, ViewScene::Colosseum,
     ToColosseum, NobodyFound},
    {BattleType::Sealed, SearchAt<Api::ArenaSealedBattleDoMatching>,
     ReportAt<Api::ArenaSealedBattleFinish, Data::ArenaBattleFinish, BattleType::Sealed>, ViewScene::Sealed, ToSealed,
     NobodyFound},
    {BattleType::Competition, CompetitionDoMatchingTask, CompetitionBattleFinishTask, ViewScene::CompetitionLobby,
     ToCompetition, NobodyFound},
    InRoom<BattleType::RoomBattle>,
    InRoom<BattleType::RoomTwoPick>,
    InRoom<BattleType::TwoPickBackdraft>,
};
const MatchingMode& MatchingMode::Of(BattleType type) {
    for (auto const& mode : modes)
        if (mode.type == type && mode.DoMatching) return mode;
    throw std::logic_error("nobody can be searched for a battle of kind " + std::to_string(int(type)));
}

MatchingHooks& MatchingHooks::Get() {
    static MatchingHooks hooks;
    return hooks;
}
}  // namespace quivel
