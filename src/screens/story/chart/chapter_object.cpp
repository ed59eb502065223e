/*
 * Fills the widgets of one chapter and animates its changes between small and large. Init stores
 * ChapterData, which most other methods read, so it must come first. All changes of size go
 * through Show, and the focus routines call it with pauses in between. Entrance and clear
 * animations need their Prepare method first: it hides what the routines then bring back step by
 * step.
 */
#include "screens/story/chart/chapter_object.h"

#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"
#include "screens/story/map/chapter_wheel.h"

namespace quivel::FlowChart {
using engine::Seconds;
// Seconds per animation step. The routines below count their pauses in these, so a change here
// alters the speed of nearly all of them.
static constexpr float STEP = 0.02f;
std::string ChapterObject::Icon(bool isOpen, bool isFetch) {
    return GetAssetTypePath(isOpen ? "btn_chapter_on" : "btn_chapter_off", AssetLoadPathType::FlowChart, isFetch);
}
std::string ChapterObject::LockIcon(bool isFetch) {
    return GetAssetTypePath("chapter_lock", AssetLoadPathType::FlowChart, isFetch);
}

// "small" and "panel" are each bound twice, because the same named object also supplies the button
// for taps.
void ChapterObject::Fields(engine::Binder& b) {
    b("chapterIcon", _chapterIcon), b("lock", _lockSprite), b("clearLabel", _clearLabel);
    b("selection", _selectionGameObject), b("selectionLabel", _selectionLabel), b("subTitle", _subTitleLabel);
    b("small", _notFocusedParts), b("small", smallCollider_), b("smallNumber", smallNumber_), b("large", _focusedParts);
    b("panel", _panelTexture), b("panel", _collider), b("number", _chapterNumberLabel), b("title", _chapterTitleLabel);
    b("titleWindow", _chapterTitleMarquee);
    b("maintenance", _maintenanceParts), b("line", _nextChapterLine), b("root", rootWidget_);
}

void ChapterObject::Init(StoryChapterPtr data, engine::Ref<engine::Texture> header, const Texts& texts,
                         const std::function<void()>& onClick) {
    ChapterData = std::move(data);
    auto const& chapter = *ChapterData;
    bool const isClosed = chapter.IsLocked || chapter.IsNotReleasedDisplayChapter;
    _selectionGameObject->SetActive(!texts.selection.empty());
    _selectionLabel->text = texts.selection;
    _lockSprite->mainTexture = GameAssets::Load<engine::Texture>(LockIcon(true));
    // A locked branch chapter gets no lock, but it still has the icon of a closed chapter.
    _lockSprite->gameObject().SetActive(chapter.IsLocked && !chapter.IsBranchChapter());
    _subTitleLabel->text = chapter.RouteName;
    _subTitleLabel->gameObject().SetActive(!chapter.RouteName.empty());
    _chapterIcon->mainTexture = GameAssets::Load<engine::Texture>(Icon(!isClosed, true));
    AreaSelectUtility::SetClearLabelColor(*_clearLabel, chapter.ClearStatus);
    _clearLabel->gameObject().SetActive(chapter.IsPlayedChapter());
    _maintenanceParts->SetActive(chapter.IsMaintenanceChapter);
    smallNumber_->text = Text("Story_Short_Chapter_Number", {std::to_string(chapter.ChapterRowNum)});

    // "3 The Bell" is split at the first blank into "3" and "The Bell". Without a blank, or with
    // one at the very start, the number becomes question marks and the whole text is used as the
    // title.
    auto const blank = texts.title.find(' ');
    bool const hasNumber = blank != std::string::npos && blank > 0;
    _chapterNumberLabel->text = hasNumber ? texts.title.substr(0, blank) : "[FF0000]???[-]";
    // The name stays hidden for unreleased chapters and for released ones that are locked. Locked
    // branch chapters that are released do show theirs.
    bool const isSecret =
        chapter.IsNotReleasedDisplayChapter || (chapter.IsReleased && chapter.IsLocked && !chapter.IsBranchChapter());
    _chapterTitleLabel->text = isSecret    ? Text("Route_unreleased_name")
                               : hasNumber ? texts.title.substr(blank + 1)
                                           : texts.title;
    _panelTexture->mainTexture = header;
    for (auto const& button : {_collider, smallCollider_}) button->onClick.Set(onClick);
    _chapterTitleMarquee->SetDefaultWidthOfNeedsToScroll();
    SetFocusOffUi();
}
void ChapterObject::ShowLine(const NextChapterLineInfo& line) {
    // Stored even if the line isn't drawn, so LineInfo is valid for each chapter that got one.
    LineInfo = line;
    if (IsLineShown(*ChapterData, line)) _nextChapterLine->SetLineInfo(line);
}

// ---- appearance
void ChapterObject::Show(Look look) {
    // Indexed by Look, so the order must match the enum.
    constexpr int icon[] = {90, 95, 100};
    _chapterIcon->SetSize(icon[int(look)], icon[int(look)]);
    _notFocusedParts->SetActive(look == Look::Small);
    _focusedParts->SetActive(look != Look::Small);
    _panelTexture->SetSize(look == Look::Large ? 477 : 340, look == Look::Large ? 60 : 50);
    // Only a real change touches the title. Showing Large twice therefore doesn't restart text
    // that is already scrolling.
    if (auto& title = _chapterTitleMarquee->gameObject(); title.ActiveSelf() != (look == Look::Large)) {
        title.SetActive(look == Look::Large);
        _chapterTitleMarquee->Reset();
        if (look == Look::Large) _chapterTitleMarquee->StartMarquee();
    }
    SetCollidersEnabled(look == Look::Large);
}
void ChapterObject::SetFocusOffUi() { Show(Look::Small); }
void ChapterObject::SetFocusOnUi() {
    if (!ChapterData->IsMaintenanceChapter) Show(Look::Large);
}
void ChapterObject::SetCollidersEnabled(bool isEnabled) { _collider->SetEnabled(isEnabled); }

// ---- animations
void ChapterObject::Play(const Effect& effect, engine::Component& at) {
    if (!effect) return;
    effect->SetParent(&at.gameObject(), false);
    effect->SetLocalPosition(engine::Vec3(0));
    effect->SetLayer(at.gameObject().layer, true);
    // The effect may still be active from its last use, and then switching it on alone would not
    // restart it.
    effect->SetActive(false);
    effect->SetActive(true);
}
engine::Routine ChapterObject::PlayFocusOff() {
    if (ChapterData->IsMaintenanceChapter) co_return;
    // Taps are blocked at once, since the chapter keeps its large form for another 0.04 seconds.
    SetCollidersEnabled(false);
    co_await Seconds(2 * STEP);
    Show(Look::Growing);
    co_await Seconds(3 * STEP);
    Show(Look::Small);
}
static engine::Routine PlayFocusChangeSe(float delaySeconds) {
    if (delaySeconds > 0) co_await Seconds(delaySeconds);
    UiHost::Get().PlaySe(SeType::SE_MAP_CHAPTER_SELECT_FOCUS_CHANGE);
}
engine::Routine ChapterObject::PlayFocusOn(Effect effect, float seDelaySeconds) {
    if (ChapterData->IsMaintenanceChapter) {
        // Otherwise the effect could stay visible at the chapter where it was last played.
        if (effect) effect->SetActive(false);
        co_return;
    }
    // Runs as a routine of its own, so that a delay of the sound doesn't hold up the growing,
    // which takes 5 steps or 0.1 seconds, as long as PlayFocusOff.
    StartRoutine(PlayFocusChangeSe(seDelaySeconds));
    Play(effect, *_chapterIcon);
    co_await Seconds(4 * STEP);
    Show(Look::Growing);
    co_await Seconds(STEP);
    Show(Look::Large);
}
void ChapterObject::PrepareEntrance() {
    rootWidget_->alpha = 0;
    for (auto* part : {&_nextChapterLine->gameObject(), _notFocusedParts.Get(), _maintenanceParts.Get()})
        part->SetActive(false);
}
void ChapterObject::PlayEntranceSecondHalf() {
    _nextChapterLine->gameObject().SetActive(true);
    _notFocusedParts->SetActive(true);
    _notFocusedParts->GetComponent<engine::Widget>()->alpha = 0;
    engine::tween::AlphaTo(*_notFocusedParts, {.to = 1, .time = 0.2f});
    _maintenanceParts->SetActive(ChapterData->IsMaintenanceChapter);
}
engine::Routine ChapterObject::PlayEntranceFirstHalf() {
    constexpr float duration = 0.25f, rise = 60;
    // The current position is the target. A chapter at y 180 starts at 120 and rises 60 units, so
    // its final position must be set before this call.
    engine::tween::MoveFrom(
        gameObject(),
        {.vector = gameObject().LocalPosition() - engine::Vec3(0, rise, 0), .time = duration, .isLocal = true});
    // The loop runs 13 times, and the last alpha it sets is 0.24 / 0.25 = 0.96. The line after it
    // is needed to reach 1.
    for (float passed = 0; passed < duration; passed += STEP) {
        rootWidget_->alpha = passed / duration;
        co_await Seconds(STEP);
    }
    rootWidget_->alpha = 1;
}
void ChapterObject::PrepareClear() {
    SetFocusOnUi();
    // Only the label is disabled and not its object, because PlayClear attaches the effect to that
    // object.
    _clearLabel->SetEnabled(false);
    _nextChapterLine->SetAnimationStep(LineLengthStep::Start);
}
engine::Routine ChapterObject::PlayClear(Effect effect) {
    UiHost::Get().PlaySe(SeType::SE_MAP_CHAPTER_SELECT_CLEAR);
    Play(effect, *_clearLabel);
    co_await Seconds(0.45f);
    _clearLabel->SetEnabled(true);
}
engine::Routine ChapterObject::PlayClearFocusOff() {
    SetCollidersEnabled(false);
    co_await Seconds(2 * STEP);
    Show(Look::Growing);
    co_await Seconds(7 * STEP);
    // Continues from the Start step set in PrepareClear. The chapter keeps its middle size until
    // the line has its full length.
    for (auto const step : {LineLengthStep::Step1, LineLengthStep::Step2, LineLengthStep::StepMax}) {
        _nextChapterLine->SetAnimationStep(step);
        co_await Seconds(STEP);
    }
    Show(Look::Small);
}
engine::Routine ChapterObject::PlayClearFocusOn(Effect effect, CenterOn centerOn, std::function<void()> changeFocus,
                                                bool isUnlocked) {
    if (ChapterData->IsMaintenanceChapter) {
        if (effect) effect->SetActive(false);
        // Even a chapter that can't grow has to be centred and take over the focus, or the
        // caller's sequence would stop at the old one.
        centerOn(10);
        changeFocus();
        co_return;
    }
    co_await Seconds(6 * STEP);
    centerOn(1);  // slowly at first
    Play(effect, *_chapterIcon);
    co_await Seconds(2 * STEP);
    centerOn(5);
    co_await Seconds(3 * STEP);
    centerOn(20);
    // The longer pause leaves time for PlayUnlock. If both start together, the lock disappears
    // after 23 steps and the chapter grows after 24.
    co_await Seconds((isUnlocked ? 13 : 1) * STEP);
    Show(Look::Growing);
    UiHost::Get().PlaySe(ChapterData->IsLocked ? SeType::SE_MAP_CHAPTER_SELECT_LOCKED_CHAPTER_RELEASE
                                               : SeType::SE_MAP_CHAPTER_SELECT_CHAPTER_RELEASE);
    // Comes before the large form, whose button accepts taps, so that the caller has changed its
    // focus by then.
    changeFocus();
    co_await Seconds(STEP);
    Show(Look::Large);
}
engine::Routine ChapterObject::PlayUnlock(Effect effect) {
    co_await Seconds(22 * STEP);
    Play(effect, *_lockSprite);
    UiHost::Get().PlaySe(SeType::SE_MAP_CHAPTER_SELECT_UNLOCK);
    co_await Seconds(STEP);
    // Disables the picture only. The effect is a child of the same object and would vanish with
    // it.
    _lockSprite->SetEnabled(false);
    co_await Seconds(6 * STEP);
}
}  // namespace quivel::FlowChart
