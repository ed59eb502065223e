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

void AddEmptyCard(const BattleCardView& hit, engine::GameObject& burst) {
    static constexpr float size = 1.9f, aside = 290, up = 30;     // behind the figure, and further away
    static constexpr float whirls = 40, leans = 52;               // degrees. The burst turns it back by a part of that
    static constexpr engine::Color night{0.42f, 0.46f, 0.9f, 1};  // figures of all colours stand out before it
    if (!hit.Card().IsUnit()) return;
    auto const& parts = hit.CardTemplate();
    auto* const land = quivel::GameAssets::Load<engine::Texture>(
        quivel::CardListTemplate::LandPath(*hit.Card().BaseParameter, hit.IsEvolvedShown()));
    if (!land) return;
    parts.PlaceName(NamePlace::None);  // the figure would cover a part of it
    auto& card = engine::AddChild(burst, *parts.CardNormalTemp);
    parts.PlaceName(NamePlace::Head);
    card.name = "EmptyCard";
    card.SetLayer(burst.layer, true);
    auto& picture = *card.Find("ArtNormal")->GetComponent<engine::Picture>();
    picture.mainTexture = land;
    picture.color = night;
    // Its numbers would compete with the damage.
    for (auto const* part : {"NormalCostLabelTemp", "NormalAtkLabelTemp", "NormalLifeLabelTemp", "FrameEffectHandCard",
                             "spellBoostFrameEffect", "RareLight"})
        card.Find(part)->SetActive(false);
    float const away = SideOfRival(hit) > 0 ? -1.0f : 1.0f;
    card.SetLocalScale(Vec3(size));
    card.SetLocalPosition({away * aside, up, 0});
    card.SetLocalEuler({0, 0, away * whirls});
    engine::tween::RotateTo(
        card, {.vector = {0, 0, -away * leans}, .time = 0.5f, .ease = engine::Ease::OutCubic, .isLocal = true});
    card.SetActive(true);
}
}  // namespace battle
