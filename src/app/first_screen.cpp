#include "first_screen.h"

#include "engine/assets/resources.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"

namespace quivel {
using namespace engine;

static Label& MakeLabel(GameObject& parent, const char* name, const char* text, Vec2 at, int size, Color color) {
    auto& object = GameObject::Create(name, &parent);
    object.SetLocalPosition({at, 0});
    auto& label = object.AddComponent<Label>();
    label.text = text;
    label.fontSize = size;
    label.width = 900, label.height = size + 12, label.depth = 10;
    label.color = color;
    label.effect = Label::Effect::Outline8;
    label.effectColor = {0.05f, 0.04f, 0.12f, 0.9f};
    label.effectDistance = {2, 2};
    return label;
}

void MakeFirstScreen() {
    auto& eye = GameObject::Create("camera");
    eye.SetLocalPosition({0, 0, -10});
    auto& camera = eye.AddComponent<Camera>();
    camera.orthographic = true, camera.orthographicSize = 1, camera.cullingMask = ~0;
    camera.clearFlags = Camera::Clear::SolidColor, camera.backgroundColor = {0.06f, 0.05f, 0.12f, 1};
    auto& root = GameObject::Create("root");
    root.AddComponent<UiRoot>();
    root.AddComponent<Panel>();

    auto& sky = GameObject::Create("background", &root);
    auto& background = sky.AddComponent<Picture>();
    background.mainTexture = LoadResource<Texture>("Ui/Title/bg_title");
    background.depth = -10;
    auto& stretch = sky.AddComponent<Stretch>();
    stretch.style = Stretch::Style::FillKeepingRatio;
    if (background.mainTexture) stretch.initialSize = {background.mainTexture->width, background.mainTexture->height};
    stretch.Place();

    auto& emblem = GameObject::Create("logo", &root);
    emblem.SetLocalPosition({0, 120, 0});
    auto& logo = emblem.AddComponent<Picture>();
    logo.mainTexture = LoadResource<Texture>("Ui/Title/logo");
    if (logo.mainTexture) logo.SetSize(logo.mainTexture->width / 2, logo.mainTexture->height / 2);
    tween::MoveBy(emblem, {.vector = {0, 10, 0}, .time = 2.4f, .ease = Ease::InOutSine, .loop = LoopType::PingPong, .isLocal = true});

    Color const soft{0.93f, 0.9f, 1, 1};
    MakeLabel(root, "latin", "Every card remembers who played it.", {0, -40}, 26, soft);
    MakeLabel(root, "japanese", "カードは、使い手を忘れない。", {0, -76}, 24, soft);
    MakeLabel(root, "korean", "카드는 주인을 잊지 않는다.", {0, -110}, 22, soft);
    MakeLabel(root, "chinese", "每一张牌都记得它的主人。", {0, -142}, 22, soft);

    auto& start = GameObject::Create("start", &root);
    start.SetLocalPosition({0, -230, 0});
    auto& face = start.AddComponent<Sprite>();
    face.atlas = LoadResource<Atlas>("Atlas/Common");
    face.spriteName = "btn_common_01_m_off";
    face.type = Sprite::Type::Sliced;
    face.width = 280, face.height = 68, face.depth = 5;
    start.AddComponent<BoxCollider>();
    auto& button = start.AddComponent<Button>();
    button.pressedScale = 0.94f;
    auto& caption = MakeLabel(start, "caption", "Begin", {0, 2}, 28, {1, 1, 1, 1});
    caption.width = 250;
    Ref<Label> const words = caption;
    button.onClick.Add([words] {
        words->text = words->text == "Begin" ? "Welcome!" : "Begin";
        tween::ScaleFrom(words->gameObject(), {.vector = Vec3(1.4f), .time = 0.4f});
    });
}
}  // namespace quivel
