// What lies behind the chart: a picture with its weather, and more where a chapter has something of its own. Most
// chapters share the section's; the last ones of one tale lead into a dusk, and the change is seen.
#pragma once
#include <map>
#include <span>

#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/sound/se_type.h"
#include "net/requests/story/story_records.h"

namespace quivel::FlowChart {
struct BackgroundChangeData {  // a picture of their own for some chapters
    std::span<const int> StoryIds;
    int BackgroundId;
    std::string_view ChangeEffectId, FirstChangeEffectId;  // each time; when the first of them opens
    SeType ChangeSe, FirstChangeSe;
    static const BackgroundChangeData* Find(int storyId);
};
class BackgroundView : public engine::Component {
public:
    using Names = AssetGroup::Names;
    void Init(int defaultBackgroundId, const std::vector<StoryChapterPtr>&);
    void AddFiles(Names&) const;
    void LoadEffects();  // they come when they are there
    void ChangeBackground(int storyId, bool needsPlayChangeEffect);
    engine::Routine PlayBackgroundChangeAnimation(int storyId);  // the player has just come that far
    void Update() override;
    void Fields(engine::Binder& b) override { b("picture", picture_); }

private:
    struct BackgroundData {
        int BackgroundId = 0;
        std::string AdditionalEffectId;  // the chapter's own; "": none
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
