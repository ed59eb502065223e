// Tips that explain a screen on the first visit, and which of them the player has seen.
#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "game/ui/ui_manager.h"

namespace quivel {
class FirstTips : public engine::Component, public IFirstTips {
public:
    // clang-format off
    enum TipsType {
        Deck, CardCreate, TwoPick, SoroPlay, Battle, Card, VideoSharing, VideoRecordingIosJpn, VideoRecordingIosEng,
        VideoRecordingAndroidEng, ShopCardPack, CardDestruct, Convention, BattleBeforeFormatUser, DeckBeforeFormatUser,
        DeckAfterFormatUser, Colosseum, ColosseumInfo, Challenge, Sealed, GuildNotJoining, GuildJoining,
        SoroPlayOnlydAssist, SpotCardExchange, GachaPointExchange, Quest, AdditionalPuzzle, Competition, Crossover, Bingo,
        NeutralPopularityVote, LeaderPopularityVote, CompetitionVer2, MyRotationDeck, BossRush, Max,
        MyPage = 1001, BattlePathSeason
    };
    // clang-format on
    // ---- stored state; types above Max are always shown and never stored
    static bool IsAllwaysDispaly(int type) { return type > Max; }
    static bool IsUnseen(int type);
    static void SaveFinishFirstTips(int type);
    static void ClearTipsFlag();

    // ---- the window; it has a page for each row of the table "etc/firsttips"
    bool IsFirstTipsOpen(int type) const override { return IsUnseen(type); }
    void CreateTips(const std::vector<int>& types, std::function<void()> onFinish) override;
    void TipsClickCallBack();
    bool IsEnableBackKeyChange = true;

    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    struct Page {
        std::string text, layout, picture;
        bool hasMask = false;
    };
    static std::int64_t Record();
    void ReadPages();
    void ShowPage(std::size_t index);
    engine::Routine CloseLater();
    void End();
    engine::Ref<engine::Picture> m_ImageTex;
    engine::Ref<engine::Label> m_WindowLabel;
    engine::Ref<engine::GameObject> m_NextTextMarkObject, m_MaskObject, touchArea, m_TipsPrefab;
    engine::Ref<engine::AlphaTween> m_TweenAlpha;
    std::vector<int> _tipsTypes;
    std::vector<Page> pages_;
    std::size_t m_PageNo = 0;
    engine::Vec3 textPlace_{0};  // position of the text below a picture
    bool m_DestoryFlg = false, _isResourceLoadFinish = false;
    std::vector<std::string> m_AssetFileList;
    std::function<void()> _onFinish;
};
}  // namespace quivel
