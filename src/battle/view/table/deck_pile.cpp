/*
 * Keeps each side's pile as the vector HolderCards, from the top card at index 0 to the mark of
 * the empty deck at the end. Make builds a pile, AddDeckCards inserts above the mark, and LayOut
 * then places all cards relative to it. Show fits the pile to a number by hiding cards from the
 * front, and Count reads that number back from what is visible. The mark must stay last, since all
 * of these rely on it.
 */
#include "battle/view/table/deck_pile.h"

#include <algorithm>

#include "battle/view/effects/battle_resource_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/render/material.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/side_leader.h"
#include "game/prefab_mgr.h"

namespace battle {
using engine::Vec3;
static constexpr Vec3 STEP{-0.1f, 0.4f, 0.1f};  // offset from one card to the next below it

std::string DeckPile::SleevePath(bool isPlayer, bool isFetch) {
    auto const id = ShownBattle::LeaderNow(isPlayer).SleeveId();
    return GetAssetTypePath(std::to_string(id), quivel::AssetLoadPathType::SleeveTexture, isFetch);
}

// Works on any object with a picture, not just cards of a pile, so it sets the sleeve as well as
// the dark colour.
void DeckPile::LookEmpty(engine::GameObject& card, bool isPlayer) {
    auto* const picture = card.GetComponent<engine::Picture>();
    if (!picture) return;
    picture->color = {0.25f, 0.2f, 0.3f, 1};
    picture->mainTexture = quivel::GameAssets::Load<engine::Texture>(SleevePath(isPlayer, true));
}
static void AddDeckCard(ShownBattle& battle, int idx, bool isPlayer, bool isEmptyDeck) {
    auto const& holder = isPlayer ? battle.Scene.CardHolder : battle.Scene.ECardHolder;
    auto& cards = battle.GetCardParameterListInfo(isPlayer).HolderCards;
    auto& card = engine::GameObject::Create(std::to_string(cards.size()), holder.Get());
    card.layer = holder->layer;
    // Lasting only for the mark; LayOut moves the others. In a new pile of 3 cards the mark lies
    // at 4 * STEP and the top card ends up at 1 * STEP.
    card.SetLocalPosition(float(idx + 1) * STEP);
    auto& picture = card.AddComponent<engine::Picture>();
    picture.SetSize(150, 200);
    picture.mainTexture = quivel::GameAssets::Load<engine::Texture>(DeckPile::SleevePath(isPlayer, true));
    // Without a sleeve material or its shader, the picture keeps its default shader.
    if (auto* const sleeve = battle.BattleResourceMgr->GetSleeveMaterial(isPlayer); sleeve && sleeve->shader)
        picture.shader = sleeve->shader->path;
    picture.color = {0.66f, 0.62f, 0.74f, 1};  // quieter than cards that somebody plays or draws
    if (isEmptyDeck) {
        card.SetLocalScale(Vec3(0.95f));
        DeckPile::LookEmpty(card, isPlayer);
    }
    cards.insert(cards.begin() + idx, card);
}
// Stacks all cards on the last one, which keeps its place.
static void LayOut(ShownBattle& battle, bool isPlayer) {
    auto& cards = battle.GetCardParameterListInfo(isPlayer).HolderCards;
    int const last = int(cards.size()) - 1;
    if (last < 0 || !cards.back()) return;
    Vec3 const bottom = cards.back()->LocalPosition();
    for (int i = 0; i <= last; ++i) {
        auto& card = cards[std::size_t(last - i)];
        if (!card) continue;
        // Subtracting STEP goes upwards, so a pile grows at its top while the mark stays put. The
        // depth rises along with it, from 0 for the mark.
        card->SetLocalPosition(bottom - float(i) * STEP);
        if (auto* picture = card->GetComponent<engine::Picture>()) picture->depth = i;
    }
}
void DeckPile::Make(ShownBattle& battle, bool isPlayer, int cardCount) {
    auto& cards = battle.GetCardParameterListInfo(isPlayer).HolderCards;
    for (auto& card : cards)
        if (card) card->Destroy();
    cards.clear();
    // Makes one more than cardCount: for 3 cards, indices 0 to 2 are card backs and index 3 is the
    // mark. For 0 only the mark is made.
    for (int i = 0; i <= cardCount; ++i) AddDeckCard(battle, i, isPlayer, i == cardCount);
    LayOut(battle, isPlayer);
}
void DeckPile::AddDeckCards(ShownBattle& battle, int addNum, bool isPlayer) {
    auto& cards = battle.GetCardParameterListInfo(isPlayer).HolderCards;
    // The index is that of the mark, so the new card pushes it back by one. A pile without a mark
    // gets no cards.
    for (int i = 0; i < addNum && !cards.empty(); ++i) AddDeckCard(battle, int(cards.size()) - 1, isPlayer, false);
    LayOut(battle, isPlayer);
}
int DeckPile::Count(ShownBattle& battle, bool isPlayer) {
    auto const& cards = battle.GetCardParameterListInfo(isPlayer).HolderCards;
    auto const seen = std::ranges::count_if(cards, [](auto& card) { return card && card->ActiveSelf(); });
    // The mark is visible too and doesn't count. The limit keeps the result at 0 when even the
    // mark is hidden or gone.
    return std::max(int(seen) - 1, 0);
}
void DeckPile::Show(ShownBattle& battle, bool isPlayer, int deckCount) {
    auto& cards = battle.GetCardParameterListInfo(isPlayer).HolderCards;
    if (cards.empty()) return;
    if (int const missing = deckCount + 1 - int(cards.size()); missing > 0) AddDeckCards(battle, missing, isPlayer);
    // With 5 objects and deckCount 3, 5 - 1 - 3 = 1 is hidden, leaving 3 cards and the mark. A
    // negative deckCount leaves just the mark.
    int const hidden = int(cards.size()) - 1 - std::max(deckCount, 0);
    for (int i = 0; i < int(cards.size()); ++i)
        if (auto& card = cards[std::size_t(i)]) card->SetActive(i >= hidden);
}
}  // namespace battle
