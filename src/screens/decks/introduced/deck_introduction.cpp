/*
 * Fetches a series of recommended decks and shows them in a dialog, filtered by one format and one
 * class at a time. The server's answer stays in answer_, and _formatState and _classType select
 * from it. A change always runs downward: the format settles first, then the class tabs, then the
 * pictures are loaded, and last the items are filled. Another series replaces answer_ and starts
 * again at the format. Requests and loads finish later, so callbacks that touch an open dialog
 * hold a Ref and stop if it is gone.
 */
#include "screens/decks/introduced/deck_introduction.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/decks/class_chara_prm.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "net/ask_server.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/introduced/introduced_deck_tools.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Category = FormatChangeUI::FormatCategory;

// Read in both directions: CategoryOf goes from format to button, OnClickFormatBtn from button to
// format. A format without a row counts as Invalid, and UpdateFormatChangeUI then moves the player
// to another one.
static constexpr std::pair<Format, Category> FORMAT_TO_FORMAT_CATEGORY[] = {{Format::Rotation, Category::Rotation},
                                                                            {Format::Unlimited, Category::Unlimited},
                                                                            {Format::Crossover, Category::Crossover}};
static Category CategoryOf(Format format) {
    for (auto const& [its, category] : FORMAT_TO_FORMAT_CATEGORY)
        if (its == format) return category;
    return Category::Invalid;
}

// ---- one deck
std::string DeckIntroductionItem::GetBattleLogTexturePath(int cardId, bool isFetch) {
    // The picture is looked up in the default master whatever the deck's format is, while the
    // counts in Initialize use the master of the format.
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    auto const* const card = master ? master->GetCardParameterFromId(cardId) : nullptr;
    // An unknown card gives an empty path, which ChangePage leaves out of its load.
    if (!card) return {};
    // A mutation card uses the follower's kinds of path even if its own type says otherwise.
    bool const isFollower =
        CardBasePrm::IsFollowerCard(card->CharType) || CardMaster::IsMutationCardCheck(card->BaseCardId);
    auto const id = std::to_string(card->ResourceCardId);
    if (!isFetch)  // the picture is in the card's own file
        return GetAssetTypePath(
            id, isFollower ? AssetLoadPathType::UnitCardMaterial : AssetLoadPathType::SpellCardMaterial, false);
    // With isFetch, the path names the picture inside a file that is already loaded, and its id
    // has an extra 0. For a ResourceCardId of 5, the file is looked up as "5" and the picture as
    // "50".
    return GetAssetTypePath(id + "0", isFollower ? AssetLoadPathType::UnitHeader : AssetLoadPathType::OtherHeader,
                            true);
}
void DeckIntroductionItem::Initialize(const Data& data, std::function<void(const Data&)> OnClick) {
    auto const& deck = data.Deck;
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(deck.Format);
    _playerName->ShowPlain(data.PlayerName);
    _deckDetail->ShowPlain(data.Detail);
    _formatIcon->spriteName = rules.SmallIconSpriteName();
    constexpr int WIDTH_DECK_NAME_LABEL_NORMAL = 284, WIDTH_DECK_NAME_LABEL_USE_SUBCLASS = 242;
    // Formats with a subclass also show the class parts, so the name gets 242 instead of 284,
    // which is 42 less.
    _deckName->width = rules.UseSubClass() ? WIDTH_DECK_NAME_LABEL_USE_SUBCLASS : WIDTH_DECK_NAME_LABEL_NORMAL;
    _deckName->ShowPlain(deck.GetDeckName());
    if (rules.UseSubClass())
        _classInfoParts->InitClassByDeckData(deck);
    else
        _classInfoParts->gameObject().SetActive(false);

    int followers = 0, spells = 0, amulets = 0;
    // A deck without a card list is treated as an empty one, so the counts are 0 and the cost
    // curve gets no cards.
    auto const ids = deck.GetCardIdList() ? *deck.GetCardIdList() : std::vector<int>();
    auto const master = CardMaster::GetInstance(rules.CardMasterId());
    // Each entry adds one, so a card that is listed three times counts three times. Ids unknown to
    // the master are skipped, so the three counts can add up to less than the size of the list.
    // Whatever is neither a follower nor a spell counts as an amulet.
    for (int const id : ids)
        if (auto const* const card = master ? master->GetCardParameterFromId(id) : nullptr)
            ++(CardBasePrm::IsFollowerCard(card->CharType) ? followers
               : CardBasePrm::IsSpellCard(card->CharType)  ? spells
                                                           : amulets);
    _followerCount->text = std::to_string(followers);
    _spellCount->text = std::to_string(spells);
    _amuletCount->text = std::to_string(amulets);
    _costCurve->Initialize(rules.CardMasterId());
    _costCurve->Refresh(ids);
    // The file with this picture has to be loaded by now. ChangePage sees to that by filling
    // topCards_ before it lets InitDeckList run.
    _cardTexture->mainTexture = GameAssets::Load<engine::Texture>(GetBattleLogTexturePath(data.TopCardId, true));
    // The handler keeps its own copy of the data, so a click doesn't depend on answer_, which a
    // change of series replaces.
    gameObject().GetComponent<engine::Button>()->onClick.Set([data, OnClick = std::move(OnClick)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        OnClick(data);
    });
}
void DeckIntroductionItem::Fields(engine::Binder& b) {
    b("costCurve", _costCurve), b("deckName", _deckName), b("playerName", _playerName), b("deckDetail", _deckDetail);
    b("followerCount", _followerCount), b("amuletCount", _amuletCount), b("spellCount", _spellCount);
    b("formatIcon", _formatIcon), b("classInfoParts", _classInfoParts), b("cardTexture", _cardTexture);
}

// ---- the list
void DeckIntroduction::Create(int seriesId, Format format) {
    auto const task = DeckIntroductionTask({seriesId});
    // The decks are moved out of the task's answer, so this can run only once per request. If no
    // dialog can be made, the answer is dropped and nothing opens.
    auto const open = [answer = &task->answer, format] {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        auto& object = engine::MakeTemplate("UI/DeckList/DeckIntroduction");
        object.SetActive(true);
        dialog->SetSize(DialogSize::XL);
        dialog->TitleOnOff(false);
        dialog->CloseOnOff(false);
        dialog->SetTextActive(false);
        for (auto* const part : {"lamp", "lampLight"})  // the tabs would cover most of it
            dialog->gameObject().At(part).SetActive(false);
        dialog->SetObj(object);
        object.SetLayer(dialog->gameObject().layer, true);
        object.GetComponent<DeckIntroduction>()->Open(*dialog, std::move(*answer), format);
    };
    AskServer(task, open, {});
}
void DeckIntroduction::Open(DialogBase& dialog, IntroducedDecks decks, Format format) {
    // Kept so that ShowDeckView can hide this dialog while the cards are shown.
    _dialog = dialog;
    answer_ = std::move(decks);
    dialog.AddButton(DialogBase::ButtonType::Gray, true, Text("OtherTop_0065"));
    dialog.AddButton(DialogBase::ButtonType::Close);
    // The first button opens the choice of series above this dialog, so pressing it must not close
    // the dialog.
    dialog.isNotCloseWindowButton1 = true;
    dialog.onPushButton1.Set([self = Ref(this)] {
        if (self) self->CreateSelectSeriesIdDialog();
    });
    // A requested format wins over the server's suggestion, but UpdateFormatChangeUI still
    // replaces it if the series has no decks for it.
    _formatState = format == Format::None ? answer_.DisplayFormat : format;
    _formatChangeUI = FormatChangeUI::Create(*formats, Category::Rotation, Category::Invalid,
                                             [this](Category chosen) { OnClickFormatBtn(chosen); });
    // Tabs are added in the order of the classes, so class 1 is at index 0. UpdateClassTab relies
    // on this when it turns a class into an index.
    for (int classId = 1; classId <= ClassCount; ++classId) {
        auto& tab = _tabList->AddTab([this, classId] { ChangePage(classId); }, "btn_tab");
        tab.gameObject().At("classIcon").GetComponent<engine::Sprite>()->spriteName =
            ClassCharaPrm::GetIconSpriteName(classId);
    }
    _tabList->Reset(true);
    // The format has to be settled before the tabs, because UpdateClassTab uses _formatState to
    // decide which classes are gray.
    UpdateFormatChangeUI(false);
    UpdateClassTab();
}

// ---- series
void DeckIntroduction::CreateSelectSeriesIdDialog() {
    auto const& ids = answer_.ResultDeckSeriesIdList;
    auto const now = std::ranges::find(ids, answer_.DisplaySeriesId);
    if (ids.empty()) return;
    // The index counts in the list of names, so the ids must be in the same order and at least as
    // many, or at() throws. Choosing the series that is already shown sends no request.
    auto const decide = [self = Ref(this)](int index) {
        if (!self) return;
        int const id = self->answer_.ResultDeckSeriesIdList.at(std::size_t(index));
        if (id != self->answer_.DisplaySeriesId) self->ChangeDeckIntroductionSeries(id);
    };
    // If the shown series isn't in the list, the drumroll starts at the first entry.
    auto* const dialog =
        DrumrollDialog::Create(answer_.ResultDeckSeriesNameList, now == ids.end() ? 0 : int(now - ids.begin()), {}, {},
                               decide, Text("OtherTop_0066"));
    if (dialog) dialog->SetButtonLayout(DialogButtonLayout::DecisionBtn);
}
// The old series stays on screen until the answer arrives, and then all decks are replaced at
// once. If the request fails, nothing here changes.
void DeckIntroduction::ChangeDeckIntroductionSeries(int seriesId) {
    auto const task = DeckIntroductionTask({seriesId});
    AskServer(task,
              [self = Ref(this), answer = &task->answer] {
                  if (!self) return;
                  self->answer_ = std::move(*answer);
                  self->UpdateFormatChangeUI(true);
                  self->UpdateClassTab();
              },
              {});
}

// ---- formats
void DeckIntroduction::UpdateFormatChangeUI(bool isOtherSeries) {
    // If the current format can't stay, the first available one of Rotation, Unlimited and
    // Crossover is taken. A player on Crossover who moves to a series with Unlimited and Crossover
    // but no Rotation therefore lands on Unlimited, although Crossover exists there. Crossover is
    // also the last resort if the series has none of the three.
    bool const hasRotation = answer_.IsExistFormat(Format::Rotation),
               hasUnlimited = answer_.IsExistFormat(Format::Unlimited),
               hasCrossover = answer_.IsExistFormat(Format::Crossover);
    // Crossover has no fixed button of its own here. It takes the slot for another format, and
    // Invalid stands for no such format.
    _formatChangeUI->UpdateAnotherFormatButton(hasCrossover ? Category::Crossover : Category::Invalid);
    _formatChangeUI->SetEnableFormatButton(Category::Rotation, hasRotation);
    _formatChangeUI->SetEnableFormatButton(Category::Unlimited, hasUnlimited);
    // After a change of series, the chosen format only stays if the series has both standard formats.
    if ((isOtherSeries && !(hasRotation && hasUnlimited)) || !answer_.IsExistFormat(_formatState) ||
        CategoryOf(_formatState) == Category::Invalid)
        _formatState = hasRotation ? Format::Rotation : hasUnlimited ? Format::Unlimited : Format::Crossover;
    // _formatState is already set here, so if this reports the category back, OnClickFormatBtn
    // finds no change and does nothing.
    _formatChangeUI->ChangeFormat(CategoryOf(_formatState));
}
// Pressing the current format, or a category without a row in the table, does nothing.
void DeckIntroduction::OnClickFormatBtn(Category chosen) {
    for (auto const& [format, category] : FORMAT_TO_FORMAT_CATEGORY)
        if (category == chosen && format != _formatState) {
            _formatState = format;
            return UpdateClassTab();
        }
}

// ---- classes
void DeckIntroduction::UpdateClassTab() {
    int first = 0;
    // Counting down leaves the lowest class with decks in first. With decks for classes 3 and 5,
    // it becomes 5 and then 3, and the tab at index 2 is selected.
    for (int classId = ClassCount; classId >= 1; --classId) {
        bool const isThere = answer_.IsExistClass(classId, _formatState);
        _tabList->SetTabToGrayByIndex(classId - 1, !isThere);
        if (isThere) first = classId;
    }
    // Without this, ChangePage would return early when the same class is selected again, and the
    // list would keep the decks of the former format or series. If no class has decks, 0 stays and
    // InitDeckList runs directly to hide the old items.
    _classType = 0;
    if (first)
        _tabList->SelectTabByIndex(first - 1, true);
    else
        InitDeckList();
}
// The name and the note change at once, but the items only follow when their pictures are loaded.
void DeckIntroduction::ChangePage(int classId) {
    if (_classType == classId) return;
    _classType = classId;
    _className->text = ClassCharaPrm::GetNameText(classId);
    ClassCharaPrm::SetClassLabelSetting(*_className, classId);
    ShowAnnotation();
    // Without data for the class's leader, the leader's picture and the background stay as they
    // were.
    if (auto const* const chara = PlayerHoldings::Current().GetCharaPrmByClassId(classId, false)) {
        // The leader's picture follows the skin that the player has set for the class, while the
        // background depends on the class alone.
        auto const leader = "class_" + TwoDigits(chara->skin_id) + "_profile",
                   land = "bg_deck_info_" + TwoDigits(classId);
        classPictures_.Load({GetAssetTypePath(leader, AssetLoadPathType::ClassCharaProfile, false),
                             GetAssetTypePath(land, AssetLoadPathType::Background, false)},
                            [self = Ref(this), leader, land] {
                                if (!self) return;
                                self->_classCharaTexture->mainTexture = GameAssets::Load<engine::Texture>(
                                    GetAssetTypePath(leader, AssetLoadPathType::ClassCharaProfile, true));
                                self->classBackground_->mainTexture = GameAssets::Load<engine::Texture>(
                                    GetAssetTypePath(land, AssetLoadPathType::Background, true));
                            });
    }
    AssetGroup::Names files;
    for (auto const& data : answer_.decks) {
        // This filter has to match the one in InitDeckList. Otherwise an item could ask for a
        // picture that was never loaded.
        if (data.Deck.Format != _formatState || data.Deck.GetDeckClassID() != classId) continue;
        // Decks often share a top card, so a file is requested once even if several items show it.
        auto const file = DeckIntroductionItem::GetBattleLogTexturePath(data.TopCardId, false);
        if (!file.empty() && !std::ranges::count(files, file)) files.push_back(file);
    }
    // Keeps the old pictures loaded until the list has changed.
    topCards_.Load(std::move(files), [self = Ref(this), former = topCards_] {
        if (self) self->InitDeckList();
    });
}
// Shows a note if these decks come from another series.
void DeckIntroduction::ShowAnnotation() {
    // The table can be absent, or can lack the current format. Both cases hide the note.
    auto const& others = answer_.AlternativeFormatAndSeries;
    bool const isOther = others && others->contains(_formatState);
    _labelAnnotation->gameObject().SetActive(isOther);
    if (!isOther) return;
    _labelAnnotation->width = MAX_WIDTH_ANNOTATION_LABEL;
    _labelAnnotation->text = Text("OtherTop_0068", {others->at(_formatState)});
}
void DeckIntroduction::InitDeckList() {
    // Items are reused and only created when there are too few. After a list of 5 decks, a list of
    // 3 refills the first three items and hides the other two, and a later list of 6 creates just
    // one more.
    std::size_t shown = 0;
    for (auto const& data : answer_.decks) {
        if (data.Deck.Format != _formatState || data.Deck.GetDeckClassID() != _classType) continue;
        if (shown == _deckIntroductionItem.size()) {
            auto& item = engine::Instantiate(*_itemOriginal, &_deckListGrid->gameObject());
            _deckIntroductionItem.emplace_back(item);
        }
        auto& item = *_deckIntroductionItem[shown++];
        item.gameObject().SetActive(true);
        item.Initialize(data, [this](auto& chosen) { ShowDeckView(chosen.Deck); });
    }
    for (auto i = shown; i < _deckIntroductionItem.size(); ++i) _deckIntroductionItem[i]->gameObject().SetActive(false);
    // The grid is arranged once it is settled which items are visible, and the scroll view
    // follows, since its range depends on the grid.
    _deckListGrid->Reposition();
    _scrollView->ResetPosition();
    _scrollView->UpdateScrollbars();
}

// ---- viewing a deck
void DeckIntroduction::ShowDeckView(const DeckData& deck) {
    // Copying a deck closes the dialogs, so this one may be gone when the viewer closes.
    auto const back = [dialog = _dialog] {
        if (dialog) dialog->SetDisp(true);
    };
    auto const offer = [](UICardList& cards) { IntroducedDeckTools::Offer(cards, true); };
    // The viewer gets a clone, so nothing it does to the deck reaches answer_. The list is hidden
    // only if the viewer really opened, because otherwise nothing would bring it back.
    if (UICardList::Open(std::make_shared<DeckData>(deck.Clone()),
                         {.onClose = back, .customize = offer, .canShowQRCode = false}))
        _dialog->SetDisp(false);
}
void DeckIntroduction::Fields(engine::Binder& b) {
    b("tabList", _tabList), b("classCharaTexture", _classCharaTexture), b("classBackground", classBackground_);
    b("className", _className);
    b("labelAnnotation", _labelAnnotation), b("formats", formats), b("deckListGrid", _deckListGrid);
    b("scrollView", _scrollView), b.Template("itemOriginal", _itemOriginal);
}
}  // namespace quivel
