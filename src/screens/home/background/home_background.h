// Shows the background that the player has chosen for home. It loads and changes it, and hides it on other tabs.
#pragma once
#include <string>

#include "net/requests/home/my_page_tasks.h"
#include "screens/home/background/custom_background.h"

namespace quivel {
class HomeBackground : public engine::Component {
public:
    static HomeBackground* Get() { return now_.Get(); }  // null while home isn't open
    static bool IsCustom();                              // if false, home shows the deck
    void Follow(bool isHomeTab);                         // call this when another tab opens, and when home has new data
    void Change(BGType, const std::string& id);          // shows the choice in Data::MyPage->BGInfo; set that first
    void Release();                                      // call this when the player leaves home

    void Awake() override { now_ = this; }

private:
    void Load(const std::string& id, bool isDisplaySoon);
    void ShowUsualLights() const;  // lights that drift in front of everything except custom backgrounds
    static inline engine::Ref<HomeBackground> now_;
    engine::Ref<MyPageCustomBGControl> shown_;
    MyPageCustomBGChache files_;
    bool isHomeTab_ = false;
};
}  // namespace quivel
