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
    return GetAssetTypePath(std::to_string(card ? card->BaseCardId : id), AssetLoadPathType::BossRushSpecialCard,
                            isFetch);
}
void CardImageHelpder::Load(std::vector<int> ids, float cardScale, int depth,
                            std::function<void(CardListTemplate&)> customize, std::function<void()> onFinish) {
    std::vector<std::string> files;
    std::vector<const CardParameter*> cards;
    auto const master = Master();
    for (int const id : ids) {
        auto const* const card = master ? master->GetCardParameterFromId(id) : nullptr;
        if (!card) {
            engine::LogError("nobody knows the card " + std::to_string(id));
            continue;
        }
        cards.push_back(card);
        CardListTemplate::AddFiles(*card, files);
        if (IsSpecialCardId(id)) files.push_back(GetBossRushTexturePath(id, false));
    }
    files_.Load(std::move(files), [=, this, master = master, customize = std::move(customize),
                                   onFinish = std::move(onFinish)] {
        for (auto const* const card : cards) {
            auto& shown = CardListTemplate::Make(gameObject());
            shown.Show(*card);
            if (IsSpecialCardId(card->CardId))
                shown.AttachCardTexture(GameAssets::Load<engine::Texture>(GetBossRushTexturePath(card->CardId, true)));
            shown.gameObject().SetLocalScale(engine::Vec3(cardScale));
            shown.AddDepth(depth);
            if (customize) customize(shown);
            cards_.emplace_back(shown);
        }
        if (onFinish) onFinish();
    });
}
}  // namespace quivel
