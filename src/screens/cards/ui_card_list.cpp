#include "screens/cards/ui_card_list.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "screens/cards/card_detail.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

UICardList* UICardList::Open(DeckPtr deck, std::function<void()> onClose) {
    auto& host = UiHost::Get();
    if (host.IsNoAvailMemory()) return nullptr;
    auto& object = host.Add(UiHost::Layer::Front, host.Template("deckCardList"));
    auto& list = *object.GetComponent<UICardList>();
    list.Init(deck->GetDeckName(),
              [list = Ref(list), onClose = std::move(onClose)] {
                  if (list) list->gameObject().Destroy();
                  if (onClose) onClose();
              },
              deck->GetDeckClassID(), 40);
    object.SetActive(true);
    list.SetActive(false);
    auto const files = list.GetLoadFileList(deck->GetCardIdList() ? *deck->GetCardIdList() : std::vector<int>());
    host.LoadingViews().CreateInSceneCenter({.force = true});
    GameAssets::LoadGroup(files, [list = Ref(list), files, deck = std::move(deck)] {
        if (auto* now = UiHost::Find()) now->LoadingViews().CloseInSceneCenter(true, false);
        if (!list) return GameAssets::RemoveGroup(files);
        list->loaded_ = files;
        list->SetDeck(deck);
        list->SetActive(true);
    }, true);
    return &list;
}

void UICardList::Awake() {
    SetEnableBlueButton(false);
    SetEnableRedButton(false);
}
void UICardList::OnDestroy() { GameAssets::RemoveGroup(loaded_); }

void UICardList::Init(std::string_view deckName, std::function<void()> closeButtonEvent, std::optional<int> clan,
                      int maxCardNum) {
    RemoveData();
    SetMaxCardNum(maxCardNum);
    SetDeckName(deckName);
    SetClan(clan);
    closeButton->onClick.Set([self = Ref(this), close = std::move(closeButtonEvent)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
        if (close) close();
        else if (self) self->SetActive(false);
    });
    SetEnableBlueButton(false);
}

std::vector<std::string> UICardList::GetLoadFileList(std::span<const int> cardIds) const {
    std::vector<std::string> files{UIAtlasManager::GetAtlasPath(UIAtlasManager::AssetBundleNames::CardFrame, {}, false)};
    auto const master = CardMaster::GetInstance(_formatBehavior->CardMasterId());
    for (int const id : cardIds)
        if (auto const* card = master ? master->GetCardParameterFromId(id) : nullptr)
            if (auto path = CardListTemplate::PicturePath(*card, false); !std::ranges::count(files, path))
                files.push_back(std::move(path));
    return files;
}

void UICardList::SetDeck(DeckPtr deck, std::shared_ptr<ConventionDeckList> convention, bool isSortIdList) {
    _deck = std::move(deck);
    SetFormat(_deck->Format, std::move(convention));
    SetDeckName(_deck->GetDeckName());
    int const sub = _deck->GetDeckSubClassID();
    if (_formatBehavior->UseSubClass() && sub != 0 && sub != int(ClanType::NONE))
        SetClassSet({_deck->GetDeckClassID(), sub});
    else
        SetClan(_deck->GetDeckClassID());
    if (!_deck->GetCardIdList()) return;
    auto const ids = isSortIdList ? SortIDList(*_deck->GetCardIdList(), _formatBehavior->CardMasterId()) : *_deck->GetCardIdList();
    for (int const id : ids) addScrollItem(id);
}

void UICardList::addScrollItem(int cardId) {
    auto const master = CardMaster::GetInstance(_formatBehavior->CardMasterId());
    auto const* card = master ? master->GetCardParameterFromId(cardId) : nullptr;
    if (!card) return engine::LogError("a deck holds a card that nobody knows: " + std::to_string(cardId));
    auto& kind = CardBasePrm::IsFollowerCard(card->CharType) ? _followerNum
                 : CardBasePrm::IsSpellCard(card->CharType)  ? _spellNum
                                                             : _amuletNum;
    ++kind;
    PlayerDataIds.push_back(cardId);
    CostCurve->Add(cardId, false);
    if (auto const known = PlayerDataIdDict.find(cardId); known != PlayerDataIdDict.end()) {
        known->second->SetNum(known->second->GetNum() + 1);
        return UpdateDeckInfo();
    }
    auto& shown = CardListTemplate::Make(GridBase->gameObject());
    auto& object = shown.gameObject();
    object.name = std::to_string(cardId);
    object.SetLocalScale(engine::Vec3(CardSizeScale));
    shown.Show(*card);
    PlayerDataIdDict[cardId] = shown;
    shown.AddColliderToFrame(1).onClick.Add([this, shown = Ref(shown)](GameObject&) {
        if (shown) ShowDetail(*shown);
    });
    shown.gameObject().GetComponentInChildren<engine::BoxCollider>(true)->gameObject().NeedComponent<engine::DragScrollView>().scrollView = scrollView;
    GridBase->repositionNow = true;
    ResetScroll();
    UpdateDeckInfo();
}
void UICardList::ShowDetail(CardListTemplate& card) {
    std::vector<int> ids;
    for (int const id : PlayerDataIds)
        if (!std::ranges::count(ids, id)) ids.push_back(id);
    CardDetailUI::Open(ids, card.GetId(), [self = Ref(this)] {
        if (self) self->OnCardDetailClose();
    });
    OnCardDetailOpen();
}

// ---- what stands around the cards
void UICardList::UpdateDeckInfo() {
    int const count = getCardNum();
    _deckNumLabel->text = std::to_string(count);
    _deckFollowerNumLabel->text = std::to_string(_followerNum);
    _deckSpellNumLabel->text = std::to_string(_spellNum);
    _deckAmuletNumLabel->text = std::to_string(_amuletNum);
    auto const& rules = *_formatBehavior;
    bool const isWrong = (rules.IsEmphasizeDeckCardShortage() && count < rules.DeckCardNumMin()) ||
                         (rules.IsEmphasizeDeckCardOverage() && count > rules.DeckCardNumMax());
    _deckNumLabel->color = isWrong ? LabelDefine::TEXT_COLOR_RED : LabelDefine::TEXT_COLOR_NORMAL;
}
void UICardList::SetFormat(Format format, std::shared_ptr<ConventionDeckList> convention) {
    _formatBehavior = FormatBehaviorManager::Create(format, std::move(convention));
    CostCurve->Initialize(_formatBehavior->CardMasterId());
    _formatIcon->spriteName = _formatBehavior->SmallIconSpriteName();
    _formatIcon->gameObject().SetActive(!_formatIcon->spriteName.empty());
    _deckDenoNumLabel->gameObject().SetActive(_formatBehavior->DeckCardNumMin() == _formatBehavior->DeckCardNumMax());
    UpdateDeckInfo();
}
void UICardList::ShowClass() {
    _deckClassLabel->gameObject().SetActive(_clanType.has_value());
    if (!_clanType) return;
    std::string text(ClassCharaPrm::GetNameText(*_clanType));
    if (_classSet) text += " / " + std::string(ClassCharaPrm::GetNameText(_classSet->subClass));
    _deckClassLabel->text = text;
}
void UICardList::SetClan(std::optional<int> clan) {
    _clanType = clan;
    _classSet.reset();
    ShowClass();
}
void UICardList::SetClassSet(ClassSet set) {
    _clanType = set.mainClass;
    _classSet = set;
    ShowClass();
}
void UICardList::SetDeckName(std::string_view name) {
    DeckNameLabel->text = name;
    DeckNameLabel->gameObject().SetActive(!name.empty());
}
void UICardList::SetMaxCardNum(int num) {
    _maxCardNum = num;
    _deckDenoNumLabel->text = "/" + std::to_string(num);
}
void UICardList::SetEnableBlueButton(bool isEnable, std::string_view label, std::function<void()> onClick) {
    _blueUtilButton->gameObject().SetActive(isEnable);
    if (!isEnable) return;
    _blueUtilButtonLabel->text = label;
    _blueUtilButton->onClick.Set(std::move(onClick));
}
void UICardList::SetRedButtonOnClickCallBack(std::string_view text, std::function<void()> onClick) {
    _redUtilButtonLabel->text = text;
    _redUtilButton->onClick.Set(std::move(onClick));
}

void UICardList::SetActive(bool isActive) { gameObject().NeedComponent<engine::Panel>().alpha = isActive ? 1 : 0; }
void UICardList::ResetScroll() { scrollView->ResetPosition(); }
void UICardList::RemoveData() {
    for (auto& [id, card] : std::exchange(PlayerDataIdDict, {}))
        if (card) card->gameObject().Destroy();
    PlayerDataIds.clear();
    _followerNum = _spellNum = _amuletNum = 0;
    CostCurve->Refresh();
    UpdateDeckInfo();
}
void UICardList::Fields(engine::Binder& b) {
    b("GridBase", GridBase), b("scrollView", scrollView), b("CostCurve", CostCurve), b("closeButton", closeButton);
    b("redUtilButton", _redUtilButton), b("blueUtilButton", _blueUtilButton), b("DeckNameLabel", DeckNameLabel);
    b("deckClassLabel", _deckClassLabel), b("deckNumLabel", _deckNumLabel), b("deckDenoNumLabel", _deckDenoNumLabel);
    b("deckFollowerNumLabel", _deckFollowerNumLabel), b("deckSpellNumLabel", _deckSpellNumLabel);
    b("deckAmuletNumLabel", _deckAmuletNumLabel), b("redUtilButtonLabel", _redUtilButtonLabel);
    b("blueUtilButtonLabel", _blueUtilButtonLabel), b("formatIcon", _formatIcon);
}
}  // namespace quivel
