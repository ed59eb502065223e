#include "first_screen.h"

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "framework/util/system_text.h"

namespace quivel {
using namespace engine;

void MakeFirstScreen() {
    auto& eye = GameObject::Create("camera");
    eye.SetLocalPosition({0, 0, -10});
    auto& camera = eye.AddComponent<Camera>();
    camera.orthographic = true, camera.orthographicSize = 1, camera.cullingMask = ~0;
    camera.clearFlags = Camera::Clear::SolidColor, camera.backgroundColor = {0.06f, 0.05f, 0.12f, 1};

    auto& screen = MakeTemplate("UI/FirstScreen");
    screen.SetActive(true);
    tween::MoveBy(
        screen.Need("logo"),
        {.vector = {0, 10, 0}, .time = 2.4f, .ease = Ease::InOutSine, .loop = LoopType::PingPong, .isLocal = true});
    Ref<Label> const caption = screen.Need("start/caption").NeedComponent<Label>();
    std::string const invitation(SystemText::Current().Get("System_0047"));
    if (!invitation.empty()) caption->text = invitation;
    screen.Need("start").NeedComponent<Button>().onClick.Add([caption, before = caption->text] {
        caption->text = caption->text == before ? "♪" : before;
        tween::ScaleFrom(caption->gameObject(), {.vector = Vec3(1.4f), .time = 0.4f});
    });
}
}  // namespace quivel
