/*
 * Keeps the object of one card in step with its face, its back, its numbers and the plate that
 * lies over it. Create makes the object and its area for touches; the face arrives later through
 * AttachCardObjData and can leave again through Detach. Numbers, their visibility and the grey
 * state are stored in fields, so they can be set before there is a face and are applied when one
 * is attached. The plate is made on first use by Info(), and raising a selected card needs both
 * face and plate.
 */
#include "screens/cards/card_object.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "engine/ui/events.h"
#include "game/player/player_holdings.h"
#include "screens/cards/card_figure.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace tween = engine::tween;
using engine::Ref;
using engine::Vec3;

static constexpr int RAISED_DEPTH = 12;  // above all parts of other cards

CardObject& CardObject::Create(engine::GameObject& parent, int cardId, CardObjectOptions options) {
    auto& object = engine::GameObject::Create("card" + std::to_string(cardId), &parent);
    object.layer = parent.layer;
    object.SetLocalPosition(Vec3(0));
    object.SetLocalScale(Vec3(options.scale));
    auto& area = object.AddComponent<engine::Widget>();  // the area for touches
    area.SetSize(Width, Height);
    area.depth = 20;
    // Grows downwards by the tag: the centre moves down by half of tagHeight, so the upper edge
    // stays at the frame's. With STOCK_CARD the area is 180 wide and reaches from 100 above the
    // middle to 130 below it.
    auto& touched = object.AddComponent<engine::BoxCollider>();  // also the tag below the picture
    touched.size = {float(Width + 2 * options.look.aside), float(Height + options.look.tagHeight), 0};
    touched.center = {0, -options.look.tagHeight / 2.f, 0};
    auto& card = object.AddComponent<CardObject>();
    card.master_ = CardMaster::GetInstance(options.rules->CardMasterId());
    card.card_ = card.master_->GetCardParameterFromId(cardId);
    card.data_.ids = cardId;
    card.options_ = std::move(options);
    // Decided once: a card that starts as one the player lacks won't show spot cards separately,
    // even if isNonPossessionCard changes later.
    card.options_.isDisplaySpotCardNum &= !card.options_.isNonPossessionCard;
    return card;
}
void CardObject::SetNonPossession(bool isLacking) {
    options_.isNonPossessionCard = isLacking;
    AttachColorShader();
}

// ---- copies
void CardObject::SetNum(int main, int sub) {
    main_ = main, sub_ = sub;
    UpdateCardNumLabel();
}
void CardObject::UpdateCardNumLabel() {
    if (!data_.face) return;
    data_.face->IsIncludingSpotCard = options_.isDisplaySpotCardNum &&
                                      PlayerHoldings::Current().SpotCardData.ExistsSpotCard(CardId()) &&
                                      (!options_.isHideZeroSpotCardNum || sub_ > 0);
    data_.face->SetNum(main_, sub_);
}
void CardObject::VisibleCardNumLabel(bool isVisible) {
    isNumShown_ = isVisible;
    if (!data_.face) return;
    isVisible ? data_.face->ShowNum() : data_.face->HideNum();
}

// ---- face and back
void CardObject::AttachCardObjData(CardObjData data) {
    // Lowers the old face and the plate while they still belong together. Otherwise isRaised_
    // would stay true, and the Raise at the end would find no change and leave the new face
    // unraised.
    Raise(false);
    data_.Destroy();
    // CardId() reads data_.ids, so the data must be for the same card; card_ isn't looked up
    // again.
    data_ = std::move(data);
    if (!data_.face) return;
    auto& face = data_.face->gameObject();
    face.SetParent(&gameObject());
    face.SetLayer(gameObject().layer, true);
    face.SetLocalPosition(Vec3(0));
    face.SetLocalRotation(engine::Quat(1, 0, 0, 0));
    face.SetLocalScale(Vec3(1));
    face.SetActive(!IsVisibleSleeve());
    data_.face->ChangeShowNumType(false);
    if (options_.look.face == CardListTemplate::USUAL) data_.face->PutOnShelf();
    AttachColorShader();
    VisibleCardNumLabel(isNumShown_);
    UpdateCardNumLabel();
    Raise(IsVisibleCursorEffect());
}
// The caller takes over the face and its files, and OnDestroy no longer destroys them. The id
// stays, so CardId() still answers. The face hangs under this object until it gets another parent.
CardObjData CardObject::Detach() {
    Raise(false);
    auto given = std::move(data_);
    data_ = {.ids = given.ids, .face = {}, .files = {}};
    return given;
}
void CardObject::ShowSleeve(engine::Texture* texture) {
    if (!_sleeve) {
        auto& object = engine::GameObject::Create("Sleeve", &gameObject());
        object.layer = gameObject().layer;
        object.SetLocalPosition(Vec3(0));
        auto& picture = object.AddComponent<engine::Picture>();
        picture.SetSize(Width - 8, Height - 10);
        picture.depth = 1;
        picture.mainTexture = texture;
        _sleeve = object;
    }
    _sleeve->SetActive(true);
    _sleeve->GetComponent<engine::Picture>()->alpha = 0;
    tween::AlphaTo(*_sleeve, {.to = 1, .time = FADE_DURATION, .ease = engine::Ease::Linear});
    if (data_.face) data_.face->gameObject().SetActive(false);
}
void CardObject::TakeOffSleeve() {
    if (_sleeve) _sleeve->Destroy();
    _sleeve = {};
    if (data_.face) data_.face->gameObject().SetActive(true);
}
// Turns to 90 degrees and back to 0, not on to 180, so the new side isn't mirrored. At 90 degrees
// the card is seen edge-on, and on90Degree can swap face and back unnoticed. After the delay the
// whole turn takes 2 * 0.125 = 0.25 seconds.
void CardObject::RotateAnim(float delay, std::function<void()> on90Degree) {
    isTurning_ = true;
    tween::RotateTo(gameObject(), {.vector = {0, 90, 0},
                                   .time = ROTATE_DURATION,
                                   .delay = delay,
                                   .ease = engine::Ease::Linear,
                                   .isLocal = true,
                                   .onComplete = [self = Ref(this), on90Degree = std::move(on90Degree)] {
                                       if (!self) return;
                                       if (on90Degree) on90Degree();
                                       tween::RotateTo(self->gameObject(), {.vector = Vec3(0),
                                                                            .time = ROTATE_DURATION,
                                                                            .ease = engine::Ease::Linear,
                                                                            .isLocal = true,
                                                                            .onComplete = [self] {
                                                                                if (self) self->isTurning_ = false;
                                                                            }});
                                   }});
}

// ---- marks and numbers on the card
CardUseInfo& CardObject::Info() {
    if (!_info) {
        auto& object = engine::MakeTemplate(options_.look.info, &gameObject());
        object.SetLayer(gameObject().layer, true);
        object.SetLocalPosition(Vec3(0));
        object.SetActive(true);
        _info = *object.GetComponent<CardUseInfo>();
        for (auto const& part : {_info->Info, _info->BlackoutPanel, _info->Cursor}) part->gameObject().SetActive(false);
    }
    return *_info;
}
void CardObject::ShowInfo(std::string text) {
    Info().Text->text = std::move(text);
    FadeInfo(true);
}
// Uses _info directly: ShowInfo has made it by then, and HideCardInfo returns early without it. A
// call that changes nothing starts no new fade.
void CardObject::FadeInfo(bool isShown) {
    if (std::exchange(isInfoShown_, isShown) == isShown) return;
    auto& plate = _info->Info->gameObject();
    // If a fade-out is still running, the plate is active and goes on from its present alpha
    // instead of jumping to 0.
    if (!plate.ActiveSelf()) _info->Info->alpha = 0;
    plate.SetActive(true);
    tween::Stop(plate);
    tween::AlphaTo(plate, {.to = isShown ? 1.f : 0.f, .time = INFO_FADE, .onComplete = [self = Ref(this)] {
                               if (self && !self->isInfoShown_) self->_info->Info->gameObject().SetActive(false);
                           }});
}
void CardObject::HideCardInfo() {
    if (!_info) return;
    FadeInfo(false);
    Darken(false);
}
void CardObject::Darken(bool isDark) {
    Info().BlackoutPanel->gameObject().SetActive(isDark);
    auto* const figure = data_.face ? data_.face->gameObject().GetComponent<CardFigure>() : nullptr;
    if (figure) figure->DarkenTop(isDark);
}
void CardObject::UpdateCardInfo(const Use& use) {
    // The main copies are used up before the spot cards. With 2 of them, 1 spot card and haveNum
    // 3, using 2 leaves 0 and min(3 - 2, 1) = 1; using 3 leaves 0 and 0.
    int const spot = PlayerHoldings::Current().SpotCardData.GetSpotCardNum(CardId());
    SetNum(std::max(options_.rules->GetPossessionCardNum(CardId(), false) - use.usedNum, 0),
           std::max(std::min(use.haveNum - use.usedNum, spot), 0));
    // Maintenance outranks the count. With a maximum of 3, 2 or 4 used copies give Card_0071 and
    // exactly 3 give Card_0072.
    if (use.isMaintenance)
        ShowInfo(Text("System_0022"));
    else if (use.usedNumWithFoil <= 0)
        HideCardInfo();
    else if (use.usedNumWithFoil != use.sameKindNumMax)  // may be more, for example after a change of the rotation
        ShowInfo(Text("Card_0071", {use.usedNumWithFoil}));
    else
        ShowInfo(Text("Card_0072", {use.sameKindNumMax}));
    options_.isNonPossessionCard = use.haveNum <= 0;
    AttachColorShader();
    // Either limit is enough. With haveNum 1, haveNumWithFoil 3 and one copy used, 1 >= min(3, 3)
    // fails but usedNum >= haveNum holds, so this card is used up although its kind isn't.
    bool const isUsedUp =
        use.usedNumWithFoil >= std::min(use.sameKindNumMax, use.haveNumWithFoil) || use.usedNum >= use.haveNum;
    // Comes after the texts, because HideCardInfo lifts the cover. Cards the player lacks stay
    // without it; they are grey already.
    Darken(use.haveNum >= 1 && (isUsedUp || use.isMaintenance));
    VisibleCardNumLabel(use.haveNum > 0);
}
// Outside maintenance, 3 copies with 1 marked show 2 and Card_0169; with 3 marked they show 0,
// Card_0170 and the cover. With isOnlySpotCard the card keeps its colours and number but lies
// under the cover whatever the counts.
void CardObject::UpdateCardInfoDestruct(int haveNum, int destructNum, bool isMaintenance, bool isOnlySpotCard) {
    SetNum(haveNum - destructNum, PlayerHoldings::Current().SpotCardData.GetSpotCardNum(CardId()));
    if (isMaintenance)
        ShowInfo(Text("System_0022"));
    else if (destructNum <= 0)
        HideCardInfo();
    else if (destructNum < haveNum)
        ShowInfo(Text("Card_0169", {destructNum}));
    else if (!isOnlySpotCard)
        ShowInfo(Text("Card_0170", {destructNum}));
    options_.isNonPossessionCard = haveNum <= 0 && !isOnlySpotCard;
    AttachColorShader();
    Darken(isOnlySpotCard || (haveNum >= 1 && (destructNum >= haveNum || isMaintenance)));
    VisibleCardNumLabel(haveNum > 0 || isOnlySpotCard);
}
void CardObject::SetCardToMaintenance() {
    ShowInfo(Text("System_0022"));
    AttachColorShader();
}
void CardObject::SetCardToBanCard() {
    ShowInfo(Text("Card_0189"));
    AttachRedShader();
}
void CardObject::UpdateSameKindNumMaxCard(bool isOverNum) {
    if (!isOverNum) {
        HideCardInfo();
        return AttachColorShader();
    }
    ShowInfo(Text("Card_0190"));
    AttachRedShader();
}
void CardObject::AttachColorShader() {
    if (!data_.face) return;
    options_.isNonPossessionCard ? data_.face->AttachGrayShader() : data_.face->AttachShaders();
    CardFigure::RaiseIn(*data_.face);
}
void CardObject::AttachRedShader() {
    // No field records the red, so a face attached later starts in its usual colours or grey.
    if (!data_.face) return;
    data_.face->AttachRedMaterial();
    CardFigure::RaiseIn(*data_.face);
}

// A selected card is larger than its place, so it lies over its neighbours.
void CardObject::Raise(bool isRaised) {
    // The exchange stands last, behind the checks for face and plate, so that isRaised_ changes
    // only when the depths do. They change relatively: raising twice without lowering would add 24
    // instead of 12.
    if (!data_.face || !_info || std::exchange(isRaised_, isRaised) == isRaised) return;
    for (auto* const part : {&data_.face->gameObject(), &_info->gameObject()})
        for (auto* widget : part->GetComponentsInChildren<engine::Widget>(true))
            widget->depth += isRaised ? RAISED_DEPTH : -RAISED_DEPTH;
}
void CardObject::ChangeSelectingState(bool isSelect) {
    // Goes first, since selecting makes the plate that Raise needs.
    ActiveCursorEffect(isSelect);
    Raise(isSelect);
    tween::Stop(gameObject(), engine::TweenKind::Scale);
    tween::ScaleTo(gameObject(), {.vector = Vec3(options_.scale * (isSelect ? SELECT_SCALE : 1)),
                                  .time = SCALE_DURATION,
                                  .ease = engine::Ease::Linear});
}
void CardObject::ActiveCursorEffect(bool isActive) {
    if (isActive || _info) Info().Cursor->gameObject().SetActive(isActive);
}
}  // namespace quivel
