/*
 * Turns the server's answers about a boss rush into data for the list of quests and for the lobby,
 * and builds the requests that start a battle or choose an ability. A lobby answer is checked
 * while it is read, so a finished BossRushLobbyData has a current boss and a deck. That object is
 * then the input for starting a battle: its abilities, life and current boss become special rules,
 * which go to the DataMgr when the start is answered.
 */
#include "net/requests/quest/boss_rush.h"

#include <algorithm>
#include <stdexcept>

#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "net/requests/practice/practice_tasks.h"

namespace quivel {
using engine::Json;
using Boss = BossRushLobbyBossData;

// Without a "bossrush_info" object the fields keep their defaults, and then both
// IsBossRushInProgress() and IsTopButton() are false.
BossRushInfo::BossRushInfo(const Json& questInfo) {
    auto const* const info = questInfo.Find("bossrush_info");
    if (!info || !info->IsObject()) return;
    BossRushInfoExist = true;
    IsBossRushUnlocked = (*info)["is_finished_quest_battle"].ToBool();
    BossRushProgress = (*info)["bossrush_progress"].ToInt();
    IsReceivedBossrushReward = (*info)["is_received_bossrush_reward"].ToBool();
    IsFirstChallenge = (*info)["is_first_challenge"].ToBool();
    IsAllChallengeFinished = (*info)["is_max_challenge"].ToBool();
    IsDeckRegistered = (*info)["is_deck_registered"].ToBool();
}

// ---- the run
static std::string CardNameOf(int id) {
    // A missing master or an unknown card gives an empty name, so the lobby can still be built.
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    auto const* const card = master ? master->GetCardParameterFromId(id) : nullptr;
    return card ? std::string(card->CardName()) : "";
}
static Boss ReadBoss(const Json& row, bool isNext, bool isLose) {
    using Status = Boss::BattleStatus;
    Boss boss;
    // The order of the tests matters: a cleared battle is a win wherever it stands, and a loss
    // marks just the boss at the current position. With Progress 2, four bosses and the first two
    // cleared, a lost run reads WIN, WIN, LOSE, NO_BATTLE; a running one has CURRENT_BATTLE in
    // third place.
    boss.Status = row["is_clear_battle"].ToBool() ? Status::WIN
                  : !isNext                       ? Status::NO_BATTLE
                  : isLose                        ? Status::LOSE
                                                  : Status::CURRENT_BATTLE;
    boss.Name = row["name"].ToText();
    boss.Class = row["enemy_class"].ToInt();
    boss.CharacterId = row["enemy_chara_id"].ToInt();
    boss.Life = row["enemy_life"].ToInt();
    boss.EmblemId = row["enemy_emblem_id"].ToLong();
    boss.DegreeId = row["enemy_degree_id"].ToLong();
    boss.AI = row["enemy_ai_id"].ToInt();
    boss.QuestStageId = row["bossrush_stage_id"].ToInt();
    boss.Battle3dFieldId = row["battle3dfield_id"].ToInt();
    boss.Skill = row["enemy_skill"].ToText();
    boss.SkillDescText = row["enemy_skill_desc"].ToText();
    boss.BgmId = row["bgm_id"].ToText();
    boss.RecoveryPoint = row["recovery_point"].ToInt();
    return boss;
}
static DeckPtr ReadRegisteredDeck(const Json& list) {
    auto const rows = list.Items();
    // The first row is the deck of the run, and it is read twice below, so an empty list has to
    // stop here.
    if (rows.empty()) throw std::runtime_error("a boss rush without a deck");
    // The format goes into the constructor, so it is taken from the row before Initialize() reads
    // the rest.
    auto deck = std::make_shared<DeckData>(ParseApiFormat(rows[0]["deck_format"].ToInt()), DeckAttributeType::Invalid);
    deck->Initialize(rows[0]);
    return deck;
}

// The steps depend on each other: the bosses are read before Progress is checked and the wins are
// counted, and the ability candidates before the need to choose is settled. An exception leaves no
// object behind, so callers get a complete lobby or none.
BossRushLobbyData::BossRushLobbyData(const Json& data) {
    Progress = data["bossrush_progress"].ToInt();
    // Progress counts from 0 and this from 1: at Progress 2 the next battle is number 3.
    NextBattleCount = Progress + 1;
    bool const isLose = data["is_lose"].ToBool();
    // The size of the list before the row is added is the index of that row, so exactly the row at
    // Progress is taken as the next battle.
    for (auto const& row : data["bossrush_opponent_list"].Items())
        BossDataList.push_back(ReadBoss(row, int(BossDataList.size()) == Progress, isLose));
    int const bosses = int(BossDataList.size());
    // CurrentBattleBossData() indexes the list with Progress unchecked and relies on this test.
    // With five bosses 0 to 4 pass, also for a finished run; an empty list fails with any value.
    if (Progress < 0 || Progress >= bosses)
        throw std::runtime_error("the boss rush is at battle " + std::to_string(Progress) + " of " +
                                 std::to_string(bosses));
    // Wins come from the flags of the bosses, not from Progress, because Progress stays below the
    // number of bosses even when all are beaten.
    WinCount = int(std::ranges::count(BossDataList, Boss::BattleStatus::WIN, &Boss::Status));
    // A loss is tested first, so it decides the status whatever the number of wins.
    Status = isLose               ? BossRushStatus::FINISH_LOSE
             : WinCount == bosses ? BossRushStatus::FINISH_WIN
                                  : BossRushStatus::BATTLE;
    // A lost run has no next battle to prepare for, so it doesn't ask for an ability. This is
    // provisional until the candidates are read below.
    NeedAbilityDecideFinish = !isLose && !data["is_finished_special_ability_select"].ToBool();
    for (auto const& row : data["special_ability_list"].Items()) {
        int const card = row["base_card_id"].ToInt();
        AbilityList.push_back({.DisplayCardId = card,
                               .IsFoil = row["is_foil"].ToBool(),
                               .Name = SystemText::Current().Get("BossRush_0011", {CardNameOf(card)}),
                               .Skill = row["skill"].ToText(),
                               .SkillDescText = row["special_ability_desc"].ToText()});
    }
    Deck = ReadRegisteredDeck(data["user_bossrush_deck"]);
    CurrentLife = data["current_life"].ToInt();
    MaxLife = data["max_life"].ToInt();
    for (auto const& row : data["special_ability_candidate_list"].Items()) {
        int const card = row["base_card_id"].ToInt();
        AbilityCandidateData.push_back({.AbilityId = row["ability_id"].ToInt(),
                                        .BaseCardId = card,
                                        .AbilityDetail = row["special_ability_desc"].ToText(),
                                        .IsFoil = row["is_foil"].ToBool(),
                                        .CardName = CardNameOf(card)});
    }
    if (AbilityCandidateData.empty()) NeedAbilityDecideFinish = false;  // without candidates there is nothing to choose
    for (auto const& row : data["reward_info"].Items()) {
        auto& reward = RewardList.emplace_back(row["reward_type"].ToInt(), row["reward_detail_id"].ToLong(),
                                               row["reward_num"].ToInt());
        reward.IsAlreadyGet = row["is_received"].ToBool();
    }
    TreasureBoxGrade = data["reward_grade"].ToInt();
    IsAlreadyGetReward = data["is_received_all_rewards"].ToBool();
    AnnounceId = data.Get("announce_id", "");
}
BossRushLobbyData ReadBossRushLobby(const Json& data) { return BossRushLobbyData(data); }

// ---- battles
// Both leaders get the skills of the run. The player's leader keeps the life left from the last battle.
TaskPtr BossRushStartTask(const BossRushLobbyData& run) {
    // The rules are worked out now, from the lobby as it is when the task is made. Later changes
    // to the run don't reach them.
    DataMgr::SpecialBattleSetting rules;
    // The skills become one text with commas between them: "a" and "b" give "a,b", and a run
    // without abilities gives "".
    for (auto const& ability : run.AbilityList)
        rules.PlayerAttachSkillText += (rules.PlayerAttachSkillText.empty() ? "" : ",") + ability.Skill;
    rules.EnemyAttachSkillText = run.CurrentBattleBossData().Skill;
    // Start life and maximum are separate, so a leader with 12 of 20 life begins wounded. The boss
    // gets a maximum alone.
    rules.PlayerStartLife = run.CurrentLife;
    rules.PlayerStartMaxLife = run.MaxLife;
    rules.EnemyStartMaxLife = run.CurrentBattleBossData().Life;

    auto task = std::make_shared<AnsweredTask<void>>(ApiType::BossRushStart, RequestTraits{});
    // The rules of an earlier battle go as soon as the task is made; the new ones are set when the
    // answer is read.
    GameMgr::GetIns()->GetDataMgr().Next.Special.reset();
    // The lambda holds its own copy of the rules, because the answer arrives after this function
    // has returned and the lobby may be gone by then.
    task->read = [rules](const Json& data) {
        // The second argument is what ReadSpecialBattleSetting() takes from "result_skip"; a boss
        // rush passes false.
        GameMgr::GetIns()->GetDataMgr().SetSpecialBattleSetting(rules, false);
        ReadMissions(data);
    };
    return task;
}
// Choosing the ability moreLife also reports 5 more life, both for the maximum and for the current
// life. Other abilities report 0 for both.
TaskPtr QuestBossRushSetAbilityTask(int abilityId, bool isFoil) {
    constexpr int moreLife = 117031020;
    int const life = abilityId == moreLife ? 5 : 0;
    return BossRushSetAbility(abilityId, isFoil, life, life);
}
// Keeps the order of the answer; without rows the result is empty.
std::vector<ReceivedReward> ReadBossRushRewards(const Json& data) {
    std::vector<ReceivedReward> received;
    for (auto const& row : data["rewards"].Items()) received.emplace_back(row);
    return received;
}
}  // namespace quivel
