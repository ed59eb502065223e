// The brackets of a tournament: one, or two with tabs.
#include "engine/core/templates.h"
#include "framework/assets/resources_manager.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/gathering/bracket/tournament_controller.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

class GatheringTournament : public GatheringCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        Refresh(opened, WhenMoved::GoOn, [this, opened](const GatheringSelf& self) {
            info_ = self.Info;
            _ruleLabel->text = GatheringUtility::RuleText(info_->Rule.BattleParameterInstance);
            _singleRoot->SetActive(false);
            _doubleRoot->SetActive(false);
            auto const task = GatheringTournamentInfoTask();
            AskServer(
                task,
                [self = Ref(*this), answer = &task->answer, opened] {
                    if (!self) return;
                    if (*answer) return self->Setup(*answer, opened);
                    self->SetMessage(Text("Gathering_Tournament_0009"));
                    opened(true);
                },
                [opened] { opened(false); });
        });
    }
    void Fields(engine::Binder& b) override {
        b("tournaments", _tournamentRoot), b("ruleLabel", _ruleLabel), b("singleRoot", _singleRoot),
            b("doubleRoot", _doubleRoot);
        b("winnersButton", _winnersButton), b("losersButton", _losersButton), b("messageRoot", _messageRoot),
            b("messageLabel", _messageLabel);
    }

private:
    enum DoubleTab { Winners, Losers };
    void SetMessage(const std::string& message) {
        _tournamentRoot->SetActive(false);
        _messageRoot->SetActive(true);
        _messageLabel->text = message;
    }
    void Setup(const TournamentPtr& list, const Opened& opened) {
        list_ = list;
        _messageRoot->SetActive(false);
        int const own = info_->CanBattleJoin() ? PlayerStaticData::UserViewerID() : 0;
        now_ = GetCurrentTabAndCell(*list, own);
        if (own && !std::ranges::any_of(now_.cells, [](auto* cell) { return cell; }))
            now_ = GetCurrentTabAndCell(*list, 0);
        _doubleTab = now_.isLosersTab ? Losers : Winners;
        bool const isDouble = list->size() > 1;
        _singleRoot->SetActive(!isDouble);
        _doubleRoot->SetActive(isDouble);
        Follow(*_winnersButton, Winners);
        Follow(*_losersButton, Losers);
        std::vector<std::string> emblems;
        for (auto const& bracket : *list) bracket.CollectResourcePath(emblems);
        std::ranges::sort(emblems);
        emblems.erase(std::unique(emblems.begin(), emblems.end()), emblems.end());
        files_.Load(std::move(emblems), [this, opened] {
            ShowBrackets();
            opened(true);
        });
    }
    void ShowBrackets() {
        for (std::size_t i = 0; i < list_->size(); ++i) {
            auto& object = engine::MakeTemplate("UI/Gathering/Bracket", _tournamentRoot.Get());
            object.SetLayer(_tournamentRoot->layer, true);
            object.SetActive(true);
            auto& bracket = *object.GetComponent<TournamentController>();
            bracket.Setup(list_, (*list_)[i], now_.cells[i], info_);
            if (int(i) == _doubleTab) bracket.MarkOwnCell(now_.cells[i]);
            brackets_.emplace_back(bracket);
        }
        UpdateDoubleTab();
    }
    void Follow(engine::Button& button, DoubleTab tab) {
        button.onClick.Set([this, tab] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            if (std::exchange(_doubleTab, tab) != tab) UpdateDoubleTab();
        });
    }
    void UpdateDoubleTab() {
        auto const look = [this](const Ref<engine::Button>& button, DoubleTab tab, const std::string& side) {
            button->SetNormalSprite("pilltab_02_" + side + (_doubleTab == tab ? "_on" : "_off"));
        };
        look(_winnersButton, Winners, "left");
        look(_losersButton, Losers, "right");
        for (std::size_t i = 0; i < brackets_.size(); ++i) brackets_[i]->SetVisible(int(i) == _doubleTab);
    }
    Ref<engine::GameObject> _tournamentRoot, _singleRoot, _doubleRoot, _messageRoot;
    Ref<engine::Label> _ruleLabel, _messageLabel;
    Ref<engine::Button> _winnersButton, _losersButton;
    int _doubleTab = Winners;
    GatheringPtr info_;
    TournamentPtr list_;
    CurrentCells now_;
    std::vector<Ref<TournamentController>> brackets_;
    AssetGroup files_;
};
const engine::ComponentType& GatheringTournamentType() { return engine::TypeOf<GatheringTournament>(); }
}  // namespace quivel
