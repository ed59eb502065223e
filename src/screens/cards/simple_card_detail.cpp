#include "screens/cards/simple_card_detail.h"

#include <algorithm>

#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/keywords/keyword_help.h"
#include "game/keywords/keyword_texts.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "screens/cards/card_make.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

static constexpr float FadeTime = 0.12f;

void SimpleCardDetail::Fields(engine::Binder& b) {
    CardDetailBase::Fields(b);
    b("offset", _offset), b("craftPanel", _craftPanel), b("closeCollider", _closeCollider);
    b("ground", ground);
    b("myRotationRoot", _myRotationRoot), b("myRotationLabel", _myRotationLabel);
}
void SimpleCardDetail::Awake() {
    _closeCollider->onClick.Add([this] { OnClickCloseButton(); });
    _craftPanel->Init([this] { Trade(true); }, [this] { Trade(false); });
    for (auto* panel : {&_followerPanel, &_followerEvoPanel, &_nonFollowerPanel}) {
        SetDragEvent((*panel)->_bg->gameObject());
        SetDragEvent((*panel)->_detailLabel->gameObject());
    }
    _offset->SetActive(false);
}
void SimpleCardDetail::SetDragEvent(GameObject& taken) {
    auto& heard = engine::EventListener::Get(taken);
    heard.onDragStart.Add([this](GameObject&) { isDragging_ = true; });
    heard.onDragEnd.Add([this](GameObject&) { isDragging_ = false; });
}

// ---- display
std::string SimpleCardDetail::GetIllustPath(const CardParameter& card, bool isFetch) {
    bool const isFollower =
        CardBasePrm::IsFollowerCard(card.CharType) || CardMaster::IsMutationCardCheck(card.BaseCardId);
    using enum AssetLoadPathType;
    auto const name = std::to_string(card.ResourceCardId);
    return isFetch ? GetAssetTypePath(name + "0", isFollower ? UnitHeader : OtherHeader, true)
                   : GetAssetTypePath(name, isFollower ? UnitCardMaterial : SpellCardMaterial, false);
}
void SimpleCardDetail::ChangeDetail(int id, CardMaster::CardMasterId master,
                                    std::shared_ptr<const MyRotationInfo> rotation) {
    if (isVisible_ && id == CardID()) return;
    auto const cards = CardMaster::GetInstance(master);
    auto const* const card = cards ? cards->GetCardParameterFromId(id) : nullptr;
    if (!card) return;
    master_ = cards, _cardMasterId = master, card_ = card;
    gameObject().SetActive(true);

    ShowFirstPanel();
    ShowEvolvedPanel();
    SetDetailKeywordEvent([this](const engine::Label& touched) { OpenSkillInfo(touched); });
    UpdateCraftPanel();
    ShowMyRotation(rotation.get());
    CenterOnGround();

    engine::tween::Stop(*_offset);
    _offset->SetActive(true);
    auto& panel = *_offset->GetComponent<engine::Panel>();
    if (!std::exchange(isVisible_, true)) panel.alpha = 0;
    engine::tween::AlphaTo(*_offset, {.to = 1, .time = FadeTime});
}
void SimpleCardDetail::ShowFirstPanel() {
    auto const& card = *card_;
    bool const isFollower = CardBasePrm::IsFollowerCard(card.CharType);
    auto& panel = isFollower ? *_followerPanel : *_nonFollowerPanel;
    if (isFollower)
        SetFollowerDetailLabel(card.ConvertedSkillDescription(), card.ConvertedEvoSkillDescription(), false, true);
    else
        SetDescLabelText(card.ConvertedSkillDescription(), false, true);
    panel._nameLabel->text = card.CardName();
    panel._costLabel->text = std::to_string(card.Cost);
    panel._classLabel->text = DataMgr::GetClanNameByKey(int(card.Clan));
    if (!std::ranges::count(card.Tribe, TribeType::ALL)) panel._classLabel->text += "/" + std::string(card.TribeName());
    for (auto* shown : {&panel, _followerEvoPanel.Get()})
        shown->_bg->spriteName = "battle_card_info_" + TwoDigits(std::clamp(int(card.Clan), 0, ClassCount));
    if (isFollower) {
        panel.titleLabel->text = Text("Card_0037");
        panel.atkLabel->text = std::to_string(card.Atk);
        panel.lifeLabel->text = std::to_string(card.Life);
    }
    panel._logImage->mainTexture = nullptr;
    panel._logImage->alpha = 0;
    auto const* const normal = master_->GetCardParameterFromId(card.NormalCardId);
    illustration_.Load({GetIllustPath(normal ? *normal : card, false)},
                       [picture = panel._logImage, path = GetIllustPath(normal ? *normal : card, true)] {
                           if (!picture) return;
                           picture->mainTexture = GameAssets::Load<engine::Texture>(path);
                           picture->alpha = picture->mainTexture ? 1 : 0;
                       });
}
void SimpleCardDetail::ShowEvolvedPanel() {
    _followerEvoPanel->titleLabel->text = Text("Card_0038");
    _followerEvoPanel->atkLabel->text = std::to_string(card_->EvoAtk);
    _followerEvoPanel->lifeLabel->text = std::to_string(card_->EvoLife);
}
void SimpleCardDetail::ShowMyRotation(const MyRotationInfo* rotation) {
    auto const* card = card_;
    if (card->IsPrizeCard() || card->IsCollaboCard())
        if (auto const* const base = master_->GetCardParameterFromId(card->BaseCardId)) card = base;
    auto const* const set = Master::Current()->CardSetNameMgr.Get(std::string(card->CardSetId));
    _myRotationRoot->SetActive(rotation && set);
    if (!rotation || !set) return;
    constexpr int basicSet = 10000;
    int const number = ParseInt(card->CardSetId).value_or(basicSet);
    _myRotationLabel->text = Text(number == basicSet ? "MyRotation_ID_10" : "MyRotation_ID_09",
                                  {set->LongName, set->ShortName, number - basicSet});
    auto const& above = PanelAboveSet();
    _myRotationRoot->SetParent(&above.gameObject());
    _myRotationRoot->SetLocalPosition({0, -float(above.Height()), 0});
    _myRotationRoot->SetLocalScale(engine::Vec3(1));
}
// Long texts leave no room below them.
const DetailPanelInfo& SimpleCardDetail::PanelAboveSet() const {
    if (_nonFollowerPanel->gameObject().ActiveSelf()) return *_nonFollowerPanel;
    return _followerEvoPanel->Height() < _followerPanel->Height() ? *_followerEvoPanel : *_followerPanel;
}
int SimpleCardDetail::LowestEdge() const {
    int lowest = 0;
    for (auto const& panel : {_followerPanel, _followerEvoPanel, _nonFollowerPanel})
        if (panel->gameObject().ActiveSelf()) lowest = std::max(lowest, panel->Height());
    if (_myRotationRoot->ActiveSelf())
        lowest = std::max(lowest, PanelAboveSet().Height() + _myRotationRoot->GetComponent<engine::Widget>()->height);
    return lowest;
}
void SimpleCardDetail::CenterOnGround() {
    if (!ground->ActiveSelf()) return;
    constexpr int margin = 6;
    int& height = ground->GetComponent<engine::Widget>()->height;
    if (int const missing = LowestEdge() + 2 * margin - height; canRise_ && missing > 0) {
        height += missing;
        SetLocalOffset(_offset->LocalPosition() + engine::Vec3(0, float(missing), 0));
    }
    float const size = std::min(1.f, float(height - 2 * margin) / float(std::max(1, LowestEdge())));
    float const room = float(height) - float(LowestEdge()) * size;
    for (auto const& panel : {_followerPanel, _followerEvoPanel, _nonFollowerPanel}) {
        panel->gameObject().SetLocalScale(engine::Vec3(size));
        auto place = panel->gameObject().LocalPosition();
        if (panel == _nonFollowerPanel) place.x = -130;  // nothing is beside it
        place.y = ground->LocalPosition().y - std::max(float(margin), room / 2);
        panel->gameObject().SetLocalPosition(place);
    }
}
void SimpleCardDetail::HideDetail() {
    isDragging_ = false;
    if (!std::exchange(isVisible_, false)) return;
    engine::tween::Stop(*_offset);
    if (!gameObject().ActiveInHierarchy()) return _offset->SetActive(false);
    engine::tween::AlphaTo(*_offset, {.to = 0, .time = FadeTime, .onComplete = [self = Ref(this)] {
                                          if (self && !self->isVisible_) self->_offset->SetActive(false);
                                      }});
}
void SimpleCardDetail::StandAside() {
    ActiveCraftPanel(false);
    ActiveCloseCollider(false);
    ground->SetActive(false);
    auto place = _followerPanel->gameObject().LocalPosition();
    place.x = -place.x;
    _followerEvoPanel->gameObject().SetLocalPosition(place);
}
void SimpleCardDetail::Cover(float top, float bottom, bool canRise) {
    canRise_ = canRise;
    SetLocalOffset({0, top - ground->LocalPosition().y, 0});
    ground->GetComponent<engine::Widget>()->height = int(top - bottom);
}
void SimpleCardDetail::ActiveCloseCollider(bool isActive) { _closeCollider->gameObject().SetActive(isActive); }

void SimpleCardDetail::OpenSkillInfo(const engine::Label& touched) {
    auto const* const ui = UIManager::GetInstance();
    if ((ui && !ui->IsTouchable()) || !card_ || !keywords::HasKeyword(*card_) || UiHost::Get().Dialogs().isOpenDialog())
        return;
    std::string text(card_->ConvertedSkillDescription());
    text += card_->ConvertedEvoSkillDescription();
    KeywordHelp::CreateKeyPanel(text, &touched, _cardMasterId);
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
}

// ---- making and breaking up cards
void SimpleCardDetail::ActiveCraftPanel(bool isActive) {
    _craftPanel->gameObject().SetActive(isActive);
    UpdateCraftPanel();
}
void SimpleCardDetail::UpdateCraftPanel() {
    if (card_ && _craftPanel->gameObject().ActiveSelf()) _craftPanel->UpdateCraftPanel(*card_, true);
}
void SimpleCardDetail::Trade(bool isCrafting) {
    if (isTrading_ || !card_) return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    CardMake::Ask(*card_, isCrafting, [self = Ref(this), id = CardID(), isCrafting] {
        if (!self || std::exchange(self->isTrading_, true)) return;
        auto const done = [self, id, isCrafting](bool isMade) {
            if (!self) return;
            self->isTrading_ = false;
            self->UpdateCraftPanel();
            if (!isMade) return;
            UiHost::Get().PlaySe(isCrafting ? SeType::SYS_USE_RED_ETHER : SeType::SYS_GET_RED_ETHER);
            isCrafting ? self->OnClickCreateButton() : self->OnClickLiquefyButton(id);
        };
        (isCrafting ? CardMake::StartCraftAll : CardMake::StartDestructAll)({{id, 1}}, done);
    });
}
}  // namespace quivel
