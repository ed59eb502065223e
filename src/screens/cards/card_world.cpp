#include "screens/cards/card_world.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/input/picking.h"
#include "engine/tween/tween.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
static constexpr float Middle = 178;                  // of the sheet
static constexpr float BesideName = 350;              // the middle of the ledge's free part
static constexpr float UpperEdge = 318, Right = 575;  // of the figure

void CardWorld::Show(const CardParameter& card, const Look& look) {
    bool const isLeaning = CardBasePrm::IsFollowerCard(card.CharType);
    SpreadLand(GameAssets::Load<engine::Texture>(CardListTemplate::LandPath(card, isLeaning && look.isSeen)));
    auto* const texture = look.shown ? nullptr : GameAssets::Load<engine::Texture>(CardListTemplate::FigurePath(card));
    for (auto* const part : {&figure, &hanging, &hangingShadow}) (*part)->gameObject().SetActive(texture);
    if (texture) ShowFigure(*texture, look.edge, isLeaning);
    HideLook(!look.isSeen, look.edge);
    ShowFormerCard(card, look);
    ShowLight(std::clamp(card.Rarity, 1, CardRarity::LEGEND));
    for (auto* const light : {&wheel, &beams})
        (*light)->gameObject().SetLocalPosition({isLeaning ? BesideName : Middle, 80, 0});
}
void CardWorld::HideLook(bool isHidden, float edge) {
    constexpr float chest = 130;
    unseenMark->SetActive(isHidden);
    unseenMark->SetLocalPosition({BesideName, edge + chest, 0});
    for (auto* const part : {&figure, &hanging}) {
        (*part)->shader = isHidden ? "Quivel/Silhouette" : "";
        (*part)->color = isHidden ? engine::Color{0.13f, 0.09f, 0.27f, 0.96f} : engine::Color{};
    }
}
void CardWorld::ShowFormerCard(const CardParameter& card, const Look& look) {
    formerCard->SetActive(look.shown);
    if (!look.shown) return;
    if (!formerCard->GetComponentInChildren<LargeCard>()) {
        auto& copy = engine::AddChild(*formerCard, look.shown->gameObject());
        for (auto* collider : copy.GetComponentsInChildren<engine::BoxCollider>(true)) collider->SetEnabled(false);
        copy.SetLocalPosition(engine::Vec3(0));
    }
    formerCard->GetComponentInChildren<LargeCard>()->Show(card, false);
    constexpr float lowerHalf = 245, height = 520;  // with what rises above the frame
    float const scale = std::min(0.74f, (UpperEdge - look.edge) / height);
    formerCard->SetLocalScale(engine::Vec3(scale));
    formerCard->SetLocalPosition({BesideName, look.edge + lowerHalf * scale, 0});
}
void CardWorld::PlayOpening() {
    constexpr float time = 0.45f;
    for (auto* const part : {&figure, &hanging, &hangingShadow})
        engine::tween::ScaleFrom((*part)->gameObject(),
                                 {.vector = engine::Vec3(0.6f), .time = time, .ease = engine::Ease::OutBack});
}
// The rarer the card, the livelier the light.
void CardWorld::ShowLight(int rarity) {
    static constexpr struct {
        engine::Color halo, beams;
        const char *aura, *wheel;
    } lights[CardRarity::LEGEND] = {{{1, 0.74f, 0.54f, 0.6f}, {1, 0.9f, 0.75f, 0.2f}, "aura_calm", ""},
                                    {{0.8f, 0.9f, 1, 0.75f}, {0.85f, 0.93f, 1, 0.4f}, "aura_calm", "wheel_2"},
                                    {{1, 0.83f, 0.45f, 0.7f}, {1, 0.88f, 0.55f, 0.55f}, "aura", "wheel_3"},
                                    {{1, 0.8f, 0.42f, 1}, {1, 0.86f, 0.5f, 0.75f}, "aura", "wheel_4"}};
    auto const& own = lights[rarity - 1];
    auto const load = [](const char* name) {
        return engine::LoadResource<engine::Texture>("Images/CardPages/" + std::string(name));
    };
    halo->color = own.halo;
    halo->mainTexture = load(own.aura);
    beams->color = own.beams;
    wheel->gameObject().SetActive(*own.wheel);
    if (*own.wheel) wheel->mainTexture = load(own.wheel);
    sparks->SetActive(rarity == CardRarity::LEGEND);
}
// The texture has the part above the edge, some rows that the edge covers, and below them what hangs over the edge.
// content/art/card_figures.mjs has the same numbers.
void CardWorld::ShowFigure(engine::Texture& texture, float edge, bool isLeaning) {
    constexpr float covered = 20, over = 28, ledge = 7, pixels = 1.2f, widest = 700, largest = 1.2f;
    auto const width = float(texture.width), height = float(texture.height), above = height - over - covered;
    float const fitting = (UpperEdge - edge) / above;
    float const scale = isLeaning ? std::min(fitting, 1 / pixels) : std::min({fitting, widest / width, largest});
    float const behind = isLeaning ? ledge : covered;  // the ledge covers less than the sheet
    auto const show = [&](engine::Picture& part, float from, float rows, engine::Vec3 at) {
        part.mainTexture = texture;
        part.uvRect = {0, from / height, 1, rows / height};
        part.SetSize(int(width * scale), int(rows * scale));
        part.gameObject().SetLocalPosition(at);
    };
    float const x = isLeaning ? Right - width * scale / 2 : Middle;
    show(*figure, over + covered - behind, above + behind, {x, edge - behind * scale, 0});
    show(*hanging, 0, over - 1, {x, edge, 0});  // without a trace of the row above
    show(*hangingShadow, 0, over - 1, {x + 3, edge - 6, 0});
    constexpr int behindSheet = 2, beforeName = 4;
    figure->depth = isLeaning ? beforeName : behindSheet;
}
// Lays the land side by side, with every second one mirrored so that they fit. Its lowest and highest row go on to the
// edges of the screen.
void CardWorld::SpreadLand(engine::Texture* land) {
    constexpr engine::Rect place{-55, -430, 645, 860};  // of the second one from the right
    constexpr float edge = 440, row = 1 / 128.0f, top = place.y + place.height;
    struct {
        float y, height, from, part;
    } const rows[] = {{place.y, place.height, 0, 1}, {-edge, place.y + edge, 0, row}, {top, edge - top, 1 - row, row}};
    auto const parts = world->GetComponentsInChildren<engine::Picture>(true);
    std::size_t const count = parts.size() / std::size(rows);
    for (std::size_t i = 0; i < parts.size(); ++i) {
        auto& part = *parts[i];
        auto const& own = rows[i / count];
        std::size_t const column = i % count;
        bool const isMirrored = column % 2 == 0;
        part.mainTexture = land;
        part.uvRect = {isMirrored ? 1.0f : 0.0f, own.from, isMirrored ? -1.0f : 1.0f, own.part};
        part.SetSize(int(place.width) + 2, int(own.height) + 1);
        part.gameObject().SetLocalPosition({place.x + place.width * (1.5f - float(column)), own.y, 0});
    }
}
void CardWorld::Fields(engine::Binder& b) {
    b("world", world), b("sparks", sparks), b("formerCard", formerCard), b("halo", halo), b("wheel", wheel),
        b("beams", beams);
    b("unseenMark", unseenMark), b("figure", figure), b("hanging", hanging), b("hangingShadow", hangingShadow);
}
}  // namespace quivel
