// Shows the story's leader or section, above the flow chart and the map.
#pragma once
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/formats/class_info.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
class SectionInfoPanel : public engine::Component {  // "UI/layoutParts/SectionInfoPanel"
public:
    static void AddFiles(const SelectedStoryInfo&, AssetGroup::Names&);
    void Init(const SelectedStoryInfo&);  // its files must be loaded
    void Fields(engine::Binder& b) override {
        b("picture", _baseTexture), b("sectionName", _sectionNameLabel), b("leader", _charaInfo);
    }

private:
    static std::string PictureOf(const SelectedStoryInfo&, bool isFetch);
    engine::Ref<engine::Picture> _baseTexture;
    engine::Ref<engine::Label> _sectionNameLabel;
    engine::Ref<ClassInfoParts> _charaInfo;
};
}  // namespace quivel
