/*
 * Carries a practice battle or puzzle from start to finish: it reads decks, opponents and the
 * mission data needed during play, writes the result with its BattleAccount, and stores the answer
 * as a BattleFinishDetail. Practice and puzzles use separate slots.
 */
#include "net/requests/practice/practice_tasks.h"

#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "net/requests/decks/deck_tasks.h"

namespace quivel {
using engine::Json;

DeckGroupListData ReadPracticeDecks(const Json& data) { return ReadDeckInfo(data, Format::All); }
PracticeDataMgr ReadPracticeInfo(const Json& data) { return PracticeDataMgr(data.Dump()); }
void ReadMissions(const Json& data) {
    auto* const game = GameMgr::GetIns();
    // Does nothing if the answer has no mission data or no game exists to take it.
    if (auto* const missions = data.Find("mission_parameter"); missions && game)
        game->GetDataMgr().SetMissionNecessaryInformation(*missions);
}
BattleFinishDetail::BattleFinishDetail(const Json& data)
    : _responseData(std::make_shared<const Json>(data)),
      get_class_chara_experience(data["get_class_experience"].ToInt()),
      class_chara_experience(data["class_experience"].ToInt()),
      class_chara_level(data["class_level"].ToInt()) {
    // A value that isn't an object, such as null or a list, leaves AchievedInfo at its default.
    if (auto* const achieved = data.Find("achieved_info"); achieved && achieved->IsObject())
        AchievedInfo = quivel::AchievedInfo(*achieved);
}
const BattleFinishDetail& BattleFinishDetail::Nothing() {
    static BattleFinishDetail const nothing = [] {
        BattleFinishDetail detail;
        // An empty object instead of null, so that readers of _responseData can look up members
        // without a null check. The instance is built at the first call and then shared.
        detail._responseData = std::make_shared<const Json>(Json::EmptyObject());
        return detail;
    }();
    return nothing;
}
void BattleAccount::Write(NetworkTask& task) const {
    auto counted = Json::EmptyObject();
    for (auto const& [name, value] : mission) counted.Set(name, value);
    task.SetJson("mission", std::move(counted));
    // The record is sent as one string that contains its JSON text, not as a nested object;
    // without a record, null is sent.
    task.SetJson("recovery_data", recovery_data ? Json(recovery_data->Dump()) : Json());
}

void PracticeFinishTaskParam::Write(NetworkTask& task) const {
    task.SetNumber("deck_no", deck_no);
    task.SetNumber("is_win", is_win);
    task.SetNumber("evolve_count", evolve_count);
    task.SetNumber("total_turn", total_turn);
    task.SetNumber("enemy_class_id", enemy_class_id);
    task.SetNumber("difficulty", difficulty);
    task.SetNumber("deck_format", FormatConvertApi(deck_format));
    task.SetNumber("class_id", class_id);
    account.Write(task);
    task.SetJson("prosessing_time_data", nullptr);
}
void ReadPracticeFinish(const Json& data, const PracticeFinishTaskParam&) {
    Data::PracticeFinish.Set(BattleFinishDetail(data));
}
void ReadPuzzleFinish(const Json& data, const int&, const int&, const bool&) {
    Data::PracticePuzzleFinishData.Set(BattleFinishDetail(data));
}
}  // namespace quivel
