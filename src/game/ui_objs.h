// A bag of widgets that code takes by their numbers. What a template leaves out is made when somebody asks for it.
#pragma once
#include <vector>

#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"

namespace quivel {
class UiObjs : public engine::Component {
public:
    template <class T> using List = std::vector<engine::Ref<T>>;
    List<engine::GameObject> objects;
    List<engine::Sprite> sprites;
    List<engine::Picture> textures;
    List<engine::Label> labels;
    List<engine::Button> buttons;
    List<engine::BoxCollider> boxes;
    List<engine::Toggle> toggles;
    List<engine::Panel> panels;
    List<engine::ProgressBar> progressBars;
    engine::Ref<engine::PositionTween> tweenPosition;
    engine::Ref<engine::ScaleTween> tweenScale;
    engine::Ref<engine::AlphaTween> tweenAlpha;
    bool flag = false;

    engine::GameObject& Object(int i);
    engine::Sprite& Sprite(int i) { return Take(sprites, i, "sprite"); }
    engine::Picture& Texture(int i) { return Take(textures, i, "texture"); }
    engine::Label& Label(int i) { return Take(labels, i, "label"); }
    engine::Button& Button(int i) { return Take(buttons, i, "button"); }
    engine::BoxCollider& Box(int i) { return Take(boxes, i, "box"); }
    engine::Toggle& Toggle(int i) { return Take(toggles, i, "toggle"); }
    engine::Panel& Panel(int i) { return Take(panels, i, "panel"); }
    engine::ProgressBar& ProgressBar(int i) { return Take(progressBars, i, "progressBar"); }

    // A layout says how many there are: {"UiObjs": {"labelCount": 2, "labels": ["title", "text"]}}
    void Fields(engine::Binder&) override;

private:
    template <class T> T& Take(List<T>& list, int i, std::string_view kind) {
        if (i >= int(list.size())) list.resize(std::size_t(i) + 1);
        auto& part = list[std::size_t(i)];
        if (!part) part = gameObject().Need(std::string(kind) + std::to_string(i)).template NeedComponent<T>();
        return *part;
    }
};
using UIObjs = UiObjs;
}  // namespace quivel
