#include "game/panels/notificaton_animation.h"

#include "engine/tween/tween.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::Ease;
using engine::GameObject;
using engine::Vec3;

static constexpr float ROOT_MOVE_DIST = 100, ROOT_MOVE_TIME = 1, BREAK_TIME_1 = 0.5f;
static constexpr float LABEL_MOVE_DIST = 2000, LABEL_MOVE_TIME = 0.5f, BREAK_TIME_2 = 0.3f;
static constexpr float waitTimes[] = {1.4f, 4, 4, 2, 1.4f, 1.4f, 1.4f};  // in seconds, by type

static void SlideTo(GameObject& object, Vec3 place, float time, Ease ease) {
    engine::tween::Stop(object);
    engine::tween::MoveTo(object, {.vector = place, .time = time, .ease = ease, .isLocal = true});
}
void NotificatonAnimation::Awake() {
    _rootInitialPos = _root->LocalPosition();
    _labelInitialPos = _labels[0]->gameObject().LocalPosition();
    _root->SetActive(false);
}
engine::Routine NotificatonAnimation::Exec(engine::Ref<NotificatonAnimation> strip, std::vector<Param> paramList) {
    if (paramList.empty()) co_return;
    Vec3 const above = strip->_rootInitialPos + Vec3(0, ROOT_MOVE_DIST, 0), home = strip->_labelInitialPos,
               aside(LABEL_MOVE_DIST, 0, 0);
    strip->_root->SetActive(true);
    strip->_root->SetLocalPosition(above);
    for (auto& label : strip->_labels) label->gameObject().SetLocalPosition(home + aside);
    SlideTo(*strip->_root, strip->_rootInitialPos, ROOT_MOVE_TIME, Ease::InOutExpo);
    co_await engine::Seconds(ROOT_MOVE_TIME + BREAK_TIME_1);
    for (std::size_t i = 0; i < paramList.size(); ++i) {
        auto& label = *strip->_labels[i % strip->_labels.size()];
        label.text = paramList[i]._text;
        label.gameObject().SetLocalPosition(home + aside);
        SlideTo(label.gameObject(), home, LABEL_MOVE_TIME, Ease::OutExpo);
        co_await engine::Seconds(LABEL_MOVE_TIME + waitTimes[paramList[i]._type]);
        SlideTo(label.gameObject(), home - aside, LABEL_MOVE_TIME, Ease::InExpo);
        co_await engine::Seconds(BREAK_TIME_2);
    }
    SlideTo(*strip->_root, above, ROOT_MOVE_TIME, Ease::InOutExpo);
    co_await engine::Seconds(ROOT_MOVE_TIME);
}
engine::Routine NotificatonAnimation::Show(std::vector<Param> notices) {
    if (notices.empty()) co_return;
    auto& ui = UiHost::Get();
    engine::Ref<GameObject> const strip = ui.Add(UiHost::Layer::Front, ui.Template("notificationAnimation"));
    strip->SetActive(true);
    co_await Exec(strip->NeedComponent<NotificatonAnimation>(), std::move(notices));
    strip->Destroy();
}
void NotificatonAnimation::Fields(engine::Binder& b) { b("root", _root), b("labels", _labels); }
}  // namespace quivel
