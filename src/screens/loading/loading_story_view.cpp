#include "loading_story_view.h"

#include <cstdio>

#include "engine/assets/resources.h"
#include "engine/ui/lists.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"

namespace quivel {
static std::string TextOf(const char* format, int id) {
    char key[40];
    std::snprintf(key, sizeof key, format, id);
    return std::string(SystemText::Current().Get(key));
}

LoadSceneStoryData::LoadSceneStoryData(int id)
    : StoryId(id),
      StoryTitle(TextOf("StoryTitle_%04d_1", id)),
      StoryValue(TextOf("StoryText_%04d_1", id)),
      StillImageName("Images/Loading/bg_story_section_" + std::to_string(id)) {}

void LoadingDownLoadStoryView::Initialize() {
    int const count = ParseInt(SystemText::Current().Get("LoadStory_Number_1")).value_or(0);
    auto& marks = *_indicatorBase->gameObject().Parent();
    for (int id = 1; id <= count; ++id) {
        _loadSceneStoryDatas.emplace_back(id);
        auto& mark = engine::AddChild(marks, _indicatorBase->gameObject());
        mark.SetActive(true);
        _indicatorList.push_back(mark.GetComponent<engine::Toggle>());
    }
    _indicatorBase->gameObject().SetActive(false);
    if (auto* grid = marks.GetComponent<engine::Grid>()) grid->Reposition();
    SetStoryInfo();
}

void LoadingDownLoadStoryView::ChangeStoryImage(bool isRight) {
    int const count = int(_loadSceneStoryDatas.size());
    if (!count) return;
    _currentIndex = (_currentIndex + (isRight ? 1 : count - 1)) % count;
    SetStoryInfo();
}

void LoadingDownLoadStoryView::SetStoryInfo() {
    bool const isThere = !_loadSceneStoryDatas.empty();
    _stillTexture->gameObject().SetActive(isThere);
    if (!isThere) return;
    auto const& page = _loadSceneStoryDatas[std::size_t(_currentIndex)];
    _storyTitleLabel->text = page.StoryTitle;
    _storyValueLabel->text = page.StoryValue;
    _stillTexture->mainTexture = engine::LoadResource<engine::Texture>(page.StillImageName);
    if (_indicatorList.size() > 1) _indicatorList[std::size_t(_currentIndex)]->Set(true);
}

void LoadingDownLoadStoryView::Fields(engine::Binder& b) {
    b("_stillTexture", _stillTexture), b("_storyTitleLabel", _storyTitleLabel), b("_storyValueLabel", _storyValueLabel);
    b("_indicatorBase", _indicatorBase);
}
}  // namespace quivel
