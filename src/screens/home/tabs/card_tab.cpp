/*
 * Runs the tab that leads to the player's decks and to the card collection. Initialize wires the
 * buttons whose handlers stay the same. Show hides the sub-menu, works out which formats are open,
 * puts the cards back and starts their animation. A press on the deck card opens the sub-menu
 * through GoToCardDeck and may then start a guided step, which OnClose ends. GoToCardDeck removes
 * the deck card's handler so that an open menu isn't opened twice, and Show has to set it again.
 */
#include "screens/home/tabs/card_tab.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/deck_groups.h"
#include "game/decks/my_rotation.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "masterdata/cards/card_rules.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/decks/introduced/deck_introduction.h"
#include "screens/home/first_guide.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/first_tips.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
// The param opens the menu by calling GoToCardDeck directly, so this way in skips what
// OnPushDeckButton adds: the wait for moving cards, the spin and the tips.
ChangeViewSceneParam HomePlaces::DeckMenu() { return IntoMenu(MyPageMenu::DECK_INDEX, &MyPageItemCard::GoToCardDeck); }

void MyPageItemCard::Initialize(MyPageMenu& parent) {
    MyPagePanelItem::Initialize(parent);
    // ShowMenu puts the root back to this position before it slides in, so it must be saved before
    // anything moves it.
    SaveDefaultPosition(*_deckEditMenuRoot);
    _cardListButton->Button().onClick.Set([this] { OnPushCardListButton(); });
    auto const opens = [](engine::Button& button, Format format) {
        button.onClick.Set([format] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            ChangeSceneToDeckList(format);
        });
    };
    opens(*_deckRotationButton, Format::Rotation);
    opens(*_deckUnlimitedButton, Format::Unlimited);
    opens(*_deckPreRotationButton, Format::PreRotation);
    opens(*_deckCrossoverButton, Format::Crossover);
    opens(*_deckMyRotationButton, Format::MyRotation);
    _deckIntroductionButton->onClick.Set([] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        DeckIntroduction::Create(DeckIntroduction::LATEST_SERIES_ID, Format::Rotation);
    });
}
void MyPageItemCard::Show(bool skipCardAnimation) {
    MyPagePanelItem::Show(skipCardAnimation);
    _deckEditMenuRoot->SetActive(false);
    SetupDeckMenu();
    // ShowMenu may have faded cards out and moved one to the left, so they are put back before the
    // animation starts.
    RestoreCardPanelPosition();
    StartCardPanelAppearAnimation(skipCardAnimation);
    _deckButton->Button().onClick.Set([this] { OnPushDeckButton(); });
    UIManager::GetInstance()->CheckFirstTips(FirstTips::Card);
}

// Some formats are only available at times.
bool MyPageItemCard::IsEnableSpecialFormat(Format format) {
    // My Rotation has a switch of its own. Another format counts as open if at least one deck
    // group has it.
    if (format == Format::MyRotation) return MyRotationAllInfo::Current().IsMyRotationEnable();
    return std::ranges::any_of(DeckListUtility::DeckGroupDataBase(),
                               [=](auto& group) { return group.DeckFormat == format; });
}
// Available if a special format is open, or if a banner recommends decks.
bool MyPageItemCard::HasDeckIntroduction(bool isSpecialFormatOpen) {
    auto const isAboutDecks = [](auto& banner) { return banner.Click.starts_with("deck_intro_"); };
    return isSpecialFormatOpen || std::ranges::any_of(Data::MyPage->_bannerList, isAboutDecks);
}
void MyPageItemCard::SetupDeckMenu() {
    // While there is a prerelease, its button takes the place of Crossover, My Rotation and the
    // introduction, even if those are open.
    auto const& next = CardRules::Current().prerelease;
    bool const isCrossover = IsEnableSpecialFormat(Format::Crossover),
               isMyRotation = IsEnableSpecialFormat(Format::MyRotation);
    _deckPreRotationButton->gameObject().SetActive(next.has_value());
    _deckCrossoverButton->gameObject().SetActive(!next && isCrossover);
    _deckMyRotationButton->gameObject().SetActive(!next && isMyRotation);
    _deckIntroductionButton->gameObject().SetActive(!next && HasDeckIntroduction(isCrossover || isMyRotation));
    bool const isPreRotation = next && next->isPreRotation;
    // Hidden if a pre-rotation has no end time, as the text below would then show the date for 0.
    // A prerelease that isn't a pre-rotation gets a fixed text without a date.
    _preReleaseTimeLimitLabel->gameObject().SetActive(next && (!isPreRotation || next->endTime));
    _preReleaseTimeLimitLabel->text =
        isPreRotation
            ? Text("MyPage_0048",
                   {ConvertTime::ToLocal(TimeUtil::FromUnixTime(next->endTime), ConvertTime::FORMAT::TIME_DATE_LONG)})
            : Text("MyPage_0070");
    formats->Reposition();
    constexpr float fitting = 4;  // if there are more, they are scaled down
    // With 5 children the scale is 4 / 5 = 0.8, with 3 it stays 1. Counting at least one child
    // avoids a division by zero for an empty grid.
    formats->gameObject().SetLocalScale(
        engine::Vec3(std::min(1.f, fitting / float(std::max<std::size_t>(1, formats->GetChildList().size())))));
}

void MyPageItemCard::OnPushDeckButton() {
    if (IsCardMoving()) return;
    CardAnimation().OnClicked(_deckButton->Index, true);
    GoToCardDeck();
    // New players are led to their decks once.
    bool const isNew = PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::FIRST_TIPS_AFTER_ROTATION_USER_FLAG) != 0;
    // Players without the flag get the tips here. With the flag, LeadToDecks starts the same tips
    // itself, and only while DeckAfterFormatUser is unseen.
    if (!isNew)
        UIManager::GetInstance()->CheckFirstTips(FirstTips::DeckBeforeFormatUser);
    else if (FirstTips::IsUnseen(FirstTips::DeckAfterFormatUser))
        LeadToDecks();
}
// Enables only the decks for Rotation. Leaving the tab ends this step.
void MyPageItemCard::LeadToDecks() {
    FirstGuide::Get()->LeadToDecks(true);
    for (auto const& button : {_deckUnlimitedButton, _deckPreRotationButton, _deckCrossoverButton,
                               _deckMyRotationButton, _deckIntroductionButton})
        UIManager::SetObjectToGrey(button->gameObject(), true);
    // The callback marks the step as done even if the tab is gone by then. Only the guide effect
    // needs the tab, hence the check of self.
    UIBase::Ui().StartFirstTips({FirstTips::DeckBeforeFormatUser}, [self = engine::Ref(this)] {
        FirstTips::SaveFinishFirstTips(FirstTips::DeckAfterFormatUser);
        if (self) FirstGuide::Get()->SetGuideEffect(self->_deckRotationButton->gameObject(), {140, 0, 0}, -38);
    });
}
void MyPageItemCard::OnClose() { FirstGuide::Get()->LeadToDecks(false); }
void MyPageItemCard::GoToCardDeck() {
    _deckButton->Button().onClick.Clear();
    ShowMenu(*_deckButton, *_deckEditMenuRoot, "MyPage_0014");
}
void MyPageItemCard::OnPushCardListButton() {
    if (IsCardMoving()) return;
    CardAnimation().OnClicked(_cardListButton->Index, true);
    UiHost::Get().ChangeViewScene(ViewScene::CardAllList);
}

void MyPageItemCard::Fields(engine::Binder& b) {
    MyPagePanelItem::Fields(b);
    b("deckPanel", _deckButton), b("cards", _cardListButton), b("deckEditMenuRoot", _deckEditMenuRoot),
        b("formats", formats);
    b("decks", _deckRotationButton), b("decksUnlimited", _deckUnlimitedButton),
        b("decksPreRotation", _deckPreRotationButton);
    b("decksMyRotation", _deckMyRotationButton), b("deckIntroduction", _deckIntroductionButton);
    b("decksCrossover", _deckCrossoverButton), b("preReleaseTimeLimitLabel", _preReleaseTimeLimitLabel);
}
}  // namespace quivel
