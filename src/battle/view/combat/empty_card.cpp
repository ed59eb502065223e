#include "battle/view/combat/empty_card.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/leap.h"
#include "engine/tween/tween.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Vec3;

// Its numbers would compete with the damage, so it has the frame of cards without numbers.
static void HideNumbers(const engine::GameObject& card) {
    static constexpr std::string_view withNumbers = "frame_card_unit", without = "frame_card_field";
    for (auto const* number : {"NormalAtkLabelTemp", "NormalLifeLabelTemp"}) card.Find(number)->SetActive(false);
    auto& frame = card.Find("Printed/FrameNormal")->GetComponent<engine::Sprite>()->spriteName;
    if (frame.starts_with(withNumbers)) frame.replace(0, withNumbers.size(), without);
}
void AddEmptyCard(const BattleCardView& hit, engine::GameObject& burst) {
    static constexpr float size = 2, aside = 48, up = 64;  // higher than the figure, so that its cost is seen
    static constexpr float leans = 14, burstTurns = 24;    // degrees
    if (!hit.Card().IsUnit()) return;
    auto const& parts = hit.CardTemplate();
    auto* const land = quivel::GameAssets::Load<engine::Texture>(
        quivel::CardListTemplate::LandPath(*hit.Card().BaseParameter, hit.IsEvolvedShown()));
    if (!land) return;
    parts.PlaceName(NamePlace::None);  // the figure would cover a part of it
    auto& card = engine::AddChild(burst, *parts.CardNormalTemp);
    card.name = "EmptyCard";
    card.SetLayer(burst.layer, true);
    card.Find("ArtNormal")->GetComponent<engine::Picture>()->mainTexture = land;
    for (auto const* light : {"FrameEffectHandCard", "spellBoostFrameEffect", "RareLight"})
        card.Find(light)->SetActive(false);
    HideNumbers(card);
    float const away = SideOfRival(hit) > 0 ? -1.0f : 1.0f;
    card.SetLocalScale(Vec3(size));
    card.SetLocalPosition({away * aside, up, 0});
    engine::tween::RotateTo(
        card,
        {.vector = {0, 0, -away * leans - burstTurns}, .time = 0.5f, .ease = engine::Ease::OutCubic, .isLocal = true});
    card.SetActive(true);
}
}  // namespace battle
