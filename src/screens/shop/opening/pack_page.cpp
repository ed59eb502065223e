/*
 * Handles one page of cards from leaving the box to leaving the screen. Fill creates them face
 * down, FlyOut spreads them, and Touch puts touched cards in a queue from which Update opens one
 * at a time. Afterwards AlignCard sets them in rows, or PresentStar, TearOpen and GatherBelowStar
 * celebrate the best card. These steps share places_, the resting place of each card, by the same
 * index as cards_, so it must be up to date before a step that reads it. The steps only start
 * tweens and don't wait for them.
 */
#include "screens/shop/opening/pack_page.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/world.h"
#include "engine/input/picking.h"
#include "engine/render/scene_renderer.h"
#include "engine/tween/tween.h"
#include "engine/ui/events.h"
#include "engine/ui/widget.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "masterdata/cards/rarity.h"
#include "masterdata/master.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel {
using engine::Ease;
using engine::GameObject;
using engine::Vec3;
namespace tween = engine::tween;

// A quick swipe can jump over a card between two frames, so the way is checked at ten points.
static constexpr int CARD_TOUCH_POS_DIV_CNT = 10;

const RarityShow& RarityShow::Of(int rarity) {
    using enum SeType;
    static constexpr RarityShow rows[] = {
        {SYS_GACHA_COMMON, "", "", 0.95f, 160, 1, 0.3f, 0, {0, 0, 0, 0}},
        {SYS_GACHA_RARE, "cmn_gacha_open_2", "cmn_gacha_stay_2", 0.9f, 320, 1, 0.3f, 0, {0.72f, 0.86f, 1, 0.5f}},
        {SYS_GACHA_EPIC, "cmn_gacha_open_3", "cmn_gacha_stay_3", 0.5f, 1280, 0.9f, 0.5f, 32, {1, 0.68f, 0.22f, 0.85f}},
        {SYS_GACHA_LEGEND, "cmn_gacha_open_4", "cmn_gacha_stay_4", 0.25f, 1920, 0.6f, 0.7f, 64, {0.6f, 0.5f, 1, 1}},
    };
    // Values outside the table take the nearest row: 0 counts as 1, and 5 as 4.
    return rows[std::clamp(rarity, 1, 4) - 1];
}

// The master data can give a card another rarity for the show. It decides sound, effects, halo and
// which card is the star, but doesn't change the card's own data.
static int ShownRarity(int cardId) {
    auto const& others = Master::Current()->PackRarityEffectOverrideDic;
    if (auto const* other = others.Find(cardId)) return *other;
    return CardMaster::GetInstance(CardMaster::CardMasterId::Default)->GetCardParameterFromId(cardId)->Rarity;
}
static engine::Texture* Sleeve(std::int64_t id) {
    auto const name = std::to_string(GameAssets::GetExistingSleeveId(id));
    return GameAssets::Load<engine::Texture>(GetAssetTypePath(name, AssetLoadPathType::SleeveTexture, true));
}

void PackPage::Fill(const std::vector<CardPack>& cards, std::vector<CardObjData> faces, const ShowEffects& effects,
                    bool marksSpecial) {
    // Only the address is kept, so the effects must outlive the page.
    effects_ = &effects;
    marksSpecial_ = marksSpecial;
    // If the lists differ in length, the surplus is dropped, so every card has a face.
    for (std::size_t i = 0; i < std::min(cards.size(), faces.size()); ++i) {
        auto& card = cards_.emplace_back(Card{cards[i],
                                              ShownRarity(cards[i].card_id),
                                              {std::move(faces[i]), "packCard" + std::to_string(i), gameObject()},
                                              {},
                                              {}});
        auto& root = *card.sides.root;
        root.SetLocalScale(Vec3(CardScale));
        root.SetLocalPosition({0, 0, -200});
        // Stays hidden until FlyOut, which also sets the starting position.
        root.SetActive(false);
        card.sides.back->mainTexture = Sleeve(card.drawn.SleeveId);
        // Touch finds cards by their colliders, so without this they couldn't be turned.
        root.AddComponent<engine::BoxCollider>().size = {150, 200, 0};
        // Captures the index and not the card, because cards_ can move its elements as it grows.
        engine::EventListener::Get(root).onClick.Add([this, i](GameObject&) {
            if (onClickCard) onClickCard(cards_[i]);
        });
        if (card.drawn.IsSpecialCard || card.drawn.IsFreePackLeaderSkin)
            if (auto* const mark = effects.Add("cmn_gacha_special_1", root)) card.special = *mark;
    }
}

// Higher and nearer than the fan, so that the rows fill the screen above the button.
static std::vector<CardPlace> Rows(int cards) {
    auto places = SetCardPosResult(cards);
    for (auto& place : places) place.position += Vec3(0, 180, -150);
    return places;
}
// The first page rises from the box, waits its turn and then flies to its places, so its last card
// lands after 0.5 + 1 + 1 = 2.5 seconds. Later pages skip the rise and need 1.5. With isFaceUp the
// cards go straight to rows, but isOpen isn't changed here.
void PackPage::FlyOut(bool isFirst, bool isFaceUp) {
    int const count = int(cards_.size());
    places_ = isFaceUp ? Rows(count) : SetCardPosFirst(count);
    constexpr float spread = 0.5f, flight = 1;
    float const size = isFaceUp ? RowScale : CardScale;
    for (int i = 0; i < count; ++i) {
        auto& root = *cards_[std::size_t(i)].sides.root;
        auto const& place = places_[std::size_t(i)];
        float const wait = InTurn(i, count) * spread, rise = isFirst ? flight : 0;
        // x = 0 is where the box first stood, 9600 to the left of the cards' middle. Later pages
        // therefore come in from beyond the edge of the view.
        root.SetLocalPosition({0, 0, isFirst ? -200 : -1200});
        root.SetLocalEuler({0, 180, 0});
        root.SetLocalScale(Vec3(size));
        root.SetActive(true);
        if (isFirst) {  // comes out of the box
            root.SetLocalScale(Vec3(0.01f));
            tween::ScaleTo(root, {.vector = Vec3(size), .time = flight, .delay = wait});
            tween::MoveTo(root, {.vector = {0, 0, -1000}, .time = flight, .delay = wait, .isLocal = true});
        }
        // On the first page this begins when the rise ends, since its delay includes the rise.
        tween::MoveTo(root, {.vector = place.position, .time = flight, .delay = wait + rise, .isLocal = true});
        tween::RotateTo(root, {.vector = place.angles, .time = flight, .delay = wait + rise, .isLocal = true});
        if (auto* const trail = effects_->Add("cmn_gacha_move_1", root)) trail->SetLocalPosition({0, 0, -0.2f});
    }
}

// ---- turning cards
void PackPage::Touch(const engine::Camera& camera, engine::Vec2 from, engine::Vec2 to) {
    if (!isTouchable_) return;
    for (int step = 1; step <= CARD_TOUCH_POS_DIV_CNT; ++step) {
        // The starting point itself isn't checked, only the ten points after it, the last being
        // the end. A move of 200 pixels is tested every 20.
        auto const at = from + (to - from) * (float(step) / CARD_TOUCH_POS_DIV_CNT);
        // Where cards overlap, one point can hit several, and all of them are queued. A card that
        // is open or already waiting isn't queued again.
        for (auto const& hit : engine::RaycastAll(camera.ScreenPointToRay(at), camera.cullingMask))
            for (std::size_t i = 0; i < cards_.size(); ++i)
                if (cards_[i].sides.root == hit.object && !cards_[i].isOpen && !std::ranges::count(m_openCardQueue, i))
                    m_openCardQueue.push_back(i);
        // Without movement all ten points are the same, so one is enough.
        if (from == to) return;
    }
}
void PackPage::Update() {
    // Counts down even while nothing waits, so after a pause the next touched card opens at once.
    untilNext_ -= engine::World::Get().clock().deltaTime;
    // While touching is off, waiting cards stay in the queue and aren't lost.
    if (!isTouchable_ || m_openCardQueue.empty() || untilNext_ > 0) return;
    untilNext_ = DelayOpenCard;
    auto const next = m_openCardQueue.front();
    m_openCardQueue.pop_front();
    OpenCard(cards_[next]);
}
// Also true for a page without cards.
bool PackPage::AreAllOpen() const { return std::ranges::all_of(cards_, &Card::isOpen); }

void PackPage::OpenCard(Card& card) {
    if (card.isOpen) return;
    auto const& show = RarityShow::Of(card.rarity);
    UiHost::Get().PlaySe(show.sound);
    float const x = PlaceOf(card).x;
    // The turn follows the direction of a swipe: a card to the right of the one before turns by
    // -180 degrees, one to the left by 180. The first card has none before it, so its half of the
    // page decides.
    bool const isBack = cardBefore_ < 0 ? x < MiddleOfCards : x > places_[std::size_t(cardBefore_)].position.x;
    cardBefore_ = int(&card - cards_.data());
    Vec3 const front = MoveForward(card, show);
    tween::RotateBy(*card.sides.root, {.vector = {0, isBack ? -180.f : 180.f, 0}, .time = show.time, .isLocal = true});
    if (!show.openEffect.empty()) effects_->Add(show.openEffect, *card.sides.root);
    // Marks the card as open before onOpenCard is called, so that AreAllOpen already counts it
    // there.
    OpenCardSetting(card);
    if (onOpenCard) onOpenCard(card, front);
}
Vec3 PackPage::MoveForward(Card& card, const RarityShow& show) {
    auto& root = *card.sides.root;
    Vec3 const rest = PlaceOf(card);
    bool const isLegend = card.rarity == CardRarity::LEGEND;
    // The share of the distance from the middle that remains: with 0.5, a card resting at 7600
    // comes forward at 8600.
    float const aside = isLegend ? 0 : show.nearness;  // a legend stands in the middle
    float const aboveName = isLegend ? 36 : 0;         // so that the ribbon with its name leaves its frame free
    Vec3 const front{MiddleOfCards + (rest.x - MiddleOfCards) * aside, rest.y * show.nearness + aboveName,
                     rest.z - show.towardsEye};
    auto* const order = root.GetComponent<engine::DrawGroup>();
    // Above its neighbours and the light of the stage while it is in front. The order returns to 0
    // only when the card is back in its place.
    order->sortingOrder = StarCard;
    tween::MoveTo(root, {.vector = front, .time = show.time, .isLocal = true});
    tween::ScaleTo(root, {.vector = Vec3(CardScale * show.scale), .time = show.time});
    // The way back is started now with a delay, so forward and back together take twice show.time.
    tween::ScaleTo(root, {.vector = Vec3(CardScale), .time = show.time, .delay = show.time, .ease = Ease::InExpo});
    tween::MoveTo(root, {.vector = rest,
                         .time = show.time,
                         .delay = show.time,
                         .ease = Ease::InExpo,
                         .isLocal = true,
                         .onComplete = [order = engine::Ref(*order)] { order->sortingOrder = 0; }});
    return front;
}
void PackPage::OpenCardSetting(Card& card) {
    // Marks the card and also makes sure that its lasting effect and halo are added only once.
    if (std::exchange(card.isOpen, true)) return;
    if (auto const& stays = RarityShow::Of(card.rarity).stayEffect; !stays.empty())
        effects_->Add(stays, *card.sides.root);
    // The mark was a hint on the closed card, and goes away here only if the page was filled with
    // marksSpecial.
    if (marksSpecial_ && card.special) card.special->SetActive(false);
    ShowHalo(card);
}
enum PictureDepth { BehindFace = -1, OnFace = 5 };  // the ribbon of new cards lies above both
static engine::Picture& AddPicture(GameObject& card, std::string_view name, int width, int height, int depth) {
    auto& object = GameObject::Create("picture", &card);
    // A new object needs the card's layer to be drawn by the camera of the stage.
    object.layer = card.layer;
    auto& picture = object.AddComponent<engine::Picture>();
    picture.mainTexture = engine::LoadResource<engine::Texture>(name);
    picture.SetSize(width, height);
    picture.depth = depth;
    return picture;
}
void PackPage::ShowHalo(Card& card) {
    auto const& color = RarityShow::Of(card.rarity).halo;
    // The row for common cards has alpha 0, so these get no picture and their halo stays empty.
    if (color.a <= 0) return;
    auto& picture = AddPicture(*card.sides.root, "Gacha/halo", 300, 360, BehindFace);
    auto& light = picture.gameObject();
    card.halo = light;
    picture.shader = "Additive";
    picture.color = color;
    // Pulses between the alpha of the rarity's colour and 0.55.
    tween::AlphaTo(light, {.to = 0.55f, .time = 0.9f, .ease = Ease::InOutSine, .loop = engine::LoopType::PingPong});
}

// ---- the result
void PackPage::MoveTo(const std::vector<CardPlace>& places, float time, float delay) {
    // Needs a place for each card. Stored before the tweens start, as later steps read the new
    // places from here.
    places_ = places;
    int const count = int(cards_.size());
    for (int i = 0; i < count; ++i) {
        auto& root = *cards_[std::size_t(i)].sides.root;
        auto const& place = places_[std::size_t(i)];
        float const wait = InTurn(i, count) * delay;
        // Ends whatever still moves, turns or scales the card. Callers must therefore start their
        // own tweens after this function, not before.
        tween::Stop(root);
        tween::MoveTo(root, {.vector = place.position, .time = time, .delay = wait, .isLocal = true});
        tween::RotateTo(root, {.vector = place.angles, .time = time, .delay = wait, .isLocal = true});
        // PresentStar hides the name and the halo of the star, so both are shown again here.
        cards_[std::size_t(i)].sides.data.face->ShowName(true);
        if (auto& halo = cards_[std::size_t(i)].halo) halo->SetActive(true);
    }
}
void PackPage::AlignCard(float time, float delay) {
    int const count = int(cards_.size());
    // Comes first, because it would stop the scaling that follows.
    MoveTo(Rows(count), time, delay);
    for (int i = 0; i < count; ++i)
        tween::ScaleTo(*cards_[std::size_t(i)].sides.root,
                       {.vector = Vec3(RowScale), .time = time, .delay = InTurn(i, count) * delay});
}
void PackPage::ShowNewLabels() {
    auto const isNew = [](const Card& card) { return PlayerHoldings::Current().IsNewCard(card.drawn.card_id); };
    // More than half: 5 of 8 cards count as most, 4 don't.
    bool const areMostNew = std::ranges::count_if(cards_, isNew) > std::ssize(cards_) / 2;
    for (auto& card : cards_) {
        auto& face = *card.sides.data.face;
        face.ShowNewLabel(isNew(card));
        if (!areMostNew) continue;
        // Ribbons on most cards say little, so they are small and pale.
        auto& label = face.gameObject().At("newLabel");
        label.SetLocalScale(Vec3(0.8f));
        label.At("ribbon").GetComponent<engine::Sprite>()->color = {0.5f, 0.55f, 0.9f, 0.85f};
    }
}
void PackPage::HideCard() {
    // The light isn't part of a card and wouldn't leave with them.
    if (starLight_) starLight_->SetActive(false);
    // Endless tweens, such as the rocking in waves, would otherwise pull against the exit.
    for (auto& card : cards_) tween::Stop(*card.sides.root);
    int const count = int(cards_.size());
    for (int i = 0; i < count; ++i)
        tween::MoveTo(*cards_[std::size_t(i)].sides.root, {.vector = {14400, engine::Keep, engine::Keep},
                                                           .time = 0.3f,
                                                           .delay = InTurn(i, count) * 0.2f,
                                                           .ease = Ease::InExpo,
                                                           .isLocal = true});
}

// ---- the star
PackPage::Card& PackPage::Star() { return *std::ranges::max_element(cards_, std::less(), &Card::rarity); }
static constexpr float AloneScale = 8.5f;  // of the star while it hides the others
// Gathers all cards at one point, with the others shrunk to almost nothing behind the star, from
// where GatherBelowStar lets them spread. The star must have been opened and be above common,
// since its halo is used without a check.
void PackPage::PresentStar() {
    auto& star = Star();
    constexpr float time = 0.6f, small = 0.01f, swing = 8, lean = -3;
    for (auto& card : cards_) {
        bool const isStar = &card == &star;
        auto& root = *card.sides.root;
        root.GetComponent<engine::DrawGroup>()->sortingOrder = isStar ? StarCard : 0;
        tween::MoveTo(root, {.vector = StarPlace, .time = time, .isLocal = true});
        tween::ScaleTo(root, {.vector = Vec3(isStar ? AloneScale : small),
                              .time = time,
                              .ease = isStar ? Ease::OutBack : Ease::OutExpo});
    }
    auto& root = *star.sides.root;
    // First leans to one side. The endless swing to the other side starts only when this has
    // ended, and so goes between -8 and 8 degrees.
    tween::RotateTo(root, {.vector = {0, -swing, lean}, .time = time, .isLocal = true});
    tween::RotateTo(root, {.vector = {0, swing, lean},
                           .time = 3,
                           .delay = time,
                           .ease = Ease::InOutSine,
                           .loop = engine::LoopType::PingPong,
                           .isLocal = true});
    star.sides.data.face->ShowName(false);  // a plate below the card tells it
    // The brighter picture added below replaces it.
    star.halo->SetActive(false);
    auto& core = AddPicture(root, "Gacha/core", 450, 500, BehindFace);
    core.alpha = 0;
    core_ = core.gameObject();
    tween::AlphaTo(*core_, {.to = 1, .time = time});
    if (auto const& opens = RarityShow::Of(star.rarity).openEffect; !opens.empty()) effects_->Add(opens, root);
}
void PackPage::TearOpen() {
    auto& hole = AddPicture(*Star().sides.root, "Gacha/torn_card", 230, 280, OnFace).gameObject();
    hole.SetLocalScale(Vec3(0.2f));
    tween::ScaleTo(hole, {.vector = Vec3(1), .time = 0.5f, .ease = Ease::OutBack});
    // The figure is drawn above the card and would cover its numbers, so copies are put in front
    // of both.
    RaiseValues();
}
void PackPage::RaiseValues() {
    constexpr int size = 40;  // as large as the orbs in the card's frame
    auto const& face = Star().sides.data.face->gameObject();
    // Belongs to the page and not to the card, whose draw group lies below the giant. LateUpdate
    // keeps it on the card.
    auto& values = GameObject::Create("values", &gameObject());
    values_ = values;
    values.layer = gameObject().layer;
    values.AddComponent<engine::DrawGroup>().sortingOrder = StarValues;
    for (auto const& [label, orb] :
         {std::pair("costLabel", "orb_cost"), {"atkLabel", "orb_attack"}, {"lifeLabel", "orb_life"}}) {
        auto& value = engine::Instantiate(face.At(label), &values);
        if (value.GetComponent<engine::Label>()->text.empty()) continue;  // spells have only a cost
        auto& seat = GameObject::Create("seat", &value);
        seat.layer = values.layer;
        auto& sprite = seat.AddComponent<engine::Sprite>();
        sprite.atlas = engine::LoadResource<engine::Atlas>("Atlas/CardPages");
        sprite.spriteName = orb;
        sprite.SetSize(size, size);
        // Directly behind the number, so that the orb doesn't cover it.
        sprite.depth = value.GetComponent<engine::Label>()->depth - 1;
    }
}
void PackPage::LateUpdate() {
    if (!values_) return;
    auto const& card = *Star().sides.root;
    // Copying local values fits only because the card and the copies have the same parent, the
    // page.
    values_->SetLocalPosition(card.LocalPosition());
    values_->SetLocalRotation(card.LocalRotation());
    values_->SetLocalScale(card.LocalScale());
}
Vec3 PackPage::GatherBelowStar(StarStage stage, float size) {
    constexpr float time = 0.6f, delay = 0.2f;
    // Resize compares later sizes with this one. Until it is set, Resize does nothing.
    size_ = size;
    bool const hasGiant = stage != StarStage::Plain, isAtSea = stage == StarStage::Sea;
    // With a giant the star shrinks by the same part as the figure, to about 5.9, so that the two
    // still fit together.
    float const starScale = hasGiant ? AloneScale * GiantPart : 8.4f, otherScale = 4;
    auto const& star = Star();
    int const index = int(&star - cards_.data());
    // Also ends the star's swing. The scaling and the waves below have to be started after it.
    MoveTo(PlacesBelowStar(index, int(cards_.size()), stage, size), time, delay);
    for (auto& card : cards_) {
        bool const isStar = &card == &star;
        card.sides.root->GetComponent<engine::DrawGroup>()->sortingOrder = isStar ? StarCard : CardsBelowStar;
        tween::ScaleTo(*card.sides.root, {.vector = Vec3((isStar ? starScale : otherScale) * size), .time = time});
        // Waits 0.8 seconds, until the last card has reached its place.
        if (isAtSea && !isStar) RockInWaves(card, time + delay);
    }
    // Exists only after TearOpen.
    if (values_) {  // the giant covers the card's name and stars, so they are shown again before it
        auto& name = engine::Instantiate(star.sides.data.face->gameObject().At("tag"), values_.Get());
        name.GetComponent<engine::Sprite>()->SetEnabled(false);
        AddPicture(name, "Gacha/name_ribbon", 212, 66, 0).gameObject().SetLocalPosition({0, 3, 0});
        AddPicture(*values_, "Gacha/ranks", 68, 17, OnFace).gameObject().SetLocalPosition({0, -84, 0});
    }
    if (core_) tween::AlphaTo(*core_, {.to = 0, .time = time / 2});
    if (star.rarity > 1 && !hasGiant) LightStar();  // a giant brings its own light
    // Where the star will rest, not where it is now, so that a light can be sent there at the same
    // time.
    return PlaceOf(star);
}
void PackPage::Resize(float size) {
    if (size_ <= 0) return;
    // Places and scales already contain the old size, so only the ratio is applied to the whole
    // page: gathered at 0.8 and now 1 gives 1.25.
    float const part = size / size_;
    if (gameObject().LocalScale().x == part) return;
    gameObject().SetLocalScale({part, part, 1});
    // Keeps the middle of the view fixed: with 1.25 the page moves by -2400, and 9600 * 1.25 -
    // 2400 is 9600 again.
    gameObject().SetLocalPosition(Vec3(MiddleOfCards, EyeHeight, 0) * (1 - part));
}
// Foam hides the lower edge of the card's name plate, but not the name.
void PackPage::RockInWaves(Card& card, float delay) {
    auto& root = *card.sides.root;
    auto const index = &card - cards_.data();
    // Reads the resting place that MoveTo has just stored, so it must not run earlier.
    auto const& [place, angles] = places_[std::size_t(index)];
    auto& foam = AddPicture(root, "Gacha/foam", 230, 110, OnFace).gameObject();
    foam.SetLocalPosition({0, -137, 0});
    // Every second card has its foam mirrored, so that neighbours don't look the same.
    foam.SetLocalScale({index % 2 ? -0.86f : 0.86f, 1, 1});  // narrow, so that it leaves its neighbours' names free
    tween::ScaleFrom(foam, {.vector = {0, 0, 1}, .time = delay});
    // Periods of 1.5, 1.7 and 1.9 seconds keep neighbours out of step.
    float const seconds = 1.5f + 0.2f * float(index % 3);
    engine::TweenArgs const swing{
        .time = seconds, .delay = delay, .ease = Ease::InOutSine, .loop = engine::LoopType::PingPong, .isLocal = true};
    auto rise = swing, turn = swing;
    rise.vector = place + Vec3(0, 36, 0);
    // The card swings between its full lean and 0.6 of it, for example 4.5 and 2.7 degrees.
    turn.vector = angles * 0.6f;
    tween::MoveTo(root, rise);
    tween::RotateTo(root, turn);
}
void PackPage::LightStar() {
    auto const& star = Star();
    auto& light = GameObject::Create("starLight", &gameObject());
    starLight_ = light;
    light.layer = gameObject().layer;
    // Set directly at the resting place, while the star is still on its way there.
    light.SetLocalPosition(PlaceOf(star));
    light.AddComponent<engine::DrawGroup>().sortingOrder = -1;  // behind all cards
    // Two pictures turn against each other, each once in 40 seconds, so the rays seem to flicker.
    for (int const way : {1, -1}) {
        auto& rays = GameObject::Create("rays", &light);
        rays.layer = light.layer;
        auto& picture = rays.AddComponent<engine::Picture>();
        picture.mainTexture = engine::LoadResource<engine::Texture>(way > 0 ? "Gacha/rays_1" : "Gacha/rays_2");
        picture.shader = "Additive";
        picture.SetSize(4200, 4200);
        picture.color = RarityShow::Of(star.rarity).halo;
        tween::RotateBy(rays, {.vector = {0, 0, 360.f * float(way)},
                               .time = 40,
                               .ease = Ease::Linear,
                               .loop = engine::LoopType::Loop,
                               .isLocal = true});
    }
}
void PackPage::OnDestroy() {
    // The page destroys the objects of its cards itself.
    for (auto& card : cards_) card.sides.Destroy();
}
}  // namespace quivel
