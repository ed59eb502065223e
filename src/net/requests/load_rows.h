// The answers for load and home contain data for many features. Each folder of requests reads its own members: its
// rows.cpp has a table with one row per member.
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
// What has been read so far. The game changes only after the whole answer was read.
struct LoadDraft {
    LoadDetail detail;
    PlayerRecords player;
    CardRules rules = CardRules::Current();
    PlayerHoldings holdings = PlayerHoldings::Current();  // a copy, so that the marks of new cards stay
    const engine::Json& answer;
    std::int64_t serverTime;
    std::vector<std::function<void()>> whenRead;  // for data that has no member here
};
struct LoadRow {
    const char* key;
    bool isRequired;
    void (*read)(LoadDraft&, const engine::Json& value);
};

// Home's answer comes at every visit. If it lacks a member, the row reads null and clears the old value. If an optional
// member is damaged, it is logged and skipped, and home opens without it.
struct HomeDraft {
    MyPageDetail detail;
    MyPageMyPageNotificationDetail news;  // starts as a copy of the old news
    const engine::Json& answer;
    std::vector<std::function<void()>> whenRead;
};
struct HomeRow {
    const char* key;
    bool isRequired;
    void (*read)(HomeDraft&, const engine::Json& value);
};

// To add a folder: add its line to row_tables.inc (they are read in that order) and define the function that the line
// declares.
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

void ParseUserRank(const engine::Json& data);  // updates the ranks from any answer with "user_rank"
RankInfo ReadRankInfo(const engine::Json& row);
// None if it is missing or unreadable: a broken time must not open anything.
std::optional<DateTime> TimeIn(const engine::Json& data, std::string_view key);
}  // namespace quivel
