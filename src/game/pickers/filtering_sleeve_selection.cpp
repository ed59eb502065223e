/*
 * Adds a full-screen view to the picture list. The zoomed picture takes over the texture of the
 * large view each time that changes, and a tap on the large view opens it. While it is open, the
 * back key closes it; the subscription for this ends with the zoom or when the screen is disabled.
 */
#include "game/pickers/filtering_sleeve_selection.h"

#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::Vec3;

static constexpr float ZOOM_DURATION = 0.3f;
static constexpr int SP_TEX_WIDTH = 604, SP_TEX_HEIGHT = 817;

void FilteringSleeveSelection::Initialize() {
    FilteringImageSelection::Initialize();
    _zoomTexture->width = SP_TEX_WIDTH;
    _zoomTexture->height = SP_TEX_HEIGHT;
    _selectedItemTexture->gameObject().NeedComponent<engine::Button>().onClick.Add([this] { OpenZoom(); });
    _zoomPanel->NeedComponent<engine::Button>().onClick.Add([this] { CloseZoom(); });
}
void FilteringSleeveSelection::OpenZoom() {
    // There is nothing to enlarge until the picture of the selected sleeve is loaded.
    if (!_zoomTexture->mainTexture) return;
    UiHost::Get().PlaySe(SeType::SYS_CARD_INFO);
    _zoomPanel->SetActive(true);
    auto& sleeve = _zoomTexture->gameObject();
    engine::tween::Stop(sleeve);
    sleeve.SetLocalScale(Vec3(0));
    sleeve.SetLocalEuler(Vec3(0));
    engine::tween::ScaleTo(sleeve, {.vector = Vec3(1), .time = ZOOM_DURATION, .ease = engine::Ease::OutExpo});
    // The upright picture of 604 x 817 turns onto its side while it grows, so it ends 817 wide and
    // 604 high.
    engine::tween::RotateTo(sleeve, {.vector = Vec3(0, 0, 90), .time = ZOOM_DURATION, .isLocal = true});
    if (auto* const game = GameMgr::GetIns(); game && game->IsReady())
        backKey_.token = game->GetInputMgr().AndroidBackKeyBeforeAction.Follow([this] {
            CloseZoom();
            return true;
        });
}
void FilteringSleeveSelection::CloseZoom() {
    engine::tween::Stop(_zoomTexture->gameObject());
    UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
    _zoomPanel->SetActive(false);
    backKey_.token.Leave();
}
void FilteringSleeveSelection::OnDisable() {
    FilteringImageSelection::OnDisable();
    if (_zoomPanel) _zoomPanel->SetActive(false);
    // Without this the back key would still go to the zoom of a disabled screen.
    backKey_.token.Leave();
}
void FilteringSleeveSelection::SetSelectedDisplay() {
    FilteringImageSelection::SetSelectedDisplay();
    // The base class calls this again when a late picture arrives, so the zoom gets it too.
    _zoomTexture->mainTexture = _selectedItemTexture->mainTexture;
}
void FilteringSleeveSelection::Fields(engine::Binder& b) {
    FilteringImageSelection::Fields(b);
    b("zoomTexture", _zoomTexture), b("zoomPanel", _zoomPanel);
}
}  // namespace quivel
