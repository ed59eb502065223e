// Home's second tab: single-player modes.
#pragma once
#include "screens/home/tabs/panel_tab.h"

namespace quivel {
class MyPageItemSoroPlay final : public MyPagePanelItem {
public:
    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void OnMyPageInfoReceive() override;
    // Public because HomePlaces::PracticeTypeSelect hands it to the change of scene. It does
    // nothing while the guide leads to the story.
    void ShowPracticeTypeSelect();
    void Fields(engine::Binder&) override;

private:
    void SetCardPanelAnimation();
    void ShowNews();
    void OnPushMainStory();
    // Show calls this on a first visit, unless the story is under maintenance.
    void ShowFirstTips();
    void OnPushQuest();
    void OnPushPractive();
    // The quest panel is active only while quests are open.
    engine::Ref<MyPageCardPanel> _storyCardPanel, _practiceCardPanel, _questCardPanel;
    engine::Ref<engine::GameObject> _practiceTypeSelectRoot;
    engine::Ref<engine::Button> _practiceBattleButton, _practiceBattlePazzle;
    engine::Ref<engine::Label> _practiceTypePuzzleLabel, _questBandLabel, _questEndTimeLabel;
    engine::Ref<engine::GameObject> _appealBadge, _practiceBadge, _puzzleBadge, _questExtraIcon, _questEndTimeRoot;
    // Not bound in Fields; only SetMaintenanceVisible receives it.
    engine::Ref<CardPanelMaintenancePlate> _puzzleMaintenancePlate;
};
}  // namespace quivel
