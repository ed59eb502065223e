/*
 * Fills the rows of the chapter list, bends them along an arc, and draws the round button with its
 * two arrows. SetChapterData must run before UpdateSelectStatus, because the frame update reads
 * the chapter stored there. From then on, the look of a row follows from the selection and the
 * scroll position. The owner of the button sets its two scroll flags before it calls
 * OnSelectChapter. Both arrows share one alpha value, so they blink in step.
 */
#include "screens/story/map/chapter_wheel.h"

#include <cmath>

#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"

namespace quivel {
// NotCleared leaves the label as it was, so the caller has to hide it. SetChapterData does that
// with SetClearVisible.
void AreaSelectUtility::SetClearLabelColor(engine::Label& label, StoryChapterData::ChapterClearStatus status) {
    using Status = StoryChapterData::ChapterClearStatus;
    if (status == Status::NotCleared) return;
    auto const of = [](int r, int g, int b) {
        return engine::Color{float(r) / 255, float(g) / 255, float(b) / 255, 1};
    };
    bool const isRead = status == Status::AlreadyRead;
    label.gradient = true;
    label.gradientTop = isRead ? of(245, 249, 255) : of(255, 245, 161);
    label.gradientBottom = isRead ? of(190, 218, 242) : of(255, 209, 71);
    label.effectColor = isRead ? of(60, 73, 96) : of(94, 67, 31);
    label.text = Text(isRead ? "Story_Read" : "Common_0138");
}

// ---- chapters
void ChapterSelectButton::Fields(engine::Binder& b) {
    b("touch", _button), b("touch", _dragScrollView), b("plate", plate_), b("notSelectMask", _notSelectMask);
    b("clearMask", _clearMask), b("clearLabel", _clearLabel), b("number", _chapterNo), b("name", _chapterName);
    b("nameWindow", _chapterNameMarquee), b("header", _bg);
}
// The map screen passes isFetch = false to list the file for loading. SetChapterData passes true
// to get the loaded texture.
std::string ChapterSelectButton::GetHeaderPath(const StoryChapterData& chapter, bool isFetch) {
    return GetAssetTypePath("story_chapter_header_" + TwoDigits(chapter.ChapterButtonBgId),
                            AssetLoadPathType::StoryChapterHeader, isFetch);
}
void ChapterSelectButton::SetChapterData(StoryChapterPtr chapter, const std::string& title, engine::ScrollView& list,
                                         std::function<void()> onClick) {
    constexpr float CHAPTER_TITLE_WIDTH = 324;
    _chapterData = std::move(chapter);
    _dragScrollView->scrollView = list;
    _button->gameObject().name = "chapter" + _chapterData->ChapterId;
    _button->onClick.Set(std::move(onClick));
    _bg->mainTexture = GameAssets::Load<engine::Texture>(GetHeaderPath(*_chapterData, true));
    _notSelectMask->gameObject().SetActive(false);
    AreaSelectUtility::SetClearLabelColor(*_clearLabel, _chapterData->ClearStatus);
    SetClearVisible(_chapterData->IsPlayedChapter());
    if (_chapterData->IsMaintenanceChapter) {
        // The grey covers the whole row. The name gets its colour back because it shows the
        // notice, which has to stay readable.
        auto const nameColor = _chapterName->color;
        UIManager::SetObjectToGrey(gameObject(), true);
        _chapterName->color = nameColor;
        _chapterName->text = Text("System_0022");
        _chapterNo->text.clear();
        return;
    }
    // "3 The Bell" has its first space at 1, so the number is "3 " and the name starts at 2. A
    // title without a space becomes the name, and the number stays empty.
    auto const name = title.find(' ') == std::string::npos ? 0 : title.find(' ') + 1;  // for example "3 The Bell"
    _chapterNo->text = title.substr(0, name);
    _chapterName->text = title.substr(name);
    // Slightly too long titles are scaled down. Only longer ones scroll.
    constexpr float LEAST_SIZE = 0.75f;
    // With a number 24 wide, 300 remain. A name 360 wide fits at three quarters (270), so font
    // size 24 becomes int(24 * 300 / 361) = 19. A name 400 wide would need exactly 300, so it
    // keeps its size and scrolls.
    float const room = CHAPTER_TITLE_WIDTH - _chapterNo->PrintedSize().x, wide = _chapterName->PrintedSize().x;
    if (wide >= room && wide * LEAST_SIZE < room)
        _chapterName->fontSize = int(float(_chapterName->fontSize) * room / (wide + 1));
    _chapterNameMarquee->SetWidthOfNeedsToScroll(room);
    _chapterNameMarquee->Reset();
}
void ChapterSelectButton::SetMarqueeEnable(bool isOn) {
    if (isOn)
        _chapterNameMarquee->StartMarquee();
    else
        _chapterNameMarquee->Reset();
}
void ChapterSelectButton::UpdateSelectStatus(bool isSelected, bool showsClearMask, float listY, float timeStep) {
    if (!_chapterData->IsMaintenanceChapter)
        for (engine::Widget* part :
             {(engine::Widget*)_bg.Get(), (engine::Widget*)plate_.Get(), (engine::Widget*)_chapterNo.Get(),
              (engine::Widget*)_chapterName.Get(), (engine::Widget*)_clearLabel.Get()})
            part->alpha = isSelected ? 1 : CHAPTERLIST_ALPHA_NOTACTIVE;
    // The header is active only in the selected row, so it also tells whether the selection has
    // changed. Without this test, the marquee would start again in every frame.
    if (_bg->gameObject().ActiveSelf() != isSelected) {
        _bg->gameObject().SetActive(isSelected);
        SetMarqueeEnable(isSelected);
    }
    _notSelectMask->gameObject().SetActive(!isSelected);
    _clearMask->gameObject().SetActive(showsClearMask && _chapterData->IsCleared());

    // The scale changes by at most timeStep per call, so the way from 0.75 to 1 takes a quarter of
    // a second.
    float const target = isSelected ? 1 : CHAPTERLIST_SCALE_NOTACTIVE, now = gameObject().LocalScale().x;
    float const size = timeStep == 0 ? target : now + std::clamp(target - now, -timeStep, timeStep);
    gameObject().SetLocalScale({size, size, 1});

    constexpr float RADIUS = 200, WIDTH = 2.5f, CHAPTERLIST_X_IN_CIRCLE = 190, HIDDEN = 730;
    auto place = gameObject().LocalPosition();
    // The sum is 0 for the row in front, which gets x = 190. A row 160 away gets (200 - 120) * 2.5
    // + 190 = 390. From 200 on, the root would have no use, and the row waits at 730.
    float const distance = place.y + listY;
    place.x = std::abs(distance) < RADIUS
                  ? (RADIUS - std::sqrt(RADIUS * RADIUS - distance * distance)) * WIDTH + CHAPTERLIST_X_IN_CIRCLE
                  : HIDDEN;
    gameObject().SetLocalPosition(place);
}

// ---- the round button
void ChapterSelectSphere::Fields(engine::Binder& b) {
    b("body", _button), b("body", _bodySprite), b("arrowUp", _arrowUpSprite), b("arrowDown", _arrowDownSprite);
}
void ChapterSelectSphere::ShowArrow(engine::Sprite& arrow, bool isChapterSelectEnable, bool canScroll) const {
    arrow.color = !isChapterSelectEnable ? engine::Color{0.3f, 0.3f, 0.45f, 1}
                  : canScroll            ? engine::Color{1, 1, 1, 1}
                                         : engine::Color{0.5f, 0.5f, 0.65f, 1};
    // An arrow that doesn't blink goes back to 1. UpdateArrowAlpha no longer touches it, so it
    // would otherwise stay half transparent.
    arrow.alpha = isChapterSelectEnable && canScroll ? _arrowAlpha : 1;
}
void ChapterSelectSphere::OnSelectChapter(bool isChapterSelectEnable) {
    ShowArrow(*_arrowUpSprite, isChapterSelectEnable, IsScrollUpEnable);
    ShowArrow(*_arrowDownSprite, isChapterSelectEnable, IsScrollDownEnable);
}
void ChapterSelectSphere::UpdateChapterSelectStatus(bool isChapterSelectVisible, bool isSelectEnable) {
    _button->SetNormalSprite(isChapterSelectVisible && isSelectEnable ? "btn_jog_01_core" : "btn_jog_03_core");
    OnSelectChapter(isChapterSelectVisible);
}
void ChapterSelectSphere::UpdateArrowAlpha(float timeStep) {
    // The clamp makes the value hit 0 and 1 exactly, so the comparison below can turn the
    // direction there.
    _arrowAlpha = std::clamp(_arrowAlpha + (_isArrowAlphaDown ? -timeStep : timeStep), 0.f, 1.f);
    if (_arrowAlpha == 0 || _arrowAlpha == 1) _isArrowAlphaDown = _arrowAlpha == 1;
    if (IsScrollUpEnable) _arrowUpSprite->alpha = _arrowAlpha;
    if (IsScrollDownEnable) _arrowDownSprite->alpha = _arrowAlpha;
}
void ChapterSelectSphere::UpdateRotationOnScroll(float overshoot) {
    constexpr float SCROLL_ROTATE_REVISION = 7;
    // An overshoot of 70 turns the body to 10. The old rotation is stopped first, so that the
    // spring back doesn't work against the new one.
    isTurned_ = true;
    engine::tween::Stop(_bodySprite->gameObject(), engine::TweenKind::Rotate);
    engine::tween::RotateToward(_bodySprite->gameObject(), {0, 0, overshoot / SCROLL_ROTATE_REVISION}, 0.2f, true);
}
void ChapterSelectSphere::ResetRotationOnScroll() {
    // The map screen calls this in every frame without a press. The flag lets the spring start
    // once per turn instead of starting over each time.
    if (!std::exchange(isTurned_, false)) return;
    engine::tween::RotateTo(_bodySprite->gameObject(),
                            {.vector = {0, 0, 0}, .time = 1.35f, .ease = engine::Ease::OutElastic, .isLocal = true});
}
}  // namespace quivel
