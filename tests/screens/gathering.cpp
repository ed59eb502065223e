// Reads the server's data about gatherings, and builds the requests.
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/my_rotation.h"
#include "net/requests/gathering/gathering_tasks.h"
#include "screens/gathering/bracket/cell_layout.h"
#include "screens/gathering/rule/rule_dialogs.h"

namespace quivel {
using engine::Json;
using State = TournamentCellData::CellState;

static constexpr const char* Person =
    R"({"viewer_id": 7, "name": "Ann", "emblem_id": 100000001, "country_code": "", "rank": 3, "degree_id": 300001})";
static Json Gathering(const std::string& more, const std::string& config) {
    return Json::Parse(
        R"({"gathering": {"id": "012345", "status": 1, "master_viewer_id": 7, "master_user": )" + std::string(Person) +
        R"(, "join_member_count": 1, "join_member_limit": 8, "is_master_joined": 0, "watch_type": 2, "battle_type": 34,
            "deck_format": 1, "battle_rule": 4, "battle_begin_time": "2030-01-01 10:00:00", "description": "Hello")" +
        more + R"(}, "gathering_config": )" + config + R"(, "members": [)" + Person + "]}");
}

TEST(Gathering, IsReadAsItsServerTellsIt) {
    auto const told = Gathering(R"(, "gathering_type": 2)", R"({"is_deck_entry": 0, "format": 2, "is_reset": 1})");
    GatheringInfo const info(told);
    EXPECT_EQ(info.Id, "012345");
    EXPECT_EQ(info.Role, GatheringRule::eRole::GUEST);
    EXPECT_TRUE(info.MemberList.at(0).IsOwner);
    EXPECT_TRUE(info.Rule.IsEntryDeckOnly) << "always true for tournaments";
    EXPECT_TRUE(info.Rule.IsReset);
    EXPECT_EQ(info.Rule.DeckCount(), 3);
    EXPECT_EQ(info.FinishTime, "");

    auto const none = ReadGatheringSelf(Json::Parse(R"({"has_invite": 1})"));
    EXPECT_FALSE(none.Info->IsIn());
    EXPECT_TRUE(none.HasInvite);
    EXPECT_EQ(none.Info->State, GatheringInfo::eState::NONE);
}

TEST(Gathering, DecksAreNumberedByTheirPlaces) {
    GatheringRule rule;
    rule.BattleParameterInstance.Rule = RoomBattleRule::Bo5;
    GatheringEntrySetting decks(rule);
    ASSERT_EQ(decks.DeckList.size(), 3u);
    EXPECT_FALSE(decks.IsEntryDeckOk());
    auto const third = decks.GetDeck(3);
    int const order[] = {3, 1};
    decks.DeckOrderChange(order);
    EXPECT_EQ(decks.GetDeck(1), third);
    decks.RemoveDeck(1);
    EXPECT_NE(decks.GetDeck(1), third);
    EXPECT_EQ(decks.GetDeck(4), nullptr);
}

TEST(Gathering, BeginsOnAnyOfTheNextDaysThoughClocksAreChanged) {
    setenv("TZ", "Europe/London", 1), tzset();
    // A day with 25 hours, one with 23, and the end of a year.
    for (auto const& [now, days] :
         {std::pair{"2026-10-24 23:05:00", "25 26 27 28 29 "}, std::pair{"2027-03-27 23:30:00", "27 28 29 30 31 "},
          std::pair{"2027-12-29 12:00:00", "29 30 31 1 2 "}}) {
        std::string offered;
        for (auto const day : GatheringStartTimeSelectDialog::Days(TimeUtil::ParseServerTime(now)))
            offered += std::to_string(ToLocal(day).day) + " ";
        EXPECT_EQ(offered, days);
    }
    unsetenv("TZ"), tzset();
}

// The owner's last choice is only restored while it's still available.
TEST(Gathering, FormatsAreOfferedWhileTheyArePlayed) {
    auto& rotations = MyRotationAllInfo::Current();
    auto const restored = [](Format format) {
        PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::GATHERING_FORMAT, int(format));
        GatheringRule rule;
        rule.LoadFromPlayerPrefs();
        return rule.BattleParameterInstance.DeckFormat;
    };
    EXPECT_EQ(restored(Format::Unlimited), Format::Unlimited);
    EXPECT_EQ(restored(Format::MyRotation), Format::Rotation);
    std::string const always = R"({"begin_time": "1960-01-01 00:00:00", "end_time": "2999-01-01 00:00:00"})";
    rotations.Parse(
        Json::Parse(R"({"setting": {}, "schedules": {"free_battle": )" + always + ", \"gathering\": " + always + "}}"));
    EXPECT_EQ(restored(Format::MyRotation), Format::MyRotation);
    EXPECT_EQ(restored(Format::Crossover), Format::Rotation);
    rotations = {};
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::GATHERING_FORMAT, 0);
}

// Reads from the response whether the room exists, and who may open it.
TEST(Gathering, RoomsThatAreFoundSayWhoOpensThem) {
    struct Case {
        const char* told;
        bool ofTournament, needsRetry, isOwner;
    };
    for (auto const& [told, ofTournament, needsRetry, isOwner] : std::initializer_list<Case>{
             {R"({"result_reason": 12})", false, true, false},
             {R"({"result_reason": 12, "is_owner": 1, "room_id": "5"})", false, false, true},
             {R"({"result_reason": 12, "is_owner": 1, "room_id": "5"})", true, false, true},
             {R"({"result_reason": 12, "is_owner": 1, "room_id": "5", "oppo_info": {}})", true, true, true},
             {R"({})", true, false, false}}) {
        auto const room = (ofTournament ? ReadTournamentRoom : ReadVacancyRoom)(Json::Parse(told));
        EXPECT_EQ(room.NeedsRetry, needsRetry) << told;
        EXPECT_EQ(room.IsOwner, isOwner) << told;
    }
    EXPECT_EQ(ReadVacancyRoom(Json::Parse(R"({"result_reason": 3, "is_owner": 0})")).Entered->result_reason, 3)
        << "the reason must be known";
}

// ---- brackets
namespace {
// The winner goes to the given place (1 or 2) of the match "parent". Players are viewer ids, or 0 if they aren't known
// yet. If "missed" is 1, the second player loses by default.
struct Match {
    int id, parent, place, one, other, winner, missed = 0, side = 1, room = 0;
};
Json Row(const std::vector<Match>& matches) {
    auto const user = [](int id) {
        return id ? Json::Parse("{\"viewer_id\": " + std::to_string(id) + R"(, "name": "P)" + std::to_string(id) +
                                R"(", "emblem_id": 5})")
                  : Json();
    };
    Json row = Json::EmptyArray();
    for (auto const& m : matches) {
        Json told = Json::EmptyObject();
        std::pair<const char*, int> const members[] = {{"matching_id", m.id},
                                                       {"winner_parent_matching_id", m.parent},
                                                       {"winner_parent_matching_viewer_id_suffix", m.place},
                                                       {"status", m.winner || m.missed ? 5 : 1},
                                                       {"viewer_id1", m.one},
                                                       {"viewer_id2", m.other},
                                                       {"winner_viewer_id", m.winner},
                                                       {"display_room_id", m.room},
                                                       {"is_force_lose1", 0},
                                                       {"is_force_lose2", m.missed},
                                                       {"side_type", m.side}};
        for (auto const& [key, value] : members) told.Set(key, value);
        told.Set("user1", user(m.one));
        told.Set("user2", user(m.other));
        row.Add(std::move(told));
    }
    return row;
}
Json Bracket(const std::vector<std::vector<Match>>& rows) {
    auto bracket = Json::EmptyObject();
    for (std::size_t i = 0; i < rows.size(); ++i) bracket.Set(std::to_string(i + 1), Row(rows[i]));
    return bracket;
}
TournamentPtr Read(const std::vector<std::vector<Match>>& winners, const std::vector<std::vector<Match>>& losers = {}) {
    auto data = Json::EmptyObject();
    data.Set("1", Bracket(winners));
    if (!losers.empty()) data.Set("2", Bracket(losers));
    return ReadTournament(data);
}
std::vector<State> StatesOf(const TournamentRoundData& round) {
    std::vector<State> states;
    for (auto const& cell : round.Cells) states.push_back(cell.State);
    return states;
}
}  // namespace

TEST(Tournament, EachMatchLeadsToThePlaceOfItsWinner) {
    using enum TournamentCellData::CellState;
    EXPECT_EQ(ReadTournament(Json()), nullptr);
    auto const list = Read({{{1, 3, 1, 11, 12, 11}, {2, 3, 2, 13, 0, 0, 0, 1, 77}}, {{3, 0, 0, 11, 0, 0}}});
    auto const& rounds = list->at(0).Rounds;
    ASSERT_EQ(rounds.size(), 3u);
    EXPECT_EQ(StatesOf(rounds[0]), (std::vector{Win, Lose, Unresolved, Blank}));
    EXPECT_EQ(StatesOf(rounds[1]), (std::vector{Unresolved, Blank}));
    EXPECT_EQ(rounds[0].Cells[1].Parent, &rounds[1].Cells[0]);
    EXPECT_EQ(rounds[1].Cells[1].Children[0], &rounds[0].Cells[2]);
    EXPECT_TRUE(rounds[2].Cells.at(0).IsChampion && rounds[2].Cells[0].IsTerminal);
    EXPECT_EQ(rounds[0].Watchs.at(0).RoomId, 77);
    EXPECT_EQ(rounds[0].Cells[0].Name, "P11");

    auto const missed = Read({{{1, 0, 0, 11, 12, 11, 1}}});
    EXPECT_EQ(StatesOf(missed->at(0).Rounds[0]), (std::vector{Win, LoseByDefault}));
    EXPECT_EQ(missed->at(0).Rounds[1].Cells[0].State, Win);

    EXPECT_EQ(ReadTournament(Json::Parse("{}")), nullptr);
    EXPECT_EQ(Read({{}}), nullptr);
    EXPECT_EQ(Read({{{1, 9, 1, 11, 12, 0}}, {{3, 0, 0, 0, 0, 0}}}), nullptr)
        << "a match without a next match is refused";
}

// If the final is played again, both rounds are shown side by side.
TEST(Tournament, AReturnMatchStandsBesideTheFinal) {
    auto const list = Read({{{1, 2, 1, 11, 12, 11}}, {{2, 0, 0, 11, 12, 12}}, {{3, 0, 0, 11, 12, 0, 0, 3}}});
    auto const& rounds = list->at(0).Rounds;
    ASSERT_EQ(rounds.size(), 4u);
    EXPECT_TRUE(rounds[2].IsExtraRound);
    EXPECT_TRUE(rounds[1].Cells.at(0).IsPreExtra && !rounds[1].Cells[0].Parent);
    EXPECT_EQ(rounds[0].Cells.at(0).Parent, &rounds[1].Cells[0]);
    for (int selected = 0; selected < 4; ++selected) {
        auto const places = SetupCellPosition(list->at(0), selected);
        EXPECT_EQ(places[1], places[2]) << selected;
    }
}

TEST(Tournament, PlacesStandAroundThoseThatTheyLeadTo) {
    auto const list = Read({{{1, 5, 1, 1, 2, 0}, {2, 5, 2, 3, 4, 0}, {3, 6, 1, 5, 6, 0}, {4, 6, 2, 7, 8, 0}},
                            {{5, 7, 1, 0, 0, 0}, {6, 7, 2, 0, 0, 0}},
                            {{7, 0, 0, 0, 0, 0}}});
    using Column = std::vector<float>;
    auto const places = SetupCellPosition(list->at(0), 1);
    EXPECT_EQ(places[2], (Column{0, -200}));
    EXPECT_EQ(places[1], (Column{50, -50, -150, -250}));
    EXPECT_EQ(places[0], (Column{75, 25, -25, -75, -125, -175, -225, -275}));
    EXPECT_EQ(places[3], (Column{-100}));
    EXPECT_EQ(SetupCellPosition(list->at(0), 3)[2], (Column{50, -50})) << "the last round defines the distance";
}

TEST(Tournament, OpensWhereThePlayerIs) {
    auto const list =
        Read({{{1, 3, 1, 11, 12, 11}, {2, 3, 2, 13, 14, 13}}, {{3, 5, 1, 11, 13, 0}}, {{5, 0, 0, 0, 0, 0}}},
             {{{4, 6, 1, 12, 14, 0}}, {{6, 5, 2, 0, 0, 0}}});
    auto const beaten = GetCurrentTabAndCell(*list, 12);
    EXPECT_TRUE(beaten.isLosersTab);
    EXPECT_EQ(beaten.cells[1]->State, State::Active);
    EXPECT_FALSE(GetCurrentTabAndCell(*list, 11).isLosersTab);
    EXPECT_EQ(GetCurrentTabAndCell(*list, 99).cells, (std::vector<const TournamentCellData*>{nullptr, nullptr}));
    EXPECT_EQ(GetCurrentTabAndCell(*list, 0).cells[0], &list->at(0).Rounds[1].Cells[0]);
}
}  // namespace quivel
