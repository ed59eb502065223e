/*
 * Scales and places a figure made of two pictures above the edge of a sheet, and tints the light
 * behind the card by rarity. Show derives one scale from the free height and uses it for both
 * pictures, then hands the rarity to ShowLight, which reads colours and a texture from a table.
 */
#include "screens/cards/card_host.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
void CardHost::Show(const CardParameter& card, float sheetTop) {
    constexpr float screenTop = 320, foxHeight = 320, foxX = 64, smallest = 0.4f, largest = 0.62f;
    // With sheetTop 160 the scale is 160 / 320 = 0.5. At 100 it would be 0.69 and is cut to 0.62.
    // At 200 it is 0.375, too small, so both pictures are hidden.
    float const scale = std::min((screenTop - sheetTop) / foxHeight, largest);  // long rules leave less room
    auto const show = [&](engine::Picture& picture, engine::Vec2 offset) {
        auto& object = picture.gameObject();
        object.SetActive(scale > smallest);
        object.SetLocalScale(engine::Vec3(scale));
        // The offset shrinks with the scale, so the hand stays at the same spot of the figure.
        object.SetLocalPosition({foxX + offset.x * scale, sheetTop + offset.y * scale, 0});
    };
    show(*host, {0, 0});
    show(*hostHand, {150, 8});
    // ShowLight uses the rarity as an index, so it must lie between 1 and LEGEND.
    ShowLight(std::clamp(card.Rarity, 1, CardRarity::LEGEND));
}
void CardHost::OnDestroy() {
    for (auto const* pictures :
         {"Images/CardPages/host", "Images/CardPages/bay", "Images/CardPages/beams", "Gacha/paper_"})
        engine::ReleaseResources(pictures);
}
void CardHost::ShowLight(int rarity) {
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
void CardHost::Fields(engine::Binder& b) {
    b("sparks", sparks), b("host", host), b("hostHand", hostHand), b("halo", halo), b("rings", rings);
}
}  // namespace quivel
