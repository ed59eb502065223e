// The result of a battle: who has won, the leader, what his class has learnt, and the ways on. It lies hidden above the
// table from the start. Bodies: battle_result_ui_controller.cpp, the class's gauge class_experience.cpp, notices
// result_notices.cpp; how it all comes in: result_sequence.cpp.
#pragma once
#include <array>
#include <map>
#include <span>
#include <string>
#include <vector>

#include "battle/view/result/result_parts.h"
#include "engine/core/event.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/game_assets.h"
#include "game/sound/se_type.h"

namespace quivel {
class ClassInfoParts;
class NotificatonAnimation;
class UIGauge;
}  // namespace quivel

namespace battle {
class ShownBattle;

class BattleResultUIController : public engine::Component {  // "Prefab/UI/BattleResult/BattleResultUI"
public:
    template <class T>
    using Ref = engine::Ref<T>;
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&);
    void StartUI(bool win);
    void OnDestroy() override;

    // ---- what the battle tells of its end
    void SetSpecialResultTypeText(std::string text) { _resultTypeMsg = std::move(text); }
    void SetBattleFinishConsistency(std::int64_t battleId) {  // both sides told it differently: he may report it
        IsDraw = true;
        ReportedBattleId = battleId;
    }
    engine::Event<void()> OnResultFinish;

    // ---- steps of the sequence
    engine::Routine ShowSpecialResultInfo();      // how it has ended, where that was unusual
    engine::Routine RunMatch(std::string title);  // something larger begins or is won: it flies in and out
    void SettingAddClassExpTextAnimation();
    void SetClassLvAndExp();
    void PrepareAchievementLog();
    using CardPlaces = std::span<const Ref<engine::GameObject>>;
    void LetCardsFly(CardPlaces, float delay);  // out of his hand, but for those that stay in it: result_cards.cpp
    void ShowButtons();                         // and the back key
    void FinishResult() {
        IsFinished = true;
        OnResultFinish();
    }

    // ---- buttons. The first one that leads away counts; others wait while one is busy.
    struct ButtonParts {
        Ref<engine::Button> Button;
        Ref<engine::Label> Label;
    };
    void SetButton(ButtonParts&, std::string_view textId, std::function<void()> act);
    bool Leave();  // false: somebody is leaving already

    // ---- the layout
    Ref<engine::Panel> MainPanel;
    Ref<engine::Widget> Bg, TitleWin, TitleLose, TitleDraw, ArcaneIn, ArcaneOut, ClassCharObj, ClassInfo;
    std::array<Ref<engine::GameObject>, 9> TitleCard;  // places for cards; the last ones are in his hand
    std::array<Ref<engine::GameObject>, 6> ClassCard;
    Ref<engine::Widget> Light, Ground;  // clouds around a light, in the end behind the leader; who looks on below
    std::array<Ref<engine::Sprite>, 2> Clouds;
    std::array<Ref<engine::Sprite>, 3> GroundParts;
    Ref<engine::Sprite> ResultTitle;
    Ref<engine::Picture> TitleLeader, ClassChar, ClassLvImg;
    Ref<engine::Label> TitleWinLabel, TitleLoseLabel, TitleDrawLabel, ResultTitleLabel, ClassLvLabel, ClassExpAddLabel,
        ClassExpNextTitle, ClassExpNextLabel;
    Ref<engine::Widget> ResultInfo, TitleMatch;
    Ref<engine::Label> ResultInfoLabel, TitleMatchLabel;
    Ref<quivel::ClassInfoParts> ClassInfoParts;
    Ref<quivel::UIGauge> ClassGaugeBar;
    Ref<engine::GameObject> LeaderLight, ButtonGrid, AnchorBottom, NotificationParent;
    ButtonParts MissionBtnObj, HomeBtnObj, RetryBtnObj, ReportBtnObj;
    std::map<const engine::Component*, engine::Vec3> DefaultPosDict;  // where the parts rest

    bool IsWin = false, IsDraw = false, IsResultOn = false,
         IsFinished = false;  // all of it was shown
    std::optional<std::int64_t> ReportedBattleId;
    int AddClassExp = 0;
    std::string _resultTypeMsg;  // empty: it has ended as battles do
    std::shared_ptr<IBattleResultReporter> ResultReporter;
    ShownBattle& Battle() const { return *battle_; }

private:
    void ResultSetupEnd();
    void ShowLeader();
    void ShowCards();  // result_cards.cpp
    static engine::Routine GetServerData(Ref<BattleResultUIController>);
    static engine::Routine RunUI(Ref<BattleResultUIController>);
    // class_experience.cpp
    void PrepareClassExp();
    void SetClassExp(int num, bool isLvUpCheck);
    int GetClassLv(int experience) const;
    int GetClassExpNow(int experience) const;
    int NeedOf(int level) const;  // 0: it has no next one

    ShownBattle* battle_ = nullptr;
    std::shared_ptr<INextSceneSelector> _nextSceneSelector;
    ResultSequence sequence_;
    quivel::AssetGroup pictures_;
    std::shared_ptr<engine::Event<bool()>::Token> backKey_;
    int _beforeClassExp = 0, _classExp = 0, _classLv = 1, _classLvPrev = 1, _selectedClassId = 0;
    bool isLeaving_ = false;
};
}  // namespace battle
