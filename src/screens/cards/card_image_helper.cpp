/*
 * Builds card views from a list of ids, with special pictures for a few of them. Load first
 * collects the files of all cards, and only its callback creates the views, because Show needs the
 * pictures in memory. The special path is asked for twice: with isFetch false to list the file,
 * and with true to get the loaded texture.
 */
#include "screens/cards/card_image_helper.h"

#include <algorithm>

#include "engine/core/log.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"

namespace quivel {
static std::shared_ptr<CardMaster> Master() { return CardMaster::GetInstance(CardMaster::CardMasterId::Default); }

bool CardImageHelpder::IsSpecialCardId(int id) {
    static constexpr int BOSS_RUSH_SPECIAL_CARD_ID[] = {117231010, 117231011, 117241010,
                                                        117241011, 117341010, 117341011};
    return std::ranges::count(BOSS_RUSH_SPECIAL_CARD_ID, id);
}
std::string CardImageHelpder::GetBossRushTexturePath(int id, bool isFetch) {
    auto const master = Master();
    auto const* const card = master ? master->GetCardParameterFromId(id) : nullptr;
    // Cards with the same base card share one picture. An id that the master doesn't know stands
    // for itself.
    return GetAssetTypePath(std::to_string(card ? card->BaseCardId : id), AssetLoadPathType::BossRushSpecialCard,
                            isFetch);
}
void CardImageHelpder::Show(CardListTemplate& place, const CardParameter& card) {
    place.Show(card);
    // Comes after place.Show, so that the special picture replaces the usual one.
    if (IsSpecialCardId(card.CardId))
        place.AttachCardTexture(GameAssets::Load<engine::Texture>(GetBossRushTexturePath(card.CardId, true)));
}
void CardImageHelpder::Load(std::vector<int> ids, float cardScale, int depth,
                            std::function<void(CardListTemplate&)> customize, std::function<void()> onFinish) {
    // A former card may already have been destroyed elsewhere, so each reference is tested.
    for (auto const& former : cards_)  // releases their pictures
        if (former) former->gameObject().Destroy();
    cards_.clear();
    std::vector<std::string> files;
    auto const master = Master();
    for (int const id : ids) {
        auto const* const card = master ? master->GetCardParameterFromId(id) : nullptr;
        if (card) CardListTemplate::AddFiles(*card, files);
        if (IsSpecialCardId(id)) files.push_back(GetBossRushTexturePath(id, false));
    }
    // The callback keeps its own share of master, so the second lookup uses the same data as the
    // first, even if loading takes long.
    files_.Load(std::move(files),
                [=, this, ids = std::move(ids), customize = std::move(customize), onFinish = std::move(onFinish)] {
                    for (int const id : ids) {
                        auto& shown = CardListTemplate::Make(gameObject());
                        // Added before the lookup. For the ids A, unknown, B, GetCardObjData(2) is
                        // still B.
                        cards_.emplace_back(shown);
                        auto const* const card = master ? master->GetCardParameterFromId(id) : nullptr;
                        if (!card) {  // an empty entry keeps the indices of the other cards right
                            engine::LogError("nobody knows the card " + std::to_string(id));
                            shown.gameObject().SetActive(false);
                            continue;
                        }
                        Show(shown, *card);
                        shown.gameObject().SetLocalScale(engine::Vec3(cardScale));
                        shown.AddDepth(depth);
                        // Runs last, so the caller can override the scale and depth set above. It
                        // isn't called for unknown ids.
                        if (customize) customize(shown);
                    }
                    if (onFinish) onFinish();
                });
}
}  // namespace quivel
