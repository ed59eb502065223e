/*
 * Plays the rounds in which the player picks one of two pairs of cards. Init loads the effects and
 * then starts RunRounds, a coroutine that requests the offer, waits for a choice, sends it to the
 * owner and plays the cards flying out. It meets the callbacks in two fields: RunCardIn sets
 * areCardsThere_, and CardDecide sets chosen_. The owner's deck, not a counter kept here, gives
 * the round number and the end. After the last round the screen fades and CardSelectEndAction_
 * runs.
 */
#include "screens/arena/draft/two_pick_card_select.h"

#include <cmath>

#include "engine/core/templates.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "screens/arena/draft/draft.h"
#include "screens/cards/card_detail.h"
#include "screens/cards/ui_card_list.h"
#include "screens/loading/font_changer.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec3;
namespace tween = engine::tween;

static constexpr engine::Color EFFECT_COLOR_BLUE{64 / 255.f, 128 / 255.f, 1, 1},
    EFFECT_COLOR_ORANGE{1, 96 / 255.f, 0, 1};
static auto DraftCards() { return CardMaster::GetInstance(DeckData::CardMasterOf(Format::TwoPick)); }

TwoPickCardSelectBase& TwoPickCardSelectBase::Make(GameObject& parent) {
    auto& object = engine::MakeTemplate("UI/layoutParts/Arena/CardSelect", &parent);
    object.SetLayer(parent.layer, true);
    object.SetActive(true);
    return object.NeedComponent<TwoPickCardSelectBase>();
}
void TwoPickCardSelectBase::Init(DraftOwner& owner, std::function<void()> CardSelectEndAction) {
    owner_ = &owner;
    CardSelectEndAction_ = std::move(CardSelectEndAction);
    // The store is inactive, so what lies beneath it stays hidden. AppearCard gives each face a
    // new parent and makes it active.
    auto& store = GameObject::Create("Faces", &gameObject());
    store.SetActive(false);
    creator_ = std::make_unique<CardCreator>(store);
    effects_ = std::make_shared<ShowEffects>(store);
    // The rounds wait for the effects, because the first cards already use them. The screen may be
    // gone when loading ends, so the callback tests its Ref first.
    effects_->Load({"cmn_arena_arcane_1", "cmn_arena_frame_1", "cmn_arena_frame_2", "cmn_arena_frame_3",
                    "cmn_arena_decide_1", "cmn_arena_decide_2", "cmn_arena_decide_3", "cmn_arena_deck_1"},
                   [self = Self(*this)] {
                       if (self) self->StartRoutine(RunRounds(self));
                   });
    for (int const side : {LEFT, RIGHT})
        SelectBtnObjs[std::size_t(side)]->onClick.Set([this, side] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            CardDecide(PICK_SIDE(side));
        });
    DeckBtnObj->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        // The deck is converted at each press, so the list shows the cards drafted so far.
        UICardList::Open(ToDeckData(owner_->Deck()));
    });
    if (owner.IsForOther()) {
        TitlePanel->GetComponentInChildren<StaticTextForUILabel>(true)->Set("TwoPick_CardsForOther");
        DeckBtnObj->gameObject().GetComponentInChildren<StaticTextForUILabel>(true)->Set("RoomBattle_Cards");
    }
    TitlePanel->SetActive(!owner.IsWatched());
    ShowButtons(false);
    ShowLeader();
    ShowDeck();
}
void TwoPickCardSelectBase::ShowLeader() {
    auto const name = owner_->DeckTypeName();
    DeckTypeNameLabel->text = name;
    className_->SetClass(owner_->Deck().classId);
    // The class's name and the owner's own name for the deck exclude each other: an empty
    // DeckTypeName shows the class.
    className_->gameObject().SetActive(name.empty());
    auto const* const chosen = DataMgr::GetCharaPrmByCharaId(owner_->Leaders().SelectedCharaId);
    // If the selected character is unknown, the skin comes from the converted deck.
    auto const skin = std::to_string(chosen ? chosen->skin_id : ToDeckData(owner_->Deck())->GetSkinId(false));
    auto const path = [skin](bool isFetch) {
        return GetAssetTypePath(skin, AssetLoadPathType::ClassCharaBase, isFetch);
    };
    BaseObj->NeedComponent<engine::Panel>().alpha = 0;
    // The screen stays covered and transparent until the picture is there. Clearing cover_ in the
    // callback lets go of the lock, so without that step the view would stay locked as long as
    // this object holds the handle.
    cover_ = KeepCovered();
    files_.Load({path(false)}, [self = Self(*this), path] {
        if (!self) return;
        self->leader_->mainTexture = GameAssets::Load<engine::Texture>(path(true));
        tween::AlphaTo(*self->BaseObj, {.to = 1, .time = MOVE_TIME});
        self->cover_ = nullptr;
    });
}
void TwoPickCardSelectBase::ShowDeck() {
    auto const& cards = owner_->Deck().cardIds;
    int followers = 0, amulets = 0;
    for (int const id : cards) {
        auto const* const card = DraftCards()->GetCardParameterFromId(id);
        followers += card && CardBasePrm::IsFollowerCard(card->CharType);
        amulets += card && CardBasePrm::IsAmuletCard(card->CharType);
    }
    cardNum_->text = std::to_string(cards.size()) + "/" + std::to_string(TwoPickDeck::CardCount);
    followerNum_->text = std::to_string(followers);
    // Spells are what remains: 10 cards with 6 followers and 1 amulet give 3. An id without card
    // data raises neither of the other counts, so it lands here.
    spellNum_->text = std::to_string(int(cards.size()) - followers - amulets);
    amuletNum_->text = std::to_string(amulets);
    CostCurveClass->Refresh(cards);
    UIManager::SetObjectToGrey(DeckBtnObj->gameObject(), cards.empty());
}
void TwoPickCardSelectBase::ShowButtons(bool areShown) {
    // Spectators don't get the buttons, whatever the caller asks for; their choices come through
    // CardDecide.
    for (auto const& button : SelectBtnObjs) button->gameObject().SetActive(areShown && !owner_->IsWatched());
}

// ---- the rounds

bool TwoPickCardSelectBase::IsComplete() const {
    return owner_->Deck().isSelectCompleted || int(owner_->Deck().cardIds.size()) >= TwoPickDeck::CardCount;
}
// Static, with the Ref passed by value, so the coroutine keeps its own handle for as long as it
// runs.
engine::Routine TwoPickCardSelectBase::RunRounds(Self self) {
    auto const areCardsThere = [self] { return self->areCardsThere_; };
    auto const isChosen = [self] { return self->chosen_.has_value(); };
    while (!self->IsComplete()) {
        // This clears areCardsThere_ before the wait below. Otherwise the flag of the last round
        // would let the wait end at once.
        self->RequestCards();
        co_await engine::Until(areCardsThere);
        // The buttons appear 0.5 s after the cards start to turn. The last card starts 0.2 s late
        // and so lands at 0.7 s, which means a choice can come while it still moves.
        co_await engine::Seconds(MOVE_TIME);
        self->ShowButtons(true);
        co_await engine::Until(isChosen);
        self->ShowButtons(false);
        auto const side = *self->chosen_;
        // If the request is given up, the next round shows whatever the owner has now: the same cards, or the next
        // ones.
        auto const isOver = std::make_shared<bool>(false);
        // The flag is shared with the callbacks, so an answer that comes after the routine has
        // ended still finds it alive.
        auto const end = [isOver] { *isOver = true; };
        auto const isAnswered = [isOver] { return *isOver; };
        // Spectators send nothing, since the choice was already made elsewhere; their round counts
        // as answered at once.
        if (self->owner_->IsWatched())
            end();
        else
            self->owner_->ChooseCards(self->owner_->OfferedCards().at(std::size_t(side)).id, end, end);
        // The request is already on its way, so the animation hides part of the waiting time. The
        // deck is shown again only after both are over.
        co_await RunCardOut(self, side);
        co_await engine::Until(isAnswered);
        self->ShowDeck();
        // Cleared last: while chosen_ is set, CardDecide refuses a second choice and
        // OpenCardDetail does nothing.
        self->chosen_.reset();
    }
    tween::AlphaTo(*self->BaseObj, {.to = 0, .time = MOVE_TIME});
    co_await engine::Seconds(MOVE_TIME);
    self->CardSelectEndAction_();
}
bool TwoPickCardSelectBase::CardDecide(PICK_SIDE side) {
    if (!areCardsThere_ || chosen_) return false;
    chosen_ = side;
    return true;
}

void TwoPickCardSelectBase::RequestCards() {
    areCardsThere_ = false;
    // Counts from 0: with 6 cards in the deck, 6 / 2 gives 3, which is the fourth round.
    pick_ = int(owner_->Deck().cardIds.size()) / PICK_CARD_NUM;
    std::vector<int> ids;
    for (int const side : {LEFT, RIGHT}) {
        auto const& pair = owner_->OfferedCards().at(std::size_t(side));
        // The left pair goes first, then the right one. RunCardIn walks the sides in the same
        // order to match faces with places, so change both together.
        ids.insert(ids.end(), {pair.cardId1, pair.cardId2});
    }
    creator_->Request(
        ids, false,
        [self = Self(*this)](std::vector<CardObjData> cards) {
            if (self) self->RunCardIn(std::move(cards));
        },
        DeckData::CardMasterOf(Format::TwoPick));
}
void TwoPickCardSelectBase::RunCardIn(std::vector<CardObjData> cards) {
    // Has to come before cards_ is replaced, because it destroys the old faces through that list.
    RemoveData();
    sparks_ = GameObject::Create("Sparks", &*BaseObj);
    sparks_->SetLayer(gameObject().layer, true);
    cards_ = std::move(cards);
    UiHost::Get().PlaySe(SeType::SYS_DL_CARD_APPEAR);
    std::size_t next = 0;  // unknown cards have no face, so they are skipped
    // Advances in cards_ only on a match. If 11, 12, 21 and 22 were requested and 12 has no face,
    // 11 takes the first place, 21 doesn't match 12 and waits, and then it fills the first place
    // on the right.
    for (int const side : {LEFT, RIGHT}) {
        auto const& pair = owner_->OfferedCards().at(std::size_t(side));
        for (int i = 0; i < PICK_CARD_NUM; ++i)
            if (next < cards_.size() && cards_[next].ids == (i ? pair.cardId2 : pair.cardId1))
                AppearCard(*cards_[next++].face, PICK_SIDE(side), i);
    }
    // Set last, since it lets RunRounds go on and CardDecide accept a choice.
    areCardsThere_ = true;
}
static void Dress(GameObject* effect, engine::Color color, float turn = 0) {
    // An effect can be missing, and then there is nothing to colour.
    if (!effect) return;
    for (auto* const particles : effect->GetComponentsInChildren<engine::ParticleSystem>(true)) {
        particles->startColor = color;
        particles->startRotation = turn;
    }
}
// The cards turn face up and then float.
void TwoPickCardSelectBase::AppearCard(CardListTemplate& card, PICK_SIDE side, int index) {
    bool const isFirst = index == 0;
    auto const color = side == LEFT ? EFFECT_COLOR_BLUE : EFFECT_COLOR_ORANGE;
    auto& place = *CardContainer[std::size_t(side)];
    // The holder floats while the card inside it moves to its rest, so the two tweens don't fight
    // over one position.
    auto& holder = GameObject::Create(isFirst ? "Card1" : "Card2", &place);
    holder.SetLayer(gameObject().layer, true);
    auto& object = card.gameObject();
    object.SetParent(&holder, false);
    object.SetLocalScale(Vec3(0.92f));
    object.SetLayer(gameObject().layer, true);
    object.SetActive(true);
    card.HideNum();
    // The inner cards lie on top: on the left the second card gets 20 and the first 10, on the
    // right it is the other way round.
    card.AddDepth((isFirst == (side == LEFT) ? 1 : 2) * 10);
    card.AddColliderToFrame(1).onClick.Set([this, id = card.GetId()](GameObject&) { OpenCardDetail(id); });

    // The cards start one after another: 0 and 0.1 s on the left, 0.1 and 0.2 s on the right. The
    // first card rests at x = -74 with a turn of 4 degrees, the second at 74 with -4.
    float const delay = 0.1f * float(index + side), outwards = isFirst ? -1 : 1;
    float const turn = -4 * outwards;
    Vec3 const rest{outwards * 74, isFirst ? 20.f : -6.f, 0};
    object.SetLocalPosition({0, -60, 0});
    object.SetLocalEuler({0, 90, 0});
    tween::MoveTo(object, {.vector = rest, .time = MOVE_TIME, .delay = delay, .isLocal = true});
    tween::RotateTo(object, {.vector = {0, 0, turn}, .time = MOVE_TIME, .delay = delay, .isLocal = true});
    // Each card has its own time, 1.8 and 2.15 s on the left, 2.0 and 2.35 s on the right, so the
    // four don't float in step.
    tween::MoveBy(holder, {.vector = {0, 5, 0},
                           .time = 1.8f + 0.35f * float(index) + 0.2f * float(side),
                           .ease = engine::Ease::InOutQuad,
                           .loop = engine::LoopType::PingPong,
                           .isLocal = true});
    auto const type = card.Card()->CharType;
    Dress(effects_->Add(CardBasePrm::IsFollowerCard(type) ? "cmn_arena_frame_1"
                        : CardBasePrm::IsAmuletCard(type) ? "cmn_arena_frame_2"
                                                          : "cmn_arena_frame_3",
                        object),
          color, turn);
    // One light per pair is enough, so the first card brings it. It hangs under sparks_ and not
    // under the holder, so it doesn't float along.
    if (!isFirst) return;
    auto& light = GameObject::Create("Light", &*sparks_);
    light.SetPosition(place.Position());
    Dress(effects_->Add("cmn_arena_arcane_1", light), color);
}
// The chosen cards fly into the deck, and the others fade.
engine::Routine TwoPickCardSelectBase::RunCardOut(Self self, PICK_SIDE side) {
    UiHost::Get().PlaySe(SeType::SYS_2PICK_SELECT);
    for (auto const& card : self->cards_) {
        auto& object = card.face->gameObject();
        // The side is found through the parents, not through the index in cards_, because skipped
        // cards shift the indices.
        bool const isChosen = object.IsChildOf(*self->CardContainer[std::size_t(side)]);
        // The light has its own object, so it can play on after the card is hidden.
        auto& light = GameObject::Create("Light", &*self->sparks_);
        light.SetPosition(object.Position());
        self->effects_->Add(isChosen ? "cmn_arena_decide_3" : "cmn_arena_decide_2", light);
        // A card may still be turning in when the choice comes, and that tween would pull against
        // the flight to the deck.
        tween::Stop(object);
        if (!isChosen) {
            tween::AlphaTo(object, {.to = 0, .time = 0.25f});
            continue;
        }
        self->effects_->Add("cmn_arena_decide_1", object);
        auto const from = object.Position(), to = self->DeckInfoObjs->Position();
        // The path rises with the distance: a card 600 units to the side of the deck passes a
        // midpoint 100 above its start.
        tween::MoveTo(object, {.vector = to,
                               .time = 0.4f,
                               .ease = engine::Ease::InQuad,
                               .path = {Vec3((from.x + to.x) / 2, from.y + std::abs(from.x - to.x) / 6, to.z), to}});
        tween::ScaleTo(object, {.vector = Vec3(0.1f), .time = 0.4f, .ease = engine::Ease::InQuad});
    }
    // Must last as long as the flight above, or the cards would vanish on the way.
    co_await engine::Seconds(0.4f);
    // Only hidden here; RemoveData destroys them when the next offer arrives.
    for (auto const& card : self->cards_) card.face->gameObject().SetActive(false);
    auto& light = GameObject::Create("Light", &*self->sparks_);
    light.SetPosition(self->DeckInfoObjs->Position());
    self->effects_->Add("cmn_arena_deck_1", light);
    co_await engine::Seconds(0.2f);
}

void TwoPickCardSelectBase::OpenCardDetail(int cardId) const {
    if (chosen_) return;
    std::vector<int> ids;
    for (auto const& card : cards_) ids.push_back(card.ids);
    UiHost::Get().PlaySe(SeType::SYS_CARD_INFO_SMALL);
    CardDetailUI::Open({.cardIds = std::move(ids), .cardId = cardId, .IsPopularityVote = true});
}
void TwoPickCardSelectBase::RemoveData() {
    for (auto& card : cards_) card.Destroy();
    cards_.clear();
    // The holders were made for one round, so they go too, or they would pile up in the
    // containers.
    for (auto const& place : CardContainer)
        for (auto* const holder : place->Children()) holder->Destroy();
    if (sparks_) sparks_->Destroy();
}
// The faces of the last round are still in cards_, because RemoveData runs only when a new offer
// arrives.
void TwoPickCardSelectBase::OnDestroy() {
    for (auto& card : cards_) card.Destroy();
}

void TwoPickCardSelectBase::Fields(engine::Binder& b) {
    b("base", BaseObj), b("titleRoot", TitlePanel), b("leader", leader_), b("deckInfo", DeckInfoObjs);
    b("deckButton", DeckBtnObj), b("className", className_), b("deckTypeName", DeckTypeNameLabel);
    b("cardNum", cardNum_), b("followerNum", followerNum_), b("spellNum", spellNum_), b("amuletNum", amuletNum_);
    b("CostCurve", CostCurveClass);
    // LEFT and RIGHT index the buttons, the containers and the offered pairs alike, so a side must
    // be bound to the same half in both arrays.
    b("leftPick", SelectBtnObjs[LEFT]), b("rightPick", SelectBtnObjs[RIGHT]);
    b("leftCards", CardContainer[LEFT]), b("rightCards", CardContainer[RIGHT]);
}
}  // namespace quivel
