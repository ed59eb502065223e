// Both votes: the player's choice is counted once by the server, and can be seen afterwards.
#include <gtest/gtest.h>

#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "screens/campaigns/votes/vote_slots.h"

namespace quivel {
using namespace std::string_literals;
using PopularityVote::VoteSlotInfoManager;

TEST(Votes, PlacesAreFilledByTaps) {
    PopularityVote::SceneInfo vote;
    std::vector<PopularityVote::CardPtr> cards;
    for (int id = 0; id < 6; ++id) cards.push_back(std::make_shared<PopularityVote::CardInfo>(id));
    auto const letters = [&](const VoteSlotInfoManager& slots) {
        std::string text;
        for (auto const& slot : slots.SlotInfos()) text += slot.Card ? char('A' + slot.Card->CardId) : '-';
        return text;
    };
    vote.VoteCardNum = 3;
    VoteSlotInfoManager ranks(vote, true);
    std::string seen;
    for (char const card : std::string("ABCDBDAE")) {
        ranks.Choose(cards[std::size_t(card - 'A')]);
        seen += letters(ranks) + ' ';
    }
    EXPECT_EQ(seen, "A-- AB- ABC ABC A-C ADC -DC EDC ");
    EXPECT_TRUE(ranks.IsFull() && !ranks.FocusedSlotIndex());

    vote.Candidates = {{1, {cards[0], cards[1]}}, {3, {cards[2], cards[3]}}, {5, {cards[4], cards[5]}}};
    VoteSlotInfoManager classes(vote, false);
    seen.clear();
    for (auto const& [slot, card] : {std::pair(0, 0), {0, 1}, {1, 2}, {1, 2}, {1, 3}, {2, 5}}) {
        classes.Focus(slot);
        classes.Choose(cards[std::size_t(card)]);
        seen += letters(classes) + ' ';
    }
    EXPECT_EQ(seen, "A-- B-- BC- B-- BD- BDF ");
    EXPECT_TRUE(classes.IsFull());
}

namespace {
const std::string ToNeutral = "tap card_vote\nwait NeutralPopularityVote\npause 1\n",
                  ToLeaders = "tap leader_skin_vote\nwait LeaderPopularityVote\npause 1\n",
                  readTips = "tap touchArea\npause 1\n",  // closes the explanation, which appears once per campaign
    back = "tap BackButton\nwait MyPage\npause 1\n";
std::string ChooseEight() {
    std::string taps;
    for (int slot = 0; slot < 8; ++slot)
        taps += (slot ? "tap downButton\npause 1\n" : "") + std::string("tap candidate1\npause 0.3\n");
    return taps;
}
}  // namespace

TEST(Votes, CountOnceAndShowWhatWasChosen) {
    FullDevice const device;
    Played game(device.path);
    game.Admin("votes", "{}");  // another test may have moved the clock past the first votes
    ASSERT_EQ(game.Play(FirstWayHome), "");
    int const rupies = PlayerStaticData::UserRupyCount();
    auto const voted = [&](const char* kind) { return game.OnServer()["votes"][kind]["cards"].Dump(); };
    std::string const
        send = "tap okButton\npause 1\ntap button1\n",
        notices = "see Rewards\npause 1\ntap button1\npause 1\nsee Your Vote Is In\npause 0.5\ntap button2\npause 1\n";
    EXPECT_EQ(
        game.Play(ToNeutral + readTips + "tap candidate2\ntap candidate0\npause 0.3\ntap candidate1\npause 0.3\n"), "");
    game.FailTwice("card_vote/vote", send, "see Vote for Your Favorites\n");
    EXPECT_EQ(game.Play(notices + "wait NeutralPopularityVote\npause 1\n"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 100);
    auto const best = voted("neutral");
    EXPECT_EQ(game.Play(back + ToLeaders + readTips + ChooseEight() + send + notices +
                        "wait LeaderPopularityVote\npause 1\n" + back),
              "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 200);
    EXPECT_EQ(game.OnServer()["purse"]["rupy"].ToInt(), rupies + 200);
    EXPECT_EQ(voted("neutral"), best);
    EXPECT_EQ(game.OnServer()["votes"]["leader"]["cards"].Items().size(), 8u);

    // The next votes end while the player is choosing.
    game.Admin("votes", "{}");
    EXPECT_EQ(
        game.Play(ToNeutral + readTips + "tap candidate0\ntap candidate1\npause 0.3\ntap candidate2\npause 0.3\n"), "");
    game.Admin("votes", R"({"day": 12})");
    EXPECT_EQ(game.Play(send + "see This event is over\npause 0.5\ntap button1\nwait MyPage\n"), "");
    game.Admin("votes", "{}");
}

TEST(Votes, LeaveNothingBehindAndLeadHomeWhateverFails) {
    FullDevice const device;
    Played game(device.path);
    game.Admin("votes", "{}");  // another test may have moved the clock past the first votes
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ASSERT_EQ(game.Play(ToNeutral + readTips + back + ToLeaders + readTips + back), "");
    auto const visit = [&] {
        EXPECT_EQ(game.Play(ToNeutral +
                            "tap candidate1\npause 0.3\ntap nextPageButton\npause 1\ntap voicePlayButton\npause 1\n"
                            "drag candidate1 to 900 300\npause 1\ntap nextPageButton\npause 1\n" +  // swipes back
                            back +
                            ToLeaders + "tap candidate1\npause 0.3\ntap nextPageButton\n" + back),
                  "");
        return ObjectsAndFiles();
    };
    visit();
    auto const first = visit();
    for (int i = 0; i < 4; ++i) EXPECT_EQ(visit(), first);
    for (auto const& [path, way] :
         {std::pair("card_vote/info", "tap card_vote\n"), {"leader_skin_vote/info", "tap leader_skin_vote\n"}}) {
        game.Admin("result", "{\"match\": \"" + std::string(path) + "\", \"code\": 514}");
        EXPECT_EQ(game.Play(way + std::string("pause 1\ntap button1\nwait MyPage\npause 1\n")), "") << path;
    }
    game.Admin("calm", "{}");
}

// The pictures aren't on the device and can't be downloaded.
TEST(Votes, AndTheLotteryCanBeLeftWithoutPictures) {
    for (auto const& way : {ToNeutral + readTips, ToLeaders + readTips, "tap lottery\nwait LotteryPage\n"s}) {
        FullDevice const device;
        Played game(device.path);
        game.Admin("lottery", "{}");
        game.Admin("votes", "{}");
        ASSERT_EQ(game.Play(FirstWayHome), "");
        // deleted now, because the start would download them again
        for (auto const& file : fs::directory_iterator(device.path / "a")) {
            auto const name = file.path().filename().string();
            if (name.find("vote") != name.npos || name.find("lottery") != name.npos) fs::remove(file.path());
        }
        game.Admin("faults", R"({"match": "dl/", "times": "always", "kind": "status", "status": 404})");
        EXPECT_EQ(game.Play(way + "see could not be read\npause 0.5\ntap button2\nwait Title\n"), "") << way;
        game.Admin("calm", "{}");
    }
}
}  // namespace quivel
