// The colosseum's large card at home: the current round and its remaining time, which counts down.
#include "framework/assets/asset_paths.h"
#include "net/engine/network_manager.h"
#include "net/requests/arena/colosseum_tasks.h"
#include "screens/arena/colosseum/colosseum_texts.h"
#include "screens/home/footer.h"
#include "screens/home/tabs/card_panel.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
// Update checks the data every frame but redraws only when the minute or the free entry changes.
// Show does the drawing, both for Update and for the server's answer. What was last drawn is kept
// in minute_ and isFreeShown_.
class ColosseumCardPanel : public MyPageCardPanel {
public:
    std::string GetResourcePath(bool isFetch) const override {
        return Now().IsSpecialMode
                   ? GetAssetTypePath("menu_arena_colosseum_special", AssetLoadPathType::UiDownLoad, isFetch)
                   : MyPageCardPanel::GetResourcePath(isFetch);
    }
    // The base runs its own check first. Then the round's labels are hidden outside the
    // colosseum's period and during its maintenance.
    void CheckMaintenanceType() override {
        MyPageCardPanel::CheckMaintenanceType();
        _infoRoot->SetActive(Now().IsColosseumPeriod && !Data::IsMaintenance(NetworkDefine::COLOSSEUM));
    }
    // No present time falls into minute 0, so the next Update redraws the card whenever it's
    // enabled again.
    void OnEnable() override { minute_ = 0; }
    void Update() override {
        auto const& now = Now();
        if (!now.IsColosseumPeriod || !now.Remaining) return;
        // Whole minutes: 1700000039 gives 28333333 and one second later 28333334, so the text
        // changes at the full minute.
        auto const minute = std::int64_t(now.Remaining->NowUnixTime()) / 60;
        // The exchange stands first so that minute_ is renewed on every pass. The second test
        // catches a free entry that begins or ends within the same minute.
        if (std::exchange(minute_, minute) == minute && isFreeShown_ == now.IsFreeEntry) return;
        // Drawn before the request below, so the card shows 0 minutes while the answer is under
        // way. In the final's running round no request follows.
        Show(now);
        // If the server still names the old round, this asks again a minute later.
        if (now.Remaining->Second() <= 0 && !(now.StageNo == Stage::FinalStage && now.IsRoundPeriod))
            StartRoutine(NetworkManager::Connect(ColosseumEntryInfoTask(), [self = engine::Ref(*this)](auto) {
                // The card may be gone when the answer comes. Now() is read again, to draw the new
                // data.
                if (self) self->Show(Now());
            }));
    }
    void Fields(engine::Binder& b) override {
        MyPageCardPanel::Fields(b);
        b("infoRoot", _infoRoot), b("infoTitle", _infoTitleLabel), b("infoNextRound", _infoNextRoundLabel);
        b("titleLabel", title_), b("infoTime", _infoTimeLabel), b("eventName", _nameLabel),
            b("freeEntryIcon", _freeEntryIcon), b("line", _panelLineSprite);
    }

private:
    using Stage = ArenaColosseum::eStageNo;
    static const ArenaColosseum& Now() { return Data::ArenaData->ColosseumData; }
    void SetUILabelParam(bool isSpecial) {
        using enum ColorCode::eColorCodeId;
        auto const colorOf = [](ColorCode::eColorCodeId id) {
            auto const [r, g, b, a] = ColorCode::Get(id);
            return engine::Color{r, g, b, a};
        };
        title_->gradient = true;
        title_->gradientTop = colorOf(isSpecial ? CARD_PANEL_GP_SP_TITLE_GRAD_TOP : CARD_PANEL_GP_TITLE_GRAD_TOP);
        title_->gradientBottom =
            colorOf(isSpecial ? CARD_PANEL_GP_SP_TITLE_GRAD_BOTTOM : CARD_PANEL_GP_TITLE_GRAD_BOTTOM);
        title_->effectColor = colorOf(isSpecial ? CARD_PANEL_GP_SP_TITLE_OUTLINE : CARD_PANEL_GP_TITLE_OUTLINE);
        _panelLineSprite->color =
            colorOf(isSpecial ? CARD_PANEL_GP_SP_LINE_SPRITE_COLOR : CARD_PANEL_GP_LINE_SPRITE_COLOR);
        // Outside special mode this outline is left as it is, unlike the colors above, which are
        // set in both modes.
        if (isSpecial) _infoTitleLabel->effectColor = colorOf(CARD_PANEL_GP_SP_ROUND_INFO_OUTLINE);
    }
    // Tests the period again, because the server's answer calls this without the test in Update.
    void Show(const ArenaColosseum& now) {
        if (!now.IsColosseumPeriod || !now.Remaining) return;
        SetUILabelParam(now.IsSpecialMode);
        auto const stage = ColosseumTexts::StageName(now.StageNo);
        _nameLabel->ShowPlain(now.Name);
        // Remembered for the comparison in Update. Without it, a free entry would cause a redraw
        // in every frame.
        isFreeShown_ = now.IsFreeEntry;
        _freeEntryIcon->SetActive(now.IsRoundPeriod && now.IsFreeEntry);
        // Picks the text by the size of the remaining time. At zero or below, it uses the minutes
        // text with 0, so that no negative time appears.
        auto const left = [&](const char* minutes, const char* hours, const char* days) {
            return now.Remaining->Second() > 0 ? now.Remaining->GetShowText(minutes, hours, days) : Text(minutes, {0});
        };
        // During a round the stage's name stands in the title. Between rounds it moves to the
        // second label, and the title depends on whether the first stage is still to come.
        if (now.IsRoundPeriod) {
            _infoTitleLabel->text = Text("Colosseum_0062", {stage});
            _infoNextRoundLabel->text = Text("Colosseum_0043");
            _infoTimeLabel->text = left("Colosseum_0058", "Colosseum_0057", "Colosseum_0044");
        } else {
            _infoTitleLabel->text = Text(now.StageNo == Stage::Stage1 ? "Colosseum_0041" : "Colosseum_0045");
            _infoNextRoundLabel->text = Text("Colosseum_0042", {stage});
            _infoTimeLabel->text = left("Colosseum_0061", "Colosseum_0060", "Colosseum_0059");
        }
        // The cast gives null for no footer or one of another type, and the badges are then
        // skipped.
        if (auto* const footer = dynamic_cast<Footer*>(UIManager::GetInstance()->Footer())) footer->UpdateBadges();
    }
    engine::Ref<engine::GameObject> _infoRoot, _freeEntryIcon;
    engine::Ref<engine::Label> _infoTitleLabel, _infoNextRoundLabel, _infoTimeLabel, _nameLabel, title_;
    engine::Ref<engine::Sprite> _panelLineSprite;
    std::int64_t minute_ = 0;  // the minute last shown
    bool isFreeShown_ = false;
};
}  // namespace
const engine::ComponentType& ColosseumCardPanelType() { return engine::TypeOf<ColosseumCardPanel>(); }
}  // namespace quivel
