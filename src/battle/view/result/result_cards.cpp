// The card in a result's picture: the champion, which the leader holds. After a victory, its figure bursts out of it.
#include <algorithm>
#include <optional>
#include <tuple>

#include "battle/model/card/battle_card_base.h"
#include "battle/model/side/battle_player_base.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/sides/hand_control.h"
#include "engine/assets/resources.h"
#include "engine/tween/tween.h"
#include "game/cardlists/card_list_template.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::GameObject, engine::Vec2, engine::Vec3;

static bool IsStanding(const BattleCardView& view) { return view.Card().IsUnit() && view.Card().IsInplay(); }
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
        auto const& face = *card->Card().BaseParameter;
        return std::tuple(IsStanding(*card), card->Card().IsUnit(), face.Rarity, face.Cost);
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
    auto* const champion = FindChampion(*battle_);
    if (!champion) {  // the leader is alone, in the middle, and has nothing to hold
        TitleLeader->mainTexture = ClassChar->mainTexture;
        TitleLeader->SetSize(ClassChar->width, ClassChar->height);
        TitleLeader->gameObject().SetLocalPosition({0, TitleLeader->gameObject().LocalPosition().y, 0});
        return;
    }
    champion_ = *champion;
    for (auto* place : {&ClassCard, &TitleCard}) Copy(*champion, **place);
}

namespace {
// How a figure comes out of the hole. If its lowest slices are still in there, they aren't shown.
struct Emerging {
    // What is wider than the hole where the figure leaves it, such as legs apart, makes it smaller.
    Emerging(engine::Texture& figure, const engine::Picture& place, std::size_t slices)
        : figure(figure), isOut(slices == 0) {
        auto const& solid = figure.solid;
        Vec2 const pixels(figure.width, figure.height);
        hidden = solid.y + solid.height * float(slices) / engine::Texture::SLICES;
        float const height = (solid.y + solid.height - hidden) * pixels.y;
        float left = right = solid.x;
        if (!isOut) {
            auto const &below = figure.slices[slices - 1], &above = figure.slices[slices];
            left = std::max(below.x, above.x);
            right = std::max(left, std::min(below.x + below.width, above.x + above.width));
        }
        auto const fit = [&](float room, float part) { return room / std::max(1.0f, part * pixels.x); };
        scale = std::min({float(place.height) / height, fit(float(place.width), solid.width),
                          fit(rightRim - leftRim, right - left), fit(rightRim - leftOfCard, right - solid.x)});
        area = solid.width * pixels.x * height * scale * scale;
    }
    // From the middle of the hole. The leader's fingers and the cost are at the card's left edge.
    static constexpr float leftRim = -80, rightRim = 80, leftOfCard = -120;
    engine::Texture& figure;
    bool isOut;           // as a whole
    float hidden, right;  // relative to the texture. right: where it leaves the hole
    float scale, area;
};
}  // namespace
// The pose that shows most of the champion. Blows are livelier, and a figure should still be in the hole, but only up to
// its feet.
static std::optional<Emerging> BestPose(engine::Texture* blow, engine::Texture* standing,
                                        const engine::Picture& place) {
    std::optional<Emerging> best;
    float most = 0;
    for (auto* const figure : {blow, standing})
        for (std::size_t const slices : {0, 1, 2}) {
            if (!figure) continue;
            Emerging const pose(*figure, place, slices);
            float const worth = pose.area * (figure == blow ? 1.2f : 1) * (slices == 1 ? 1 : 0.75f);
            if (worth > most) most = worth, best.emplace(pose);
        }
    return best;
}
// What is wider than the card, such as a weapon, is at the right if possible.
static void Show(const Emerging& pose, engine::Picture& picture) {
    auto const& solid = pose.figure.solid;
    float const width = float(pose.figure.width) * pose.scale;
    picture.mainTexture = pose.figure;
    picture.depth = pose.isOut ? 1 : -1;  // in front of the torn paper, or behind it
    picture.uvRect = {0, pose.hidden, 1, 1 - pose.hidden};
    picture.SetSize(int(width), int(float(pose.figure.height) * pose.scale * (1 - pose.hidden)));
    float const centered = -(solid.x + solid.width / 2) * width, inCard = pose.leftOfCard + 10 - solid.x * width;
    float const x = std::min(std::max(centered, inCard), pose.rightRim - pose.right * width);
    auto& object = picture.gameObject();
    object.SetLocalPosition(object.LocalPosition() + Vec3(x + width / 2, 0, 0));
    auto& shade = object.At("TitleShade").NeedComponent<engine::Picture>();
    shade.mainTexture = picture.mainTexture, shade.uvRect = picture.uvRect, shade.depth = picture.depth - 1;
    shade.SetSize(picture.width, picture.height);
}
// When its figure has left a card, only bright paper is there, without the name, which the figure would cover. Its numbers
// lie on the figure.
static void LeavePaper(GameObject& copy) {
    auto* const art = copy.Find("ArtNormal");
    if (!art) return;
    for (auto const* part : {"NormalNameLabelTemp", "NameBand", "NameShade"})
        if (auto* name = copy.Find("Printed/" + std::string(part))) name->SetActive(false);
    auto& picture = art->NeedComponent<engine::Picture>();
    picture.mainTexture = engine::LoadResource<engine::Texture>("Images/Results/burst_card");
    picture.height = 250;  // also behind the name
    picture.uvRect = {0, 0, 1, 1};
    art->SetLocalPosition(Vec3(0));
    for (auto const* number : {"NormalCostLabelTemp", "NormalAtkLabelTemp", "NormalLifeLabelTemp"})
        if (auto* label = copy.Find(number))
            for (auto* widget : label->GetComponentsInChildren<engine::Widget>(true)) widget->depth += 20;
}
// Followers on the table may attack, because that picture is loaded already.
// The picture of others may have to be loaded. Nothing waits for that.
void BattleResultUIController::LetFigureOut() {
    if (!IsWin || IsDraw || !champion_ || !champion_->Card().IsUnit()) return;
    using List = quivel::CardListTemplate;
    auto const& face = *champion_->Card().BaseParameter;
    bool const isEvolved = champion_->IsEvolvedShown(), attacks = IsStanding(*champion_);
    std::vector files{List::FigureFile(face, isEvolved)};
    if (attacks) files.push_back(List::StageFile(face, isEvolved));
    championFigure_.Load(files, [self = engine::Ref(*this), attacks, path = List::FigurePath(face, isEvolved)] {
        if (!self || !self->champion_) return;
        auto const pose = BestPose(attacks ? PictureOfBlow(*self->champion_) : nullptr,
                                   quivel::GameAssets::Load<engine::Texture>(path), *self->TitleFigure);
        if (!pose) return;
        Show(*pose, *self->TitleFigure);
        for (auto* card : self->TitleCard->Children()) LeavePaper(*card);
        self->TitleHole->SetActive(true);
        self->TitleHole->SetLocalScale(Vec3(0.1f));
        engine::tween::ScaleTo(*self->TitleHole, {.vector = Vec3(1), .time = 0.45f, .ease = engine::Ease::OutBack});
    });
}
}  // namespace battle
