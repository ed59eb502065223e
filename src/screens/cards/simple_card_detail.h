// A card's picture, values and texts beside a list, with buttons to make it or break it up. It stands behind a template:
// without one there is none.
#pragma once
#include <memory>

#include "engine/core/component.h"
#include "engine/core/event.h"
#include "game/decks/my_rotation.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
class SimpleCardDetail : public engine::Component {
public:
    static SimpleCardDetail* Make(engine::GameObject& parent);  // hidden; none while there is no such panel

    virtual void ChangeDetail(int id, CardMaster::CardMasterId, std::shared_ptr<const MyRotationInfo> = nullptr) = 0;
    virtual void HideDetail() = 0;
    virtual void ActiveCraftPanel(bool isActive) = 0;
    virtual void ActiveCloseCollider(bool isActive) = 0;
    virtual void SetLocalOffset(engine::Vec3) = 0;
    virtual int CardID() const = 0;
    virtual bool IsVisible() const = 0;
    virtual bool IsDetailPanelDragging() const = 0;
    engine::Event<void()> OnClickCloseButton, OnClickCreateButton;  // the card was made
    engine::Event<void(int cardId)> OnClickLiquefyButton;           // it was broken up
};
}  // namespace quivel
