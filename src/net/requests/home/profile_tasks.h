// The player's profile, and the leader of each class.
#pragma once
#include <vector>

#include "net/requests/request.h"

namespace quivel {
int ReadProfile(const engine::Json&);  // returns the wins in ranked battles; also updates the classes
inline constexpr Request<int()> ProfileTask{ApiType::Profile, {}, ReadProfile};

struct LeaderSkinUpdateParam {
    int class_id = 0;
    bool is_random_leader_skin = false;
    int leader_skin_id = 0;
    std::vector<int> leader_skin_id_list;  // for a random choice
    void Write(NetworkTask&) const;
};
void ReadLeaderSkin(const engine::Json&, const LeaderSkinUpdateParam&);
inline constexpr Request<void(LeaderSkinUpdateParam)> LeaderSkinUpdateTask{
    ApiType::LeaderSkinUpdate, {""}, ReadLeaderSkin};
}  // namespace quivel
