// A row of tabs, one of which is selected: it stands higher and has the other picture.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
class Tab : public engine::Component {
public:
    struct Look {
        std::string offSpriteName, onSpriteName;
        float posY_tabOff = 0, posY_tabOn = 0;
    };
    void Init(std::function<void()> onClick, Look);
    void SetSelected(bool isSelected, bool isForceSet);
    void SetTabSprite(bool isSelected, bool isForceSet);
    bool IsSelected = false;

private:
    Look look_;
};

class TabList : public engine::Component {
public:
    // onClick comes before the tab is selected. Its sprites: the base name with "_on" and "_off".
    Tab& AddTab(std::function<void()> onClick, std::string_view spriteBaseName);
    void Reset(bool notSelectTab = false);  // after the last one was added: the first is selected, or none
    void SelectTab(const Tab& target, bool isForceSet);
    void SelectTabByIndex(int index, bool isForceSet);  // as a click does, without its sound
    void SetTabToGrayByIndex(int index, bool disable);
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    void Click(std::size_t index);
    engine::Ref<engine::Grid> _grid;
    engine::Ref<Tab> _partsTab;
    engine::Ref<engine::GameObject> _transform_tabOff, _transform_tabOn;
    struct Added {
        engine::Ref<Tab> tab;
        std::function<void()> onClick;
    };
    std::vector<Added> _tabList;
    bool _isEnableSe = true;
};
}  // namespace quivel
