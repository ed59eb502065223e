/*
 * Builds a row of tabs from a template and keeps one of them selected. A click runs the tab's
 * handler, plays the sound and then goes through SelectTab, which sets every tab by comparing it
 * with the target. A tab that changes swaps its sprite and moves to its new height with a tween.
 * Reset must follow the last AddTab, because it lays out the row.
 */
#include "game/widgets/tab_list.h"

#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::GameObject;

// ---- a single tab
void Tab::Init(std::function<void()> onClick, Look look) {
    look_ = std::move(look);
    gameObject().NeedComponent<engine::Button>().onClick.Set(std::move(onClick));
}
void Tab::SetSelected(bool isSelected, bool isForceSet) {
    if (!isForceSet && IsSelected == isSelected) return;
    IsSelected = isSelected;
    SetTabSprite(isSelected, isForceSet);
}
// Changes the look but not IsSelected. With heights 0 and 10, selecting moves y from 0 to 10,
// while a forced call puts the tab at 10 immediately.
void Tab::SetTabSprite(bool isSelected, bool isForceSet) {
    gameObject().NeedComponent<engine::Button>().SetNormalSprite(isSelected ? look_.onSpriteName : look_.offSpriteName);
    auto& tween = gameObject().NeedComponent<engine::PositionTween>();
    tween.from = tween.to = gameObject().LocalPosition();
    tween.to.y = isSelected ? look_.posY_tabOn : look_.posY_tabOff;
    tween.from.y = isForceSet ? tween.to.y : isSelected ? look_.posY_tabOff : look_.posY_tabOn;
    tween.ResetToBeginning();
    tween.PlayForward();
    if (isForceSet) gameObject().SetLocalPosition(tween.to);
}

// ---- the row of tabs
void TabList::Awake() {
    // The template is only cloned, and the other two objects only supply the heights for AddTab.
    _partsTab->gameObject().SetActive(false);
    _transform_tabOff->SetActive(false);
    _transform_tabOn->SetActive(false);
}
Tab& TabList::AddTab(std::function<void()> onClick, std::string_view spriteBaseName) {
    auto& object = engine::AddChild(_grid->gameObject(), _partsTab->gameObject());
    object.SetActive(true);
    auto& tab = *object.GetComponent<Tab>();
    std::string const base(spriteBaseName);
    // The size before push_back is the position this tab will get in _tabList.
    tab.Init([this, index = _tabList.size()] { Click(index); },
             {base + "_off", base + "_on", _transform_tabOff->LocalPosition().y, _transform_tabOn->LocalPosition().y});
    _tabList.push_back({tab, std::move(onClick)});
    return tab;
}
void TabList::Click(std::size_t index) {
    // A copy, because the handler may add tabs and so move the entries of _tabList.
    auto const clicked = _tabList[index];
    if (clicked.onClick) clicked.onClick();
    if (_isEnableSe) UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
    if (clicked.tab) SelectTab(*clicked.tab, false);
}
void TabList::Reset(bool notSelectTab) {
    // Must come before the selection, because SetTabSprite takes x from the tab's current
    // position.
    _grid->Reposition();
    _grid->SetEnabled(false);  // the grid must no longer move the tabs
    // at(0) throws if no tab was added.
    if (!notSelectTab) return SelectTab(*_tabList.at(0).tab, true);
    for (auto& added : _tabList) added.tab->SetTabSprite(false, true);
}
// Compares addresses, so a target that isn't in this list deselects all tabs.
void TabList::SelectTab(const Tab& target, bool isForceSet) {
    for (auto& added : _tabList) added.tab->SetSelected(added.tab.Get() == &target, isForceSet);
}
void TabList::SelectTabByIndex(int index, bool isForceSet) {
    if (index < 0 || index >= int(_tabList.size())) return;
    // Here the tab is selected before its handler runs, unlike after a real click.
    SelectTab(*_tabList[std::size_t(index)].tab, isForceSet);
    _isEnableSe = false;
    Click(std::size_t(index));
    _isEnableSe = true;
}
// An index outside the list throws here, while SelectTabByIndex ignores it.
void TabList::SetTabToGrayByIndex(int index, bool disable) {
    UIManager::SetObjectToGrey(_tabList.at(std::size_t(index)).tab->gameObject(), disable);
}
void TabList::Fields(engine::Binder& b) {
    b("grid", _grid), b.Template("partsTab", _partsTab);
    b("transform_tabOff", _transform_tabOff), b("transform_tabOn", _transform_tabOn);
}
}  // namespace quivel
