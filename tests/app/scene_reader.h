// A player who reads scenes of the story. Tests can also write scenes of their own.
#pragma once
#include <deque>

#include "game/game_assets.h"
#include "game/scenario/temporary_voice.h"
#include "net/requests/story/selected_story.h"
#include "way_home.h"

namespace quivel {
inline const std::string ToTheTale =
    "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 1\ntap section20\nwait "
    "StoryChapterSelectionFlowChart\npause 2.5\n";
struct SceneReader : WayHome {
    explicit SceneReader(const fs::path& folder, const std::string& way = std::string(FirstWayHome) + ToTheTale)
        : WayHome(folder) {
        EXPECT_EQ(Play(way), "");
    }
    static engine::Label* Message() {
        for (auto* label : engine::FindComponents<engine::Label>())
            if (label->gameObject().name == "message" && label->gameObject().ActiveInHierarchy()) return label;
        return nullptr;
    }

    static bool IsThere(const std::string& name) {
        auto const places = Touchable();
        return std::ranges::find(places, name, &Place::name) != places.end();
    }

    // ---- a test's own scenes: the text of a chapter's file, which can be changed until this object is destroyed
    std::string& FileOf(const std::string& chapter) {
        auto const path = [&](bool isFetch) { return ScenarioParamFile("20_0_" + chapter + "_1", "", isFetch); };
        files_.emplace_back().Load({path(false)});
        Until([&] { return files_.back().IsLoaded(); });
        return GameAssets::Load<engine::TextAsset>(path(true))->text;
    }
    void BeginChapter1(bool hasVoices = true) {
        auto& story = *Data::SelectedStoryInfo;
        story.ChapterData = Data::StoryInfo->FindChapterData("1");
        story.Part = ScenarioPart::FirstHalf;
        story.Option.IsPlayVoice = hasVoices;
        UIManager::GetInstance()->ChangeViewScene(ViewScene::Scenario2);
    }

    // Reads the scene to its end with one tap per line. Returns the lines.
    std::vector<std::string> ReadByTaps() {
        std::vector<std::string> read;
        for (int frame = 0; frame < 6000 && !IsScreenUp("StoryChapterSelectionFlowChart"); ++frame) {
            Frame();
            auto const* message = Message();
            // the rest isn't visible yet
            auto const said = message ? message->text.substr(0, message->text.find("[00]")) : "";
            if (!said.empty() && (read.empty() || read.back() != said)) {
                // A line appears letter by letter. Only the complete line is stored.
                if (!read.empty() && said.starts_with(read.back()))
                    read.back() = said;
                else
                    read.push_back(said);
            }
            // Dialogs must not skip the scene, and the chart after it ends the loop.
            if (frame % 12 == 0 && UIManager::GetInstance()->isOpenDialog()) DoWhatLeadsHome();
            if (frame % 12 == 6) TapOneOf(Touchable(), "tap");
        }
        return read;
    }

private:
    std::deque<AssetGroup> files_;
};
}  // namespace quivel
