// Progress of a download or of loading assets: a percentage, a gauge, and a text with animated dots.
#pragma once
#include "engine/ui/layout.h"
#include "game/ui/ui_base.h"
#include "game/ui/ui_gauge.h"

namespace quivel {
class LoadingBase : public UIBase {
public:
    engine::Ref<engine::GameObject> mainObj;
    engine::Ref<engine::Label> ParLabel, LoadTitleLabel, LoadTextLabel;
    engine::Ref<UIGauge> LoadingBar;

    float CurrentProgress = 0;           // 0 to 1
    bool MaximumValueFixedMode = false;  // progress is relative to loadAssetsMaxNum, not to the current requests
    bool IsOpponentWait = false;         // when everything is loaded, the text says that the opponent is still loading
    void setMaxAssetsNum(bool enable, float num) { MaximumValueFixedMode = enable, loadAssetsMaxNum = num; }
    void setLoadingComment(std::string text) { comment = std::move(text); }
    void setParLabelActive(bool active);
    void closeLoading() { gameObject().Destroy(); }
    virtual void fadeOutLoading() {}
    virtual float CalculateProgress() const;

    void Start() override;
    void OnEnable() override;
    void OnDisable() override;
    void Fields(engine::Binder&) override;

protected:
    float loadAssetsMaxNum = 0;
    std::string comment;
    bool isLabelUpdate = true;  // the text below the gauge is the comment

private:
    engine::Routine lodingAnimation();
    void ShowProgress();
    void StartAnimation();
    engine::RunningRoutine coroutine;
    int loadIndex = 0;
};
}  // namespace quivel
