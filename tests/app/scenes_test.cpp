// Scenes of the story: read to the end, each line once; left behind by nothing; and not to be stopped by any touch.
#include <gtest/gtest.h>

#include <random>

#include "left_behind.h"
#include "net/requests/story/selected_story.h"
#include "way_home.h"

namespace quivel {
static const std::string ToTheTale =
    "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 1\ntap section20\nwait "
    "StoryChapterSelectionFlowChart\npause 2.5\n";
constexpr const char* IntoScene = "tap panel\npause 0.7\ntap button1\nwait Scenario2\npause 0.5\n";

static engine::Label* Message() {
    for (auto* label : engine::FindComponents<engine::Label>())
        if (label->gameObject().name == "message" && label->gameObject().ActiveInHierarchy()) return label;
    return nullptr;
}

TEST(Scenes, ATapGoesOnAndEveryLineIsReadOnce) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToTheTale + IntoScene), "");
    std::vector<std::string> read;
    for (int frame = 0; frame < 6000 && !IsScreenUp("StoryChapterSelectionFlowChart"); ++frame) {
        game.Frame();
        auto const* message = Message();
        if (message && !message->text.empty() && (read.empty() || read.back() != message->text)) {
            // While it is typed it grows; only the whole line counts.
            if (!read.empty() && message->text.starts_with(read.back()))
                read.back() = message->text;
            else
                read.push_back(message->text);
        }
        // Whoever reads every line doesn't skip.
        if (frame % 12 == 0 && (!IsScreenUp("Scenario2") || UIManager::GetInstance()->isOpenDialog()))
            game.DoWhatLeadsHome();
        if (frame % 12 == 6)
            for (auto& place : WayHome::Touchable())
                if (place.name == "tap") WayHome::Tap(place.at);
    }
    EXPECT_EQ(read.size(), 9u);
    EXPECT_TRUE(Data::StoryInfo->FindChapterData("1")->IsCleared());
}

TEST(Scenes, NoTouchStopsThemAndNothingStaysBehind) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToTheTale), "");
    std::mt19937 random(5);
    std::pair<std::size_t, std::size_t> first;
    for (int visit = 0; visit < 8; ++visit) {
        auto& story = *Data::SelectedStoryInfo;
        story.ChapterData = Data::StoryInfo->FindChapterData("1");
        story.Part = ScenarioPart::FirstHalf;
        UIManager::GetInstance()->ChangeViewScene(ViewScene::Scenario2);
        ASSERT_EQ(game.Play("wait Scenario2\npause 0.5\n"), "") << visit;
        double const end = game.world.clock().unscaledTime + 20;
        while (IsScreenUp("Scenario2") && game.world.clock().unscaledTime < end) {
            auto const places = WayHome::Touchable();
            if (!places.empty()) WayHome::Tap(places[random() % places.size()].at);
            if (random() % 20 == 0) engine::Input::Get().Press(engine::Key::Escape);
            for (int frame = 0; frame < 9; ++frame) game.Frame();
        }
        ASSERT_TRUE(game.GoHome(60)) << WayHome::Screen();
        ASSERT_EQ(game.Play(ToTheTale), "") << visit;
        if (visit == 3) first = ObjectsAndFiles();
    }
    auto const last = ObjectsAndFiles();
    EXPECT_LE(last.first, first.first + 10);
    EXPECT_LE(last.second, first.second + 4);
}
}  // namespace quivel
