// Home's left side: a button for each thing that is on for a while, as the server tells them.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "net/requests/home/my_page_tasks.h"

namespace quivel {
class MyPageSubBanner : public engine::Component {
public:
    void CreateBannerImage(const std::vector<BannerInfo>&);  // those whose screens aren't there are left out
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> _bannerRoot;
    engine::Ref<engine::GameObject> _bannerImagePrefab;
    std::vector<engine::Ref<engine::GameObject>> buttons_;
};
}  // namespace quivel
