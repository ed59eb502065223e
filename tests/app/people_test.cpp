// How other players are shown in lists and dialogs.
#include <gtest/gtest.h>

#include "game/dialog/dialog_base.h"
#include "many_people.h"

namespace quivel {
// Checks lists of players in the running program. One test scrolls faster than pictures load and
// tells a wrong picture, which is never allowed, from a missing one, which is allowed for a while.
// The other follows a chosen person from the list through OnSelect into a second dialog, and then
// closes a list early.
TEST(People, NeverHaveAPictureOfSomebodyElse) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ManyPeople const people(game);
    ASSERT_EQ(people.files.size(), 300u);
    EXPECT_EQ(people.Look().missing, 0) << "the first pictures must be there immediately";
    int late = 0;
    for (int frame = 0; frame < 300; ++frame) {
        // Every third frame jumps far ahead: frame 3 goes to row 111, frame 30 to 1110 % 1000 =
        // 110.
        if (frame % 3 == 0)
            people.list->MovePlateByIndex(frame * 37 % 1000, SimpleScrollViewUI::VerticalMovement::Top, true);
        game.Frames(1);
        auto const [wrong, missing] = people.Look();
        EXPECT_EQ(wrong, 0) << frame;
        late += missing > 0;
    }
    // If pictures were never late, the check for wrong ones would prove little.
    EXPECT_GT(late, 20) << "some pictures must still be loading";
    EXPECT_TRUE(game.Until([&] { return people.Look().missing == 0; }, 10)) << "all pictures must appear in the end";
}

TEST(People, AreChosenFromAListAndAskedAbout) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    std::vector<UserInfoBase> people(3);
    people[1].Name = "[00]Ann", people[1].Rank = 5, people[1].EmblemId = 100000000;
    std::string chosen;
    UserListView::CreateDialog({.userList = people,
                                .OnSelect =
                                    [&](const UserInfoBase& person) {
                                        chosen = person.Name;
                                        UserDataDialog::Create(person, "Invite")->SetDiscriptionLabel("Really?");
                                    },
                                .actionButtonLabel = "Invite"});
    EXPECT_EQ(game.Play("see Ann\npause 0.5\ntap 935 322\nsee Really?\npause 0.5\nkey back\npause 0.5\nkey back\n"),
              "");
    EXPECT_EQ(chosen, "[00]Ann");
    game.Frames(60);
    // Closed before a single frame has passed, so whatever the list was still loading must not
    // leave the loading display open.
    UserListView::CreateDialog({.userList = people, .OnSelect = {}, .actionButtonLabel = ""})->Dialog->CloseSoon();
    game.Frames(60);
    EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading()) << "whenever it's closed";
}
}  // namespace quivel
