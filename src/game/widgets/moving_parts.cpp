/*
 * Moves and arranges parts of a layout, with components that work independently of one another.
 * TweenAnimationGroup starts the TweenAnimations below it and polls them until they are over.
 * UIMarquee is a small state machine advanced by Update, and ScrollBanner is driven by a repeating
 * timer. UIPageIndicator rebuilds its toggles in Init, and CenteringUIWidget measures its content
 * when Reposition is called.
 */
#include "game/widgets/moving_parts.h"

#include <algorithm>

#include "engine/core/world.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec3;

// ---- tweens that end together
void TweenAnimation::Play() {
    // Stays false if the object has no tweens, so that IsPlayEnd is true at once and a waiting
    // group isn't held up.
    _isPlaying = false;
    for (auto& part : gameObject().Components()) {
        auto* const tween = dynamic_cast<engine::Tweener*>(part.get());
        if (!tween || !Ref(tween)) continue;
        // The delay is taken off the duration to give a common end: with _duration 1 and a delay
        // of 0.25 the tween runs for 0.75. A delay longer than _duration gives 0.
        tween->duration = std::max(_duration - tween->delay, 0.f);
        tween->onFinished.Set([this] { _isPlaying = false; });
        tween->PlayForward();
        tween->ResetToBeginning();
        _isPlaying = true;
    }
}
// Both functions are taken by value so that the coroutine owns them while it waits. References
// would dangle once Play has returned.
static engine::Routine CallAtTheEnd(std::function<bool()> isOver, std::function<void()> onComplete) {
    co_await engine::Until(isOver);
    onComplete();
}
static engine::Routine ShowLater(Ref<GameObject> effect, float seconds) {
    co_await engine::Seconds(seconds);
    // The effect may have been destroyed during the wait.
    if (effect) effect->SetActive(true);
}
void TweenAnimationGroup::Play(std::function<void()> onComplete) {
    std::vector<Ref<TweenAnimation>> all;
    for (auto* const one : gameObject().GetComponentsInChildren<TweenAnimation>()) {
        one->Play();
        all.emplace_back(one);
    }
    // Tweens of hidden objects pause. The routine runs on the host and doesn't wait for them.
    auto* const host = UiHost::Find();
    auto const run = [&](engine::Routine routine) {
        host ? host->Run(std::move(routine)) : StartRoutine(std::move(routine));
    };
    // Holds its own copy of the list because it is still called after Play has returned.
    // Destroyed, disabled and hidden animations count as over; otherwise one of them could block
    // onComplete forever.
    std::function<bool()> const isOver = [all] {
        return std::ranges::all_of(all,
                                   [](auto& one) { return !one || one->IsPlayEnd() || !one->IsActiveAndEnabled(); });
    };
    if (_effect) {
        auto& effect = _effect->gameObject();
        // Hidden first, so that an effect still visible from an earlier Play is switched on anew
        // after the delay.
        effect.SetActive(false);
        effect.SetPosition(gameObject().Position());
        run(ShowLater(effect, _effectDelayTime));
    }
    if (!onComplete) return;
    // With nothing to wait for, onComplete runs inside this call, before Play returns.
    if (isOver()) return onComplete();
    run(CallAtTheEnd(isOver, std::move(onComplete)));
}
void TweenAnimationGroup::Fields(engine::Binder& b) {
    b.Optional("effect", _effect);
    b("_effectDelayTime", _effectDelayTime);
}

// ---- scrolling texts
void UIMarquee::StartMarquee() {
    // The limit is compared with the width of the content: with a limit of 256, a text of 300
    // waits and then moves, while one of 200 stays at its start.
    SetState(_widthOfNeedsToScroll > _content->LocalRect().width ? State::Stop : State::WaitForMove);
}
void UIMarquee::Reset() {
    SetState(State::Stop);
    // Needed because the marquee may be stopped during Reappear, when the panel is partly
    // transparent.
    _panel->alpha = 1;
}
void UIMarquee::SetContentPosX(float x) {
    auto& content = _content->gameObject();
    content.SetLocalPosition({x, content.LocalPosition().y, content.LocalPosition().z});
}
// Changes of state go through here, so _timeCount is the time spent in the current state. The
// content also returns to the left edge of the clip area, which is read again in case the panel
// has changed.
void UIMarquee::SetState(State state) {
    _state = state;
    _timeCount = 0;
    _startX = _panel->ClipRect().x;
    SetContentPosX(_startX);
}
void UIMarquee::Update() {
    _timeCount += engine::World::Get().clock().deltaTime;
    switch (_state) {
        case State::WaitForMove:
            if (_timeCount >= _secToStartMoving) SetState(State::Move);
            break;
        case State::Move:
            // The text has left once it has moved by its own width: 300 units at 100 per second
            // take about 3 seconds. SetState then puts it back at the start, and alpha 0 hides
            // that jump.
            if (_content->gameObject().LocalPosition().x - _startX <= -_content->LocalRect().width) {
                SetState(State::Reappear);
                _panel->alpha = 0;
            } else {
                SetContentPosX(_startX - _movePerSec * _timeCount);
            }
            break;
        case State::Reappear:
            // The lower bound of 0.01 avoids a division by zero. Halfway through 1.5 seconds alpha
            // is 0.5, and it reaches 1 before the cycle starts again.
            _panel->alpha = std::min(_timeCount / std::max(_secToReappear, 0.01f), 1.f);
            if (_timeCount >= _secToReappear) SetState(State::WaitForMove);
            break;
        case State::Stop:
            break;
    }
}
void UIMarquee::Fields(engine::Binder& b) {
    b("panel", _panel), b("content", _content);
    b("_secToStartMoving", _secToStartMoving), b("_movePerSec", _movePerSec), b("_secToReappear", _secToReappear);
    b("_widthOfNeedsToScroll", _widthOfNeedsToScroll);
}

// ---- rotating banners
void ScrollBanner::Init() {
    static constexpr float TurnTime = 7;
    BannerList.clear();
    for (auto* const child : gameObject().Children()) BannerList.emplace_back(child);
    if (BannerList.empty()) return;
    Fade(true);
    // Init can be called again; without this, the earlier timer would go on beside the new one.
    CancelInvoke("AutoBannerScroll");
    Invoke("AutoBannerScroll", TurnTime, TurnTime);
}
// Needs a list that isn't empty, which both callers check first. A destroyed banner or one without
// a tween is passed over.
void ScrollBanner::Fade(bool isShown) const {
    auto const& banner = BannerList[std::size_t(CurrentBannerNum)];
    if (auto* const tween = banner ? banner->GetComponent<engine::AlphaTween>() : nullptr) tween->Play(isShown);
}
void ScrollBanner::AutoBannerScroll() {
    if (BannerList.empty()) return;
    Fade(false);
    // Wraps around: with three banners, 2 is followed by 0. A single banner fades out and in
    // again.
    CurrentBannerNum = (CurrentBannerNum + 1) % int(BannerList.size());
    Fade(true);
    auto* const middle = gameObject().GetComponent<engine::CenterOnChild>();
    if (auto const& banner = BannerList[std::size_t(CurrentBannerNum)]; middle && banner) middle->CenterOn(*banner);
}
std::span<const engine::Component::Call> ScrollBanner::Calls() const {
    // This name must stay equal to the string passed to Invoke and CancelInvoke.
    static constexpr Call calls[] = {{"AutoBannerScroll", [](Component& self, const std::any&) {
                                          static_cast<ScrollBanner&>(self).AutoBannerScroll();
                                      }}};
    return calls;
}

// ---- page indicators
void UIPageIndicator::Init(int maxPageNum, int defaultPage) {
    for (auto& mark : std::exchange(_indicatorList, {}))
        if (mark) mark->gameObject().Destroy();
    _gridParentObj->gameObject().SetActive(maxPageNum >= 2);
    _indicatorOriginal->gameObject().SetActive(false);
    // The list is empty here, so a later UpdateIndicator rejects any page and returns.
    if (maxPageNum < 2) return;
    for (int i = 0; i < maxPageNum; ++i) {
        auto& mark = engine::AddChild(_gridParentObj->gameObject(), _indicatorOriginal->gameObject());
        // The copy comes from an original that was just hidden, so it has to be switched on.
        mark.SetActive(true);
        _indicatorList.emplace_back(mark.GetComponent<engine::Toggle>());
    }
    _gridParentObj->Reposition();
    UpdateIndicator(defaultPage);
}
void UIPageIndicator::UpdateIndicator(int page) {
    if (page < 1 || page > int(_indicatorList.size())) return;
    for (int i = 0; i < int(_indicatorList.size()); ++i)
        if (i != page - 1) _indicatorList[std::size_t(i)]->Set(false);
    _indicatorList[std::size_t(page - 1)]->Set(true);
}
void UIPageIndicator::Fields(engine::Binder& b) {
    b("gridParentObj", _gridParentObj);
    b.Template("indicatorOriginal", _indicatorOriginal);
}

// ---- centred groups
static void AddBounds(engine::Area& all, const engine::Widget& widget, const GameObject& space) {
    auto rect = widget.LocalRect();
    if (auto const* const label = dynamic_cast<const engine::Label*>(&widget)) {
        using Align = engine::Label::Alignment;
        auto align = label->alignment;
        if (align == Align::Automatic)
            align = std::array{Align::Left, Align::Center, Align::Right}[std::size_t(label->pivot) % 3];
        // The remainder of the pivot by 3 is its column, so 4 means centre. Justified text fills
        // the whole rectangle, so its printed size isn't used.
        auto const size = align == Align::Justified ? engine::Vec2(rect.width, rect.height) : label->PrintedSize();
        float const part = align == Align::Right ? 1 : align == Align::Center ? 0.5f : 0;
        // Shrinks the rectangle to the text. In a width of 200, a text of 80 starts 120 further
        // right if aligned right, and 60 if centred. Vertically it is placed in the middle.
        rect = {rect.x + (rect.width - size.x) * part, rect.y + (rect.height - size.y) * part, size.x, size.y};
    }
    // Corners go through world space into that of the offset object, so that widgets at different
    // depths can be combined.
    for (auto const corner : {engine::Vec2(rect.x, rect.y), engine::Vec2(rect.x + rect.width, rect.y + rect.height)})
        all.Add(space.InverseTransformPoint(widget.gameObject().TransformPoint({corner, 0})));
}
void CenteringUIWidget::Reposition() {
    if (!_offset || (!_isCenteringHorizontal && !_isCenteringVertical)) return;
    auto const widgets = _offset->GetComponentsInChildren<engine::Widget>();
    if (widgets.empty()) return;
    _offset->SetLocalPosition(Vec3(0));
    engine::Area all;
    for (auto const* const widget : widgets) AddBounds(all, *widget, *_offset);
    auto const middle = all.Center();
    // Bounds from 20 to 100 have their middle at 60, so x becomes -60. An axis that isn't centred
    // is set to 0.
    _offset->SetLocalPosition({_isCenteringHorizontal ? -middle.x : 0, _isCenteringVertical ? -middle.y : 0, 0});
}
void CenteringUIWidget::Fields(engine::Binder& b) {
    b("offset", _offset);
    b("_isCenteringHorizontal", _isCenteringHorizontal), b("_isCenteringVertical", _isCenteringVertical);
}

void UpdatePositionWithFunc::Update() {
    if (GetPosition) gameObject().SetPosition(GetPosition());
    if (GetRotation) gameObject().SetRotation(engine::FromEuler(GetRotation()));
}
}  // namespace quivel
