// A row of tabs. The selected one is higher and has another picture.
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
    // onClick is called before the tab is selected. The names of its sprites are spriteBaseName with "_on" and "_off".
    Tab& AddTab(std::function<void()> onClick, std::string_view spriteBaseName);
    void Reset(bool notSelectTab = false);  // call it after adding all tabs; selects the first one, or none
    void SelectTab(const Tab& target, bool isForceSet);
    void SelectTabByIndex(int index, bool isForceSet);  // like a click, but without a sound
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
