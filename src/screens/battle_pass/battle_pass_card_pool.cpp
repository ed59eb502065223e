/*
 * Makes one card face for each requested id and lends the faces to the places that show them.
 * Initialize sends the request, and Update drives it until the faces are there. From then on a
 * face's parent tells its state: under the pool's own object it is free, elsewhere it is lent. So
 * a place has to give its face back before another can have it.
 */
#include "screens/battle_pass/battle_pass_card_pool.h"

#include "game/ui/ui_host.h"
#include "screens/cards/card_detail.h"

namespace quivel {
static constexpr int AbovePlates = 4;

void BattlePassCardPool::Initialize(std::vector<int> cardIds) {
    Dispose();
    if (cardIds.empty()) {
        // With no cards there is nothing to wait for. Left false, this would keep the waiting
        // screens waiting forever.
        isReady_ = true;
        return;
    }
    creator_ = std::make_unique<CardCreator>(gameObject());
    creator_->Request(
        std::move(cardIds), false,
        [this](std::vector<CardObjData> made) {
            _cardList = std::move(made);
            for (auto& card : _cardList) {
                card.face->HideNum();
                card.face->ShowName(false);
                card.face->AddDepth(AbovePlates);
                card.face->AddColliderToFrame(1).onClick.Set([id = card.ids](auto&) {
                    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                    CardDetailUI::Open({.cardIds = {id}, .cardId = id});
                });
            }
            isReady_ = true;
        },
        CardMaster::CardMasterId::Default);
}
void BattlePassCardPool::Update() {
    if (creator_ && !isReady_) creator_->Tick();
}
void BattlePassCardPool::Dispose() {
    // Also takes the faces that are lent out at the moment, wherever they hang.
    for (auto& card : _cardList) card.Destroy();
    _cardList.clear();
    creator_ = nullptr;
    isReady_ = false;
}

void BattlePassCardPool::SetUIEvent(const std::function<void(engine::EventListener&)>& listen) {
    for (auto& card : _cardList)
        if (card.face) listen(card.face->AddColliderToFrame(1));
}
bool BattlePassCardPool::IsAtHome(const CardObjData& card) const {
    return card.face && card.face->gameObject().Parent() == &gameObject();
}
void BattlePassCardPool::SetViewCard(int cardId, engine::GameObject& place, bool isActive) {
    for (auto& card : _cardList) {
        // Passes over faces that are lent already, so a card requested twice can be shown in two
        // places. If none is free, the place stays empty.
        if (card.ids != cardId || !IsAtHome(card)) continue;
        auto& face = card.face->gameObject();
        face.SetParent(&place);
        // The face may come from a place with another position, scale or layer, so all of them are
        // set anew.
        face.SetLocalPosition(engine::Vec3(0));
        face.SetLocalScale(engine::Vec3(1));
        face.SetLayer(place.layer, true);
        face.SetActive(true);
        isActive ? card.face->AttachShaders() : card.face->AttachGrayShader();
        return;
    }
}
void BattlePassCardPool::Escape(engine::GameObject& place) {
    for (auto& card : _cardList)
        if (card.face && card.face->gameObject().Parent() == &place) creator_->Keep(card.face->gameObject());
}
void BattlePassCardPool::AllCardEscapeAndHide() {
    for (auto& card : _cardList)
        if (card.face) creator_->Keep(card.face->gameObject());
}
}  // namespace quivel
