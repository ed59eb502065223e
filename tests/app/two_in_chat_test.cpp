// Two programs, started as players start them: two players who don't know each other meet and play together.
#include "two_programs.h"

namespace quivel {
namespace {
struct TwoInAChat : TwoPrograms {
    static inline const std::string
        Agreed = "pause 0.7\ntap button1\n",
        Start = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n", ToGuild = "tap entry2\nwait Guild\npause 1\n",
        Home = "tap footer0\nwait MyPage\npause 1\n",
        Found =
            "see A guild is a group\npause 1\ntap touchArea\npause 1\ntap foundButton\nsee All of this can "
            "be changed later\npause 0.7\ntap inputGuildName\nwrite Salt & Lamps\npause 0.3\n"
            "tap joinConditionButton\nsee Who May Join\npause 0.7\ntap downButton\n" +
            Agreed + "pause 1\nsee On application\ntap button1\nsee The guild has been created\n" + Agreed,
        FirstLook = "see Talk with your guild here\npause 1\ntap touchArea\npause 1\n",
        ToTheBattle =
            "see Take this deck\npause 0.5\ntap button1\npause 1\ntap readyButton\nwait Battle\n"
            "see Drag up the cards\npause 1\ntap SubmitBtn\n",
        ChooseDeck = "tap deckButton\nsee Deck for This Room\npause 0.7\n";
    static std::string Write(const std::string& text) {
        return "tap writeButton\npause 0.5\nwrite " + text + "\ntap sendButton\n";
    }
};
}  // namespace

TEST_F(TwoInAChat, StrangersBecomeFriendsShareADeckAndFight) {
    ASSERT_TRUE(server);
    ASSERT_TRUE(Play(std::string(FirstWayHome) + ToGuild + Found + FirstLook, FirstWayHome));
    auto const guilds = engine::Json::Parse(Admin("guilds"));
    std::string number;  // the founder tells it to the other player
    for (auto const& guild : guilds.Items())
        if (guild["name"].ToText() == "Salt & Lamps") number = guild["id"].ToText();
    ASSERT_TRUE(Play("wait Title\n", Start + ToGuild +
                                         "see A guild is a group\npause 1\ntap touchArea\npause 1\ntap category3\n"
                                         "pause 1\ntap input\nwrite " +
                                         number + "\ntap searchButton\nsee Apply to join \"Salt & Lamps\"\n" + Agreed +
                                         "see Application sent\n" + Agreed));
    // The sample's own people also apply to the guild and ask to be friends. So the founder accepts the first request in
    // the list until the other player is among the accepted ones.
    auto const isTrue = [&](auto of) {
        auto const players = engine::Json::Parse(Admin("players"));
        return of(players[0], players[1]);
    };
    auto const areInOne = [&](auto& one, auto& other) {
        return one["guild"]["id"].ToText() == number && other["guild"]["id"].ToText() == number;
    };
    auto const areFriends = [](auto& one, auto& other) {
        return one["friends"]["ids"].Dump().find(other["viewer_id"].ToText()) != std::string::npos;
    };
    for (int i = 0; i < 3 && !isTrue(areInOne); ++i)
        ASSERT_TRUE(Play(Start + ToGuild + "tap category4\nsee Applied\ntap rightButton\nsee Accept this player\n" +
                             Agreed + "see The guild has a new member\n" + Agreed,
                         "wait Title\n"));
    ASSERT_TRUE(Play("wait Title\n", Start + ToGuild + FirstLook +
                                         "tap category2\npause 1.5\ntap leftButton\nsee Send this player a friend\n" +
                                         Agreed + "see Friend request sent\n" + Agreed));
    for (int i = 0; i < 3 && !isTrue(areFriends); ++i)
        ASSERT_TRUE(Play(Start + "tap footer6\npause 1\ntap btnFriend\nwait Friend\npause 1\ntap rightButton\n" +
                             Agreed + "see You are now friends\n" + Agreed,
                         "wait Title\n"));
    ASSERT_TRUE(isTrue(areFriends));
    ASSERT_TRUE(Play(
        Start + ToGuild + Write("Who plays?") +
            "pause 20\nsee I do\npause 1\ntap stampButton\npause 1\ntap plateOriginal\npause 2\n" +
            "tap deckButton\nsee Choose a Deck to Post\npause 0.7\ntap deck3\nsee Post this deck?\n" + Agreed +
            "pause 50\nsee It is mine now\npause 1\ntap roomButton\nsee Rules of the Room\n" + Agreed + "wait Room\n" +
            ChooseDeck + "tap deck1\n" + ToTheBattle +
            "pause 10\nkey back\ntap retireButton\nsee Give up\ntap button1\nsee Defeat\nwait Room\npause 2\n",
        Start + ToGuild + "pause 20\nsee Who plays?\n" + Write("I do") +
            "see shared a deck\npause 1\ntap btnDeckView\nsee Weather Report\npause 1\ntap copyButton\nsee Copy Deck\n"
            "pause 0.7\ntap 936 314\npause 0.5\ntap button1\nsee opens with your copy\n" +
            Agreed + "wait DeckCardEdit\nsee Drag a card up\npause 1\n" +
            "tap 640 700\npause 1\ntap 640 700\npause 1\ntap 640 700\npause 1\ntap 640 700\npause 1\n" +
            "key back\nsee Save your changes\n" + Agreed + "see Up to 24\npause 0.5\ntap input\nwrite From a friend\n" +
            Agreed + "see has been saved\n" + Agreed +
            "wait DeckList\nsee From a friend\npause 1\ntap BackButton\nwait MyPage\npause 1\n" + Home + ToGuild +
            Write("It is mine now") +
            "pause 10\nsee is waiting in a room\npause 1\ntap btnJoinRoomVisitor\nwait Room\n" + ChooseDeck +
            "tap deck8\n" + ToTheBattle + "see Your opponent has given up\nwait Room\nsee Wins: 1\npause 3\n"));
    auto const players = engine::Json::Parse(Admin("players"));
    ASSERT_EQ(players.Size(), 2u);
    bool isCopied = false;  // the shared deck was copied with all its cards
    auto const sorted = [](const engine::Json& deck) {
        std::vector<int> cards;
        for (auto const& card : deck["cards"].Items()) cards.push_back(card.ToInt());
        std::ranges::sort(cards);
        return cards;
    };
    for (auto const& player : players.Items()) {
        auto const* const decks = player["decks"].Find("1");  // missing if the player still has the sample's decks
        for (auto const& deck : decks ? decks->Items() : std::span<const engine::Json>())
            if (deck.Has("name") && deck["name"].ToText() == "From a friend")
                isCopied = sorted(deck) == sorted((*decks)[3]);
    }
    EXPECT_TRUE(isCopied);
}
}  // namespace quivel
