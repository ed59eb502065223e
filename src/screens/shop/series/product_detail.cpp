/*
 * Fills the detail view of a product with a picture, a column of sections and a row of buttons,
 * all copied from templates. TailPosY is the shared cursor of the column: Place puts an object
 * there, and Add then moves it down by the height used. Nothing resets it, so further sections
 * continue below the earlier ones.
 */
#include "screens/shop/series/product_detail.h"

#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
void ShopPicture::Show(engine::Picture& picture) const {
    auto* const texture = GameAssets::Load<engine::Texture>(Path(true));
    picture.mainTexture = texture;
    // A missing texture makes the picture invisible.
    picture.alpha = texture ? 1 : 0;
    // The height stays fixed and the width follows the texture's proportions: at height 200, a
    // texture of 512 by 256 gives 400.
    if (texture && texture->height) picture.width = picture.height * texture->width / texture->height;
}

void BaseProductDetail::SetProductDetail(const ShopPicture& picture, const std::vector<DetailSection>& sections) {
    picture.Show(*_texProductImg);
    for (auto const& section : sections) Add(section);
}
engine::GameObject& BaseProductDetail::Place(const engine::GameObject& original) {
    auto& object = engine::AddChild(*content, original);
    object.SetLocalPosition({original.LocalPosition().x, TailPosY, 0});
    object.SetActive(true);
    return object;
}
void BaseProductDetail::Add(const DetailSection& section) {
    constexpr float lineHeight = 34, margin = 12;
    if (!section.heading.empty()) {
        auto& heading = Place(*headingOriginal).NeedComponent<engine::Label>();
        heading.text = section.heading;
        if (section.classId) ClassCharaPrm::SetClassLabelSetting(heading, section.classId);
        TailPosY -= lineHeight;
    }
    if (!section.text.empty()) {
        auto& label = Place(*textOriginal).NeedComponent<engine::Label>();
        label.text = section.text;
        // The height depends on the wrapped text, so it can be read only after the text is set.
        TailPosY -= label.PrintedSize().y + margin;
    }
    if (!section.goods.empty()) {
        // From -100, the list is placed at -117. If it reports a height of 80, the cursor goes to
        // -197 and then back to -180, exactly 80 below the start.
        TailPosY -= lineHeight / 2;  // the list's origin is in the middle of its first line
        TailPosY -= Place(*suppliesOriginal).NeedComponent<SupplyLabelPlateListUI>().SetSupplyList(section.goods);
        TailPosY += lineHeight / 2;
    }
}
void BaseProductDetail::AddButton(const DetailButton& button) {
    auto& object = engine::AddChild(buttons->gameObject(), *buttonOriginal);
    object.name = "detail" + std::to_string(buttons->GetChildList().size() + 1);
    object.SetActive(true);
    ShowTexts(object, {button.text});
    // The callback is copied into the button, so the DetailButton needn't outlive this call.
    object.NeedComponent<engine::Button>().onClick.Set([push = button.push] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        push();
    });
    buttons->Reposition();
}
void BaseProductDetail::Fields(engine::Binder& b) {
    b("picture", _texProductImg), b("scroll", _scrollView), b("content", content);
    b("buttons", buttons), b.Template("button", buttonOriginal);
    b.Template("heading", headingOriginal), b.Template("supplies", suppliesOriginal), b.Template("text", textOriginal);
}
}  // namespace quivel
