/*
 * Handles the cards for the tabs that are made of them. Initialize saves each card's place, hands
 * the cards to the animation and loads their pictures. ShowMenu turns the tab into a sub-menu by
 * moving one card and fading the others, and RestoreCardPanelPosition undoes this. Both rely on
 * the saved places, so ShowCardPanels must run while the cards are at rest.
 */
#include "screens/home/tabs/panel_tab.h"

#include "engine/tween/tween.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace tween = engine::tween;

void MyPagePanelItem::Initialize(MyPageMenu& parent) {
    MyPageItem::Initialize(parent);
    ShowCardPanels(_cardPanelList);
    LoadPictures();
}
void MyPagePanelItem::LoadPictures() {
    std::vector<std::string> files;
    for (auto const& panel : _cardPanelList)
        if (auto path = panel->GetResourcePath(false); !path.empty()) files.push_back(std::move(path));
    // Loading may end after the tab is gone, so the callback holds a Ref and checks it.
    pictures_.Load(std::move(files), [self = engine::Ref(*this)] {
        if (!self) return;
        for (auto const& panel : self->_cardPanelList) panel->AttachCardPanelTexture();
    });
}
void MyPagePanelItem::OnMyPageInfoReceive() {
    for (auto const& panel : _cardPanelList) panel->CheckMaintenanceType();
}
void MyPagePanelItem::ShowCardPanels(const std::vector<engine::Ref<MyPageCardPanel>>& panels) {
    for (auto const& panel : panels) panel->SavePosition();
    _cardMove->SetCardPanelList(panels);
}
void MyPagePanelItem::RestoreCardPanelPosition() {
    for (auto const& panel : _cardPanelList) {
        auto& object = panel->gameObject();
        // Stopped first: a slide still running would move the card away again, and a fade could
        // hide it after it is shown.
        tween::Stop(object);
        panel->RestoreSavedPosition();
        object.SetActive(true);
        panel->RestartEffect();
        panel->CheckMaintenanceType();
    }
}

void MyPagePanelItem::FadeOutCardPanel(MyPageCardPanel& panel) {
    panel.StopEffect();
    tween::AlphaTo(panel.gameObject(),
                   {.to = 0, .time = TWEEN_MOVE_TIME, .onComplete = [object = engine::Ref(panel.gameObject())] {
                        if (object) object->SetActive(false);
                    }});
}
void MyPagePanelItem::ShowMenu(MyPageCardPanel& selected, engine::GameObject& menuRoot, std::string_view titleKey) {
    // StopMove comes first, or the animation would go on placing the cards against the tweens
    // below. The selected card then slides from its resting place, not from wherever it was
    // stopped.
    _cardMove->StopMove();
    selected.RestoreSavedPosition();
    TweenMoveTo(selected.gameObject(), CARD_PANEL_LEFT_X);
    for (auto const& panel : _cardPanelList)
        if (&*panel != &selected && panel->gameObject().ActiveSelf()) FadeOutCardPanel(*panel);
    RestoreDefaultPosition(menuRoot);
    AppearAnimationFromRight(menuRoot);
    Parent()->SetTitle(Text(titleKey));
    Parent()->SetDefaultBackButtonHandler();
    Parent()->SetBackButtonEnable();
    IsEnableFooterCurrentMenu = true;
}
void MyPagePanelItem::Fields(engine::Binder& b) { b("cardMove", _cardMove), b("cardPanels", _cardPanelList, 0); }
}  // namespace quivel
