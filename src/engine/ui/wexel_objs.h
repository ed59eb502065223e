// The parts of a template by type and number, such as "label 0" or "sprite 2": objs.Get<Label>(0).text = title;
#pragma once
#include "controls.h"

namespace engine {
// Keeps one list for each type of part. Get picks the list at compile time and returns the object
// itself, so the reference doesn't depend on the list's storage when that grows.
class WexelObjs : public Component {
public:
    // If the template doesn't have this part, a stand-in is created.
    template <class T>
    T& Get(int index) {
        auto& all = List<T>();
        // Must come before the conversion, which would turn -1 into a huge index.
        if (index < 0) throw std::out_of_range("a widget holder has no places below 0");
        if (std::size_t(index) >= all.size() || !all[std::size_t(index)]) Grow(all, std::size_t(index) + 1);
        return *all[std::size_t(index)];
    }
    // Counts places, so those that Get has added are included.
    template <class T>
    int Count() {
        return int(List<T>().size());
    }

    std::vector<Ref<GameObject>> objects;
    std::vector<Ref<Sprite>> sprites;
    std::vector<Ref<Picture>> textures;
    std::vector<Ref<Label>> labels;
    std::vector<Ref<Button>> buttons;
    std::vector<Ref<BoxCollider>> colliders;
    std::vector<Ref<Toggle>> toggles;
    std::vector<Ref<Panel>> panels;
    std::vector<Ref<Slider>> progressBars;
    void Fields(Binder&) override;

private:
    // Other types than these end at progressBars, where only Slider fits the return type; the rest
    // don't compile.
    template <class T>
    std::vector<Ref<T>>& List() {
        if constexpr (std::is_same_v<T, GameObject>)
            return objects;
        else if constexpr (std::is_same_v<T, Sprite>)
            return sprites;
        else if constexpr (std::is_same_v<T, Picture>)
            return textures;
        else if constexpr (std::is_same_v<T, Label>)
            return labels;
        else if constexpr (std::is_same_v<T, Button>)
            return buttons;
        else if constexpr (std::is_same_v<T, BoxCollider>)
            return colliders;
        else if constexpr (std::is_same_v<T, Toggle>)
            return toggles;
        else if constexpr (std::is_same_v<T, Panel>)
            return panels;
        else
            return progressBars;
    }
    template <class T>
    void Grow(std::vector<Ref<T>>& all, std::size_t count) {
        // Get<Label>(3) with two labels makes four places, and the new ones are empty until
        // MakeUp. An empty place within the list needs no resizing.
        if (all.size() < count) all.resize(count);
        MakeUp();
    }
    void MakeUp();
};
using UIObjs = WexelObjs;
using UiObjs = WexelObjs;
using WidgetHolder = WexelObjs;
}  // namespace engine
