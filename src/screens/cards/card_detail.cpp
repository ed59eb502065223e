#include "screens/cards/card_detail.h"

#include <algorithm>

#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "screens/shared/texts.h"

namespace quivel {
CardDetailUI* CardDetailUI::Open(std::vector<int> cardIds, int cardId, std::function<void()> onClose) {
    auto& host = UiHost::Get();
    if (host.IsNoAvailMemory()) return nullptr;
    auto& object = host.Add(UiHost::Layer::Front, host.Template("cardDetail"));
    object.SetActive(true);
    auto& detail = *object.GetComponent<CardDetailUI>();
    auto const at = std::ranges::find(cardIds, cardId);
    detail.place_ = at == cardIds.end() ? 0 : std::size_t(at - cardIds.begin());
    detail.cardIds_ = std::move(cardIds);
    detail.onClose_ = std::move(onClose);
    detail.card_ = CardListTemplate::Make(*detail.cardRoot);
    detail.card_->gameObject().SetLocalScale(engine::Vec3(2));
    detail.closeButton->onClick.Add([&detail] { detail.Close(); });
    engine::EventListener::Get(*detail.backView).onClick.Add([&detail](engine::GameObject&) { detail.Close(); });
    detail.nextButton->onClick.Add([&detail] { detail.Turn(1); });
    detail.prevButton->onClick.Add([&detail] { detail.Turn(-1); });
    bool const isAlone = detail.cardIds_.size() < 2;
    detail.nextButton->gameObject().SetActive(!isAlone);
    detail.prevButton->gameObject().SetActive(!isAlone);
    detail.Show();
    host.PlaySe(SeType::SYS_COMMON_BUTTON);
    return &detail;
}
void CardDetailUI::Close() {
    UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
    gameObject().Destroy();
    if (auto const closed = std::exchange(onClose_, {})) closed();
}
void CardDetailUI::Turn(int by) {
    auto const count = int(cardIds_.size());
    place_ = std::size_t((int(place_) + by + count) % count);
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    Show();
}
void CardDetailUI::Show() {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    auto const* card = master ? master->GetCardParameterFromId(CardId()) : nullptr;
    if (!card) return;
    card_->Show(*card);
    card_->HideNum();
    nameLabel->text = card->CardName();
    classLabel->text = Text(ClanNameTextId(card->Clan)) + "  ·  " + Text("Card_Rarity_000" + std::to_string(card->Rarity));
    bool const isFollower = CardBasePrm::IsFollowerCard(card->CharType);
    valuesLabel->text = isFollower ? Text("Card_0038") + "  " + std::to_string(card->EvoAtk) + " / " + std::to_string(card->EvoLife) : "";
    skillLabel->text = card->ConvertedSkillDescription();
    auto const evolved = card->ConvertedEvoSkillDescription();
    evoSkillLabel->text = isFollower && evolved != card->ConvertedSkillDescription() && !evolved.empty()
                              ? std::string(UIManager::YELLOW_COLOR) + Text("Card_0038") + "[-]\n" + std::string(evolved)
                              : "";
    descriptionLabel->text = card->Description();
}
void CardDetailUI::Fields(engine::Binder& b) {
    b("cardRoot", cardRoot), b("nameLabel", nameLabel), b("classLabel", classLabel), b("valuesLabel", valuesLabel);
    b("skillLabel", skillLabel), b("evoSkillLabel", evoSkillLabel), b("descriptionLabel", descriptionLabel);
    b("closeButton", closeButton), b("nextButton", nextButton), b("prevButton", prevButton), b("backView", backView);
}
}  // namespace quivel
