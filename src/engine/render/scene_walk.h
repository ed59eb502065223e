// Collects everything that is visible in the world, in drawing order.
#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/game_object.h"
#include "mesh.h"

namespace engine {
class Panel;
class SceneRenderer;
class Widget;
class World;

struct SceneWalk {
    enum class Kind : unsigned char { Sprite, Picture, Label, Figure };
    struct Shown {
        Widget* widget;
        Kind kind;
        int depth;
        float alpha;
    };
    struct PanelEntry {
        int layer = 0, sortingOrder = 0, depth = 0, group = -1;
        Clip clip;
        std::vector<Shown> widgets;  // sorted by depth, then by the order in the tree
    };
    struct SceneEntry {
        SceneRenderer* renderer;
        int layer, sortingLayer, group;
    };
    struct Group {
        const GameObject* object;
        int sortingLayer, sortingOrder;
    };

    void Walk(const World&);
    std::vector<PanelEntry> panels;  // in the order of the tree; only the first panelCount are valid
    std::size_t panelCount = 0;
    std::vector<SceneEntry> scene;
    std::vector<Group> groups;

private:
    struct Above {
        int panel = -1;
        float alpha = 1;
        int group = -1;
    };
    void Visit(GameObject&, Above);
    int AddPanel(int layer, int sortingOrder, int depth, int group, const Clip&);
    std::vector<int> loose_;  // for widgets without a panel, one for each layer
};
}  // namespace engine
