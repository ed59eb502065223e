// A side's points and counts. Bodies: status_panel.cpp.
#pragma once
#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class BattlePlayerBase;
class ShownBattle;

class IStatusPanelControl {  // these bodies show nothing
public:
    virtual ~IStatusPanelControl() = default;
    static IStatusPanelControl& Null();
    virtual void SetUp(ShownBattle&) {}
    virtual void ShowStatus() {}
    virtual void ShowPpEp(bool /*isNotEPMax3*/) {}
    virtual void HideUI() {}
    virtual void SetDeck(int) {}
    virtual void SetGrave(int) {}
    virtual void SetHandCount(int) {}
    virtual void SetPp(int /*num*/, int /*max*/) {}
    virtual void SetEp(int /*num*/, int /*max*/, int /*turnsToWait*/) {}
    virtual void HideStatusPanelAlways() {}
};

// The layouts "Prefab/UI/StatusPanelP" and "StatusPanelE".
class StatusPanelControl : public engine::Component, public IStatusPanelControl {
public:
    void Fields(engine::Binder&) override;
    void ShowStatus() override { gameObject().SetActive(true); }
    void HideUI() override { gameObject().SetActive(false); }
    void HideStatusPanelAlways() override { HideUI(); }
    void SetDeck(int) override;
    void SetGrave(int) override;
    void SetHandCount(int) override;
    void SetPp(int num, int max) override;
    void SetEp(int num, int max, int turnsToWait) override;

private:
    using Label = engine::Ref<engine::Label>;
    Label DeckLabel, GraveLabel, HandCountLabel, PPLabel, PPMaxLabel, EpLabel;
};
}  // namespace battle
