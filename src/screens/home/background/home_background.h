// Keeps home's background as the player has chosen it: loads it, changes it, and takes it away when another tab is shown.
#pragma once
#include <string>

#include "net/requests/home/my_page_tasks.h"
#include "screens/home/background/custom_background.h"

namespace quivel {
class HomeBackground : public engine::Component {
public:
    static HomeBackground* Get() { return now_.Get(); }  // none without a home
    static bool IsCustom();                              // else the deck stands there
    void Follow(bool isHomeTab);                         // whenever another tab is shown, and when home has its news
    void Change(BGType, const std::string& id);
    void Release();  // home is left

    void Awake() override { now_ = this; }

private:
    void Load(const std::string& id, bool isDisplaySoon);
    void ShowUsualLights() const;  // which drift before everything but a background of his own
    static inline engine::Ref<HomeBackground> now_;
    engine::Ref<MyPageCustomBGControl> shown_;
    MyPageCustomBGChache files_;
    bool isHomeTab_ = false;
};
}  // namespace quivel
