// The server's data about the player, as far as masters and player data need it. Set by the answer to the load request
// and updated by later answers.
#pragma once
#include <array>
#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "masterdata/cards/crossover.h"
#include "masterdata/cards/format.h"

namespace quivel {
struct UserInfo {
    std::string name, birth_day, country_code;
    std::int64_t selected_emblem_id = 0;
    int selected_degree_id = 0;
};

struct UserRank {
    static constexpr int GRAND_MASTER_PERIOD = 3;  // number of stored periods
    static constexpr int MASTER_RANK_INDEX = 24;   // row of the first master rank in the rank table
    static inline bool IsGrandMasterAvailability = false;
    struct GrandMasterData {
        std::array<int, GRAND_MASTER_PERIOD> id{}, periodNum{}, masterPoint{}, rankId{};
        int targetMasterPoint = 0, currentMasterPoint = 0;
    };
    struct PromotionMatch {
        int match_count = 0, battle_result = 0, win = 0, lose = 0;  // battle_result: one bit for each won match
        bool is_promotion = false;
    };
    int rank = 0, battle_point = 0, master_point = 0, successive_win_number = 0;
    bool is_master_rank = false, is_grand_master_rank = false;
    GrandMasterData grandMasterData;
    PromotionMatch user_promotion_match;
};

struct ClassCharaExp {
    int level = 0, necessary_exp = 0, accumulate_exp = 0;  // necessary_exp: negative at the last level
};

struct PlayerRecords {
    static PlayerRecords& Current();

    bool IsLoaded = false;  // the load request was answered
    int ViewerId = 0;
    UserInfo userInfo;
    int total_crystal = 0, rupy = 0, red_ether = 0, spotcardPoint = 0;
    std::map<int, int> userItemDict;
    std::array<bool, 6> LootBoxReguration{};  // by LootBoxType; true: this player can't buy it for crystals
    std::map<Format, UserRank> userRank;
    std::vector<RankInfo> RankInfoList;            // begins with rank 1
    std::vector<ClassCharaExp> classCharaExpList;  // begins with level 1
    std::vector<std::string> OpenBattleFieldIdList;

    std::int64_t DefaultEmblemId = 100000000;
    int DefaultDegreeId = 300003;
    std::set<std::int64_t> acquiredSleeveList, acquiredEmblemList, acquiredDegreeList;
    std::vector<int> AcquiredSkinList;
    std::vector<std::string> AcquiredMyPageBGList;
};
}  // namespace quivel
