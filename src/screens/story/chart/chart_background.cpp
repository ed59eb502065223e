/*
 * Chooses the picture and effects behind the flow chart by story id. Init fills _bgDataDict, from
 * which AddFiles, LoadEffects and ChangeBackground all read, so it comes first. Effects arrive
 * later than the picture: both ChangeBackground and the end of loading call ShowWeather, so either
 * may happen first. Effects for a change of picture are loaded with the weather, but only PlayOnce
 * starts them.
 */
#include "screens/story/chart/chart_background.h"

#include <algorithm>

#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"

namespace quivel::FlowChart {
using engine::Ref, engine::Seconds;

const BackgroundChangeData* BackgroundChangeData::Find(int storyId) {
    // The first id matters: PlayBackgroundChangeAnimation plays only for that chapter. The data is
    // static, so pointers from Find stay valid.
    static constexpr int dusk[] = {604, 605, 606, 607, 608, 609, 610, 611, 612, 613};
    static constexpr BackgroundChangeData all[] = {{dusk, 18, "scn_map_change_6", "scn_map_change_5",
                                                    SeType::SE_MAP_BACKGROUND_CHANGE_604,
                                                    SeType::SE_MAP_BACKGROUND_CHANGE_FIRST_CLEAR_604}};
    auto const* found = std::ranges::find_if(all, [&](auto& one) { return std::ranges::count(one.StoryIds, storyId); });
    return found == std::end(all) ? nullptr : found;
}
static std::string PictureOf(int background, bool isFetch) {
    return GetAssetTypePath("bg_story_chapterselect_" + std::to_string(background), AssetLoadPathType::Background,
                            isFetch);
}
static std::string WeatherOf(int background) { return "scn_bg_story_chapterselect_" + std::to_string(background); }

void BackgroundView::Init(int defaultBackgroundId, const std::vector<StoryChapterPtr>& chapters) {
    // Points into the map, so it must be reset before the entries are removed. Entries of a
    // std::map don't move, which keeps later pointers valid until the next Init.
    _currentBgData = nullptr;
    _bgDataDict.clear();
    for (auto const& chapter : chapters) {
        auto const* const change = BackgroundChangeData::Find(chapter->StoryId);
        _bgDataDict[chapter->StoryId] = {change ? change->BackgroundId : defaultBackgroundId,
                                         chapter->ChapterEffectPath, change};
    }
}
void BackgroundView::AddFiles(Names& files) const {
    for (auto const& [story, data] : _bgDataDict) files.push_back(PictureOf(data.BackgroundId, false));
}
void BackgroundView::LoadEffects() { StartRoutine(LoadEffects(Ref(this))); }
engine::Routine BackgroundView::LoadEffects(Ref<BackgroundView> self) {
    std::vector<std::string> names;
    // Each name is added once, since many chapters share the same weather, and empty ids are
    // skipped.
    auto const add = [&](std::string_view name) {
        if (!name.empty() && !std::ranges::count(names, name)) names.emplace_back(name);
    };
    for (auto const& [story, data] : self->_bgDataDict) {
        add(WeatherOf(data.BackgroundId));
        add(data.AdditionalEffectId);
        if (data.ChangeData) add(data.ChangeData->ChangeEffectId), add(data.ChangeData->FirstChangeEffectId);
    }
    // The copy of names is needed after loading, because results are matched to names by position.
    // The view may have been destroyed by then, so self is checked first.
    auto const take = [self, names](const Effects2d::Objects& made, const Effects2d::Names& files) {
        if (!self) return;
        self->effectFiles_.Load(files);
        // Effects of an earlier call are removed, or they would remain as children beside the new
        // ones.
        for (auto const& [name, old] : self->effects_)
            if (old) old->Destroy();
        self->effects_.clear();
        for (std::size_t i = 0; i < std::min(made.size(), names.size()); ++i) {
            if (!made[i]) continue;
            made[i]->SetParent(&self->gameObject(), false);
            made[i]->SetLayer(self->gameObject().layer, true);
            self->effects_[names[i]] = made[i];
        }
        self->ShowWeather();
    };
    co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(names, take);
}

void BackgroundView::ShowWeather() {
    if (!_currentBgData) return;
    for (auto const& [name, effect] : effects_) {
        bool const isShown =
            name == WeatherOf(_currentBgData->BackgroundId) || name == _currentBgData->AdditionalEffectId;
        // Skipped below, so that a change of weather neither starts them nor cuts them short.
        bool const isOnce = name.starts_with("scn_map_change_");  // these effects end by themselves
        if (effect && !isOnce && effect->ActiveSelf() != isShown) effect->SetActive(isShown);
    }
}
void BackgroundView::PlayOnce(std::string_view name, SeType sound) {
    // The sound plays even if the effect isn't loaded yet.
    UiHost::Get().PlaySe(sound);
    auto const found = effects_.find(name);
    if (found == effects_.end() || !found->second) return;
    found->second->SetActive(false);
    found->second->SetActive(true);
}
void BackgroundView::ChangeBackground(int storyId, bool needsPlayChangeEffect) {
    auto const found = _bgDataDict.find(storyId);
    if (found == _bgDataDict.end()) return;
    auto const* const last = std::exchange(_currentBgData, &found->second);
    ShowWeather();
    // Between chapters with the same picture only the weather changes. From 605 to 606, for
    // example, no change effect is played.
    if (last && last->BackgroundId == _currentBgData->BackgroundId) return;
    picture_->mainTexture = GameAssets::Load<engine::Texture>(PictureOf(_currentBgData->BackgroundId, true));
    if (!needsPlayChangeEffect || !last) return;
    // The chapter being left has priority, so the effect plays in both directions: from 605 back
    // to a chapter with the default picture it comes from last, on the way there from the new
    // entry.
    auto const* const change = last->ChangeData ? last->ChangeData : _currentBgData->ChangeData;
    if (change) PlayOnce(change->ChangeEffectId, change->ChangeSe);
}
engine::Routine BackgroundView::PlayBackgroundChangeAnimation(int storyId) {
    auto const* const change = BackgroundChangeData::Find(storyId);
    // Of the dusk chapters only 604 passes. For other ids the routine ends at once and leaves the
    // picture as it is.
    if (!change || change->StoryIds.front() != storyId) co_return;
    co_await Seconds(0.5f);
    constexpr float quake = 0.7f;
    engine::tween::ShakePosition(picture_->gameObject(), {.vector = {18, 12, 0}, .time = quake});
    UiHost::Get().PlaySe(change->FirstChangeSe);
    co_await Seconds(0.3f);
    // No sound here, as it already started together with the quake.
    PlayOnce(change->FirstChangeEffectId, SeType::NONE);
    co_await Seconds(0.4f);
    // 0.3 + 0.4 seconds have passed, so the picture changes just as the quake of 0.7 ends. The
    // false keeps the ordinary change effect from playing as well.
    ChangeBackground(storyId, false);
    co_await Seconds(0.2f);
}

// Scales the picture so that it covers screens of any format.
void BackgroundView::Update() {
    auto const size = UIBase::Ui().UIManagerRoot->Size();
    if (size == covered_) return;
    covered_ = size;
    constexpr float margin = 1.03f;  // leaves space for shaking
    // The larger ratio wins, so that no side stays uncovered. A picture of 1000 x 500 on a screen
    // of 1500 x 1000 has the ratios 1.5 and 2, and is scaled by 2.06.
    float const scale = margin * std::max(size.x / float(picture_->width), size.y / float(picture_->height));
    picture_->gameObject().SetLocalScale({scale, scale, 1});
}
}  // namespace quivel::FlowChart
