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
// The sheet's middle, and the height of the sky above it
static constexpr float Middle = 253, UpperEdge = 324;

void CardWorld::Show(const CardParameter& card, const Look& look) {
    SpreadLand(GameAssets::Load<engine::Texture>(CardListTemplate::LandPath(card, look.isEvolved)));
    bool const hasFigure = look.hasFigure && !look.shown;
    ShowFigure(hasFigure ? GameAssets::Load<engine::Texture>(CardListTemplate::FigurePath(card)) : nullptr, look.sheet);
    ShowFormerCard(card, look);
    ShowLight(std::clamp(card.Rarity, 1, CardRarity::LEGEND));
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
    constexpr float upperHalf = 262, scale = 0.9f;  // with what rises above the frame
    formerCard->SetLocalScale(engine::Vec3(scale));
    formerCard->SetLocalPosition({Middle, UpperEdge - upperHalf * scale, 0});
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
// The texture has the part above the sheet's edge, some rows that the sheet covers, and below them what hangs over the
// sheet. content/art/card_figures.mjs has the same numbers of rows.
void CardWorld::ShowFigure(engine::Texture* texture, float sheet) {
    constexpr float covered = 20, over = 28, widest = 590, largest = 1.6f, least = 0.6f;
    bool const isShown = texture;
    for (auto* const part : {&figure, &hanging, &hangingShadow}) (*part)->gameObject().SetActive(isShown);
    if (!isShown) return;
    auto const width = float(texture->width), height = float(texture->height), high = height - over;
    float const fitting = (UpperEdge - sheet) / (high - covered);
    float const scale = std::min({widest / width, std::max(fitting, least), largest});
    // A high sheet covers more of it, so that it doesn't become tiny.
    bool const isLow = scale > fitting;
    float const edge = isLow ? UpperEdge - (high - covered) * scale : sheet;
    auto const show = [&](engine::Picture& part, float from, float rows, engine::Vec3 at) {
        part.mainTexture = *texture;
        part.uvRect = {0, from / height, 1, rows / height};
        part.SetSize(int(width * scale), int(rows * scale));
        part.gameObject().SetLocalPosition(at);
    };
    show(*figure, over, high, {Middle, edge - covered * scale, 0});
    show(*hanging, 0, over, {Middle, sheet, 0});
    show(*hangingShadow, 0, over, {Middle + 3, sheet - 6, 0});
    for (auto* const part : {&hanging, &hangingShadow}) (*part)->gameObject().SetActive(!isLow);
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
    b("figure", figure), b("hanging", hanging), b("hangingShadow", hangingShadow);
}
}  // namespace quivel
