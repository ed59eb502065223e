#include "screens/cards/card_figure.h"

#include <algorithm>

#include "battle/view/cards/card_template.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/card_list_template.h"
#include "game/cardlists/card_shader_define.h"
#include "game/game_assets.h"

namespace quivel {
static constexpr float PictureHeight = 4 / 3.f;  // of all cards, relative to the width

bool CardFigure::Show(const CardParameter& card, bool isEvolved) {
    bool const isFollower = CardBasePrm::IsFollowerCard(card.CharType);
    art->mainTexture = GameAssets::Load<engine::Texture>(CardListTemplate::PicturePath(card, true, isEvolved));
    auto const above = [&card](const char* form) {
        return GameAssets::Load<engine::Texture>(GetAssetTypePath("top_" + std::to_string(card.ResourceCardId) + form,
                                                                  AssetLoadPathType::UnitCardTextures, true));
    };
    auto* texture = isFollower && isEvolved ? above("1") : nullptr;
    if (!texture && isFollower) texture = above("0");
    // the part that is visible in battles, relative to the whole picture, from its bottom left
    auto const& tilling = isEvolved ? card.EvolTilling : card.NormalTilling;
    auto const& offset = isEvolved ? card.EvolOffset : card.NormalOffset;
    constexpr auto usual = battle::CardTemplate::InPlayArt;
    engine::Rect const part{usual.x + offset.x, usual.y + offset.y, usual.width * tilling.x, usual.height * tilling.y};

    float const height = float(art->height) / float(art->width) / PictureHeight, partTop = part.y + part.height;
    bool const hasTop = texture && texture->width > 1;
    shown_ = widest;
    if (hasTop && widest < 1) shown_ = std::clamp(partTop / height, widest * 0.7f, widest);
    // If the figure's head is low, such as an animal's, the card shows the whole figure instead.
    constexpr float sky = 0.13f;
    float const seen = shown_ * height;
    bool const rises = hasTop && partTop > seen - 0.001f;
    float const left = std::clamp(part.x + (part.width - shown_) / 2, 0.0f, 1 - shown_);
    art->uvRect = {left, (rises ? partTop : std::max(1 - sky, seen)) - seen, shown_, seen};
    Raise(rises ? texture : nullptr, part);
    SetShader(CardShaderDefine::Of(card));
    return rises;
}
// Places the figure exactly over the one in the picture. part: what battles show of it; its upper edge is that of `art`.
void CardFigure::Raise(engine::Texture* texture, engine::Rect part) {
    // The layout of followers in battles has the same values: the width of the picture, the upper edge of what rises
    // above the card's middle, and the scale of that.
    constexpr float widthInPlay = 187, top = 160, scaleInPlay = 0.8f;
    constexpr float shadowDrop = 6;
    for (auto* const picture : {&risen, &risenShadow}) (*picture)->gameObject().SetActive(texture);
    if (!texture) return;
    float const width = float(art->width) / shown_, unit = width * part.width / widthInPlay;
    float const scale = unit * scaleInPlay, artTop = art->gameObject().LocalPosition().y;
    engine::Vec3 const place{width * (part.x + part.width / 2 - art->uvRect.x - shown_ / 2),
                             artTop - width * PictureHeight * part.height / 2 + top * unit, 0};
    auto const show = [&](engine::Picture& picture, engine::Vec3 at, int rows) {
        float const shown = float(rows) / float(texture->height);
        picture.mainTexture = *texture;
        picture.SetSize(texture->width, rows);
        picture.uvRect = {0, 1 - shown, 1, shown};
        picture.gameObject().SetLocalScale(engine::Vec3(scale));
        picture.gameObject().SetLocalPosition(at);
    };
    show(*risen, place, texture->height);
    engine::Vec3 const below = place + engine::Vec3(shadowDrop / 2, -shadowDrop, 0);
    show(*risenShadow, below, std::clamp(int((below.y - artTop) / scale), 0, texture->height));  // only on the frame
}
float CardFigure::Overhang() const {
    auto const& figure = risen->gameObject();
    if (!figure.ActiveSelf()) return 0;
    float const half = figure.LocalScale().x * float(risen->width) / 2;
    return std::max(0.0f, std::abs(figure.LocalPosition().x) + half - float(art->width) / 2);
}
void CardFigure::Fields(engine::Binder& b) {
    b("widest", widest);
    b("art", art), b("risen", risen), b("risenShadow", risenShadow);
}
}  // namespace quivel
