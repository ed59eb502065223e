#include "screens/cards/card_world.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/input/picking.h"
#include "engine/tween/tween.h"
#include "engine/ui/layout.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
static constexpr float UpperEdge = 310;
// content/art/card_theatre.mjs draws a theatre of this height, with a stage that begins at its rail.
static constexpr float TheatreHeight = 320, Rail = 42, Opening = 200;
static constexpr engine::Rect Land{-200, -262, 770, 706};  // from the card to the right edge of a screen of 16:9

void CardWorld::Show(const CardParameter& card, const Look& look) {
    SpreadLand(GameAssets::Load<engine::Texture>(CardListTemplate::BackdropPath(card)));
    auto* const texture = GameAssets::Load<engine::Texture>(CardListTemplate::FigurePath(card, look.isEvolved));
    bool const isFollower = CardBasePrm::IsFollowerCard(card.CharType);
    figure->gameObject().SetActive(texture);
    footShadow->gameObject().SetActive(texture && isFollower);
    if (texture) isFollower ? ShowFollower(*texture) : ShowThing(*texture);
    int const clan = CardBasePrm::ClanTypeIsUseable(card.Clan) ? int(card.Clan) : 0;
    cloth->mainTexture = engine::LoadResource<engine::Texture>("Images/CardPages/theatre_" + std::to_string(clan));
    theatre->SetLocalPosition({theatre->LocalPosition().x, look.edge, 0});
    theatre->SetLocalScale(engine::Vec3((UpperEdge - look.edge) / TheatreHeight));
    HideLook(!look.isSeen);
    ShowLight(std::clamp(card.Rarity, 1, CardRarity::LEGEND));
}
void CardWorld::OnDestroy() {
    for (auto const* pictures : {"Images/CardPages/theatre_", "Gacha/paper_"}) engine::ReleaseResources(pictures);
}
void CardWorld::HideLook(bool isHidden) {
    unseenMark->SetActive(isHidden);
    figure->shader = isHidden ? "Quivel/Silhouette" : "";
    figure->color = isHidden ? engine::Color{0.13f, 0.09f, 0.27f, 0.96f} : engine::Color{};
}
void CardWorld::PlayOpening() {
    auto& object = figure->gameObject();
    engine::tween::Stop(object);  // the previous card's figure may still be moving
    object.SetLocalScale(engine::Vec3(0.6f));
    engine::tween::ScaleTo(object, {.vector = engine::Vec3(1), .time = 0.45f, .ease = engine::Ease::OutBack});
}
// The rarer the card, the livelier the light.
void CardWorld::ShowLight(int rarity) {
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
// The whole figure stands on the stage.
void CardWorld::ShowFollower(engine::Texture& texture) {
    constexpr float ground = Rail + 18, widest = 380;
    engine::Vec2 const size(float(texture.width) * texture.solid.width, float(texture.height) * texture.solid.height);
    float const scale = std::min(Opening / size.y, widest / size.x);
    figure->mainTexture = texture;
    figure->uvRect = texture.solid;
    figure->SetSize(int(size.x * scale), int(size.y * scale));
    figure->gameObject().SetLocalPosition({0, ground, 0});
    footShadow->SetSize(int(size.x * scale), footShadow->height);
    footShadow->gameObject().SetLocalPosition({0, ground, 0});
}
// It stands behind the stage's rail. The lowest rows of the texture are for an edge over which something hangs, so they
// aren't shown. content/art/card_figures.mjs has the same numbers.
void CardWorld::ShowThing(engine::Texture& texture) {
    constexpr float covered = 20, hanging = 62, widest = 380;
    auto const width = float(texture.width), height = float(texture.height), above = height - hanging - covered;
    float const scale = std::min(Opening / above, widest / width);
    figure->mainTexture = texture;
    figure->uvRect = {0, hanging / height, 1, 1 - hanging / height};
    figure->SetSize(int(width * scale), int((above + covered) * scale));
    figure->gameObject().SetLocalPosition({0, Rail - covered * scale, 0});
}
// The land is behind the figure. It is mirrored at its left, behind the card, and its lowest part is stretched, so that it
// fills screens of any shape.
void CardWorld::SpreadLand(engine::Texture* land) {
    constexpr float below = 180, lowest = 0.12f;
    auto const parts = world->GetComponentsInChildren<engine::Picture>(true);
    for (std::size_t i = 0; i < parts.size(); ++i) {
        auto& part = *parts[i];
        bool const isMirrored = i % 2 == 0, isBelow = i >= 2;
        float const from = isBelow ? lowest : 0, height = isBelow ? below : Land.height;
        part.mainTexture = land;
        part.uvRect = {isMirrored ? 1.0f : 0.0f, from, isMirrored ? -1.0f : 1.0f, isBelow ? -lowest : 1};
        part.SetSize(int(Land.width) + 1, int(height) + 1);
        part.gameObject().SetLocalPosition(
            {Land.x + Land.width * (isMirrored ? -0.5f : 0.5f), Land.y - (isBelow ? below : 0), 0});
    }
}
// On wide screens the land is larger, so that it reaches their right edge.
void CardWorld::Update() {  // every frame, because the player may resize the window
    float const right = gameObject().GetComponentInParent<engine::UiRoot>()->Size().x / 2;
    float const scale = std::max(1.0f, (right - Land.x) / Land.width);
    if (world->LocalScale().x == scale) return;
    constexpr float middle = 150;  // of what can be seen above the sheet
    world->SetLocalScale(engine::Vec3(scale));
    world->SetLocalPosition(engine::Vec3(Land.x, middle, 0) * (1 - scale));
}
void CardWorld::Fields(engine::Binder& b) {
    b("world", world), b("sparks", sparks), b("theatre", theatre), b("cloth", cloth), b("footShadow", footShadow),
        b("halo", halo), b("rings", rings);
    b("unseenMark", unseenMark), b("figure", figure);
}
}  // namespace quivel
