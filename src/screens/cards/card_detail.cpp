/*
 * Shows one card in a window of its own, with its picture, rules, story, numbers and buttons. Open
 * creates the window and ShowCardDetail loads the files of a card; only then does SetCardDetail
 * fill the page and PlayOpening reveal it. The page is laid out by measuring: FitPage tries letter
 * sizes and column widths until the texts fit, and PlaceOnPage sets the height of the sheet from
 * the result. Input is held back while files load or an animation runs, through `files_` and
 * `readyAt_`. Related cards use the same path, but keep the card that was opened as
 * `_originalCardId`.
 */
#include "screens/cards/card_detail.h"

#include <algorithm>

#include "battle/skill/text/skill_text.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "game/cardlists/card_detail_base.h"
#include "game/cardlists/card_list_template.h"
#include "game/cardlists/related_cards.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/keywords/keyword_help.h"
#include "game/keywords/keyword_texts.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "game/ui/ui_util.h"
#include "masterdata/cards/rarity.h"
#include "masterdata/class_character.h"
#include "masterdata/master.h"
#include "masterdata/master_texts.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

static constexpr float CardViewScale = 1.35f, CARD_ANIMATION_TIME = 0.3f;

// Unscaled time, so that the waits set in readyAt_ don't stretch or stop with the game's time
// scale.
double CardDetailUI::Now() { return engine::World::Get().clock().unscaledTime; }
void CardDetailUI::PlaySe(SeType sound) { UiHost::Get().PlaySe(sound); }

// Returns null, without calling OnClose, if the host reports no available memory. Otherwise the
// window exists at once, but its card appears only when the files have been loaded.
CardDetailUI* CardDetailUI::Open(CardDetailOptions options) {
    auto& host = UiHost::Get();
    if (host.IsNoAvailMemory()) return nullptr;
    auto& object = host.Add(UiHost::Layer::Front, host.Template("cardDetail"));
    object.SetActive(true);
    auto& detail = *object.GetComponent<CardDetailUI>();
    detail.options_ = std::move(options);
    detail.UpdateIndex(detail.options_.cardId);
    detail.master_ = CardMaster::GetInstance(detail.options_.cardMasterId);
    detail.Wire();
    detail.window_.Open(object, [self = Ref(detail)] {
        if (self) self->CloseDefault(true);
    });
    detail.ShowCardDetail(detail.options_.cardId, true);
    PlaySe(SeType::SYS_CARD_INFO);
    return &detail;
}
void CardDetailUI::Wire() {
    host_ = gameObject().GetComponent<CardHost>();
    // Buttons wired through this do nothing while a card loads or moves. The buttons for closing
    // and turning are wired directly, because CloseDefault and Turn have checks of their own.
    auto const click = [this](engine::Button& button, void (CardDetailUI::*action)()) {
        button.onClick.Add([this, action] {
            if (IsEnableShowDetail()) (this->*action)();
        });
    };
    closeButton->onClick.Add([this] { CloseDefault(true); });
    engine::EventListener::Get(ground->gameObject()).onClick.Add([this](GameObject&) { CloseDefault(true); });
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
    auto const write = [](engine::Button& button, std::string_view textId) {
        button.gameObject().GetComponentInChildren<engine::Label>(true)->text = Text(textId);
    };
    write(*RelationCardButton, "Card_Detail_0005");
    write(*RelationBackButton, "Common_0137");
    write(*_premiumCardConversionButton, "Card_0162_1");
    _craftPanel->Init([this] { AskToTrade(true); }, [this] { AskToTrade(false); });
    auto& picture = engine::EventListener::Get(face_->gameObject());
    picture.onClick.Add([this](GameObject&) { OnOpenCardViewMode(); });

    // A swipe turns the page, at most once per touch.
    auto const flicks = [this](engine::EventListener& listener) {
        listener.onDragStart.Add([this](GameObject&) { flick_.Begin(); });
        listener.onDrag.Add([this](GameObject&, engine::Vec2 way) {
            if (int const by = flick_.Turn(way.x)) Turn(by);
        });
    };
    flicks(picture);
    for (auto const& behind : {board, ground}) flicks(engine::EventListener::Get(behind->gameObject()));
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
    window_.Close();
    if (voiceButton) voices_.Stop(), voices_.UnloadAll();
}
// False until the first card has been set, while the files of the next one load, and during the
// 0.3 seconds of an animation.
bool CardDetailUI::IsEnableShowDetail() const { return card_ && !files_.IsLoading() && Now() >= readyAt_; }

// Closes one layer at a time: in the enlarged view, only that view. A running animation blocks it,
// but loading doesn't, so a window whose card never arrives can still be closed. OnClose is taken
// out of the options before the call, so it runs at most once.
void CardDetailUI::CloseDefault(bool playSe) {
    if (Now() < readyAt_) return;
    if (isCardViewMode) return CloseCardViewMode();
    if (playSe) PlaySe(SeType::SYS_BTN_CANCEL);
    window_.CloseByHand();
    gameObject().Destroy();
    if (auto const closed = std::exchange(options_.OnClose, {})) closed();
}

// ---- selecting a card
void CardDetailUI::UpdateIndex(int cardId) {
    auto& ids = options_.cardIds;
    if (options_.BeforeTurn) options_.BeforeTurn(ids, cardId);
    // BeforeTurn has run by now, so the index fits the list as that callback leaves it. For a card
    // that isn't in a list of 5, the index becomes 5: turning back then leads to the last card, at
    // 4, and turning forward does nothing.
    index_ = std::size_t(std::ranges::find(ids, cardId) - ids.begin());
}
void CardDetailUI::Turn(int by) {
    if (!IsEnableShowDetail() || isCardViewMode) return;
    if (!isRelated_ && options_.BeforeTurn) UpdateIndex(CardId());
    auto const count = isRelated_ ? int(_relationCardIds.size()) : int(options_.cardIds.size());
    int const to = (isRelated_ ? _relationIndex : int(index_)) + by;
    if (count < 2 || (!isRelated_ && (to < 0 || to >= count))) return;  // related cards wrap around
    PlaySe(SeType::SYS_SLIDE_BTN);
    if (isRelated_) {
        // With 3 related cards, going back from 0 gives (-1 + 3) % 3 = 2, and going on from 2
        // gives (3 + 3) % 3 = 0.
        _relationIndex = (to + count) % count;
        return OnPushRelationCardButton();
    }
    index_ = std::size_t(to);
    ShowCardDetail(options_.cardIds[index_], true);
}
void CardDetailUI::ShowCardDetail(int cardId, bool isUpdateRelation) {
    auto const* card = master_ ? master_->GetCardParameterFromId(cardId) : nullptr;
    if (!card) return engine::LogError("there is no card to show: " + std::to_string(cardId));
    // Until the first card is loaded, the window takes touches, but isn't drawn (picking.cpp, scene_walk.cpp).
    constexpr float onlyTouched = 0.0015f;
    if (!card_) gameObject().GetComponent<engine::Panel>()->alpha = onlyTouched;
    AssetGroup::Names files;
    CardListTemplate::AddFiles(*card, files);
    // `former`: the card before stays on the screen, with its files, until the new one can be shown. If that was still
    // loading, its own call may come after this window has closed.
    files_.Load(std::move(files), [self = Ref(this), former = files_, cardId, isUpdateRelation] {
        if (!self) return;
        // The page is filled first and revealed after that. On the first card, PlayOpening also
        // ends the nearly invisible state of the window.
        self->SetCardDetail(cardId, isUpdateRelation);
        self->PlayOpening();
    });
}
void CardDetailUI::PlayOpening() {
    gameObject().GetComponent<engine::Panel>()->alpha = 1;
    // A tween that is still running would go on changing the scale that is set here.
    engine::tween::Stop(*cardRoot);
    cardRoot->SetLocalScale(engine::Vec3(0.3f));
    engine::tween::ScaleTo(*cardRoot, {.vector = engine::Vec3(1), .time = CARD_ANIMATION_TIME});
    readyAt_ = Now() + CARD_ANIMATION_TIME;
}
// Needs the card's files to be loaded. With isUpdateRelation, the card becomes the opened one and
// its related cards are looked up anew; without it, the card is one of those related cards, and
// the list, the index and the opened card stay.
void CardDetailUI::SetCardDetail(int cardId, bool isUpdateRelation) {
    card_ = master_->GetCardParameterFromId(cardId);
    page->SetActive(true);
    if (isUpdateRelation) {
        isRelated_ = false;
        _originalCardId = cardId;
        _relationCardIds = FindRelatedCards(cardId, options_.cardMasterId);
        _relationIndex = 0;
    }
    // These cards have no unevolved side to show: ShowRules leaves it out, and CanShowBothForms
    // denies them the button for switching.
    _isEvolCard = card_->IsEvolveChoiceCard();
    _isShowCardAblityText = true;
    UpdateFacts();
    auto const* opened = master_->GetCardParameterFromId(_originalCardId);
    // The index counts from 0 and the title from 1: the second of five related cards gets "(2/5)".
    DialogTitleLabel->text = isRelated_ ? Text("Card_0217", {opened->CardName()}) + "　(" +
                                              std::to_string(_relationIndex + 1) + "/" +
                                              std::to_string(_relationCardIds.size()) + ")"
                                        : Text("Card_0135");
    DialogTitleLabel->gameObject().SetActive(isRelated_);
    UpdateCardImage();
    UpdateCardText();
    UpdateCardNum();
    UpdateButtonState();
    // The caller hears only of opened cards, not of related ones, which needn't be in its list.
    if (!isRelated_ && options_.OnDetailCardUpdate) options_.OnDetailCardUpdate(cardId);
}

bool CardDetailUI::CanShowBothForms() const { return IsFollower() && !card_->IsEvolveChoiceCard() && IsSeen(); }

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
    // A number from the caller replaces the player's own count and hides spot cards. Without one,
    // 2 own copies and 1 spot card are written as "2", followed by a coloured "+1".
    auto const given = options_.numbers.find(CardId());
    bool const isOfDeck = given != options_.numbers.end();
    int const own = isOfDeck ? given->second : GetPossessionCardNum(false);
    int const spot = isOfDeck ? 0 : PlayerHoldings::Current().SpotCardData.GetSpotCardNum(CardId());
    cardNumCaption->text = Text(isOfDeck ? "Card_Detail_InDeck" : "Card_DeckEdit_Owned");
    _cardNumLabel->text = std::to_string(own) + (spot > 0 ? "[fcd24a]+" + std::to_string(spot) : "");
    _cardNumRoot->SetActive(!isRelated_ && own + spot > 0);
}

// ---- display
void CardDetailUI::UpdateCardImage() {
    face_->Show(*card_, _isEvolCard);
    bool const isCollection = UiHost::Get().GetCurrentScene() == ViewScene::CardAllList;
    // Only the collection greys out cards without copies. A spot card is enough to keep the
    // colours, because it is counted here.
    if (isCollection && !isRelated_ && GetPossessionCardNum(true) < 1) face_->AttachGrayShader();
}
// Makes a line of texts and signs smaller if it is too long.
static void ShrinkToFit(engine::Table& line, float room) {
    float width = 0;
    for (auto* const part : line.GetChildList()) {
        auto const* const label = part->GetComponent<engine::Label>();
        width +=
            2 * line.padding.x + (label ? label->PrintedSize().x : float(part->GetComponent<engine::Widget>()->width));
    }
    // A line of 500 in a room of 400 is scaled to 0.8; a line that fits keeps the scale 1, because
    // it is never enlarged.
    line.gameObject().SetLocalScale(engine::Vec3(std::min(1.0f, room / width)));
}
// The line below the name: class, kind, rarity and traits.
void CardDetailUI::UpdateFacts() {
    // The number becomes part of a sprite name and of a text id, so it is kept in the range that
    // has names: a rarity of 0 is shown as 1.
    auto const rarity = std::to_string(std::clamp(card_->Rarity, 1, CardRarity::LEGEND));
    auto* const sign = ClassCharaPrm::GetClassIconTexture(int(card_->Clan));
    classSign->mainTexture = sign ? sign : engine::LoadResource<engine::Texture>("Gacha/lantern");
    classLabel->text = Text(ClanNameTextId(card_->Clan));
    kindLabel->text = IsFollower() ? "" : std::string(CardBasePrm::GetCardTypeName(card_->CharType)) + "  ·";
    kindLabel->gameObject().SetActive(!IsFollower());
    std::string const none = "-";  // also a name in the tables
    tribeLabel->text = card_->IsTribeAll() ? none : std::string(card_->TribeName());
    traitsLabel->gameObject().SetActive(tribeLabel->text != none);
    traitsLabel->text = "·  " + tribeLabel->text;
    raritySign->spriteName = "gem_" + rarity;
    rarityLabel->text = Text("Card_Rarity_000" + rarity);
    facts->Reposition();
    // Measures the printed texts, so it has to come after all parts of the line have been written.
    ShrinkToFit(*facts, float(nameLabel->width));
    nameLabel->text = card_->CardName();
}
// Some languages have golden keywords in their texts already.
static std::string WithGoldenKeywords(std::string text) {
    auto const replace = [&text](std::string_view mark, std::string_view by) {
        // The search goes on behind the inserted text. Both replacements contain the mark that
        // they replace, so a search from the same place would find it again and never end.
        for (std::size_t at = 0; (at = text.find(mark, at)) != text.npos; at += by.size())
            text.replace(at, mark.size(), by);
    };
    replace("[b]", "[b][c][ffcd45]");
    replace("[/b]", "[-][/c][/b]");
    return text;
}
// For cards without attack and life. An empty text switches its label off, and Wrap and
// PossibleWidths take that as a sign that the form has no rules.
void CardDetailUI::TextBlock::Show(std::string_view newText) const {
    root->SetActive(true);
    heading->SetActive(false);
    area->gameObject().SetActive(false);
    text->text = WithGoldenKeywords(std::string(newText));
    text->gameObject().SetActive(!newText.empty());
}
void CardDetailUI::TextBlock::Show(std::string_view newTitle, int newAttack, int newLife,
                                   std::string_view newText) const {
    // This comes first because it hides the heading and the area, which the next lines show again.
    Show(newText);
    heading->SetActive(true);
    area->gameObject().SetActive(true);
    title->text = newTitle;
    attack->text = std::to_string(newAttack);
    life->text = std::to_string(newLife);
}
static constexpr float HeadingHeight = 53, Margin = 8;  // Margin: beside and below the text
// Sets the label's width before measuring, because the height depends on the line breaks. A width
// of 300 leaves 284 for the text; the result is 53 for the heading plus the text's height and 8,
// or just 53 without rules.
float CardDetailUI::TextBlock::Wrap(int width) const {
    text->width = width - 2 * int(Margin);
    return HeadingHeight + (text->gameObject().ActiveSelf() ? text->PrintedSize().y + Margin : 0);
}
// In an area of 300, a text 284 wide starts at 8, and one narrowed to 200 starts at 50. It hangs
// directly below the heading.
void CardDetailUI::TextBlock::CenterText(int width) const {
    text->gameObject().SetLocalPosition({float(width - text->width) / 2, -HeadingHeight, 0});
}
// What the card's keywords mean, each with its heading.
static std::vector<std::string> ExplainKeywords(const CardParameter& card, CardMaster::CardMasterId masterId) {
    std::vector<std::string> notes, titles;
    for (auto const& word : keywords::GetKeywords(card)) {
        auto const note =
            keywords::GetKeywordData(MasterTexts::Current().BattleKeywordReplaceDic.Get(word, word), masterId);
        // Different words can lead to the same entry after the replacement, so titles are compared
        // and each is explained once.
        if (!note || std::ranges::count(titles, note->title)) continue;
        titles.push_back(note->title);
        notes.push_back(WithGoldenKeywords("[b]" + note->title + "[/b]  " + note->text));
    }
    return notes;
}
// The three Show methods decide which texts are visible and fill them. FitPage has to follow,
// because it measures what they have left on the page. Followers get no notes below their rules.
void CardDetailUI::UpdateCardText() {
    ShowRules();
    ShowIntroduction();
    ShowStory();
    bool const hasNotes = _isShowCardAblityText && !IsFollower();
    FitPage(hasNotes ? ExplainKeywords(*card_, options_.cardMasterId) : std::vector<std::string>());
    StartRoutine(ArrangeTexts());
}
void CardDetailUI::ShowRules() {
    for (auto const* form : {&normal_, &evolved_}) {
        form->root->SetActive(false);
        // MergeCommonRules may have moved a heading to the other form for the card before, so both
        // return to their own form first.
        form->heading->SetParent(&*form->root, false);
    }
    if (!_isShowCardAblityText) return;
    auto const& card = *card_;
    if (!IsFollower()) return normal_.Show(card.ConvertedSkillDescription());
    // An evolve choice card shows only the evolved block, so MergeCommonRules finds one form
    // hidden and changes nothing.
    if (!card.IsEvolveChoiceCard())
        normal_.Show(Text("Card_0037"), card.Atk, card.Life, card.ConvertedSkillDescription());
    evolved_.Show(Text("Card_0038"), card.EvoAtk, card.EvoLife, card.ConvertedEvoSkillDescription());
    MergeCommonRules();
}
// What the page shows instead of rules: the card's story, its set, and its voice.
void CardDetailUI::ShowIntroduction() {
    bool const isShown = !_isShowCardAblityText;
    using enum engine::Label::Alignment;
    introductionLabel->gameObject().SetActive(isShown);
    introductionLabel->text = IsSeen() ? Story() : "???";
    introductionLabel->alignment = IsSeen() ? Left : Center;
    auto const* set = Master::Current()->CardSetNameMgr.Get(std::string(card_->CardSetId));
    tribeRoot->SetActive(isShown);
    // The set may be unknown. Its row is hidden then, and the label keeps its former text unseen.
    _cardSetLabelRoot->SetActive(isShown && set);
    if (set) _cardSetValueLabel->text = set->LongName;
    _cardVoiceLabelRoot->SetActive(isShown && !card_->CardVoice().empty());
    _cardVoiceValueLabel->text = card_->CardVoice();
}
// The story below the rules. It has large letters on cards without rules.
void CardDetailUI::ShowStory() {
    bool const isShown = _isShowCardAblityText && options_.IsShowFlavorTextButton && IsSeen() && !Story().empty();
    // An empty text stands for "no story": FitPage gives it a height of 8, and PlaceOnPage hides
    // the whole part.
    storyLabel->text = isShown ? "[i]" + std::string(Story()) + "[/i]" : "";
}
struct FormRules {
    std::string_view text, timings;  // timings: of its skills, with commas between them
};
// Whether the text of `form` is enough for both forms. It must have all lines of the other form's text. Only skills with
// `ownTiming` may be missing in the other form, because their texts tell which form has them.
static bool IsEnoughForBoth(const FormRules& form, const FormRules& other, std::string_view ownTiming) {
    auto const lines = battle::Split(form.text, '\n');
    auto const isIncluded = [&](std::string_view line) { return line.empty() || std::ranges::count(lines, line); };
    // Counts the skills that both forms should share. With `ownTiming` "when_play", the list
    // "when_play,none" gives 0, but "when_play_other" counts as 1. If the counts differ, one form
    // has a skill that the texts alone don't assign to it, so they can't be merged.
    auto const countCommonSkills = [&](std::string_view timings) {
        return std::ranges::count_if(battle::Split(timings, ','), [&](std::string_view timing) {
            bool const isOwn = timing.starts_with(ownTiming) && !timing.ends_with("other");  // "other": of other cards
            return !timing.empty() && timing != "none" && !isOwn;
        });
    };
    return std::ranges::all_of(battle::Split(other.text, '\n'), isIncluded) &&
           countCommonSkills(form.timings) == countCommonSkills(other.timings);
}
// If one form's text is enough for both, it gets the whole sheet, below the numbers of both forms.
void CardDetailUI::MergeCommonRules() const {
    if (!normal_.root->ActiveSelf() || !evolved_.root->ActiveSelf()) return;
    std::string_view const timings = card_->SkillTiming;  // "unevolved//evolved"
    // For "when_play//when_evolve", middle is 9, and the evolved part starts at 11. Without a
    // "//", the whole string belongs to the unevolved form and the evolved part is empty; the
    // limits keep substr from starting behind the end.
    auto const middle = std::min(timings.find("//"), timings.size());
    FormRules const unevolved{card_->ConvertedSkillDescription(), timings.substr(0, middle)};
    FormRules const evolved{card_->ConvertedEvoSkillDescription(),
                            timings.substr(std::min(middle + 2, timings.size()))};
    // The unevolved text is preferred if either would do. Equal texts are merged without looking
    // at the timings.
    bool const isNormalKept = unevolved.text == evolved.text || IsEnoughForBoth(unevolved, evolved, "when_play");
    if (!isNormalKept && !IsEnoughForBoth(evolved, unevolved, "when_evolve")) return;
    auto const &kept = isNormalKept ? normal_ : evolved_, &hidden = isNormalKept ? evolved_ : normal_;
    // The heading moves before its form is hidden, so the attack and life of both forms stay
    // visible. PlaceNumbers recognises merged forms by this common parent.
    hidden.heading->SetParent(&*kept.root, false);
    hidden.root->SetActive(false);
}
void CardDetailUI::PlaceNumbers(FormWidths widths) const {
    bool const areMerged = normal_.heading->Parent() == evolved_.heading->Parent();
    auto const place = [](const TextBlock& form, float middle) {
        constexpr float gap = 10;  // between title and numbers
        // The title takes room beside the numbers, so the heading moves right by half of it: a
        // title 60 wide puts it (60 + 10) / 2 = 35 beyond the middle.
        form.heading->SetLocalPosition({middle + (form.title->PrintedSize().x + gap) / 2, -HeadingHeight / 2, 0});
    };
    place(normal_, areMerged ? FormWidths::Whole * 0.3f : float(widths.unevolved) / 2);
    place(evolved_, areMerged ? FormWidths::Whole * 0.7f : float(widths.evolved) / 2);
}
// Returns the height of the card's texts.
float CardDetailUI::ArrangeRules(int letters, FormWidths widths) {
    for (auto* text : {&normal_.text, &evolved_.text, &introductionLabel}) (*text)->fontSize = letters;
    // Two halves fit next to each other, while {whole, whole} exceeds the sheet and means one
    // below the other. The widths thus also choose the number of columns.
    bool const isSideBySide = widths.unevolved + widths.evolved <= FormWidths::Whole;
    if (IsFollower()) {
        auto const arrange = [](const TextBlock& form, int width) {
            // The table arranges areas, not texts, so each area takes the height that Wrap
            // measured before Reposition is called.
            form.area->SetSize(width, int(form.Wrap(width)));
            form.CenterText(width);
        };
        arrange(normal_, widths.unevolved);
        arrange(evolved_, widths.evolved);
        PlaceNumbers(widths);
    }
    textTable->columns = isSideBySide ? 2 : 1;
    textTable->padding.x = isSideBySide ? 3 : 0;
    textTable->Reposition();
    return textView->Bounds().Size().y;
}
// How the two forms of a follower can share the sheet, best first: a form without rules only needs room for its numbers.
// Otherwise, they are equal halves, the evolved form's few words leave more room to the other, or one is below the other.
// Sentences get no narrow column, because it would have a word or two on each line.
std::vector<CardDetailUI::FormWidths> CardDetailUI::PossibleWidths() const {
    constexpr int whole = FormWidths::Whole, half = whole / 2, numbers = 178, fewWords = 210;
    auto const hasRules = [](const TextBlock& form) { return form.text->gameObject().ActiveSelf(); };
    // Covers merged forms and cards with a single block. Both widths are the whole sheet, so it
    // doesn't matter which block is visible.
    if (!normal_.root->ActiveSelf() || !evolved_.root->ActiveSelf()) return {{whole, whole}};
    if (hasRules(normal_) && !hasRules(evolved_)) return {{half, half}, {whole - numbers, numbers}};
    if (hasRules(evolved_) && !hasRules(normal_)) return {{half, half}, {numbers, whole - numbers}};
    constexpr int letters = 18, threeLines = 105;
    evolved_.text->fontSize = letters;
    // Wrap includes the heading and the margin, so the evolved text itself may be 105 - 53 - 8 =
    // 44 high. The letter size and width set for this test are overwritten by ArrangeRules.
    if (evolved_.Wrap(fewWords) > threeLines) return {{half, half}, {whole, whole}};
    return {{half, half}, {whole - fewWords, fewWords}, {whole, whole}};
}
// The sheet of paper is as high as its texts need, so that the fox above it can be large. Longer texts have smaller
// letters and a higher sheet. If that isn't enough, first the help for keywords and then the story is left out.
void CardDetailUI::FitPage(std::vector<std::string> notes) {
    struct Step {
        float height;           // the most that all texts together may need
        int largest, smallest;  // letters of the rules
        int story = 20;         // letters of the story
    };
    static constexpr float most = 400;
    // The first step allows a height of 146, with rules in letters from 27 down to 23 and a story
    // in 22. Later steps trade smaller letters for a higher sheet, so their order decides what is
    // given up first.
    static constexpr Step forFollowers[] = {{146, 27, 23, 22}, {158, 23, 20}, {164, 20, 18}, {168, 20, 17},
                                            {190, 19, 16},     {240, 18, 15}, {275, 18, 15}, {most, 17, 14}};
    static constexpr Step forOthers[] = {{115, 28, 23}, {145, 25, 21}, {185, 23, 20}, {240, 22, 19}, {360, 21, 17}};
    auto const possibleWidths = PossibleWidths();
    bool const hasRules = !card_->ConvertedSkillDescription().empty() || !card_->ConvertedEvoSkillDescription().empty();
    using enum engine::Label::Alignment;
    normal_.text->alignment = evolved_.text->alignment = Center;
    if (!IsFollower()) {
        normal_.text->width = introductionLabel->width;
        normal_.text->gameObject().SetLocalPosition({-float(introductionLabel->width) / 2, 0, 0});
    }
    ornament->SetActive(!IsFollower());
    PageHeights heights;
    auto const arrangeStep = [&](const Step& step) {  // returns true if the texts fit
        storyLabel->fontSize = hasRules ? step.story : 23;
        notesLabel->text.clear();
        // Built anew for each step, because the loop below may have dropped notes since the last
        // one.
        for (auto const& note : notes) notesLabel->text += (notesLabel->text.empty() ? "" : "\n") + note;
        float const above = IsFollower() ? 12 : PageHeights::Ornament;
        heights.story = storyLabel->text.empty() ? 8 : storyLabel->PrintedSize().y + above;
        heights.notes = notes.empty() ? 0 : notesLabel->PrintedSize().y + PageHeights::Gap;
        // All widths are tried before the letters shrink, so larger letters win over a better
        // division. The first step for followers can take 5 sizes times 3 widths, which is 15
        // layouts.
        for (int letters = step.largest; letters >= step.smallest; --letters)
            for (auto const& widths : possibleWidths) {
                heights.rules = ArrangeRules(letters, widths);
                if (heights.Sum() <= step.height) return true;
            }
        return false;
    };
    std::span<const Step> const steps = IsFollower() ? std::span<const Step>(forFollowers) : forOthers;
    // any_of stops at the first step that fits. Each try writes its sizes into the labels, so they
    // are already laid out in the way that was found.
    auto const arrange = [&] { return std::ranges::any_of(steps, arrangeStep); };
    bool isFitting = arrange();
    // Drops the last note and starts again with the first step, so the room that it leaves can
    // also bring back larger letters.
    while (!isFitting && !notes.empty()) {
        notes.pop_back();
        isFitting = arrange();
    }
    if (!isFitting) {
        storyLabel->text.clear();
        // The result isn't checked: if even this doesn't fit, the labels stay at the smallest
        // letters, 14, and only the height that the page reserves for the rules is limited.
        arrangeStep({most, 17, 14});
        heights.rules = std::min(heights.rules, most);  // the rest can be scrolled
    }
    BalanceLines(*storyLabel);
    CenterRules();
    constexpr float descenders = 10;  // they reach below the last line
    FitScrollView(*textView, heights.rules + descenders);
    PlaceOnPage(heights);
}
// Makes the lines about equally long.
void CardDetailUI::CenterRules() const {
    for (auto const* form : {&normal_, &evolved_}) {
        auto& text = *form->text;
        if (!text.gameObject().ActiveInHierarchy()) continue;
        text.width = UIUtil::BalancedWidth(text);  // not BalanceLines, because its breaks would change the keywords
        // The label has just become narrower and would lie too far left, so it is centred again:
        // in its form's area, or around 0 without one.
        if (IsFollower())
            form->CenterText(form->area->width);
        else
            text.gameObject().SetLocalPosition({-float(text.width) / 2, 0, 0});
    }
}
void CardDetailUI::PlaceOnPage(const PageHeights& heights) {
    constexpr float foot = -230, frame = 10;                // of the sheet
    constexpr float head = 74, aboveRules = 9, below = 18;  // head: the name, and the line below it
    // The foot stays in place and the sheet grows upwards. If the texts need 108, height is 74 + 9
    // + 108 + 18 = 209, top is -230 + 209 = -21, and the board is 219 high.
    float const height = head + aboveRules + heights.Sum() + below, top = foot + height;
    board->height = int(height + frame);
    story->SetActive(!storyLabel->text.empty());
    notesLabel->gameObject().SetActive(heights.notes > 0);
    notesLine->gameObject().SetActive(heights.notes > 0);
    auto const moveTo = [](engine::GameObject& part, float y) {
        part.SetLocalPosition({part.LocalPosition().x, y, 0});
    };
    moveTo(*pageHead, top);
    moveTo(*pageFoot, foot);
    moveTo(*rules, top - head - aboveRules);
    float const storyHeight = storyLabel->PrintedSize().y;
    // The notes lie lowest and the story above them. With notes of 50 and a story of 40, the notes
    // are placed at 18 and the story at 18 + 50 + 40 = 108. The story is measured again because
    // BalanceLines may have changed it.
    moveTo(*story, below + heights.notes + storyHeight);
    moveTo(notesLabel->gameObject(), below);
    moveTo(notesLine->gameObject(), below + heights.notes - PageHeights::Gap / 2);
    host_->Show(*card_, top);
}
// Runs once at once and once in the next frame, so that changes made to the texts later in this
// frame are arranged too.
engine::Routine CardDetailUI::ArrangeTexts() {
    textTable->Reposition();
    textView->ResetPosition();
    co_await engine::NextFrame();
    textTable->Reposition();
    textView->ResetPosition();
}
// The visible buttons share the width below the sheet. Narrow ones have no medal, and all the same letters.
static void SpreadButtons(std::vector<engine::Button*> buttons) {
    constexpr float left = -89, right = 511, gap = 8;
    constexpr int medalRoom = 40, leastWithMedal = 160, margin = 12;
    std::erase_if(buttons, [](auto* button) { return !button->gameObject().ActiveSelf(); });
    // The room is 511 + 89 + 8 = 608. Three buttons become 194 wide; four become 144, which is
    // below 160, so their medals disappear. A single button is treated as one of two and gets 296,
    // not the whole width.
    float const each = (right - left + gap) / float(std::max<std::size_t>(buttons.size(), 2));
    for (float x = left; auto* const button : buttons) {
        auto& object = button->gameObject();
        auto& sprite = *object.GetComponent<engine::Sprite>();
        sprite.SetSize(int(each - gap), sprite.height);
        auto& medal = *object.Find("medal");
        medal.SetActive(sprite.width >= leastWithMedal);
        int const room = medal.ActiveSelf() ? medalRoom : 0;
        auto& label = *object.GetComponentInChildren<engine::Label>();
        label.fontSize = room ? 17 : 15;
        label.width = sprite.width - 2 * margin - room;
        label.gameObject().SetLocalPosition({float(room) / 2, 1, 0});
        // The text is centred at 20, to leave room for the medal. A text 100 wide starts at -30,
        // and the medal is placed at (40 - 100) / 2 - 23 = -53, which is 23 to the left of it.
        medal.SetLocalPosition({(float(room) - label.PrintedSize().x) / 2 - 23, 2, 0});
        object.SetLocalPosition({x + (each - gap) / 2, object.LocalPosition().y, 0});
        x += each;
    }
}
// Small facts below the card share a tray: the number of copies, the favourite's star, and the player's red ether.
void CardDetailUI::ArrangeTray() const {
    struct Part {
        engine::GameObject& object;
        float left, right;  // how far it reaches from its position
        // isShown is read when the part is created, so the parts must have been switched on or off
        // before ArrangeTray is called.
        bool mayAppear, isShown = object.ActiveInHierarchy();
    };
    constexpr float captionGap = 8, halfStar = 13, etherSign = 28, gap = 18, margin = 18;
    constexpr float digit = 12, fourDigits = 46;  // at least, so that nothing moves when a number changes a little
    auto const& etherNumber = *ether->GetComponentInChildren<engine::Label>(true);
    Part const parts[] = {
        {*_cardNumRoot, cardNumCaption->PrintedSize().x + captionGap, std::max(digit, _cardNumLabel->PrintedSize().x),
         !isRelated_},
        {_favoriteButton->gameObject(), halfStar, halfStar, options_.IsShowFavoriteButton && card_->IsEnableFavorite()},
        {*ether, etherSign, std::max(fourDigits, etherNumber.PrintedSize().x), HasCraftPanel()}};
    auto const lineUp = [&](bool Part::*isIncluded) {  // returns the width
        // Starts below zero because there is one gap fewer than parts: widths of 40 and 60 give
        // -18 + 58 + 78 = 118. Without parts it stays at -18, and the tray is hidden.
        float width = -gap;
        for (auto const& part : parts)
            if (part.*isIncluded) width += part.left + part.right + gap;
        float x = tray->gameObject().LocalPosition().x - width / 2;
        for (auto const& part : parts) {
            if (!(part.*isIncluded)) continue;
            part.object.SetLocalPosition({x + part.left, part.object.LocalPosition().y, 0});
            x += part.left + part.right + gap;
        }
        return width;
    };
    lineUp(&Part::mayAppear);  // the first copy's light flies to where its number will be
    // Moves only the visible parts. Hidden ones keep the places from the pass before, where they
    // were lined up as if they were visible.
    float const width = lineUp(&Part::isShown);
    tray->gameObject().SetActive(width > 0);
    tray->SetSize(int(width + 2 * margin), tray->height);
}
// Switches the buttons first and arranges them at the end, because ArrangeTray and SpreadButtons
// go by what is active. UpdateCardNum must have run before, since the tray also measures the
// number of copies.
void CardDetailUI::UpdateButtonState() {
    auto const show = [](auto& button, bool isShown) { button->gameObject().SetActive(isShown); };
    auto const count = isRelated_ ? _relationCardIds.size() : options_.cardIds.size();
    // Related cards wrap around, so both arrows stay. In the caller's list, an arrow disappears at
    // its end, in the same way as Turn refuses to go further.
    show(LeftButton, count > 1 && (isRelated_ || index_ > 0));
    show(RightButton, count > 1 && (isRelated_ || index_ + 1 < count));
    show(RelationCardButton, !isRelated_ && !_relationCardIds.empty());
    show(RelationBackButton, isRelated_);
    show(CardIntroductionButton, options_.IsShowFlavorTextButton);
    CardIntroductionButtonLabel->text = Text(_isShowCardAblityText ? "Card_Detail_0001" : "Card_Detail_0002");
    show(evolutionButton, options_.IsShowEvolutionButton && CanShowBothForms());
    evolutionButtonLabel->text = Text(_isEvolCard ? "Card_0067" : "Card_0030");
    show(voiceButton, options_.IsShowVoiceButton && IsSeen() && !CardVoiceData(*card_).Lines(_isEvolCard).empty());
    show(QuestionMark, _isShowCardAblityText && keywords::HasKeyword(*card_));
    show(_favoriteButton,
         options_.IsShowFavoriteButton && !isRelated_ && card_->IsEnableFavorite() && GetPossessionCardNum(false) > 0);
    bool const isOffered =
        options_.IsShowPremiumCardConversionButton && !isRelated_ && !card_->IsFoil && IsAbleToDestruct();
    // A card that can't be crafted or destructed is offered only before its release. A card whose
    // FoilCardId is its own id has no other version to become. Without an orb, the button stays
    // visible but turns grey.
    show(_premiumCardConversionButton,
         isOffered && (!card_->IsNotCraftDestruct() || card_->IsPreReleaseCard()) && card_->FoilCardId != CardId());
    UIManager::SetObjectToGrey(_premiumCardConversionButton->gameObject(), PlayerStaticData::UserOrbNum() < 1);
    show(_craftPanel, HasCraftPanel());
    _craftPanel->UpdateCraftPanel(*card_, !isTrading_);
    ArrangeTray();
    SpreadButtons({CardIntroductionButton.Get(), evolutionButton.Get(), RelationCardButton.Get(),
                   RelationBackButton.Get(), _premiumCardConversionButton.Get()});
    favoriteMark->text = std::ranges::count(PlayerHoldings::Current().FavoriteCardList, CardId()) ? "★" : "☆";
}
void CardDetailUI::OnClickEvolutionButton() {
    PlaySe(SeType::SYS_MYPAGE_EVOLVE);
    // The lines belong to the form that is being left; the voice button plays those of the new
    // one.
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
    // The help also opens from the question mark, where no word is touched. The unevolved text is
    // used then.
    auto const* label = isTouched(evolved_) ? evolved_.text.Get() : normal_.text.Get();
    KeywordHelp::CreateKeyPanel(text, label, options_.cardMasterId);
}

// ---- related cards
void CardDetailUI::OnPushRelationCardButton() {
    if (_relationCardIds.empty()) return;
    // Turn calls this too, with isRelated_ already set and the index chosen. Only the change from
    // the opened card to its related ones starts at the first.
    if (!std::exchange(isRelated_, true)) {
        PlaySe(SeType::SYS_TOGGLE_ON);
        _relationIndex = 0;
    }
    int id = _relationCardIds[std::size_t(_relationIndex)];
    auto const* opened = master_->GetCardParameterFromId(_originalCardId);
    // If the opened card is a foil, its related cards are shown as foils too, as far as these
    // exist. The list itself keeps the plain ids.
    if (auto const* card = master_->GetCardParameterFromId(id);
        card && opened->IsFoil && master_->CardExists(card->FoilCardId))
        id = card->FoilCardId;
    ShowCardDetail(id, false);
}
void CardDetailUI::OnPushRelationBackButton() {
    PlaySe(SeType::SYS_SWITCH_MENU);
    // isRelated_ stays set until the files are loaded; `true` makes SetCardDetail clear it.
    ShowCardDetail(_originalCardId, true);
}

// ---- enlarged view
void CardDetailUI::OnOpenCardViewMode() {
    // In the collection, a card without copies can't be enlarged. It is the same condition that
    // greys out its picture.
    bool const isMissing = UiHost::Get().GetCurrentScene() == ViewScene::CardAllList && GetPossessionCardNum(true) < 1;
    if (!IsEnableShowDetail() || isCardViewMode || isMissing) return;
    isCardViewMode = true;
    PlaySe(SeType::SYS_CARD_INFO);
    viewBack->SetActive(true);
    auto& copy = engine::AddChild(*viewBack, face_->gameObject());
    ViewCardObject = copy;
    // The copy lies on viewBack and would catch its touches. Without colliders, a tap on the card
    // closes the view as well.
    for (auto* collider : copy.GetComponentsInChildren<engine::BoxCollider>(true)) collider->SetEnabled(false);
    copy.SetLocalPosition(engine::Vec3(0));
    copy.GetComponent<LargeCard>()->ShowName();
    engine::tween::ScaleTo(copy, {.vector = engine::Vec3(CardViewScale), .time = CARD_ANIMATION_TIME});
    engine::tween::RotateTo(copy, {.vector = {0, 0, 90}, .time = CARD_ANIMATION_TIME, .isLocal = true});
    readyAt_ = Now() + CARD_ANIMATION_TIME;
}
void CardDetailUI::CloseCardViewMode() {
    isCardViewMode = false;
    PlaySe(SeType::SYS_BTN_CANCEL);
    if (ViewCardObject) ViewCardObject->Destroy();
    viewBack->SetActive(false);
    // This pause also holds back CloseDefault, so a quick second tap doesn't close the whole
    // window.
    readyAt_ = Now() + CARD_ANIMATION_TIME;
}

// The strings are keys of their own, and many differ from the members: "largeCard" is face_, and
// "UnitCardStatusObj" is the root of normal_. Renaming a member therefore leaves its string as it
// is.
void CardDetailUI::Fields(engine::Binder& b) {
    b("cardRoot", cardRoot), b("page", page), b("viewBack", viewBack);
    b("largeCard", face_), b("backView", ground), b("pageHead", pageHead), b("pageFoot", pageFoot);
    b("board", board), b("rules", rules), b("story", story), b("ornament", ornament), b("storyLabel", storyLabel),
        b("notesLabel", notesLabel), b("notesLine", notesLine);
    b("facts", facts), b("kindLabel", kindLabel), b("traitsLabel", traitsLabel), b("tribeRoot", tribeRoot),
        b("raritySign", raritySign), b("rarityLabel", rarityLabel);
    b("tray", tray), b("ether", ether), b("cardNumRoot", _cardNumRoot), b("cardNumCaption", cardNumCaption),
        b("cardNumLabel", _cardNumLabel);
    b("DialogTitleLabel", DialogTitleLabel), b("nameLabel", nameLabel), b("classLabel", classLabel),
        b("tribeLabel", tribeLabel), b("classSign", classSign);
    b("textView", textView), b("textTable", textTable), b("introductionLabel", introductionLabel);
    b("UnitCardStatusObj", normal_.root), b("unevolvedArea", normal_.area), b("unevolvedHeading", normal_.heading),
        b("normalTitleLavel", normal_.title), b("UnitCardAtkRight", normal_.attack),
        b("UnitCardLifeRight", normal_.life), b("UnitCardSkill", normal_.text);
    b("evolveInfoObjectRoot", evolved_.root), b("evolvedArea", evolved_.area), b("evolvedHeading", evolved_.heading),
        b("evolveTitleLabel", evolved_.title), b("UnitCardEvoAtkRight", evolved_.attack),
        b("UnitCardEvoLifeRight", evolved_.life), b("UnitCardEvoSkill", evolved_.text);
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
