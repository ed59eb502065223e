/*
 * Fills the parts of a large card from its master data. Show sets every text, picture and size
 * anew, so one object can display different cards in turn. Followers get a layout with attack and
 * life, other cards one without. AttachGrayShader has to come after Show, which resets the
 * shaders.
 */
#include "screens/cards/large_card.h"

#include <algorithm>
#include <utility>

#include "engine/assets/resources.h"
#include "game/ui/ui_util.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
void BalanceLines(engine::Label& label) {
    // The narrower width applies only while wrapping. Afterwards the label has its old width
    // again, and the breaks are part of its text.
    int const width = std::exchange(label.width, UIUtil::BalancedWidth(label));
    std::string lines;
    label.Wrap(label.text, lines);
    label.width = width;
    label.text = std::move(lines);
}
void LargeCard::Show(const CardParameter& card, bool isEvolved) {
    bool const isFollower = CardBasePrm::IsFollowerCard(card.CharType);
    name->text = card.CardName();
    name->gradient = card.IsFoil;
    cost->text = std::to_string(card.Cost);
    attack->text = isFollower ? std::to_string(isEvolved ? card.EvoAtk : card.Atk) : "";
    life->text = isFollower ? std::to_string(isEvolved ? card.EvoLife : card.Life) : "";
    // Spells and amulets have no values at their foot, which leaves more room for name and picture.
    for (auto* const value : {&attack, &life}) (*value)->gameObject().Parent()->SetActive(isFollower);
    // Must be set before BalanceLines, which starts from this width.
    name->width = isFollower ? 222 : 340;
    BalanceLines(*name);
    figure->SetHeight(isFollower ? 389 : 408);
    for (auto* const part : {&name->gameObject(), &ornament->gameObject()})
        part->SetLocalPosition({0, isFollower ? -199.0f : -208.0f, 0});

    std::string_view const kind = isFollower ? "unit" : CardBasePrm::IsSpellCard(card.CharType) ? "spell" : "field";
    // The rarity becomes part of the image names, so it is kept between 1 and LEGEND. A rarity of
    // 0 gives "_1".
    auto const rarity = "_" + std::to_string(std::clamp(card.Rarity, 1, CardRarity::LEGEND));
    frame->mainTexture = engine::LoadResource<engine::Texture>("Images/CardPages/frame_" + std::string(kind) + rarity);
    gem->spriteName = "gem" + rarity;
    frame->color = card.IsPhantomCard() ? engine::Color{0.75f, 0.75f, 1, 1} : engine::Color();
    seal->SetEnabled(CardBasePrm::ClanTypeIsUseable(card.Clan));
    seal->spriteName = "seal_" + std::to_string(int(card.Clan));
    frame->shader = seal->shader = ornament->shader = gem->shader = "";
    figure->Show(card, isEvolved && isFollower);
}
void LargeCard::AttachGrayShader() {
    frame->shader = seal->shader = ornament->shader = gem->shader = "Quivel/Card/GrayOut";
    figure->SetShader(frame->shader);
}
// Show doesn't undo this, so the name stays visible for later cards too.
void LargeCard::ShowName() {
    ornament->gameObject().SetActive(false);
    name->gameObject().SetActive(true);
}
void LargeCard::Fields(engine::Binder& b) {
    b("largeFigure", figure), b("largeFrame", frame), b("largeSeal", seal), b("largeOrnament", ornament),
        b("largeGem", gem);
    b("largeCost", cost), b("largeAttack", attack), b("largeLife", life), b("largeName", name);
}
}  // namespace quivel
