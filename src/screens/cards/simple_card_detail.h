// Shows a card's picture, values and texts beside a list, with buttons to make it or break it up.
#pragma once
#include <memory>

#include "engine/core/event.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_detail_base.h"
#include "game/decks/my_rotation.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
class CardCraftPanel;

class SimpleCardDetail : public CardDetailBase {
public:
    static SimpleCardDetail* Make(engine::GameObject& parent);  // hidden at first; null if the template is missing

    void ChangeDetail(int id, CardMaster::CardMasterId, std::shared_ptr<const MyRotationInfo> = nullptr);
    void HideDetail();
    void ActiveCraftPanel(bool isActive);
    void ActiveCloseCollider(bool isActive);
    void StandAside();  // moves to both sides of a card that stays visible, and hides the craft buttons
    void SetLocalOffset(engine::Vec3 offset) { _offset->SetLocalPosition(offset); }
    // Hides what is between these heights. If it can rise, long texts hide more.
    void Cover(float top, float bottom, bool canRise);
    void SetDragEvent(engine::GameObject& taken);  // drags that start on this object scroll the panel
    int CardID() const { return card_ ? card_->CardId : 0; }
    bool IsVisible() const { return isVisible_; }
    bool IsDetailPanelDragging() const { return isDragging_; }
    engine::Event<void()> OnClickCloseButton, OnClickCreateButton;  // the card was made
    engine::Event<void(int cardId)> OnClickLiquefyButton;           // the card was broken up

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    void ShowFirstPanel();
    void ShowEvolvedPanel();
    void ShowMyRotation(const MyRotationInfo*);
    const DetailPanelInfo& PanelAboveSet() const;  // the name of the card's set is below it
    void UpdateCraftPanel();
    int LowestEdge() const;  // of the visible panels and the set, from their upper edges
    void CenterOnGround();
    void OpenSkillInfo(const engine::Label& touched);
    void Trade(bool isCrafting);
    static std::string GetIllustPath(const CardParameter&, bool isFetch);

    engine::Ref<engine::GameObject> _offset, ground, _myRotationRoot;
    engine::Ref<engine::Label> _myRotationLabel;
    engine::Ref<engine::Button> _closeCollider;
    engine::Ref<CardCraftPanel> _craftPanel;
    std::shared_ptr<CardMaster> master_;  // the master that contains the card
    CardMaster::CardMasterId _cardMasterId = CardMaster::CardMasterId::Default;
    const CardParameter* card_ = nullptr;
    AssetGroup illustration_;
    bool isVisible_ = false, isDragging_ = false, isTrading_ = false, canRise_ = false;
};
}  // namespace quivel
