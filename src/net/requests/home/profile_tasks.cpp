/*
 * Applies the answers about the profile and the leaders to the classes in PlayerHoldings.
 * LeaderSkinUpdateParam writes the request, and ReadLeaderSkin gets the same parameter back, since
 * a fixed choice is taken from what was sent.
 */
#include "net/requests/home/profile_tasks.h"

#include "engine/data/json.h"
#include "game/player/player_holdings.h"
#include "masterdata/master.h"

namespace quivel {
int ReadProfile(const engine::Json& data) {
    int const wins = data["user_rank_match_total_win"].ToInt();
    auto& classes = PlayerHoldings::Current().GetClassPrmDictionary();
    // Both lists only update classes that exist already; a row with an unknown class_id is skipped
    // and adds nothing.
    if (auto* const rows = data.Find("user_class_list"))
        for (auto& row : rows->Items())
            if (auto const prm = classes.find(row["class_id"].ToInt()); prm != classes.end())
                prm->second.SetParamWithUserClassJson(row);
    if (auto* const rows = data.Find("user_rank_match_list"))
        for (auto& row : rows->Items())
            if (auto const prm = classes.find(row["class_id"].ToInt()); prm != classes.end())
                prm->second.ClassCharaWin = row["win"].ToInt();
    return wins;
}
void LeaderSkinUpdateParam::Write(NetworkTask& task) const {
    task.SetNumber("class_id", class_id);
    task.SetFlag("is_random_leader_skin", is_random_leader_skin);
    // With a random leader the single id is sent as 0 and the list says what to choose from. A
    // fixed leader sends its id and no list.
    task.SetNumber("leader_skin_id", is_random_leader_skin ? 0 : leader_skin_id);
    if (is_random_leader_skin) task.SetNumbers("leader_skin_id_list", leader_skin_id_list);
}
void ReadLeaderSkin(const engine::Json& data, const LeaderSkinUpdateParam& sent) {
    auto& prm = PlayerHoldings::Current().GetClassPrm(sent.class_id);
    prm.IsRandomLeaderSkin = data["is_random_leader_skin"].ToBool();
    // For a random leader the answer names the skin. If the master data doesn't know the skin,
    // currentCharaId stays as it was.
    if (auto* const skin = Master::Current()->GetCharaPrmBySkinId(
            prm.IsRandomLeaderSkin ? data["leader_skin_id"].ToInt() : sent.leader_skin_id))
        prm.currentCharaId = skin->chara_id;
    prm.SetLeaderRandomSkinIdList(data["leader_skin_id_list"]);
}
}  // namespace quivel
