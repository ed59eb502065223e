#include "screens/home/tabs/card_tab.h"

#include <algorithm>

#include "game/decks/deck_groups.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "masterdata/cards/card_rules.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/first_tips.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
ChangeViewSceneParam HomePlaces::DeckMenu() { return IntoMenu(MyPageMenu::DECK_INDEX, &MyPageItemCard::GoToCardDeck); }

void MyPageItemCard::Initialize(MyPageMenu& parent) {
    MyPagePanelItem::Initialize(parent);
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
}
void MyPageItemCard::Show(bool skipCardAnimation) {
    MyPagePanelItem::Show(skipCardAnimation);
    _deckEditMenuRoot->SetActive(false);
    SetupDeckMenu();
    RestoreCardPanelPosition();
    StartCardPanelAppearAnimation(skipCardAnimation);
    _deckButton->Button().onClick.Set([this] { OnPushDeckButton(); });
    UIManager::GetInstance()->CheckFirstTips(FirstTips::Card);
}

// Some formats are only there for a while.
bool MyPageItemCard::IsEnableSpecialFormat(Format format) {
    return std::ranges::any_of(DeckListUtility::DeckGroupDataBase(),
                               [=](auto& group) { return group.DeckFormat == format; });
}
void MyPageItemCard::SetupDeckMenu() {
    auto const& next = CardRules::Current().prerelease;
    _deckPreRotationButton->gameObject().SetActive(next.has_value());
    _deckCrossoverButton->gameObject().SetActive(!next && IsEnableSpecialFormat(Format::Crossover));
    bool const isPreRotation = next && next->isPreRotation;
    _preReleaseTimeLimitLabel->gameObject().SetActive(next && (!isPreRotation || next->endTime));
    _preReleaseTimeLimitLabel->text =
        isPreRotation
            ? Text("MyPage_0048",
                   {ConvertTime::ToLocal(TimeUtil::FromUnixTime(next->endTime), ConvertTime::FORMAT::TIME_DATE_LONG)})
            : Text("MyPage_0070");
    formats->Reposition();
}

void MyPageItemCard::OnPushDeckButton() {
    if (IsCardMoving()) return;
    CardAnimation().OnClicked(_deckButton->Index, true);
    GoToCardDeck();
    UIManager::GetInstance()->CheckFirstTips(FirstTips::DeckBeforeFormatUser);
}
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
    b("decksCrossover", _deckCrossoverButton), b("preReleaseTimeLimitLabel", _preReleaseTimeLimitLabel);
}
}  // namespace quivel
