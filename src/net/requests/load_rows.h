// The answers of load and of home bring something for many features. Each folder of requests has a small table of its
// own for each of them, rows.cpp: one row for each member of the answer that it reads.
#pragma once
#include <functional>
#include <span>

#include "engine/data/json.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/player_records.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/home/my_page_tasks.h"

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

// Home's answer comes anew at every visit. It lacks what the server doesn't offer: those rows read Null, and forget
// what was there. One that isn't required and is damaged is left out, and home opens without it.
struct HomeDraft {
    MyPageDetail detail;
    MyPageMyPageNotificationDetail news;  // begins with what was known
    const engine::Json& answer;
    std::vector<std::function<void()>> whenRead;
};
struct HomeRow {
    const char* key;
    bool isRequired;
    void (*read)(HomeDraft&, const engine::Json& value);
};

// A new folder adds its line to row_tables.inc, in whose order they are read, and defines that function.
struct AnswerRows {
    std::span<const LoadRow> load;
    std::span<const HomeRow> home;
};
#define ROWS(Folder) AnswerRows Folder##AnswerRows();
#include "net/requests/row_tables.inc"
#undef ROWS
inline constexpr AnswerRows (*answerRows[])() = {
#define ROWS(Folder) Folder##AnswerRows,
#include "net/requests/row_tables.inc"
#undef ROWS
};

void ParseUserRank(const engine::Json& data);  // the player's ranks, from another answer that has "user_rank"
RankInfo ReadRankInfo(const engine::Json& row);
// A time that can't be read, or isn't there, is none: it opens no door.
std::optional<DateTime> TimeIn(const engine::Json& data, std::string_view key);
}  // namespace quivel
