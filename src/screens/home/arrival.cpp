// How home opens: it asks the server for its news, lets the cards in the middle ask for the decks, shows the tab that was
// asked for, and only then itself. Nothing on the way can keep it closed: whatever doesn't come is left out.
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "framework/util/local_log.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/home/home_tasks.h"
#include "screens/home/center/my_page_home_static.h"
#include "screens/home/my_page_item.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/top_bar.h"
#include "screens/shared/common_background.h"

namespace quivel {
using engine::Ref;

// Waits until it is so, but home doesn't stay closed for it.
static engine::Wait Within(double seconds, std::string what, std::function<bool()> done) {
    double const end = engine::World::Get().clock().unscaledTime + seconds;
    return engine::Until([end, what = std::move(what), done = std::move(done)] {
        if (done()) return true;
        if (engine::World::Get().clock().unscaledTime < end) return false;
        engine::LogError("home opens without " + what);
        return true;
    });
}

engine::Routine MyPageMenu::OnMyPageOpen(const ChangeViewSceneParam& param) {
    auto const self = Ref(this);
    std::function<bool()> isTold = [self] { return !self || !self->gameObject().ActiveSelf() || self->isMyPageRequestEnd_; };
    co_await engine::Until(std::move(isTold));
    if (self) self->ChangeMenu(param.MyPageMenuIndex, param.IsCutCardMotion);
}

engine::Routine MyPageMenu::Setup() {
    LocalLog::AddRoomCreateLog("Setup1 ");
    Game().GetDataMgr().PracticePuzzleGroupId = 0;  // the puzzles begin with their first group again
    topBar_->SetBackButtonEnable(true);
    topBar_->SetActiveBattlePoint(false);
    topBar_->NameLabel->text = PlayerStaticData::UserName();
    auto const answered = [self = Ref(this)] {
        if (self) self->isMyPageRequestEnd_ = true;
    };
    AskServer(MyPageTask(), answered, answered);
    co_await engine::Until([this] { return isMyPageRequestEnd_; });
    UpdateCrystalCount();
    UpdateRupyCount();
    ShowPlayer();
    // Early in the tutorial the cards' pictures aren't there.
    bool const hasCards = _homeStatic && Data::Load->data->userTutorial.NeedAllResource();
    if (hasCards) {
        areDecksThere_ = false;
        std::function<void()> const told = [self = Ref(this)] {
            if (self) self->areDecksThere_ = true;
        };
        _homeStatic->CenterCardCreateStart(told);
        co_await engine::Until([this] { return areDecksThere_; });
    }
    co_await engine::Until([this] { return _changeMenuCalled; });
    for (auto& item : _pageItem)
        if (item) item->OnMyPageInfoReceive();
    auto cards = Within(20, "the cards in its middle", [this, hasCards] { return !hasCards || _homeStatic->CardLoadFinish(); });
    co_await std::move(cards);
    co_await CommonBackGround::Wait();
    if (_isFirstLoad) {
        _isFirstLoad = false;
        Game().GetSoundMgr().Stop_Play_BGM(BgmType::HOME);
        Ui().DestroyView(ViewScene::Title);
    }
    LocalLog::AddRoomCreateLog("FadeOpen ");
    Ui().OnReadyViewScene();
}

void MyPageMenu::ShowPlayer() {
    PlayerStaticData::UserEmblemTexture().AttachTexture(
        [picture = topBar_->EmblemTexture](auto texture) {
            if (picture) picture->mainTexture = texture;
        },
        int(PlayerStaticData::EmblemTexSize::M));
    auto& rank = PlayerStaticData::UserRankTexture();
    auto const format = PlayerStaticData::HighRankFormat();
    rank.Format = format;
    rank.LoadTexture();
    rank.AttachTexture(
        [picture = topBar_->RankTexture](auto texture) {
            if (picture) picture->mainTexture = texture;
        },
        int(PlayerStaticData::RankTexSize::S));
    bool const isMaster = PlayerStaticData::IsMasterRank(format);
    topBar_->SetActiveBattlePoint(true);
    topBar_->SetBattlePoint(isMaster ? PlayerStaticData::UserMasterPointHighAllFormat() : PlayerStaticData::UserBattlePointHighFormat(),
                            isMaster);
}
}  // namespace quivel
