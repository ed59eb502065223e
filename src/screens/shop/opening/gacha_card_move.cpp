/*
 * Plays the loop of a pack's cards as one routine, which shows the card at nowCardIndex_ in the
 * row nowSelGachaIndex_, lets it fly off and goes on to the next. Changing the pack or the cards
 * stops that routine before another starts, so two loops never move the same cards.
 */
#include "screens/shop/opening/gacha_card_move.h"

#include "engine/core/game_object.h"
#include "engine/core/random.h"
#include "engine/tween/tween.h"

namespace quivel {
using engine::Ease;
using engine::Keep;
using engine::RandomRange;
using engine::Seconds;
using engine::Vec3;
namespace tween = engine::tween;

// A row or column out of range gives 0, the same as the mark that ends a list, so callers have one
// case to test.
int GachaCardMoveBase::CardAt(int column) const {
    if (nowSelGachaIndex_ < 0 || nowSelGachaIndex_ >= int(cardIndexList_.size())) return 0;
    auto const& row = cardIndexList_[std::size_t(nowSelGachaIndex_)];
    return column >= 0 && column < int(row.size()) ? row[std::size_t(column)] : 0;
}
engine::GameObject* GachaCardMoveBase::Shown() const {
    int const card = CardAt(nowCardIndex_);
    return card < 1 || card > int(cards_.size()) ? nullptr : cards_[std::size_t(card - 1)].Get();
}

void GachaCardMoveBase::setCards(Cards cards, IndexList cardIndexList) {
    cards_ = std::move(cards), cardIndexList_ = std::move(cardIndexList);
    CardMoveStart();
}
void GachaCardMoveBase::CardMoveStart() {
    nowCardIndex_ = 0;
    running_.Stop();
    if (!cards_.empty()) running_ = StartRoutine(AssetBundleLoadAllStart());
}
void GachaCardMoveBase::setCardIndex(int row) {
    // Must come before the row changes, because stopMove finds the visible card through the
    // current row.
    stopMove();
    offCards();
    nowSelGachaIndex_ = row;
    running_ = StartRoutine(Restart());
}
engine::Routine GachaCardMoveBase::Restart() {
    co_await Seconds(1);
    if (!Shown()) nowCardIndex_ = 0;  // this pack has fewer cards
    co_await AssetBundleLoadAllStart();
}
void GachaCardMoveBase::stopMove() {
    running_.Stop();
    auto* const card = Shown();
    if (!card) return;
    tween::Stop(*card);
    // Makes the card invisible without switching it off. The loop sets the full scale again when
    // it next shows a card.
    card->SetLocalScale({0, 0, 1});
}
void GachaCardMoveBase::offCards() {
    for (auto const& card : cards_) {
        if (!card) continue;
        tween::Stop(*card);
        card->SetActive(false);
    }
}

engine::Routine GachaCardMoveBase::AssetBundleLoadAllStart() {
    while (auto* const card = Shown()) {
        offCards();
        card->SetActive(true);
        card->SetLocalEuler(Vec3(0));
        card->SetLocalPosition(CARD_POSITION);
        card->SetLocalScale({CARD_SCALE, CARD_SCALE, 1});
        tween::AlphaTo(*card, {.to = 0, .time = 0});
        // Lets the transparent state take effect before the card fades in.
        co_await Seconds(0.01f);
        tween::AlphaTo(*card, {.to = 1, .time = 1});
        tween::MoveTo(*card, {.vector = {-300, Keep, Keep}, .time = 1.2f, .ease = Ease::InOutExpo, .isLocal = true});
        co_await Seconds(0.22f + 8 * 0.7f);
        // Looked up again, because the card may be gone after nearly six seconds of waiting.
        if (!Shown()) co_return;
        FlyOff(*Shown());
        // Long enough for the flight of 0.5 seconds, but not for the turn of 1.5, which offCards
        // cuts off in the next round.
        co_await Seconds(0.8f);
        // With the row 3, 5, 0 the index goes 0, 1 and back to 0. A row that begins with 0 ends
        // the loop, since Shown is then null.
        if (CardAt(++nowCardIndex_) == 0) nowCardIndex_ = 0;
    }
}
void GachaCardMoveBase::FlyOff(engine::GameObject& card) const {
    Vec3 const away(float(-RandomRange(800, 1000)), float(RandomRange(-250, 250)), Keep);
    tween::MoveTo(card, {.vector = away, .time = 0.5f, .ease = Ease::InBack, .isLocal = true});
    tween::RotateTo(card, {.vector = {Keep, 180, float(RandomRange(16, 31))}, .time = 1.5f});
    float const size = float(RandomRange(TWEEN_CARD_SCALE_MIN, TWEEN_CARD_SCALE_MAX));
    tween::ScaleTo(card, {.vector = {size, size, Keep}, .time = 0.35f, .ease = Ease::InBack});
}
std::span<const engine::Component::Call> GachaCardMoveBase::Calls() const {
    // The name must be the one that moveStart passes to Invoke. The table is static because the
    // returned span only points to it.
    static constexpr Call calls[] = {{"CardMoveStart", [](Component& self, const std::any&) {
                                          static_cast<GachaCardMoveBase&>(self).CardMoveStart();
                                      }}};
    return calls;
}
}  // namespace quivel
