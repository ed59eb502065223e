// The card in a result's picture: the champion, which the leader holds. After a victory, a fox in a trophy holds it up.
#include <algorithm>
#include <tuple>

#include "battle/model/card/battle_card_base.h"
#include "battle/model/side/battle_player_base.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/sides/hand_control.h"
#include "game/cardlists/card_list_template.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::GameObject, engine::Vec3;

// A follower that stands on the table, because it has just fought, or another follower, or else the rarest card. It has a
// picture. For spectators only cards that were played.
static BattleCardView* FindChampion(const ShownBattle& battle) {
    std::vector<BattleCardView*> cards;
    auto const& side = battle.SideView(true).Side();
    std::vector zones{&side.ClassAndInPlayCardList, &side.CemeteryList};
    if (!battle.GetBattle().IsWatchBattle) zones.insert(zones.end(), {&side.HandCardList, &side.DeckCardList});
    for (auto const* zone : zones)
        for (auto const& card : *zone) {
            auto* const view = battle.FindCardView(card);
            if (!view || card.IsClass()) continue;
            if (auto const& art = view->CardTemplate().ArtNormal; art && art->mainTexture) cards.push_back(view);
        }
    auto const best = std::ranges::max_element(cards, {}, [](auto const* card) {
        auto const& own = card->Card();
        auto const& face = *own.BaseParameter;
        return std::tuple(own.IsUnit() && own.IsInplay(), own.IsUnit(), face.Rarity, face.Cost);
    });
    return best == cards.end() ? nullptr : *best;
}

// Copies the card's form for the hand, with its printed numbers.
static void Copy(BattleCardView& card, GameObject& place) {
    place.SetActive(true);
    card.HideHandCardInfo();      // which shows attack and defense instead of the card
    HandControl::LayTitle(card);  // a card that others covered in the hand had its name elsewhere, or none
    auto& copy = engine::AddChild(place, *card.CardTemplate().CardNormalTemp);
    copy.SetActive(true);
    copy.SetLayer(place.layer, true);
    for (auto* widget : copy.GetComponentsInChildren<engine::Widget>(true)) widget->depth -= 10;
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
}

void BattleResultUIController::ShowChampion() {
    bool const isVictory = IsWin && !IsDraw;
    auto* const champion = FindChampion(*battle_);
    if (isVictory) {
        static constexpr float aside = 184;  // as in the layout, where the leader holds a handle of the trophy
        TitleBath->SetActive(true);
        TitleLeader->gameObject().SetLocalPosition(TitleLeader->gameObject().LocalPosition() - Vec3(aside, 0, 0));
    } else if (!champion) {  // the leader is alone, in the middle, and has nothing to hold
        TitleHand->gameObject().SetActive(false);
        TitleLeader->mainTexture = ClassChar->mainTexture;
        TitleLeader->SetSize(ClassChar->width, ClassChar->height);
        TitleLeader->gameObject().SetLocalPosition({0, TitleLeader->gameObject().LocalPosition().y, 0});
    }
    if (!champion) return;
    for (auto* place : {&ClassCard, isVictory ? &TitlePrize : &TitleCard}) Copy(*champion, **place);
}
}  // namespace battle
