/*
 * Ranks a deck's cards to pick the best ones, and shows a card as a small picture with its values.
 * Show hides the object, loads the card's files and lets Draw fill in and reveal it once they have
 * arrived.
 */
#include "screens/deck_editor/deck_stars.h"

#include <algorithm>
#include <tuple>

#include "game/cardlists/card_list_template.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
std::vector<const CardParameter*> BestCards(std::vector<const CardParameter*> deck, std::size_t most) {
    std::ranges::stable_sort(deck, std::greater(), [](auto* card) {
        // Legends come first, then higher cost, then higher rarity: a legend of cost 2 beats
        // another card of cost 9. Equal cards keep their deck order.
        return std::tuple(card->Rarity == CardRarity::LEGEND, card->Cost, card->Rarity);
    });
    std::vector<const CardParameter*> best;
    for (auto* const card : deck)
        if (best.size() < most && !std::ranges::count(best, card->BaseCardId, &CardParameter::BaseCardId))
            best.push_back(card);
    return best;
}

void DeckStar::Show(const CardParameter* card) {
    // Stores the new card and compares the previous one, so showing the same card again loads
    // nothing.
    if (std::exchange(card_, card) == card) return;
    gameObject().SetActive(false);
    if (!card) return files_.Release();
    std::vector<std::string> files;
    CardListTemplate::AddFiles(*card, files);
    files_.Load(std::move(files), [self = engine::Ref(this), card] {
        // Another card may have been chosen during loading, and its own load then does the
        // drawing.
        if (self && self->card_ == card) self->Draw();
    });
}
void DeckStar::Draw() {
    bool const isFollower = CardBasePrm::IsFollowerCard(card_->CharType);
    frame->spriteName = CardListTemplate::FrameName(*card_);
    cost->text = std::to_string(card_->Cost);
    attack->text = isFollower ? std::to_string(card_->Atk) : "";
    life->text = isFollower ? std::to_string(card_->Life) : "";
    if (!figure->Show(*card_, false)) art->uvRect = {0, 0, 1, 1};  // the whole picture, if no figure rises above it
    gameObject().SetActive(true);
}
void DeckStar::Fields(engine::Binder& b) {
    b("starFigure", figure), b("art", art), b("starFrame", frame);
    b("starCost", cost), b("starAttack", attack), b("starLife", life);
}
}  // namespace quivel
