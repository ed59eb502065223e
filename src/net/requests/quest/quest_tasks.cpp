/*
 * Starts quest battles, reports their end, and reads the rewards, decks and puzzles around them.
 * Making a start task clears the special rules held for the next battle, and the answer to a quest
 * start may set new ones in the DataMgr. At the end the parameters write themselves into the
 * request, and the answer becomes a QuestFinishDetail in the slot Data::QuestFinish, where the
 * result can be picked up.
 */
#include "net/requests/quest/quest_tasks.h"

#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/home/my_page_tasks.h"

namespace quivel {
using engine::Json;

// ---- the start
static DataMgr* DataOfQuest() {
    // Null while there is no GameMgr; the callers then leave the rules alone and go on.
    auto* const game = GameMgr::GetIns();
    return game ? &game->GetDataMgr() : nullptr;
}
// An answer without rules changes nothing here, it doesn't clear. Old rules have to be removed
// beforehand, as the start tasks do.
void ReadSpecialBattleSetting(const Json& data) {
    auto* const game = DataOfQuest();
    auto const* rules = data.Find("special_battle_setting");
    if (!game || !rules || !rules->IsObject()) return;
    DataMgr::SpecialBattleSetting setting;
    // 0 or a missing key leaves the first turn at its default. 1 gives it to the player, and
    // another number, such as 2, to the enemy.
    if (int const first = rules->Get("player_first_turn", 0)) setting.IsPlayerFirstTurn = first == 1;
    setting.PlayerAttachSkillText = rules->Get("player_attach_skill", "");
    setting.EnemyAttachSkillText = rules->Get("enemy_attach_skill", "");
    setting.PlayerStartPp = rules->Get("player_start_pp", 0);
    setting.EnemyStartPp = rules->Get("enemy_start_pp", 0);
    // One number sets both start life and maximum, so the player begins such a battle unhurt,
    // unlike in a boss rush.
    setting.PlayerStartLife = setting.PlayerStartMaxLife = rules->Get("player_start_life", 0);
    setting.EnemyStartMaxLife = rules->Get("enemy_start_life", 0);
    setting.IdOverrideInBattleLogText = rules->Get("id_override_in_battle_log", "");
    setting.BanishEffectOverRideText = rules->Get("banish_effect_override", "");
    setting.TokenDrawEffectOverrideText = rules->Get("token_draw_effect_override", "");
    setting.SpecialTokenDrawEffectOverrideText = rules->Get("special_token_draw_effect_override", "");
    game->SetSpecialBattleSetting(std::move(setting), rules->Get("result_skip", 0) == 1);
}
// The two unnamed parameters are the arguments of the request, which a reader receives after the
// answer; they aren't needed here.
static void ReadQuestStart(const Json& data, const int&, const int&) {
    ReadSpecialBattleSetting(data);
    ReadMissions(data);
}
TaskPtr QuestStartTask(int quest_stage_id, int extra_deck_schedule_id) {
    static constexpr Request<void(int, int)> start{
        ApiType::QuestStart, {"quest_stage_id", "extra_deck_schedule_id"}, ReadQuestStart};
    // Done when the task is made, not when it is answered, so rules from the last battle can't
    // remain if this answer brings none.
    if (auto* game = DataOfQuest()) game->Next.Special.reset();
    return start(quest_stage_id, extra_deck_schedule_id);
}
TaskPtr QuestPuzzleStartTask(int puzzle_id) {
    // This request has no reader of its own, so a puzzle starts without special rules from the
    // answer.
    static constexpr Request<void(int)> start{ApiType::QuestPuzzleStart, {"puzzle_id"}};
    if (auto* game = DataOfQuest()) game->Next.Special.reset();
    return start(puzzle_id);
}

// ---- the end
void QuestFinishTaskParam::Write(NetworkTask& task) const {
    task.SetNumber("quest_stage_id", quest_stage_id);
    task.SetNumber("deck_no", deck_no);
    task.SetFlag("is_win", is_win);
    task.SetNumber("deck_format", FormatConvertApi(deck_format));
    task.SetFlag("is_prebuild_deck", is_prebuild_deck);
    task.SetFlag("is_trial_deck", is_trial_deck);
    task.SetNumber("total_turn", total_turn);
    // 0 means that the player went first, 1 second.
    task.SetNumber("turn_state", isFirst ? 0 : 1);
    account.Write(task);
    // The key goes out with exactly this spelling, and its value is null.
    task.SetJson("prosessing_time_data", nullptr);
}
void BossRushFinishTaskParam::Write(NetworkTask& task) const {
    // A leader can end a battle below zero; the request then carries 0, so -3 becomes 0.
    task.SetNumber("current_life", std::max(0, current_life));
    task.SetNumber("max_life", std::max(0, max_life));
    // The battle's fields go into the same task, next to the two life values and not nested below
    // them.
    battle.Write(task);
}

int QuestFinishDetail::Total(const std::vector<MissionClearInfo>& missions) {
    int total = 0;
    for (auto const& mission : missions) total += mission.MissionPoint;
    return total;
}
// AddPoint is still the total of the answer here. DetailOfQuest() takes the bonuses and missions
// out afterwards, while a boss rush keeps the total.
QuestFinishDetail::QuestFinishDetail(const Json& data)
    : BattleFinishDetail(data),
      CurrentPoint(data["current_point"].ToInt()),
      AddPoint(data["add_point"].ToInt()),
      ClassBonusPoint(data["class_bonus_point"].ToInt()),
      FormatBonusPoint(data["format_bonus_point"].ToInt()),
      WinBonusPoint(data.Get("win_bonus_point", 0)),
      WinCount(data.Get("win_count", 0)),
      WinCountForWinBonusPoint(data.Get("required_win_count_for_win_bonus_point", 0)),
      WinBonusPointStatus(WinBonusStatus(data.Get("win_bonus_point_status", 0))),
      IsSpecialResult(data.Get("is_special_result", false)),
      IsSpecialEffect(data.Get("is_special_effect", false)) {
    // The answer gives thresholds counted from zero, the list holds the steps between them: 100,
    // 250 and 400 become 100, 150, 150 and the closing -1. This needs the thresholds in ascending
    // order.
    int before = 0;
    for (auto const& reward : data["point_reward_list"].Items()) {
        int const point = reward["point"].ToInt();
        NecessaryPointList.push_back(point - std::exchange(before, point));
    }
    // Added even if there are no rewards, so the list is never empty after reading an answer.
    NecessaryPointList.push_back(-1);
}

// add_point is the total of the battle, its bonuses and its missions. AddPoint keeps only the battle's part.
static QuestFinishDetail DetailOfQuest(const Json& data) {
    QuestFinishDetail detail(data);
    auto const read = [&](std::string_view key, std::vector<QuestFinishDetail::MissionClearInfo>& list) {
        for (auto const& mission : data["clear_mission_list"][key].Items())
            list.push_back({mission["name"].ToText(), mission["point"].ToInt()});
    };
    read("common_mission", detail.CommonMissionClearInfoList);
    read("character_mission", detail.CharacterMissionClearInfoList);
    // Must follow both read() calls, because the mission totals are summed from the lists they
    // fill. With add_point 100, a win bonus of 20, class and format bonuses of 10 and 5, and
    // missions worth 15 and 10, the battle's part is 40.
    detail.AddPoint -= detail.WinBonusPoint + detail.GetTotalBonusPoint() + detail.GetTotalCommonMissionClearPoint() +
                       detail.GetTotalCharacterMissionClearPoint();
    ParseBadgeInfos(data);
    return detail;
}
void ReadQuestFinish(const Json& data, const QuestFinishTaskParam&) { Data::QuestFinish.Set(DetailOfQuest(data)); }
void ReadQuestPuzzleFinish(const Json& data, const int&, const bool&, const int&) {
    auto detail = DetailOfQuest(data);
    // The same answer also holds the puzzles, so the result can show them without another request.
    detail.PuzzleQuestInfo = PuzzleQuestInfo(data);
    Data::QuestFinish.Set(std::move(detail));
}
// Doesn't go through DetailOfQuest(): the mission lists stay empty, the badges aren't read and
// AddPoint isn't reduced.
void ReadBossRushFinish(const Json& data, const BossRushFinishTaskParam&) {
    QuestFinishDetail detail(data);
    detail.CurrentLife = data["current_life"].ToInt();
    detail.MaxLife = data["max_life"].ToInt();
    Data::QuestFinish.Set(std::move(detail));
}

// ---- rewards, decks, puzzles
ReceivedRewards ReadQuestRewards(const Json& data) {
    ReceivedRewards received;
    for (auto const& row : data["total_receive_count_list"].Items()) received.emplace_back(row);
    return received;
}
// Taking one reward is answered like taking all. This overload exists to accept the reward id that
// the request passes along.
ReceivedRewards ReadQuestReward(const Json& data, const int&) { return ReadQuestRewards(data); }
QuestDecks ReadQuestDecks(const Json& data, const int&) {
    // Decks of all formats are read first, then those for two classes are removed from the groups.
    QuestDecks decks{ReadDeckInfo(data, Format::All), {}, {}};
    decks.DeckGroupListData.RemoveUseSubClassDeckList();
    // Formats come as the server's numbers and are converted; the class ids below are kept as they
    // come.
    for (auto const& format : data["bonus_deck_format"].Items())
        decks.BonusFormatList.push_back(ParseApiFormat(format.ToInt()));
    for (auto const& id : data["bonus_class_id"].Items()) decks.BonusClassList.push_back(id.ToInt());
    return decks;
}
// A request needs a function to call, and a constructor has no address that could be given to it.
PuzzleQuestInfo ReadQuestPuzzles(const Json& data) { return PuzzleQuestInfo(data); }
}  // namespace quivel
