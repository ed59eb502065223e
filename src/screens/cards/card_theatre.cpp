/*
 * Sets the stage for one card: its figure, scaled to fit, the shadow at its foot, the size of the
 * theatre above the sheet, and the light for the card's rarity. Show does all this and can be
 * called again for the next card, so it also resets what the previous card left, such as the dark
 * shape's shader and colour. If it gets no texture, it hides figure and shadow and still lays out
 * the rest. PlayOpening is separate and just animates the figure's scale.
 */
#include "screens/cards/card_theatre.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
static constexpr float UpperEdge = 294;
static constexpr float TheatreHeight = 300;  // for a figure of full size

void CardTheatre::Show(const CardParameter& card, const Look& look) {
    auto* const texture = GameAssets::Load<engine::Texture>(CardListTemplate::FigurePath(card, look.isEvolved));
    bool const isFollower = CardBasePrm::IsFollowerCard(card.CharType);
    figure->gameObject().SetActive(texture);
    footShadow->gameObject().SetActive(texture && isFollower);
    constexpr float onStage = 22, behindSheet = -2;
    if (texture) ShowFigure(*texture, isFollower ? onStage : behindSheet);
    // At least 1, even if the sheet reaches the upper edge. An edge of 94 gives 294 - 94 + 1 =
    // 201.
    stage->height = int(std::max(UpperEdge - look.edge, 0.0f)) + 1;  // as wide as the sheet, however low it is
    theatre->SetLocalPosition({theatre->LocalPosition().x, look.edge, 0});
    constexpr float largest = 1.08f;  // the card stays the largest thing
    // An edge of 94 gives 200 / 300, about 0.67; for edges below -30 the limit of 1.08 holds.
    theatre->SetLocalScale(engine::Vec3(std::min((UpperEdge - look.edge) / TheatreHeight, largest)));
    HideLook(!look.isSeen);
    // Clamped because ShowLight uses rarity - 1 as an index.
    ShowLight(std::clamp(card.Rarity, 1, CardRarity::LEGEND));
}
void CardTheatre::OnDestroy() {
    for (auto const* pictures : {"Images/CardPages/theatre_", "Gacha/paper_"}) engine::ReleaseResources(pictures);
}
void CardTheatre::HideLook(bool isHidden) {
    unseenMark->SetActive(isHidden);
    figure->shader = isHidden ? "Quivel/Silhouette" : "";
    figure->color = isHidden ? engine::Color{0.13f, 0.09f, 0.27f, 0.96f} : engine::Color{};
}
void CardTheatre::PlayOpening() {
    auto& object = figure->gameObject();
    engine::tween::Stop(object);  // the previous card's figure may still be moving
    // ShowFigure sets the size through SetSize, so the scale is free for this and ends at 1;
    // OutBack goes a little beyond that first.
    object.SetLocalScale(engine::Vec3(0.6f));
    engine::tween::ScaleTo(object, {.vector = engine::Vec3(1), .time = 0.45f, .ease = engine::Ease::OutBack});
}
// The rarer the card, the livelier the light.
void CardTheatre::ShowLight(int rarity) {
    static constexpr struct {
        engine::Color halo, rings;
        const char* aura;
    } lights[CardRarity::LEGEND] = {{{1, 0.74f, 0.54f, 0.6f}, {0.92f, 0.8f, 0.8f, 1}, "aura_calm"},
                                    {{0.8f, 0.9f, 1, 0.75f}, {0.94f, 0.88f, 0.94f, 1}, "aura_calm"},
                                    {{1, 0.83f, 0.45f, 0.7f}, {1, 0.95f, 0.92f, 1}, "aura"},
                                    {{1, 0.8f, 0.42f, 1}, {1, 1, 1, 1}, "aura"}};
    auto const& own = lights[rarity - 1];
    halo->color = own.halo;
    halo->mainTexture = engine::LoadResource<engine::Texture>("Images/CardPages/" + std::string(own.aura));
    rings->color = own.rings;
    sparks->SetActive(rarity == CardRarity::LEGEND);
}
// As large as the stage allows.
void CardTheatre::ShowFigure(engine::Texture& texture, float foot) {
    constexpr float highest = 248, widest = 356;
    // Measures just the solid part of the texture, which uvRect then shows. 400 by 500 pixels give
    // min(0.496, 0.89) and a figure of 198 by 248; 800 by 400 are limited by the width to 356 by
    // 178.
    engine::Vec2 const size(float(texture.width) * texture.solid.width, float(texture.height) * texture.solid.height);
    float const scale = std::min(highest / size.y, widest / size.x);
    figure->mainTexture = texture;
    figure->uvRect = texture.solid;
    figure->SetSize(int(size.x * scale), int(size.y * scale));
    figure->gameObject().SetLocalPosition({0, foot, 0});
    footShadow->SetSize(int(size.x * scale), footShadow->height);
    footShadow->gameObject().SetLocalPosition({0, foot, 0});
}
void CardTheatre::Fields(engine::Binder& b) {
    b("sparks", sparks), b("theatre", theatre), b("footShadow", footShadow), b("halo", halo), b("rings", rings),
        b("stage", stage);
    b("unseenMark", unseenMark), b("figure", figure);
}
}  // namespace quivel
