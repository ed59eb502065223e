// Battles against others: home's tab for them, and the screen on which the player waits for an opponent. He may give up
// until one is found; then the battle loads.
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "framework/data/numbers.h"
#include "game/formats/class_info.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/matching/matching.h"
#include "screens/home/my_page_item.h"
#include "screens/matching/free_match.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
class MyPageItemBattle : public MyPageItem {
public:
    void Initialize(MyPageMenu& parent) override {
        MyPageItem::Initialize(parent);
        freeMatch_->onClick.Set([] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            ChooseDeckForFreeMatch();
        });
    }
    void Fields(engine::Binder& b) override { b("freeMatch", freeMatch_); }

private:
    engine::Ref<engine::Button> freeMatch_;
};

class RankMatchUI : public UIBase {
public:
    void Fields(engine::Binder& b) override {
        b("CancelButton", CancelButton), b("MatchLabel", MatchLabel), b("TitleLabel", TitleLabel);
        b("CharacterTex", CharacterTex), b("classInfo", _classInfoParts);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        UIBase::onFirstStart();
        TitleLabel->text = Text("Battle_0001");
        MatchLabel->text = Text("Battle_0408");
        CancelButton->onClick.Set([this] {
            Ui().PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
            if (_matchingInstance) _matchingInstance->QuitMatching(true);
        });
    }
    void onOpen() override {
        UIBase::onOpen();
        CancelButton->gameObject().SetActive(false);
        MatchLabel->gameObject().SetActive(false);
        auto const leader = SideLeader(Data().Next.Player);
        _classInfoParts->InitByCharaPrm(leader.Chara());
        auto const name = std::to_string(leader.SkinId());
        files_.Load({GetAssetTypePath(name, AssetLoadPathType::ClassCharaBase, false)},
                    [self = engine::Ref(this), name] {
                        if (!self) return;
                        auto const picture = GetAssetTypePath(name, AssetLoadPathType::ClassCharaBase, true);
                        self->CharacterTex->mainTexture = GameAssets::Load<engine::Texture>(picture);
                        Ui().OnReadyViewScene(true, [self] {
                            if (self) self->StartMatching();
                        });
                    });
    }
    void onClose() override {
        UIBase::onClose();
        files_.Release();
        Ui().LoadingViews().CloseInSceneMatching();
    }
    void Update() override {
        bool const isFound = _matchingInstance && _matchingInstance->GetMatchingDataReady();
        CancelButton->gameObject().SetActive(_matchingInstance && !isFound);
        MatchLabel->gameObject().SetActive(isFound);
    }

private:
    static DataMgr& Data() { return GameMgr::GetIns()->GetDataMgr(); }
    void StartMatching() {
        Ui().LoadingViews().CreateInSceneMatching(true, true);
        _matchingInstance = Matching::Begin(Data().Next.Kind, Data().GetSelectDeckId());
    }
    engine::Ref<engine::Button> CancelButton;
    engine::Ref<engine::Label> MatchLabel, TitleLabel;
    engine::Ref<engine::Picture> CharacterTex;
    engine::Ref<ClassInfoParts> _classInfoParts;
    engine::Ref<Matching> _matchingInstance;
    AssetGroup files_;
};
}  // namespace
ScreenRows MatchingRows() {
    using engine::TypeOf;
    return {.components = {{"MyPageItemBattle", &TypeOf<MyPageItemBattle>()}},
            .templates = {{"UI/MyPage/Battle", &TypeOf<MyPageItemBattle>()}, {"UI/RankMatch", &TypeOf<RankMatchUI>()}}};
}
}  // namespace quivel
