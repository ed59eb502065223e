#include "scene_walk.h"

#include <algorithm>
#include <cstring>
#include <typeinfo>
#include <unordered_map>

#include "engine/core/world.h"
#include "engine/ui/widget.h"
#include "figure.h"
#include "scene_renderer.h"

namespace engine {
namespace {
enum class Sort : unsigned char { Other, Panel, Sprite, Picture, Label, Figure, Empty, Scene, Group };

// Called for every component in every frame, so the result is cached by class.
Sort SortOf(const Component& c) {
    static std::unordered_map<const std::type_info*, Sort> known;
    const auto [place, isNew] = known.try_emplace(&typeid(c), Sort::Other);
    if (isNew) {
        if (dynamic_cast<const Panel*>(&c))
            place->second = Sort::Panel;
        else if (dynamic_cast<const Label*>(&c))
            place->second = Sort::Label;
        else if (dynamic_cast<const Sprite*>(&c))
            place->second = Sort::Sprite;
        else if (dynamic_cast<const Picture*>(&c))
            place->second = Sort::Picture;
        else if (dynamic_cast<const Skeleton*>(&c))
            place->second = Sort::Figure;
        else if (dynamic_cast<const Widget*>(&c))
            place->second = Sort::Empty;
        else if (dynamic_cast<const SceneRenderer*>(&c))
            place->second = Sort::Scene;
        else if (dynamic_cast<const DrawGroup*>(&c))
            place->second = Sort::Group;
    }
    return place->second;
}

std::uint64_t Mix(std::uint64_t h, float v) {
    std::uint32_t bits;
    std::memcpy(&bits, &v, 4);
    return (h ^ bits) * 0x9E3779B97F4A7C15ull + (h >> 29);
}
}  // namespace

int SceneWalk::AddPanel(int layer, int sortingOrder, int depth, int group, const Clip& clip) {
    if (panelCount == panels.size()) panels.emplace_back();
    auto& p = panels[panelCount];
    p.layer = layer, p.sortingOrder = sortingOrder, p.depth = depth, p.group = group;
    p.clip = clip;
    p.widgets.clear();
    return int(panelCount++);
}

void SceneWalk::Visit(GameObject& o, Above above) {
    if (!o.ActiveSelf()) return;
    for (auto& c : o.Components()) {
        if (SortOf(*c) != Sort::Group || !c->Enabled() || above.group >= 0) continue;
        auto& g = static_cast<DrawGroup&>(*c);
        above.group = int(groups.size());
        groups.push_back({&o, SortingLayerOrder(g.sortingLayerName), g.sortingOrder});
        above.panel = AddPanel(o.layer, 0, 0, above.group, Clip());
    }
    for (auto& c : o.Components()) {
        if (SortOf(*c) != Sort::Panel || !c->Enabled()) continue;
        auto& panel = static_cast<Panel&>(*c);
        above.alpha *= panel.alpha;
        Clip clip = above.panel >= 0 ? panels[std::size_t(above.panel)].clip : Clip();
        if (panel.clipping == Panel::Clipping::SoftClip) {
            const Rect rect = panel.ClipRect();
            const Mat4& m = o.LocalToWorld();
            std::uint64_t hash = clip.hash + 1;
            for (float v : {rect.x, rect.y, rect.width, rect.height, panel.clipSoftness.x, panel.clipSoftness.y})
                hash = Mix(hash, v);
            for (int i = 0; i < 16; ++i) hash = Mix(hash, m[i >> 2][i & 3]);
            clip = clip.Within(m, rect, panel.clipSoftness);
            clip.hash = hash;
        }
        above.panel = AddPanel(o.layer, panel.sortingOrder, panel.depth, above.group, clip);
    }
    for (auto& c : o.Components()) {
        const Sort sort = SortOf(*c);
        if (sort == Sort::Other || sort == Sort::Panel || sort == Sort::Group || !c->Enabled()) continue;
        if (sort == Sort::Scene) {
            auto& r = static_cast<SceneRenderer&>(*c);
            scene.push_back({&r, o.layer, SortingLayerOrder(r.sortingLayerName), above.group});
            continue;
        }
        auto& widget = static_cast<Widget&>(*c);
        above.alpha *= widget.alpha;
        if (sort == Sort::Empty || above.alpha * widget.color.a < 0.002f) continue;
        int panel = above.panel;
        if (panel < 0) {
            int& own = loose_[std::size_t(o.layer & 31)];
            if (own < 0) own = AddPanel(o.layer, 0, 0, -1, Clip());
            panel = own;
        }
        const Kind kind = sort == Sort::Sprite    ? Kind::Sprite
                          : sort == Sort::Picture ? Kind::Picture
                          : sort == Sort::Figure  ? Kind::Figure
                                                  : Kind::Label;
        panels[std::size_t(panel)].widgets.push_back({&widget, kind, widget.depth, above.alpha});
    }
    for (auto* child : o.Children()) Visit(*child, above);
}

void SceneWalk::Walk(const World& world) {
    panelCount = 0;
    scene.clear();
    groups.clear();
    loose_.assign(32, -1);
    for (auto* root : world.Roots()) Visit(*root, {});
    const auto byDepth = [](const Shown& a, const Shown& b) { return a.depth < b.depth; };
    for (std::size_t i = 0; i < panelCount; ++i) {
        auto& w = panels[i].widgets;
        if (!std::is_sorted(w.begin(), w.end(), byDepth)) std::stable_sort(w.begin(), w.end(), byDepth);
    }
}
}  // namespace engine
