// The load answer brings something for many features. Each folder of requests has a small table of its own, rows.cpp:
// one row for each member of the answer that it reads.
#pragma once
#include <functional>
#include <span>

#include "engine/data/json.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/player_records.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
// What is read, aside from what the game knows until all of it could be read.
struct LoadDraft {
    LoadDetail detail;
    PlayerRecords player;
    CardRules rules = CardRules::Current();
    PlayerHoldings holdings = PlayerHoldings::Current();  // marks of new cards stay
    const engine::Json& answer;
    std::int64_t serverTime;
    std::vector<std::function<void()>> whenRead;  // for what lies elsewhere
};
struct LoadRow {
    const char* key;
    bool isRequired;
    void (*read)(LoadDraft&, const engine::Json& value);
};
// A new folder adds a line here and one in load_detail.cpp. They are read in the order of that list.
std::span<const LoadRow> AccountLoadRows();
std::span<const LoadRow> DeckLoadRows();
std::span<const LoadRow> RankingLoadRows();

void ParseUserRank(const engine::Json& data);  // the player's ranks, from another answer that has "user_rank"
}  // namespace quivel
