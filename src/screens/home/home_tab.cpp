#include "screens/home/home_tab.h"

#include "engine/core/game_object.h"
#include "screens/home/center/my_page_home_static.h"
#include "screens/home/my_page_menu.h"

namespace quivel {
void MyPageItemHome::Show(bool) {
    MyPageItem::Show(false);
    ShowBanner();
    if (auto* const cards = Parent()->HomeStatic()) cards->Show();
}
void MyPageItemHome::Hide() {
    MyPageItem::Hide();
    if (auto* const cards = Parent()->HomeStatic()) cards->Hide();
}
void MyPageItemHome::ShowBanner() { banners->SetActive(true); }
void MyPageItemHome::HideBanner() { banners->SetActive(false); }
void MyPageItemHome::Fields(engine::Binder& b) { b("banners", banners); }
}  // namespace quivel
