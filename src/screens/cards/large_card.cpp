#include "screens/cards/large_card.h"

#include <algorithm>
#include <cmath>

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
    name->width = isFollower ? 236 : 340;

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
    bool const rises = texture && texture->width > 1;

    // the part that is visible in battles, relative to the whole picture, from its bottom left
    auto const& tilling = isEvolved ? card.EvolTilling : card.NormalTilling;
    auto const& offset = isEvolved ? card.EvolOffset : card.NormalOffset;
    constexpr auto usual = battle::CardTemplate::InPlayArt;
    engine::Rect const part{usual.x + offset.x, usual.y + offset.y, usual.width * tilling.x, usual.height * tilling.y};

    constexpr float sky = 0.13f;  // above the figures of other cards
    float const seen = float(art->height) / float(art->width) / PictureHeight;
    float const upperEdge = std::clamp(rises ? part.y + part.height : 1 - sky, seen, 1.0f);
    art->uvRect = {0, upperEdge - seen, 1, seen};
    Raise(rises ? texture : nullptr, part, upperEdge);
}
// Places the figure exactly over the one in the picture, and cuts it off where the frame ends.
void LargeCard::Raise(engine::Texture* texture, engine::Rect part, float upperEdge) {
    // The layout of followers in battles has the same values: the width of the picture, the upper edge of what rises
    // above the card's middle, and the scale of that.
    constexpr float widthInPlay = 187, top = 160, scaleInPlay = 0.8f;
    constexpr float overlap = 3, shadowDrop = 6;
    for (auto* const picture : {&risen, &risenShadow}) (*picture)->gameObject().SetActive(texture);
    if (!texture) return;
    float const width = float(art->width), unit = width * part.width / widthInPlay, scale = unit * scaleInPlay;
    float const artTop = art->gameObject().LocalPosition().y + float(art->height) / 2;
    engine::Vec3 const place{width * (part.x + part.width / 2 - 0.5f),
                             artTop + width * PictureHeight * (part.y + part.height / 2 - upperEdge) + top * unit, 0};
    auto const show = [&](engine::Picture& picture, engine::Vec3 shift, float below) {
        int const rows = std::clamp(int(std::lround((place.y - artTop + below) / scale)), 0, texture->height);
        float const shown = float(rows) / float(texture->height);
        picture.mainTexture = *texture;
        picture.SetSize(texture->width, rows);
        picture.uvRect = {0, 1 - shown, 1, shown};
        picture.gameObject().SetLocalScale(engine::Vec3(scale));
        picture.gameObject().SetLocalPosition(place + shift);
    };
    show(*risen, {0, 0, 0}, overlap);
    show(*risenShadow, {shadowDrop / 2, -shadowDrop, 0}, overlap - shadowDrop);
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
