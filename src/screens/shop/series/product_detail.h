// The contents of a product: a picture, and beside it sections with texts and lists.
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
    void Show(engine::Picture&) const;  // fits the picture's height; its file must be loaded
};
struct DetailSection {
    std::string heading;
    int classId = 0;  // gives the colour of the heading; 0: none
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
    void AddButton(const DetailButton&);  // below the picture; two at most
    void Start() override { _scrollView->ResetPosition(); }
    void Fields(engine::Binder&) override;

private:
    void Add(const DetailSection&);
    engine::GameObject& Place(const engine::GameObject& original);  // adds a copy below the existing sections
    engine::Ref<engine::Picture> _texProductImg;
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<engine::Grid> buttons;
    engine::Ref<engine::GameObject> content, headingOriginal, suppliesOriginal, textOriginal, buttonOriginal;
    float TailPosY = 0;  // position of the next section
};
}  // namespace quivel
