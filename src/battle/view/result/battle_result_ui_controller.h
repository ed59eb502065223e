// The result of a battle: who has won, the leader, class experience, and buttons. It exists from the start of the
// battle, hidden above the table. Class experience is implemented in class_experience.cpp, notices in
// result_notices.cpp, the order of everything in result_sequence.cpp.
#pragma once
#include <array>
#include <map>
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

// Some languages have drawn letters for great moments. If there are any, they are shown, and the text is behind its ribbon.
void ShowDrawnLetters(engine::Sprite&, std::string_view title, engine::Label& text, const engine::Widget& ribbon);

class BattleResultUIController : public engine::Component {  // the layout "Prefab/UI/BattleResult/BattleResultUI"
public:
    template <class T>
    using Ref = engine::Ref<T>;
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&);
    void StartUI(bool win);
    void OnDestroy() override;

    // ---- information from the battle
    void SetSpecialResultTypeText(std::string text) { _resultTypeMsg = std::move(text); }
    // both devices have reported different results; the player can send a report
    void SetBattleFinishConsistency(std::int64_t battleId) {
        IsDraw = true;
        ReportedBattleId = battleId;
    }
    engine::Event<void()> OnResultFinish;

    // ---- steps of the sequence
    engine::Routine ShowSpecialResultInfo();  // explains an unusual end
    // a title that flies in and out when something larger begins or is won
    engine::Routine RunMatch(std::string title);
    void SettingAddClassExpTextAnimation();
    void SetClassLvAndExp();
    void PrepareAchievementLog();
    void ShowButtons();  // also enables the back key
    void FinishResult() {
        IsFinished = true;
        OnResultFinish();
    }

    // ---- buttons: only the first one that leaves counts, and others wait while one is busy
    struct ButtonParts {
        Ref<engine::Button> Button;
        Ref<engine::Label> Label;
    };
    void SetButton(ButtonParts&, std::string_view textId, std::function<void()> act);
    bool Leave();  // false: the screen is already being left

    // ---- the layout
    Ref<engine::Panel> MainPanel;
    Ref<engine::Widget> Bg, TitleWin, TitleLose, TitleDraw, ClassCharObj, ClassInfo;
    Ref<engine::GameObject> TitleCard, ClassCard;  // places for the best card, the champion
    Ref<engine::GameObject> TitleBath;             // after a victory: a fox in a trophy, which holds up the champion
    Ref<engine::GameObject> TitlePrize;            // the champion's place there
    // Light: clouds around a light, at the end behind the leader. Ground: clouds or a lake at the bottom of the screen.
    Ref<engine::Widget> Light, Ground;
    std::array<Ref<engine::Sprite>, 2> Clouds, Sky;
    std::array<Ref<engine::Sprite>, 3> GroundParts;
    Ref<engine::Sprite> ResultTitle, TitleWinLetters;
    Ref<engine::Picture> ArcaneIn, ArcaneOut;  // the light, and paper around it
    Ref<engine::Picture> TitleLeader, TitleHand, ClassChar, ClassLvImg;
    Ref<engine::Label> TitleWinLabel, TitleLoseLabel, TitleDrawLabel, ResultTitleLabel, ClassLvLabel, ClassExpAddLabel,
        ClassExpNextTitle, ClassExpNextLabel;
    Ref<engine::Widget> ResultInfo, TitleMatch;
    Ref<engine::Label> ResultInfoLabel, TitleMatchLabel;
    Ref<quivel::ClassInfoParts> ClassInfoParts;
    Ref<quivel::UIGauge> ClassGaugeBar;
    Ref<engine::GameObject> LeaderLight, ButtonGrid, AnchorBottom, NotificationParent;
    ButtonParts MissionBtnObj, HomeBtnObj, RetryBtnObj, ReportBtnObj;
    std::map<const engine::Component*, engine::Vec3> DefaultPosDict;  // resting positions

    bool IsWin = false, IsDraw = false, IsResultOn = false,
         IsFinished = false;  // everything was shown
    std::optional<std::int64_t> ReportedBattleId;
    int AddClassExp = 0;
    std::string _resultTypeMsg;  // empty: a normal end
    std::shared_ptr<IBattleResultReporter> ResultReporter;
    ShownBattle& Battle() const { return *battle_; }

private:
    void ResultSetupEnd();
    void ShowLeader();
    void ShowChampion();  // implemented in result_cards.cpp
    static engine::Routine GetServerData(Ref<BattleResultUIController>);
    static engine::Routine RunUI(Ref<BattleResultUIController>);
    // ---- class_experience.cpp
    void PrepareClassExp();
    void SetClassExp(int num, bool isLvUpCheck);
    int GetClassLv(int experience) const;
    int GetClassExpNow(int experience) const;
    int NeedOf(int level) const;  // experience needed for the next level; 0: there is none

    ShownBattle* battle_ = nullptr;
    std::shared_ptr<INextSceneSelector> _nextSceneSelector;
    ResultSequence sequence_;
    quivel::AssetGroup pictures_;
    std::shared_ptr<engine::Event<bool()>::Token> backKey_;
    int _beforeClassExp = 0, _classExp = 0, _classLv = 1, _classLvPrev = 1, _selectedClassId = 0;
    bool isLeaving_ = false;
};
}  // namespace battle
