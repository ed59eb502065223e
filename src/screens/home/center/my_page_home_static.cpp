/*
 * Passes the calls of home's other parts on to the ring, its touch control and the card details,
 * and keeps no state of its own besides the references. Showing the root object and moving the
 * cards into view are separate steps: Show() does both, SetActive() only the first.
 */
#include "screens/home/center/my_page_home_static.h"

#include "game/ui/ui_manager.h"
#include "screens/home/center/my_page_card_detail.h"
#include "screens/home/center/my_page_center_card.h"
#include "screens/home/center/my_page_chara_menu.h"

namespace quivel {
void MyPageHomeStatic::Fields(engine::Binder& b) {
    b("contentsRoot", _contentsRoot), b("centerCard", _centerCardMove), b("charaMenu", _charaMenu),
        b("cardDetail", _cardDetail);
}
void MyPageHomeStatic::Initialize(MyPageMenu& menu) { _cardDetail->MyPageMenuClass = menu; }

void MyPageHomeStatic::Show() {
    _contentsRoot->SetActive(true);
    StartCardUpAnimation();
}
void MyPageHomeStatic::Hide() { _contentsRoot->SetActive(false); }
void MyPageHomeStatic::SetActive(bool isActive) { _contentsRoot->SetActive(isActive); }
void MyPageHomeStatic::StartCardUpAnimation() { _centerCardMove->MoveInCameraCard(); }

void MyPageHomeStatic::CenterCardCreateStart(std::function<void()> onFinish) {
    _centerCardMove->LoadDeckInfo(std::move(onFinish));
}
// Cards behind another tab count as loaded, because they only load when they are visible.
bool MyPageHomeStatic::CardLoadFinish() const {
    return !_contentsRoot->ActiveInHierarchy() || _centerCardMove->CardLoadFinish();
}
void MyPageHomeStatic::LetHomeOpen() { _centerCardMove->LetScreensChange(); }
bool MyPageHomeStatic::HideCardDetail() { return _cardDetail->HideWindow(); }
void MyPageHomeStatic::ReloadCardCircle() { _centerCardMove->ReloadCardCircle(); }

// Only the evolution button turns grey here. FinishFirstTips() has to follow, or it stays grey.
void MyPageHomeStatic::SetTutorialMode() { UIManager::SetObjectToGrey(_charaMenu->EvolutionButton(), true); }
void MyPageHomeStatic::FinishFirstTips() { UIManager::SetObjectToGrey(_charaMenu->EvolutionButton(), false); }

void MyPageHomeStatic::OnDestroy() {
    // Turning the ring only changes the index in memory; this is where it is written to the
    // preferences. The menu may already be gone when this object is destroyed, hence the check.
    if (_charaMenu) _charaMenu->SaveCenterCardIndex();
}
}  // namespace quivel
