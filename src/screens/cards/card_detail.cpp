#include "screens/cards/card_detail.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "framework/data/numbers.h"
#include "game/cardlists/related_cards.h"
#include "game/decks/class_chara_prm.h"
#include "game/keywords/keyword_help.h"
#include "game/keywords/keyword_texts.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "masterdata/master.h"
#include "masterdata/master_texts.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

static constexpr float CardScale = 2.78f, CardViewScale = 3.4f, CARD_ANIMATION_TIME = 0.3f;
static constexpr float BlockHeading = 66;                      // height of a form's heading, with its distances
static constexpr float PageFoot = -192, CraftPanelTop = -134;  // the page's texts end here

double CardDetailUI::Now() { return engine::World::Get().clock().unscaledTime; }
void CardDetailUI::PlaySe(SeType sound) { UiHost::Get().PlaySe(sound); }

CardDetailUI* CardDetailUI::Open(CardDetailOptions options) {
    auto& host = UiHost::Get();
    if (host.IsNoAvailMemory()) return nullptr;
    auto& object = host.Add(UiHost::Layer::Front, host.Template("cardDetail"));
    object.SetActive(true);
    auto& detail = *object.GetComponent<CardDetailUI>();
    detail.options_ = std::move(options);
    detail.UpdatePlace(detail.options_.cardId);
    detail.master_ = CardMaster::GetInstance(detail.options_.cardMasterId);
    detail.Wire();
    detail.place_.Open(object, [self = Ref(detail)] {
        if (self) self->CloseDefault(true);
    });
    detail.ShowCardDetail(detail.options_.cardId, true);
    PlaySe(SeType::SYS_CARD_INFO);
    return &detail;
}
void CardDetailUI::Wire() {
    auto const click = [this](engine::Button& button, void (CardDetailUI::*action)()) {
        button.onClick.Add([this, action] {
            if (IsEnableShowDetail()) (this->*action)();
        });
    };
    closeButton->onClick.Add([this] { CloseDefault(true); });
    engine::EventListener::Get(*backView).onClick.Add([this](GameObject&) { CloseDefault(true); });
    engine::EventListener::Get(*viewBack).onClick.Add([this](GameObject&) { CloseDefault(true); });
    LeftButton->onClick.Add([this] { Turn(-1); });
    RightButton->onClick.Add([this] { Turn(1); });
    click(*evolutionButton, &CardDetailUI::OnClickEvolutionButton);
    click(*RelationCardButton, &CardDetailUI::OnPushRelationCardButton);
    click(*RelationBackButton, &CardDetailUI::OnPushRelationBackButton);
    click(*_favoriteButton, &CardDetailUI::ChangeFavoriteState);
    click(*QuestionMark, &CardDetailUI::OpenKeywords);
    voiceButton->onClick.Add([this] {
        if (IsEnableShowDetail()) voices_.SequentiallyPlay(*card_, _isEvolCard);
    });
    CardIntroductionButton->onClick.Add([this] {
        if (!IsEnableShowDetail()) return;
        PlaySe(SeType::SYS_TOGGLE_ON);
        _isShowCardAblityText = !_isShowCardAblityText;
        UpdateCardText();
        UpdateButtonState();
    });
    click(*_premiumCardConversionButton, &CardDetailUI::AskToConvert);
    _craftPanel->Init([this] { AskToTrade(true); }, [this] { AskToTrade(false); });
    face_ = CardListTemplate::Make(*cardRoot);
    face_->gameObject().SetLocalScale(engine::Vec3(CardScale));
    auto& picture = face_->AddColliderToFrame(1);
    picture.onClick.Add([this](GameObject&) { OnOpenCardViewMode(); });

    // A swipe over the card or its texts turns the page, at most once per touch.
    auto const flicks = [this](engine::EventListener& listener) {
        listener.onDragStart.Add([this](GameObject&) { flick_.Begin(); });
        listener.onDrag.Add([this](GameObject&, engine::Vec2 way) {
            if (int const by = flick_.Turn(way.x)) Turn(by);
        });
    };
    flicks(picture);
    flicks(engine::EventListener::Get(board->gameObject()));
    for (auto* block : {&normal_, &evolved_}) {
        auto& listener = engine::EventListener::Get(block->text->gameObject());
        flicks(listener);
        listener.onClick.Add([this, label = block->text](GameObject&) {
            if (IsEnableShowDetail() && KeywordHelp::TouchedWord(*label)) OpenKeywords();
        });
        KeywordHelp::SetKeyWordColor(*block->text);
    }
}
void CardDetailUI::OnDestroy() {
    place_.Close();
    if (voiceButton) voices_.Stop(), voices_.UnloadAll();
}
bool CardDetailUI::IsEnableShowDetail() const { return card_ && !files_.IsLoading() && Now() >= readyAt_; }

void CardDetailUI::CloseDefault(bool playSe) {
    if (Now() < readyAt_) return;
    if (isCardViewMode) return CloseCardViewMode();
    if (playSe) PlaySe(SeType::SYS_BTN_CANCEL);
    place_.CloseByHand();
    gameObject().Destroy();
    if (auto const closed = std::exchange(options_.OnClose, {})) closed();
}

// ---- selecting a card
void CardDetailUI::UpdatePlace(int cardId) {
    auto& ids = options_.cardIds;
    if (options_.BeforeTurn) options_.BeforeTurn(ids, cardId);
    place = std::size_t(std::ranges::find(ids, cardId) - ids.begin());
}
void CardDetailUI::Turn(int by) {
    if (!IsEnableShowDetail() || isCardViewMode) return;
    if (!isRelated_ && options_.BeforeTurn) UpdatePlace(CardId());
    auto const count = isRelated_ ? int(_relationCardIds.size()) : int(options_.cardIds.size());
    int const to = (isRelated_ ? _relationIndex : int(place)) + by;
    if (count < 2 || (!isRelated_ && (to < 0 || to >= count))) return;  // related cards wrap around
    PlaySe(SeType::SYS_SLIDE_BTN);
    if (isRelated_) {
        _relationIndex = (to + count) % count;
        return OnPushRelationCardButton();
    }
    place = std::size_t(to);
    ShowCardDetail(options_.cardIds[place], true);
}
void CardDetailUI::ShowCardDetail(int cardId, bool isUpdateRelation) {
    auto const* card = master_ ? master_->GetCardParameterFromId(cardId) : nullptr;
    if (!card) return engine::LogError("there is no card to show: " + std::to_string(cardId));
    cardRoot->SetActive(false);
    AssetGroup::Names files;
    CardListTemplate::AddFiles(*card, files);
    files_.Load(std::move(files), [this, cardId, isUpdateRelation] {
        SetCardDetail(cardId, isUpdateRelation);
        PlayOpening();
    });
}
void CardDetailUI::PlayOpening() {
    cardRoot->SetActive(true);
    engine::tween::Stop(*cardRoot);
    cardRoot->SetLocalScale(engine::Vec3(0.3f));
    engine::tween::ScaleTo(*cardRoot, {.vector = engine::Vec3(1), .time = CARD_ANIMATION_TIME});
    readyAt_ = Now() + CARD_ANIMATION_TIME;
}
void CardDetailUI::SetCardDetail(int cardId, bool isUpdateRelation) {
    card_ = master_->GetCardParameterFromId(cardId);
    if (isUpdateRelation) {
        isRelated_ = false;
        _originalCardId = cardId;
        _relationCardIds = FindRelatedCards(cardId, options_.cardMasterId);
        _relationIndex = 0;
    }
    _isEvolCard = card_->IsEvolveChoiceCard();
    _isShowCardAblityText = true;
    nameLabel->text = card_->CardName();
    classLabel->text = Text(ClanNameTextId(card_->Clan));
    auto* const sign = ClassCharaPrm::GetClassIconTexture(int(card_->Clan));
    classSign->mainTexture = sign ? sign : engine::LoadResource<engine::Texture>("Gacha/lantern");
    tribeLabel->text = card_->IsTribeAll() ? "-" : std::string(card_->TribeName());
    auto const* opened = master_->GetCardParameterFromId(_originalCardId);
    DialogTitleLabel->text = isRelated_ ? Text("Card_0217", {opened->CardName()}) + "　(" +
                                              std::to_string(_relationIndex + 1) + "/" +
                                              std::to_string(_relationCardIds.size()) + ")"
                                        : Text("Card_0135");
    UpdateCardImage();
    UpdateCardText();
    UpdateCardNum();
    UpdateButtonState();
    if (!isRelated_ && options_.OnDetailCardUpdate) options_.OnDetailCardUpdate(cardId);
}

// ---- number of copies
int CardDetailUI::GetPossessionCardNum(bool isIncludingSpotCard) const {
    auto const held = [&](int id) {
        auto const& format = options_.formatBehaviorForCardPoolChange;
        return format ? format->GetPossessionCardNum(id, isIncludingSpotCard)
                      : PlayerHoldings::Current().GetPossessionCardNum(id, isIncludingSpotCard);
    };
    if (!isRelated_) return held(CardId());
    return IsTokenId(CardId()) ? held(_originalCardId) : held(_originalCardId) > 0 || held(CardId()) > 0;
}
void CardDetailUI::UpdateCardNum() {
    auto const given = options_.numbers.find(CardId());
    int const own = given == options_.numbers.end() ? GetPossessionCardNum(false) : given->second;
    int const spot =
        given == options_.numbers.end() ? PlayerHoldings::Current().SpotCardData.GetSpotCardNum(CardId()) : 0;
    _cardNumLabel->text = std::to_string(own) + (spot > 0 ? "[fcd24a]+" + std::to_string(spot) : "");
    _cardNumRoot->SetActive(!isRelated_ && own + spot > 0);
}

// ---- display
void CardDetailUI::UpdateCardImage() {
    face_->Show(*card_, _isEvolCard);
    face_->HideNum();
    face_->ShowName(false);  // the page names it
    auto const clan = TwoDigits(std::clamp(int(card_->Clan), 0, ClassCount));
    board->mainTexture = engine::LoadResource<engine::Texture>("Images/CardPages/page_" + clan);
    gameObject().Find("desk")->GetComponent<engine::Picture>()->mainTexture =
        engine::LoadResource<engine::Texture>("Images/CardPages/land_" + clan);
    gameObject().Find("legendLight")->SetActive(card_->Rarity == 4);
    bool const isCollection = UiHost::Get().GetCurrentScene() == ViewScene::CardAllList;
    if (isCollection && !isRelated_ && GetPossessionCardNum(true) < 1) face_->AttachGrayShader();
}
void CardDetailUI::TextBlock::Show(std::string_view newTitle, std::string_view newText) const {
    root->SetActive(true);
    title->text = newTitle;
    text->text = newText;
    for (auto* const value : {&attack, &life}) (*value)->gameObject().Parent()->SetActive(false);
}
void CardDetailUI::TextBlock::Show(std::string_view newTitle, int newAttack, int newLife,
                                   std::string_view newText) const {
    Show(newTitle, newText);
    attack->text = std::to_string(newAttack);
    life->text = std::to_string(newLife);
    for (auto* const value : {&attack, &life}) (*value)->gameObject().Parent()->SetActive(true);
}
// Below the card's abilities, a page has room for more: at its foot for explanations of keywords, and between both for
// what is told about the card.
static void FillPage(GameObject& page, float top, float bottom, const std::vector<std::string>& keywords,
                     std::string_view story, CardMaster::CardMasterId masterId) {
    constexpr float gap = 14;
    auto const find = [&page](const char* name) { return page.Find(name)->GetComponent<engine::Label>(); };
    auto &notes = *find("notesLabel"), &tale = *find("storyLabel");
    notes.text.clear();
    std::vector<std::string> titles;
    for (auto const& word : keywords) {
        auto const note =
            keywords::GetKeywordData(MasterTexts::Current().BattleKeywordReplaceDic.Get(word, word), masterId);
        if (!note || std::ranges::count(titles, note->title)) continue;
        titles.push_back(note->title);
        auto before = notes.text;
        notes.text += (before.empty() ? "[b]" : "\n[b]") + note->title + "[/b]  " + note->text;
        if (top - bottom < notes.PrintedSize().y + 2 * gap) notes.text = std::move(before);
    }
    bool const hasNotes = !notes.text.empty();
    notes.gameObject().SetActive(hasNotes);
    notes.gameObject().SetLocalPosition({notes.gameObject().LocalPosition().x, bottom, 0});
    if (hasNotes) bottom += notes.PrintedSize().y + gap;
    tale.text = story;
    tale.fontSize = hasNotes ? 20 : 26;
    tale.gameObject().SetActive(!story.empty() && top - bottom >= tale.PrintedSize().y + 2 * gap);
    tale.gameObject().SetLocalPosition({tale.gameObject().LocalPosition().x, (top + bottom) / 2, 0});
    auto& line = *page.Find("notesLine");
    line.SetActive(hasNotes || tale.gameObject().ActiveSelf());
    line.SetLocalPosition({line.LocalPosition().x, hasNotes ? bottom : top - gap, 0});
}
void CardDetailUI::UpdateCardText() {
    auto const& card = *card_;
    bool const isFollower = CardBasePrm::IsFollowerCard(card.CharType), isChoice = card.IsEvolveChoiceCard();
    normal_.root->SetActive(false);
    evolved_.root->SetActive(false);
    introductionLabel->gameObject().SetActive(!_isShowCardAblityText);
    if (_isShowCardAblityText) {
        if (!isFollower)
            normal_.Show(CardBasePrm::GetCardTypeName(card.CharType), card.ConvertedSkillDescription());
        else if (!isChoice)
            normal_.Show(Text("Card_0037"), card.Atk, card.Life, card.ConvertedSkillDescription());
        if (isFollower)
            evolved_.Show(Text("Card_0038"), card.EvoAtk, card.EvoLife, card.ConvertedEvoSkillDescription());
        FitLetters();
    } else {
        introductionLabel->text = IsSeen() ? _isEvolCard ? card.EvoDescription() : card.Description() : "???";
        introductionLabel->alignment = IsSeen() ? engine::Label::Alignment::Left : engine::Label::Alignment::Center;
    }
    auto const* set = Master::Current() ? Master::Current()->CardSetNameMgr.Get(std::string(card.CardSetId)) : nullptr;
    _cardSetLabelRoot->SetActive(!_isShowCardAblityText && set);
    if (set) _cardSetValueLabel->text = set->LongName;
    _cardVoiceLabelRoot->SetActive(!_isShowCardAblityText && !card.CardVoice().empty());
    _cardVoiceValueLabel->text = card.CardVoice();
    float top = textView->gameObject().LocalPosition().y + textTable->gameObject().LocalPosition().y;
    for (auto const* block : {&normal_, &evolved_})
        if (block->root->ActiveSelf()) top -= BlockHeading + block->text->PrintedSize().y;
    auto words = keywords::GetKeywords(card);
    if (!_isShowCardAblityText) words.clear();
    bool const isStoryShown = _isShowCardAblityText && options_.IsShowFlavorTextButton && IsSeen();
    FillPage(gameObject(), top, options_.IsShowCraftButtons && !isRelated_ ? CraftPanelTop : PageFoot, words,
             isStoryShown ? _isEvolCard ? card.EvoDescription() : card.Description() : "", options_.cardMasterId);
    StartRoutine(ArrangeTexts());
}
// Long texts have smaller letters, so that most of them fit on the page.
void CardDetailUI::FitLetters() {
    for (int const size : {25, 22, 20}) {
        float height = 0;
        for (auto const* block : {&normal_, &evolved_}) {
            block->text->fontSize = size;
            if (block->root->ActiveSelf()) height += BlockHeading + block->text->PrintedSize().y;
        }
        if (height <= textView->GetPanel().clipSize.y) return;
    }
}
engine::Routine CardDetailUI::ArrangeTexts() {
    textTable->Reposition();
    textView->ResetPosition();
    co_await engine::NextFrame();
    textTable->Reposition();
    textView->ResetPosition();
}
// The visible buttons share the width of the page above them.
static void SpreadButtons(std::vector<engine::Button*> buttons) {
    constexpr float left = -74, width = 600, gap = 14;
    std::erase_if(buttons, [](auto* button) { return !button->gameObject().ActiveSelf(); });
    float const each = (width + gap) / float(std::max<std::size_t>(buttons.size(), 2));
    float x = left + (width + gap - each * float(buttons.size())) / 2;
    for (auto* const button : buttons) {
        auto& object = button->gameObject();
        auto& sprite = *object.GetComponent<engine::Sprite>();
        sprite.SetSize(int(each - gap), sprite.height);
        object.SetLocalPosition({x + (each - gap) / 2, object.LocalPosition().y, 0});
        x += each;
    }
}
void CardDetailUI::UpdateButtonState() {
    auto const show = [](auto& button, bool isShown) { button->gameObject().SetActive(isShown); };
    auto const count = isRelated_ ? _relationCardIds.size() : options_.cardIds.size();
    show(LeftButton, count > 1 && (isRelated_ || place > 0));
    show(RightButton, count > 1 && (isRelated_ || place + 1 < count));
    show(RelationCardButton, !isRelated_ && !_relationCardIds.empty());
    show(RelationBackButton, isRelated_);
    show(CardIntroductionButton, options_.IsShowFlavorTextButton);
    CardIntroductionButtonLabel->text = Text(_isShowCardAblityText ? "Card_Detail_0001" : "Card_Detail_0002");
    show(evolutionButton, options_.IsShowEvolutionButton && CardBasePrm::IsFollowerCard(card_->CharType) &&
                              !card_->IsEvolveChoiceCard() && IsSeen());
    evolutionButtonLabel->text = Text(_isEvolCard ? "Card_0067" : "Card_0030");
    show(voiceButton, options_.IsShowVoiceButton && IsSeen() && !CardVoiceData(*card_).Lines(_isEvolCard).empty());
    show(QuestionMark, _isShowCardAblityText && keywords::HasKeyword(*card_));
    show(_favoriteButton,
         options_.IsShowFavoriteButton && !isRelated_ && card_->IsEnableFavorite() && GetPossessionCardNum(false) > 0);
    bool const isOffered =
        options_.IsShowPremiumCardConversionButton && !isRelated_ && !card_->IsFoil && IsAbleToDestruct();
    show(_premiumCardConversionButton,
         isOffered && (!card_->IsNotCraftDestruct() || card_->IsPreReleaseCard()) && card_->FoilCardId != CardId());
    UIManager::SetObjectToGrey(_premiumCardConversionButton->gameObject(), PlayerStaticData::UserOrbNum() < 1);
    show(_craftPanel, options_.IsShowCraftButtons && !isRelated_);
    _craftPanel->UpdateCraftPanel(*card_, !isTrading_);
    SpreadButtons(
        {CardIntroductionButton.Get(), evolutionButton.Get(), RelationCardButton.Get(), RelationBackButton.Get()});
    favoriteMark->text = std::ranges::count(PlayerHoldings::Current().FavoriteCardList, CardId()) ? "★" : "☆";
}
void CardDetailUI::OnClickEvolutionButton() {
    PlaySe(SeType::SYS_MYPAGE_EVOLVE);
    voices_.Stop();
    _isEvolCard = !_isEvolCard;
    UpdateCardImage();
    UpdateCardText();
    UpdateButtonState();
    engine::tween::Stop(*cardRoot);
    cardRoot->SetLocalScale({0.02f, 1, 1});  // the card turns over
    engine::tween::ScaleTo(*cardRoot, {.vector = engine::Vec3(1), .time = CARD_ANIMATION_TIME});
    readyAt_ = Now() + CARD_ANIMATION_TIME;
}
void CardDetailUI::OpenKeywords() {
    PlaySe(SeType::SYS_COMMON_BUTTON);
    std::string text(card_->IsEvolveChoiceCard() ? "" : card_->ConvertedSkillDescription());
    text += card_->ConvertedEvoSkillDescription();
    auto const isTouched = [](const TextBlock& block) {
        return block.root->ActiveSelf() && KeywordHelp::TouchedWord(*block.text);
    };
    auto const* label = isTouched(evolved_) ? evolved_.text.Get() : normal_.text.Get();
    KeywordHelp::CreateKeyPanel(text, label, options_.cardMasterId);
}

// ---- related cards
void CardDetailUI::OnPushRelationCardButton() {
    if (_relationCardIds.empty()) return;
    if (!std::exchange(isRelated_, true)) {
        PlaySe(SeType::SYS_TOGGLE_ON);
        _relationIndex = 0;
    }
    int id = _relationCardIds[std::size_t(_relationIndex)];
    auto const* opened = master_->GetCardParameterFromId(_originalCardId);
    if (auto const* card = master_->GetCardParameterFromId(id);
        card && opened->IsFoil && master_->CardExists(card->FoilCardId))
        id = card->FoilCardId;
    ShowCardDetail(id, false);
}
void CardDetailUI::OnPushRelationBackButton() {
    PlaySe(SeType::SYS_SWITCH_MENU);
    ShowCardDetail(_originalCardId, true);
}

// ---- enlarged view
void CardDetailUI::OnOpenCardViewMode() {
    bool const isMissing = UiHost::Get().GetCurrentScene() == ViewScene::CardAllList && GetPossessionCardNum(true) < 1;
    if (!IsEnableShowDetail() || isCardViewMode || isMissing) return;
    isCardViewMode = true;
    PlaySe(SeType::SYS_CARD_INFO);
    viewBack->SetActive(true);
    auto& copy = engine::AddChild(*viewBack, face_->gameObject());
    ViewCardObject = copy;
    for (auto* collider : copy.GetComponentsInChildren<engine::BoxCollider>(true)) collider->SetEnabled(false);
    copy.SetLocalPosition(engine::Vec3(0));
    engine::tween::ScaleTo(copy, {.vector = engine::Vec3(CardViewScale), .time = CARD_ANIMATION_TIME});
    engine::tween::RotateTo(copy, {.vector = {0, 0, 90}, .time = CARD_ANIMATION_TIME, .isLocal = true});
    readyAt_ = Now() + CARD_ANIMATION_TIME;
}
void CardDetailUI::CloseCardViewMode() {
    isCardViewMode = false;
    PlaySe(SeType::SYS_BTN_CANCEL);
    if (ViewCardObject) ViewCardObject->Destroy();
    viewBack->SetActive(false);
    readyAt_ = Now() + CARD_ANIMATION_TIME;
}

void CardDetailUI::Fields(engine::Binder& b) {
    b("cardRoot", cardRoot), b("backView", backView), b("board", board), b("viewBack", viewBack);
    b("cardNumRoot", _cardNumRoot), b("cardNumLabel", _cardNumLabel);
    b("DialogTitleLabel", DialogTitleLabel), b("nameLabel", nameLabel), b("classLabel", classLabel),
        b("tribeLabel", tribeLabel), b("classSign", classSign);
    b("textView", textView), b("textTable", textTable), b("introductionLabel", introductionLabel);
    b("UnitCardStatusObj", normal_.root), b("normalTitleLavel", normal_.title), b("UnitCardAtkRight", normal_.attack),
        b("UnitCardLifeRight", normal_.life), b("UnitCardSkill", normal_.text);
    b("evolveInfoObjectRoot", evolved_.root), b("evolveTitleLabel", evolved_.title),
        b("UnitCardEvoAtkRight", evolved_.attack), b("UnitCardEvoLifeRight", evolved_.life),
        b("UnitCardEvoSkill", evolved_.text);
    b("cardSetLabelRoot", _cardSetLabelRoot), b("cardSetValueLabel", _cardSetValueLabel);
    b("cardVoiceLabelRoot", _cardVoiceLabelRoot), b("cardVoiceValueLabel", _cardVoiceValueLabel);
    b("closeButton", closeButton), b("LeftButton", LeftButton), b("RightButton", RightButton),
        b("QuestionMark", QuestionMark), b("voiceButton", voiceButton);
    b("CardIntroductionButton", CardIntroductionButton), b("CardIntroductionButtonLabel", CardIntroductionButtonLabel);
    b("evolutionButton", evolutionButton), b("evolutionButtonLabel", evolutionButtonLabel);
    b("RelationCardButton", RelationCardButton), b("RelationBackButton", RelationBackButton);
    b("favoriteButton", _favoriteButton), b("favoriteMark", favoriteMark), b("craftPanel", _craftPanel);
    b("premiumCardConversionButton", _premiumCardConversionButton);
}
}  // namespace quivel
