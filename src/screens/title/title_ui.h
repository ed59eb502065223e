// The title screen. A tap signs the player in and runs the steps to the first screen.
#pragma once
#include "engine/ui/controls.h"
#include "game/ui/ui_base.h"
#include "game_setup.h"

namespace quivel {
class DialogBase;

class TitleUI : public UIBase {
public:
    void onFirstStart() override;
    bool IsCovered() const override { return _jpnGuidelineRoot && _jpnGuidelineRoot->ActiveSelf(); }
    void OnClickStartButton();
    void OnClickMenuButton();
    void OnClickTransferButton();
    bool IsEnableClickButton() const;

    // The menu calls these by name.
    void ClearCache();
    void DeleteUserData();
    std::span<const Call> Calls() const override;
    void Fields(engine::Binder&) override;

    struct GuidelineParam {
        float DisplayTime = 0;
        bool IncludeFadeInOut = false, EnableTouch = true;
        float FadeInTime = 0.5f, PanelFadeOutTime = 0.5f, BgFadeOutTime = 0.5f;
    };

private:
    using Self = engine::Ref<TitleUI>;
    void ShowPlayerId();
    void PutUpPicture();
    void PlayMusic();
    bool ShowGuideline();
    static engine::Routine Guideline(Self, GuidelineParam);
    static engine::Routine EndGuideline(Self, GuidelineParam);
    static engine::Routine SignIn(Self, void (TitleUI::*next)());
    void SuggestAccountLink();
    void GoOnWithStart();
    void OpenTransferMenu();
    void ClearCacheCore();
    static engine::Routine StartCleanCache(Self);

    engine::Ref<engine::GameObject> BtnTouchStart, _userIdRoot, _parentTitleView;
    engine::Ref<engine::Label> VersionIDLabel, UserIDLabel, ButtonMenuLabel, ButtonTransferLabel;
    engine::Ref<engine::Button> ButtonMenu, ButtonTransfer;
    engine::Ref<engine::GameObject> _korGuidelineRoot, _jpnGuidelineRoot;
    engine::Ref<engine::Panel> _jpnGuidelineDisplayRootPanel;
    engine::Ref<engine::Sprite> _jpnGuidelineBG;
    float _jpnGuidelineDisplayTime = 3;
    bool _jpnGuidelineIncludeFadeInOut = true;

    engine::Ref<DialogBase> dia;  // an open menu of this screen
    std::unique_ptr<GameSetup> _gameSetup;
    engine::RunningRoutine _fadeInCoroutine;
    bool _isAutoCacheExecution = false;
    bool isStarting_ = false;  // from the tap until the first step
};
}  // namespace quivel
