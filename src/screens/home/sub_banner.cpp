/*
 * Rebuilds the buttons from the server's list on each call. The old buttons go first, then each
 * banner's click name is looked up among the known destinations, and one with a caption becomes a
 * clone of the prefab. The grid is laid out last, when the new buttons are there.
 */
#include "screens/home/sub_banner.h"

#include "framework/data/numbers.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/scene_transition.h"
#include "screens/shared/texts.h"

namespace quivel {
void MyPageSubBanner::CreateBannerImage(const std::vector<BannerInfo>& banners) {
    for (auto const& button : buttons_)
        if (button) button->Destroy(), button->SetActive(false);
    buttons_.clear();
    for (auto const& banner : banners) {
        auto const* const place = SceneTransition::Find(banner.Click);
        if (!place || !place->textId) continue;
        auto& button = engine::AddChild(_bannerRoot->gameObject(), *_bannerImagePrefab);
        buttons_.emplace_back(button);
        button.name = banner.Click;
        button.SetActive(true);
        button.GetComponentInChildren<engine::Label>(true)->text = Text(place->textId);
        button.Find("badge")->SetActive(banner.NeedBadge);
        UIManager::SetObjectToGrey(button, place->IsMaintenance());
        // Keeps a pointer to the destination and not a copy, so that entry must outlive the
        // button. The status is parsed once here, not at each click.
        button.GetComponent<engine::Button>()->onClick.Set([place, status = ParseInt(banner.Status)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            place->ChangeScene(status);
        });
    }
    _bannerRoot->Reposition();
}
void MyPageSubBanner::Fields(engine::Binder& b) {
    b("bannerRoot", _bannerRoot), b.Template("bannerImagePrefab", _bannerImagePrefab);
}
}  // namespace quivel
