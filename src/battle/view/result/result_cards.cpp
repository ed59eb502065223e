// The cards in a result's picture: a hand of cards in front of the leader, with the best one in the middle.
#include <algorithm>
#include <span>
#include <tuple>

#include "battle/model/card/battle_card_base.h"
#include "battle/model/side/battle_player_base.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/sides/hand_control.h"
#include "engine/tween/tween.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::GameObject, engine::Vec3;

// One copy of each card that has a picture, the rarest and unique ones first. For spectators only cards that were
// played.
static std::vector<BattleCardView*> CardsToShow(const ShownBattle& battle) {
    std::vector<BattleCardView*> cards;
    auto const& side = battle.SideView(true).Side();
    std::vector zones{&side.ClassAndInPlayCardList, &side.CemeteryList};
    if (!battle.GetBattle().IsWatchBattle) zones.insert(zones.end(), {&side.HandCardList, &side.DeckCardList});
    for (auto const* zone : zones)
        for (auto const& card : *zone) {
            auto* const view = battle.FindCardView(card);
            if (!view || card.IsClass()) continue;
            if (auto const& art = view->CardTemplate().ArtNormal; !art || !art->mainTexture) continue;
            auto const isSame = [&](auto const* other) { return other->Card().BaseCardId() == card.BaseCardId(); };
            if (std::ranges::none_of(cards, isSame)) cards.push_back(view);
        }
    std::ranges::stable_sort(cards, std::greater(), [](auto const* card) {
        auto const& face = *card->Card().BaseParameter;
        return std::tuple(face.Rarity, card->Card().IsUnit(), face.Cost);
    });
    return cards;
}

// Copies the card's form for the hand, with its printed numbers.
static void Copy(BattleCardView& card, GameObject& place, int depth) {
    place.SetActive(true);
    card.HideHandCardInfo();      // which shows attack and defense instead of the card
    HandControl::LayTitle(card);  // a card that others covered in the hand had its name elsewhere, or none
    auto& copy = engine::AddChild(place, *card.CardTemplate().CardNormalTemp);
    copy.SetActive(true);
    copy.SetLayer(place.layer, true);
    for (auto* widget : copy.GetComponentsInChildren<engine::Widget>(true)) widget->depth += depth;
    auto const& face = *card.Card().BaseParameter;
    auto const print = [&](std::string_view name, int number) {
        if (auto* label = copy.Find(name)) label->NeedComponent<engine::Label>().text = std::to_string(number);
    };
    print("NormalCostLabelTemp", face.Cost);
    print("NormalAtkLabelTemp", face.Atk);
    print("NormalLifeLabelTemp", face.Life);
    if (auto* name = copy.Find("Printed/NormalNameLabelTemp")) {  // between the ornament of its frame and the picture
        auto& label = name->NeedComponent<engine::Label>();
        label.fontSize = label.fontSize * 17 / 20;
        name->SetLocalPosition(name->LocalPosition() - Vec3(0, 3, 0));
    }
    if (auto* glow = copy.Find("FrameEffectHandCard")) {
        for (auto* light : glow->GetComponentsInChildren<engine::Sprite>(true)) light->color = {1, 0.8f, 0.36f, 1};
        glow->SetActive(true);
    }
}

void BattleResultUIController::ShowCards() {
    auto const cards = CardsToShow(*battle_);
    if (cards.empty()) return;
    Copy(*cards[0], *ClassCard, -10);
    std::size_t const count = (std::min(cards.size(), TitleCard.size()) - 1) / 2 * 2 + 1;  // as many on both sides
    for (std::size_t i = 0; i < count; ++i) Copy(*cards[i], *TitleCard[TitleCard.size() - 1 - i], -10 * int(i + 1));
}

void BattleResultUIController::LetCardsFly() {
    Vec3 const best = TitleCard.back()->LocalPosition();
    float delay = 0;
    for (auto const& place : std::span(TitleCard).first(TitleCard.size() - 1)) {
        auto const fly = [&](auto go, Vec3 to) {
            go(*place, {.vector = to, .time = 0.5f, .delay = delay, .ease = engine::Ease::OutExpo, .isLocal = true});
        };
        Vec3 const rest = place->LocalPosition(), size = place->LocalScale();
        place->SetLocalPosition(best);
        place->SetLocalScale(Vec3(0));
        fly(engine::tween::MoveTo, rest);
        fly(engine::tween::ScaleTo, size);
        delay += 0.03f;
    }
}
}  // namespace battle
