// Pages of a story to read during the download, each with a title, a text and a picture.
#pragma once
#include "engine/ui/controls.h"

namespace quivel {
struct LoadSceneStoryData {
    explicit LoadSceneStoryData(int id);
    int StoryId;
    std::string StoryTitle, StoryValue, StillImageName;
};

class LoadingDownLoadStoryView : public engine::Component {
public:
    void Initialize();
    void ChangeStoryImage(bool isRight);
    int CurrentIndex() const { return _currentIndex; }
    void Fields(engine::Binder&) override;

private:
    void SetStoryInfo();
    engine::Ref<engine::Picture> _stillTexture;
    engine::Ref<engine::Label> _storyTitleLabel, _storyValueLabel;
    engine::Ref<engine::Toggle> _indicatorBase;  // original of the pages' marks
    std::vector<engine::Ref<engine::Toggle>> _indicatorList;
    std::vector<LoadSceneStoryData> _loadSceneStoryDatas;
    int _currentIndex = 0;
};
}  // namespace quivel
