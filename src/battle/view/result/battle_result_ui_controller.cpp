/*
 * Takes the result screen from its hidden layout to the buttons that leave it. SetUp stores the
 * battle and the resting positions, so it has to come before StartUI, whose loading callbacks lead
 * to ResultSetupEnd. There the kind of battle decides the reporter, the selector of the next scene
 * and the sequence. A watched battle goes straight to RunUI; another one first passes through
 * GetServerData, which reports the result and prepares the class experience. The server's answer
 * stays in ResultReporter, where later steps read it.
 */
#include "battle/view/result/battle_result_ui_controller.h"

#include "battle/rule_types.h"
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/local_log.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/formats/class_info.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/player/side_leader.h"
#include "game/ui/ui_gauge.h"
#include "game/ui/ui_manager.h"
#include "net/engine/network_host.h"
#include "net/engine/network_manager.h"
#include "net/engine/network_ui.h"
#include "net/requests/account/trace_log.h"

namespace battle {
using engine::Vec3, quivel::AssetLoadPathType, quivel::EffectType, quivel::GameMgr, quivel::SeType, quivel::SystemText;

// One shared object, created by the first call and kept until the program ends.
ResultActions& ResultActions::Get() {
    static ResultActions actions;
    return actions;
}

void BattleResultUIController::Fields(engine::Binder& b) {
    b("MainPanel", MainPanel);
    b("Bg", Bg);
    b("TitleWin", TitleWin);
    b("TitleLose", TitleLose);
    b("TitleDraw", TitleDraw);
    b("Light", Light);
    b("Ground", Ground);
    b("Clouds", Clouds);
    b("Sky", Sky);
    b("GroundParts", GroundParts);
    b("TitleCard", TitleCard);
    b("ClassCard", ClassCard);
    b("LeaderLight", LeaderLight);
    b("TitleLeader", TitleLeader);
    b("TitleHand", TitleHand);
    b("TitleBath", TitleBath);
    b("TitlePrize", TitlePrize);
    b("TitleWinLabel", TitleWinLabel);
    b("TitleWinLetters", TitleWinLetters);
    b("TitleLoseLabel", TitleLoseLabel);
    b("TitleDrawLabel", TitleDrawLabel);
    b("ArcaneIn", ArcaneIn);
    b("ArcaneOut", ArcaneOut);
    b("ResultTitle", ResultTitle);
    b("ResultTitleLabel", ResultTitleLabel);
    b("ClassCharObj", ClassCharObj);
    b("ClassChar", ClassChar);
    b("ClassInfo", ClassInfo);
    b("ClassInfoParts", ClassInfoParts);
    b("ClassLvImg", ClassLvImg);
    b("ClassLvLabel", ClassLvLabel);
    b("ClassExpAddLabel", ClassExpAddLabel);
    b("ClassExpNextTitle", ClassExpNextTitle);
    b("ClassExpNextLabel", ClassExpNextLabel);
    b("ClassGaugeBar", ClassGaugeBar);
    b("ResultInfo", ResultInfo);
    b("ResultInfoLabel", ResultInfoLabel);
    b("TitleMatch", TitleMatch);
    b("TitleMatchLabel", TitleMatchLabel);
    b("ButtonGrid", ButtonGrid);
    b("AnchorBottom", AnchorBottom);
    b("NotificationParent", NotificationParent);
    // Binds a button and its text by one name: "HomeBtn" fills HomeBtnObj.Button, and
    // "HomeBtnLabel" fills HomeBtnObj.Label. The layout has to follow this naming.
    auto const button = [&](const std::string& name, ButtonParts& parts) {
        b(name, parts.Button);
        b(name + "Label", parts.Label);
    };
    button("MissionBtn", MissionBtnObj);
    button("HomeBtn", HomeBtnObj);
    button("RetryBtn", RetryBtnObj);
    button("ReportBtn", ReportBtnObj);
}

void ShowDrawnLetters(engine::Sprite& letters, std::string_view title, engine::Label& text,
                      const engine::Widget& ribbon) {
    letters.spriteName = std::string(title) + "_" + SystemText::Current().RegionCode;
    // Without an atlas or a sprite for this region, the letters' object isn't activated and the
    // plain text keeps its depth in front.
    if (auto const& atlas = letters.atlas; !atlas || !atlas->Find(letters.spriteName)) return;
    letters.gameObject().SetActive(true);
    text.depth = ribbon.depth - 1;
}
void BattleResultUIController::SetUp(ShownBattle& battle) {
    battle_ = &battle;
    // Stored before anything moves these parts. ResultSetupEnd looks up the same three components
    // by pointer to place them outside the screen; a part added there needs an entry here too, or
    // its resting position would count as zero.
    for (engine::Component* part :
         std::initializer_list<engine::Component*>{ClassCharObj.Get(), ResultTitle.Get(), ClassInfo.Get()})
        DefaultPosDict[part] = part->gameObject().LocalPosition();
    auto const text = [](std::string_view id) { return std::string(SystemText::Current().Get(id)); };
    TitleWinLabel->text = text("Battle_Result_Win");
    TitleLoseLabel->text = text("Battle_Result_Lose");
    TitleDrawLabel->text = text("Battle_Result_Draw");
    ShowDrawnLetters(*TitleWinLetters, "victory", *TitleWinLabel, *TitleWin);
    MainPanel->alpha = TitleMatch->alpha = 0;
    // The buttons start hidden, and SetButton shows the ones that are given an action.
    for (auto* parts : {&MissionBtnObj, &HomeBtnObj, &RetryBtnObj, &ReportBtnObj})
        parts->Button->gameObject().SetActive(false);
    gameObject().SetActive(false);
}

// Loads effects, then pictures, and continues with ResultSetupEnd. Missing files are left out, because the result must
// be shown in any case.
void BattleResultUIController::StartUI(bool win) {
    gameObject().SetActive(true);
    // A second call ends here, so the first value of win stays and the result isn't loaded or
    // reported twice.
    if (std::exchange(IsResultOn, true)) return;
    IsWin = win;
    std::vector<std::string> pictures{"Atlas/Results_image", "Gacha/paper_far"};
    if (win) pictures.emplace_back("Images/Results/trophy_bath");
    // Runs beside the loading below, and nothing here waits for it. The trophy is needed just
    // after a victory.
    StartRoutine(engine::LoadPicturesAhead(std::move(pictures)));
    auto const leader = battle_->Leader(true);
    auto const skin = quivel::TwoDigits(leader.SkinId());
    bool const isEvolved = battle_->GetBattle().BattlePlayer->IsSkinEvolved();
    using enum AssetLoadPathType;
    // Two choices give four pictures: a victory with an evolved skin takes ClassCharaEvolveWin, a
    // defeat without one ClassCharaBaseLose.
    auto const type = win ? (isEvolved ? ClassCharaEvolveWin : ClassCharaBaseWin)
                          : (isEvolved ? ClassCharaEvolveLose : ClassCharaBaseLose);
    auto const classId = quivel::TwoDigits(leader.ClassId());
    // The last link of the loading chain. The screen may be gone when loading ends, so both
    // callbacks check their reference before they use it.
    auto const loaded = [self = engine::Ref(*this), type, skin] {
        if (!self) return;
        self->ClassChar->mainTexture = quivel::GameAssets::Load<engine::Texture>(GetAssetTypePath(skin, type, true));
        self->ResultSetupEnd();
    };
    auto const load = [self = engine::Ref(*this), type, skin, classId, loaded] {
        if (!self) return;
        self->pictures_.Load(
            {GetAssetTypePath(skin, type, false), GetAssetTypePath(classId, ClassCharaIconLevel, false)}, loaded);
    };
    // The effects come first, and their callback loads the pictures, whose callback calls
    // ResultSetupEnd. The order matters, because ShowLeader takes its textures from the loaded
    // files.
    ShownBattle::Effects().InitCommonEffect("Json/EffectResultData", {.isBattle = true, .isBattleEffect = true}, load);
}

void BattleResultUIController::ShowLeader() {
    auto const leader = battle_->Leader(true);
    auto const picture = [](const std::string& name, AssetLoadPathType type) {
        return quivel::GameAssets::Load<engine::Texture>(GetAssetTypePath(name, type, true));
    };
    // If the picture for victory or defeat couldn't be loaded, the leader's base picture takes its
    // place. This has to happen before the title below, which may borrow the texture.
    if (!ClassChar->mainTexture)
        ClassChar->mainTexture = picture(std::to_string(leader.SkinId()), AssetLoadPathType::ClassCharaBase);
    auto const drawn = [&](std::string_view part) {
        return engine::LoadResource<engine::Texture>("Images/Results/" + std::string(part) + "_" +
                                                     quivel::TwoDigits(leader.SkinId()));
    };
    auto* const bust = drawn(IsWin ? "title_win" : "title_lose");
    TitleLeader->mainTexture = bust ? bust : ClassChar->mainTexture.Get();
    // A borrowed picture has other proportions than the drawn one, so the width follows from the
    // height: at a height of 600, a picture of 400 by 800 gets a width of 300. A drawn bust keeps
    // the size of the layout.
    if (!bust) TitleLeader->width = TitleLeader->height * ClassChar->width / ClassChar->height;
    TitleHand->mainTexture = drawn("rank_hand");
    ClassInfoParts->InitByCharaPrm(leader.Chara());
    ClassLvImg->mainTexture = picture(quivel::TwoDigits(leader.ClassId()), AssetLoadPathType::ClassCharaIconLevel);
}

void BattleResultUIController::ResultSetupEnd() {
    ShowLeader();
    ShowChampion();
    auto const& kind = KindOf(battle_->SetUp());
    // A kind of battle can have its own rules for a defeat. If it has none, its normal result
    // serves for both outcomes.
    auto const& result = !IsWin && kind.Defeat ? *kind.Defeat : kind.Result;
    ResultReporter = result.reporter();
    // The selector is optional. Without one, ShowButtons does nothing, so neither its buttons nor
    // its back key handling appear.
    if (result.selector) _nextSceneSelector = result.selector(*this);
    sequence_ = result.sequence;
    if (_nextSceneSelector) _nextSceneSelector->Setup(IsWin);

    // Adds the way to the resting position and not to the current one, so calling it again
    // wouldn't move the part further: a part resting at x = 100 with a way of 1200 lands at 1300.
    auto const moveOut = [&](engine::Component& part, Vec3 way) {
        part.gameObject().SetLocalPosition(DefaultPosDict[&part] + way);
    };
    moveOut(*ClassCharObj, {1200, 0, 0});
    moveOut(*ResultTitle, {0, 500, 0});
    moveOut(*ClassInfo, {-2000, 0, 0});
    for (auto* ring : {&ArcaneIn, &ArcaneOut}) {
        (*ring)->gameObject().SetLocalScale(Vec3(0.01f));
        (*ring)->alpha = 0;
    }
    ClassExpAddLabel->alpha = ResultInfo->alpha = ResultInfoLabel->alpha = TitleLeader->alpha = 0;
    ClassExpNextTitle->text = SystemText::Current().Get("Battle_0205");
    // A watched battle isn't reported from here, so it has no rewards to wait for, and AddClassExp
    // isn't set on this path.
    if (battle_->GetBattle().IsWatchBattle)
        StartRoutine(RunUI(engine::Ref(*this)));
    else
        StartRoutine(GetServerData(engine::Ref(*this)));
}

// Reports the result to the server and waits for the rewards.
engine::Routine BattleResultUIController::GetServerData(Ref<BattleResultUIController> self) {
    quivel::LocalLog::AccumulateLastTraceLog("GetServerData ");
    // Shared, because the callback of the log may come after this routine has ended. The result is
    // reported once the log's callback has run.
    auto const isLogSent = std::make_shared<bool>(false);
    quivel::SendClientInfoTraceLog([isLogSent] { *isLogSent = true; });
    auto const sent = engine::Until([isLogSent] { return *isLogSent; });
    co_await sent;
    self->ResultReporter->Report(self->IsWin);
    co_await engine::Until([self] { return self->ResultReporter->IsEnd(); });
    quivel::LocalLog::AccumulateLastTraceLog("GetServerData ReporterEnd");
    auto const* finish = self->ResultReporter->Data();
    // If the server hasn't received the result, the file is kept and the next start reports it.
    if (finish || self->ResultReporter->IsAccepted()) quivel::INetworkHost::Current().DeleteRecoveryFile();
    // Without an answer there are no rewards to show. The player gets the error dialog, and the
    // routine ends before RunUI.
    if (!finish) {
        auto const text = [](std::string_view id) { return SystemText::Current().Get(id); };
        if (auto* ui = quivel::NetworkManager::UI())
            ui->OpenGoToTitleErrorPopUp(text("ErrorHeader_3502"), text("Error_3502"), "");
        co_return;
    }
    // PrepareClassExp reads this value to work out where the count starts, so it has to be set
    // first.
    self->AddClassExp = finish->get_class_chara_experience;
    self->PrepareClassExp();
    co_await RunUI(self);
}

void BattleResultUIController::ShowButtons() {
    if (!_nextSceneSelector) return;
    _nextSceneSelector->Show();
    // While a dialog or the loading screen is open, or if there is no UI manager, the handler
    // returns false without asking the selector, so the key can't leave the result from behind
    // them.
    auto token = GameMgr::GetIns()->GetInputMgr().AndroidBackKeyBeforeAction.Follow([this] {
        auto* ui = quivel::UIManager::GetInstance();
        if (!ui || ui->IsNowOpenActiveDialog() || ui->isOpenLoading()) return false;
        return _nextSceneSelector->AndroidBackKeyEvent();
    });
    // The handler uses this object, so its token is kept here and OnDestroy lets go of it.
    backKey_ = std::make_shared<engine::Event<bool()>::Token>(std::move(token));
}
void BattleResultUIController::SetButton(ButtonParts& parts, std::string_view textId, std::function<void()> act) {
    parts.Label->text = SystemText::Current().Get(textId);
    parts.Button->gameObject().SetActive(true);
    parts.Button->onClick.Set(std::move(act));
}
// The first call gets true and later ones false. An action that leaves the screen should ask this
// first and stop on false, so two quick taps can't start two scene changes.
bool BattleResultUIController::Leave() { return !std::exchange(isLeaving_, true); }

void BattleResultUIController::OnDestroy() {
    backKey_ = nullptr;
    // If StartUI didn't run, no result was shown, and there are no background effects to stop.
    if (!IsResultOn) return;
    if (auto* game = GameMgr::GetIns())
        for (auto const type :
             {EffectType::CMN_RESULT_BACK_1, EffectType::CMN_RESULT_BACK_2, EffectType::CMN_RESULT_BACK_3})
            game->GetEffectMgr().Stop(type);
}
}  // namespace battle
