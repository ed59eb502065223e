// The background of the flow chart: a picture with weather effects, and extra effects for some chapters. Most chapters
// share the section's picture. In one story, the last chapters have a picture of dusk, with an animated change.
#pragma once
#include <map>
#include <span>

#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/sound/se_type.h"
#include "net/requests/story/story_records.h"

namespace quivel::FlowChart {
struct BackgroundChangeData {  // another picture for some chapters
    std::span<const int> StoryIds;
    int BackgroundId;
    std::string_view ChangeEffectId, FirstChangeEffectId;  // at each change; when its first chapter opens
    SeType ChangeSe, FirstChangeSe;
    static const BackgroundChangeData* Find(int storyId);
};
class BackgroundView : public engine::Component {
public:
    using Names = AssetGroup::Names;
    void Init(int defaultBackgroundId, const std::vector<StoryChapterPtr>&);
    void AddFiles(Names&) const;
    void LoadEffects();  // effects appear when they are loaded
    void ChangeBackground(int storyId, bool needsPlayChangeEffect);
    engine::Routine PlayBackgroundChangeAnimation(int storyId);  // for a player who has just reached this chapter
    void Update() override;
    void Fields(engine::Binder& b) override { b("picture", picture_); }

private:
    struct BackgroundData {
        int BackgroundId = 0;
        std::string AdditionalEffectId;  // the chapter's own effect, or ""
        const BackgroundChangeData* ChangeData = nullptr;
    };
    using Effect = engine::Ref<engine::GameObject>;
    static engine::Routine LoadEffects(engine::Ref<BackgroundView>);
    void ShowWeather();
    void PlayOnce(std::string_view effect, SeType);
    engine::Ref<engine::Picture> picture_;
    std::map<int, BackgroundData> _bgDataDict;
    std::map<std::string, Effect, std::less<>> effects_;
    AssetGroup effectFiles_;
    const BackgroundData* _currentBgData = nullptr;
    engine::Vec2 covered_{0};
};
}  // namespace quivel::FlowChart
