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
    using Player = const engine::Json&;
    bool AreBoth(const std::function<bool(Player, Player)>& so) {
        auto const players = engine::Json::Parse(Admin("players"));
        return so(players[0], players[1]);
    }

    // One founds a guild, and the other applies by its number. The sample's own people also apply to the guild and ask
    // to be friends. So the founder accepts the first request in the list until the other player is among the accepted
    // ones.
    void MeetInAGuild() {
        ASSERT_TRUE(Play(std::string(FirstWayHome) + ToGuild + Found + FirstLook, FirstWayHome));
        auto const guilds = engine::Json::Parse(Admin("guilds"));
        std::string number;  // the founder tells it to the other player
        for (auto const& guild : guilds.Items())
            if (guild["name"].ToText() == "Salt & Lamps") number = guild["id"].ToText();
        ASSERT_TRUE(Play("wait Title\n", Start + ToGuild +
                                             "see A guild is a group\npause 1\ntap touchArea\npause 1\ntap category3\n"
                                             "pause 1\ntap input\nwrite " +
                                             number + "\ntap searchButton\nsee Apply to join \"Salt & Lamps\"\n" +
                                             Agreed + "see Application sent\n" + Agreed));
        auto const areMembers = [&](Player one, Player other) {
            return one["guild"]["id"].ToText() == number && other["guild"]["id"].ToText() == number;
        };
        for (int i = 0; i < 3 && !AreBoth(areMembers); ++i)
            ASSERT_TRUE(Play(Start + ToGuild + "tap category4\nsee Applied\ntap rightButton\nsee Accept this player\n" +
                                 Agreed + "see The guild has a new member\n" + Agreed,
                             "wait Title\n"));
    }
    void BecomeFriends() {
        ASSERT_TRUE(
            Play("wait Title\n", Start + ToGuild + FirstLook +
                                     "tap category2\npause 1.5\ntap leftButton\nsee Send this player a friend\n" +
                                     Agreed + "see Friend request sent\n" + Agreed));
        auto const areFriends = [](Player one, Player other) {
            return one["friends"]["ids"].Dump().find(other["viewer_id"].ToText()) != std::string::npos;
        };
        for (int i = 0; i < 3 && !AreBoth(areFriends); ++i)
            ASSERT_TRUE(Play(Start + "tap footer6\npause 1\ntap btnFriend\nwait Friend\npause 1\ntap rightButton\n" +
                                 Agreed + "see You are now friends\n" + Agreed,
                             "wait Title\n"));
        ASSERT_TRUE(AreBoth(areFriends));
    }
    void ShareADeckAndFight() {
        auto const owner =
            Write("Who plays?") +
            "pause 20\nsee I do\npause 1\ntap stampButton\npause 1\ntap plateOriginal\npause 2\n" +
            "tap deckButton\nsee Choose a Deck to Post\npause 0.7\ntap deck3\nsee Post this deck?\n" + Agreed +
            "pause 50\nsee It is mine now\npause 1\ntap roomButton\nsee Rules of the Room\n" + Agreed + "wait Room\n" +
            ChooseDeck + "tap deck1\n" + ToTheBattle +
            "pause 10\nkey back\ntap retireButton\nsee Give up\ntap button1\nsee Defeat\nwait Room\npause 2\n";
        auto const copiesTheDeck =
            "see shared a deck\npause 1\ntap btnDeckView\nsee Weather Report\npause 1\ntap copyButton\nsee Copy Deck\n"
            "pause 0.7\ntap 936 314\npause 0.5\ntap button1\nsee opens with your copy\n" +
            Agreed + "wait DeckCardEdit\nsee Drag a card up\npause 1\n" +
            "tap 640 700\npause 1\ntap 640 700\npause 1\ntap 640 700\npause 1\ntap 640 700\npause 1\n" +
            "key back\nsee Save your changes\n" + Agreed + "see Up to 24\npause 0.5\ntap input\nwrite From a friend\n" +
            Agreed + "see has been saved\n" + Agreed +
            "wait DeckList\nsee From a friend\npause 1\ntap BackButton\nwait MyPage\npause 1\n" + Home;
        auto const visitor =
            "pause 20\nsee Who plays?\n" + Write("I do") + copiesTheDeck + ToGuild + Write("It is mine now") +
            "pause 10\nsee is waiting in a room\npause 1\ntap btnJoinRoomVisitor\nwait Room\n" + ChooseDeck +
            "tap deck8\n" + ToTheBattle + "see Your opponent has given up\nwait Room\nsee Wins: 1\npause 3\n";
        ASSERT_TRUE(Play(Start + ToGuild + owner, Start + ToGuild + visitor));
    }
    static std::vector<int> Cards(const engine::Json& deck) {
        std::vector<int> cards;
        for (auto const& card : deck["cards"].Items()) cards.push_back(card.ToInt());
        std::ranges::sort(cards);
        return cards;
    }
    // The copy has all cards of the shared deck.
    bool IsCopied() {
        auto const players = engine::Json::Parse(Admin("players"));
        for (auto const& player : players.Items()) {
            auto const* const decks = player["decks"].Find("1");  // missing if the player still has the sample's decks
            for (auto const& deck : decks ? decks->Items() : std::span<const engine::Json>())
                if (deck.Has("name") && deck["name"].ToText() == "From a friend")
                    return Cards(deck) == Cards((*decks)[3]);
        }
        return false;
    }
};
}  // namespace

TEST_F(TwoInAChat, StrangersBecomeFriendsShareADeckAndFight) {
    ASSERT_TRUE(server);
    ASSERT_NO_FATAL_FAILURE(MeetInAGuild());
    ASSERT_NO_FATAL_FAILURE(BecomeFriends());
    ASSERT_NO_FATAL_FAILURE(ShareADeckAndFight());
    EXPECT_TRUE(IsCopied());
}
}  // namespace quivel
