#include "screens/cards/large_card.h"

#include <algorithm>

#include "battle/view/cards/card_template.h"
#include "engine/assets/resources.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/card_list_template.h"
#include "game/cardlists/card_shader_define.h"
#include "game/game_assets.h"

namespace quivel {
static constexpr float PictureHeight = 4 / 3.f;  // of all cards, relative to the width

static bool IsFollower(const CardParameter& card) { return CardBasePrm::IsFollowerCard(card.CharType); }

void LargeCard::Show(const CardParameter& card, bool isEvolved) {
    bool const isFollower = IsFollower(card);
    name->text = card.CardName();
    name->gradient = card.IsFoil;
    cost->text = std::to_string(card.Cost);
    attack->text = isFollower ? std::to_string(isEvolved ? card.EvoAtk : card.Atk) : "";
    life->text = isFollower ? std::to_string(isEvolved ? card.EvoLife : card.Life) : "";
    // Other cards have no values at their foot, which leaves more room for name and picture.
    for (auto* const value : {&attack, &life}) (*value)->gameObject().Parent()->SetActive(isFollower);
    name->width = isFollower ? 222 : 340;
    art->height = isFollower ? 389 : 408;
    name->gameObject().SetLocalPosition({0, isFollower ? -199.0f : -208.0f, 0});

    std::string_view const kind = isFollower ? "unit" : CardBasePrm::IsSpellCard(card.CharType) ? "spell" : "field";
    frame->mainTexture = engine::LoadResource<engine::Texture>("Images/CardPages/frame_" + std::string(kind) + "_" +
                                                               std::to_string(std::clamp(card.Rarity, 1, 4)));
    frame->color = card.IsPhantomCard() ? engine::Color{0.75f, 0.75f, 1, 1} : engine::Color();
    seal->SetEnabled(CardBasePrm::ClanTypeIsUseable(card.Clan));
    seal->spriteName = "seal_" + std::to_string(int(card.Clan));
    frame->shader = seal->shader = "";
    ShowPicture(card, isEvolved && isFollower);
    art->shader = risen->shader = CardShaderDefine::Of(card);
}
void LargeCard::ShowPicture(const CardParameter& card, bool isEvolved) {
    art->mainTexture = GameAssets::Load<engine::Texture>(CardListTemplate::PicturePath(card, true, isEvolved));
    auto const above = [&card](const char* form) {
        return GameAssets::Load<engine::Texture>(GetAssetTypePath("top_" + std::to_string(card.ResourceCardId) + form,
                                                                  AssetLoadPathType::UnitCardTextures, true));
    };
    auto* texture = IsFollower(card) && isEvolved ? above("1") : nullptr;
    if (!texture && IsFollower(card)) texture = above("0");
    // the part that is visible in battles, relative to the whole picture, from its bottom left
    auto const& tilling = isEvolved ? card.EvolTilling : card.NormalTilling;
    auto const& offset = isEvolved ? card.EvolOffset : card.NormalOffset;
    constexpr auto usual = battle::CardTemplate::InPlayArt;
    engine::Rect const part{usual.x + offset.x, usual.y + offset.y, usual.width * tilling.x, usual.height * tilling.y};

    // If the figure's head is low, such as an animal's, the card shows the whole figure instead.
    constexpr float sky = 0.13f;
    float const seen = float(art->height) / float(art->width) / PictureHeight, partTop = part.y + part.height;
    bool const rises = texture && texture->width > 1 && partTop >= seen;
    art->uvRect = {0, (rises ? partTop : 1 - sky) - seen, 1, seen};
    Raise(rises ? texture : nullptr, part);
}
// Places the figure exactly over the one in the picture. part: what battles show of it; its upper edge is that of `art`.
void LargeCard::Raise(engine::Texture* texture, engine::Rect part) {
    // The layout of followers in battles has the same values: the width of the picture, the upper edge of what rises
    // above the card's middle, and the scale of that.
    constexpr float widthInPlay = 187, top = 160, scaleInPlay = 0.8f;
    constexpr float shadowDrop = 6;
    for (auto* const picture : {&risen, &risenShadow}) (*picture)->gameObject().SetActive(texture);
    if (!texture) return;
    float const width = float(art->width), unit = width * part.width / widthInPlay, scale = unit * scaleInPlay;
    float const artTop = art->gameObject().LocalPosition().y;
    engine::Vec3 const place{width * (part.x + part.width / 2 - 0.5f),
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
void LargeCard::AttachGrayShader() {
    art->shader = risen->shader = frame->shader = seal->shader = "Quivel/Card/GrayOut";
}
void LargeCard::Fields(engine::Binder& b) {
    b("largeArt", art), b("largeFrame", frame), b("largeRisen", risen), b("largeRisenShadow", risenShadow);
    b("largeSeal", seal);
    b("largeCost", cost), b("largeAttack", attack), b("largeLife", life), b("largeName", name);
}
}  // namespace quivel
