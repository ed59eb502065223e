#include "screens/arena/entry/arena_ui_base.h"

#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
std::string ArenaUIBase::Ground(bool isFetch) const {
    return GetAssetTypePath(std::string(GroundName()), AssetLoadPathType::Background, isFetch);
}

ChangeViewSceneParam ArenaUIBase::WayBack() const { return HomePlaces::Challenge(); }
void ArenaUIBase::onFirstStart() {
    Ui().CreateTopBar(gameObject(), Text(titleId_), ViewScene::MyPage, false, WayBack());
    UIBase::onFirstStart();
}
void ArenaUIBase::onClose() {
    AnsweredScreen::onClose();
    if (lobby_) lobby_->gameObject().Destroy();
    if (draft_) draft_->gameObject().Destroy();
}
void ArenaUIBase::AddFiles(Names& files) { files.push_back(Ground(false)); }
void ArenaUIBase::Show() {
    ground_->mainTexture = GameAssets::Load<engine::Texture>(Ground(true));
    ShowRun();
}
void ArenaUIBase::GiveUp() { Ui().ChangeViewScene(ViewScene::MyPage, WayBack()); }
ArenaCommonLobby& ArenaUIBase::ShowLobby(ArenaCommonLobbyInitParam run) {
    if (lobby_) lobby_->gameObject().Destroy();
    lobby_ = ArenaCommonLobby::Make(gameObject());
    lobby_->Init(std::move(run));
    return *lobby_;
}
}  // namespace quivel
