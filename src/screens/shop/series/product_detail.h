// What is in a product: its picture, and beside it whatever there is to tell, part by part.
#pragma once
#include <functional>

#include "engine/ui/scroll_view.h"
#include "framework/assets/asset_paths.h"
#include "screens/shop/shared/product_parts.h"

namespace quivel {
struct ShopPicture {
    std::string name;
    AssetLoadPathType type{};
    std::string Path(bool isLoaded) const { return GetAssetTypePath(name, type, isLoaded); }
    void Show(engine::Picture&) const;  // as large as its height allows. It has to be loaded
};
struct DetailSection {
    std::string heading;
    int classId = 0;  // whose colour the heading has; 0: none
    std::vector<ShopCommonRewardInfo> goods = {};
    std::string text = {};
};
struct DetailButton {
    std::string text;
    std::function<void()> push;
};

class BaseProductDetail : public engine::Component {  // "UI/layoutParts/Shop/ProductDetail"
public:
    void SetProductDetail(const ShopPicture&, const std::vector<DetailSection>&);
    void AddButton(const DetailButton&);  // below the picture: two at most
    void Start() override { _scrollView->ResetPosition(); }
    void Fields(engine::Binder&) override;

private:
    void Add(const DetailSection&);
    engine::GameObject& Place(const engine::GameObject& original);  // a copy below what is there
    engine::Ref<engine::Picture> _texProductImg;
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<engine::Grid> buttons;
    engine::Ref<engine::GameObject> content, headingOriginal, suppliesOriginal, textOriginal, buttonOriginal;
    float TailPosY = 0;  // where the next part begins
};
}  // namespace quivel
