/*
 * Animates a loading display with one endless routine. Start and OnEnable both ask for it,
 * StartAnimation ignores the request while it runs, and OnDisable stops it. Each round computes
 * the progress, writes the comment with its dots, waits, and then adapts the text if
 * IsOpponentWait is set.
 */
#include "loading_base.h"

#include <charconv>

#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_manager.h"

namespace quivel {
// In seconds. The dots repeat after four rounds, so a cycle takes about 0.2 seconds.
constexpr float updateInterval = 0.05f;

static void SetShown(engine::GameObject& object, bool shown) {
    if (object.ActiveSelf() != shown) object.SetActive(shown);
}

// Returns the completed amount, not a fraction; ShowProgress divides it by the maximum. An
// override must use the same unit as that maximum.
float LoadingBase::CalculateProgress() const {
    return Toolbox::ResourcesManager ? float(Toolbox::ResourcesManager->GetLoadingCompleted()) : 0;
}

void LoadingBase::setParLabelActive(bool active) {
    if (ParLabel) SetShown(ParLabel->gameObject(), active);
}

void LoadingBase::Start() {
    // Replaces a comment set earlier, so setLoadingComment has to come after Start if the label
    // exists.
    if (LoadTextLabel) comment = SystemText::Current().Get("System_0001");
    if (ParLabel) ParLabel->text = "0％";
    if (mainObj) {
        mainObj->SetActive(false);
        auto* ui = UIManager::GetInstance();
        if (auto* anchor = mainObj->GetComponent<engine::ScreenAnchor>(); anchor && ui)
            anchor->uiCamera = ui->UIRootLoadingCamera;
    }
    StartAnimation();
}
void LoadingBase::OnEnable() { StartAnimation(); }
void LoadingBase::OnDisable() {
    coroutine.Stop();
    // Cleared so that the next use begins with the normal text.
    IsOpponentWait = false;
}

void LoadingBase::StartAnimation() {
    if (!coroutine.IsDone()) return;
    setParLabelActive(true);
    coroutine = StartRoutine(lodingAnimation());
}

void LoadingBase::ShowProgress() {
    float maximum = loadAssetsMaxNum;
    if (auto* resources = Toolbox::ResourcesManager.Get(); resources && !MaximumValueFixedMode)
        maximum = resources->GetDownloadMaxSize() + float(resources->GetLoadingMax());
    // A maximum of 0, before anything is requested, gives 0 instead of a division by zero. 30 of
    // 120 gives 0.25 and the text "25.0%"; amounts above the maximum stay at 1.
    CurrentProgress = maximum > 0 ? std::min(CalculateProgress() / maximum, 1.0f) : 0;
    if (ParLabel) {
        char text[16];
        auto const end =
            std::to_chars(text, text + sizeof text, CurrentProgress * 100, std::chars_format::fixed, 1).ptr;
        ParLabel->text = std::string(text, end) + "%";
    }
    if (LoadingBar) LoadingBar->SetValue(CurrentProgress);
}

engine::Routine LoadingBase::lodingAnimation() {
    if (mainObj) mainObj->SetActive(false);  // until its position and values are set
    for (;;) {
        ShowProgress();
        auto const& texts = SystemText::Current();
        // Gives the texts one more frame to arrive, but doesn't wait until they do.
        if (texts.TextDictionary.empty()) co_await engine::NextFrame();
        if (isLabelUpdate && LoadTextLabel) LoadTextLabel->text = comment + std::string(std::size_t(loadIndex), '.');
        // Runs through 0 to 3, the number of dots in the next round.
        loadIndex = (loadIndex + 1) % 4;
        co_await engine::RealSeconds(updateInterval);
        // Shown only after the first interval, when progress and text have been filled in.
        if (mainObj && !mainObj->ActiveSelf()) {
            mainObj->SetActive(true);
            if (auto* anchor = mainObj->GetComponent<engine::ScreenAnchor>()) anchor->SetEnabled(true);
        }
        // Sets the comment anew each round, so another comment doesn't last while this flag is
        // set. At full progress the percentage disappears, as only the opponent is awaited.
        if (IsOpponentWait) {
            comment = SystemText::Current().Get(CurrentProgress >= 1 ? "Battle_0408" : "System_0001");
            setParLabelActive(CurrentProgress < 1);
        }
    }
}

// Layouts may lack any of these parts, hence the null checks before each use.
void LoadingBase::Fields(engine::Binder& b) {
    b.Optional("mainObj", mainObj), b.Optional("ParLabel", ParLabel), b.Optional("LoadingBar", LoadingBar);
    b.Optional("LoadTitleLabel", LoadTitleLabel), b.Optional("LoadTextLabel", LoadTextLabel);
}
}  // namespace quivel
