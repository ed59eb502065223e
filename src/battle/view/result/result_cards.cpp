// The card in a result's picture: the champion, which the leader holds. After a victory, a fox cheers beside it.
#include <algorithm>
#include <tuple>
#include <utility>

#include "battle/model/card/battle_card_base.h"
#include "battle/model/side/battle_player_base.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/sides/hand_control.h"
#include "game/cardlists/card_list_template.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::GameObject, engine::Vec2, engine::Vec3;

// A follower that stands on the table, because it has just fought, or another one that has fought, or any follower, or
// else the rarest card. It has a picture. For spectators only cards that were played.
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
        bool const hasFigure = PictureOfFigure(*card);
        return std::tuple(own.IsUnit() && own.IsInplay(), hasFigure, own.IsUnit(), face.Rarity, face.Cost);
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

// Only followers that have come into play have a figure, because its picture is large and loaded for them alone. The
// layout has the room for it.
void BattleResultUIController::LetFigureOut(const BattleCardView& champion) {
    auto *const figure = PictureOfFigure(champion), *const land = PictureOfLand(champion);
    if (!figure || !land) return;
    auto const& face = *champion.Card().BaseParameter;
    championFigure_.Load({quivel::CardListTemplate::FigureFile(face, champion.IsEvolvedShown())});  // so that it stays
    auto& card = *TitleCard->Children().back();
    card.At("ArtNormal").NeedComponent<engine::Picture>().mainTexture = *land;
    // Its numbers lie on the figure. The frame, which has the discs behind them, is covered.
    auto& seat = card.At("NormalCostLabelTemp/seat");
    for (auto const& [number, disc] :
         {std::pair{"NormalAtkLabelTemp", "icon_atk"}, {"NormalLifeLabelTemp", "icon_life"}}) {
        auto& label = card.At(number);
        engine::AddChild(label, seat).NeedComponent<engine::Sprite>().spriteName = disc;
        for (auto* widget : label.GetComponentsInChildren<engine::Widget>(true)) widget->depth += 20;
    }

    auto const& solid = figure->solid;
    Vec2 const room(TitleFigure->width, TitleFigure->height), pixels(figure->width, figure->height);
    Vec2 const size = pixels * Vec2(solid.width, solid.height);
    float const scale = std::min(room.x / size.x, room.y / size.y);
    auto const middle = [](const engine::Rect& part) { return part.x + part.width / 2; };
    // Between the middles of the whole figure and of its head, which is about as high as this slice.
    float const aside = pixels.x * ((middle(solid) + middle(figure->slices[5])) / 2 - 0.5f);
    float const above = pixels.y * (1 - solid.y - solid.height);
    auto& place = TitleFigure->gameObject();
    // What is low stands lower.
    place.SetLocalPosition(place.LocalPosition() + Vec3(-aside * scale, above * scale - (room.y - size.y * scale), 0));
    for (auto* picture : {&TitleFigure, &TitleShade}) {
        (*picture)->mainTexture = *figure;
        (*picture)->SetSize(int(pixels.x * scale), int(pixels.y * scale));
    }
    TitleHole->SetActive(true);
}

void BattleResultUIController::ShowChampion() {
    auto* const champion = FindChampion(*battle_);
    if (!champion) {  // the leader is alone, in the middle, and has nothing to hold
        TitleLeader->mainTexture = ClassChar->mainTexture;
        TitleLeader->SetSize(ClassChar->width, ClassChar->height);
        TitleLeader->gameObject().SetLocalPosition({0, TitleLeader->gameObject().LocalPosition().y, 0});
        return;
    }
    for (auto* place : {&ClassCard, &TitleCard}) Copy(*champion, **place);
    if (!IsWin || IsDraw) return;
    static constexpr float room = 110;  // for the fox
    TitleFox->SetActive(true);
    TitleLeader->gameObject().SetLocalPosition(TitleLeader->gameObject().LocalPosition() - Vec3(room, 0, 0));
    LetFigureOut(*champion);
}
}  // namespace battle
