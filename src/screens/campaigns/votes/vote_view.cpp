// The screen of both votes: the player chooses from pages of candidates, and later sees their own vote.
#include "engine/tween/tween.h"
#include "engine/ui/events.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/panels/reward_base.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/drumroll_scroll.h"
#include "game/widgets/page_flick.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/campaigns/event_over.h"
#include "screens/campaigns/votes/vote_cards.h"
#include "screens/campaigns/votes/vote_slots.h"
#include "screens/cards/card_detail.h"
#include "screens/other/web_pages.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/achieved_notices.h"

namespace quivel::PopularityVote {
using engine::Ref;
namespace tween = engine::tween;

namespace {
// The Ref becomes empty when the dialog is destroyed, which ends the wait. A null dialog ends it
// at once.
auto Closed(DialogBase* dialog) {
    return engine::Until([dialog = Ref(dialog)] { return !dialog; });
}

// Serves both votes: isNeutral_ selects the one with ranks, otherwise there is one place for each
// class. While the player chooses, slots_ holds the chosen cards, and section_ and currentPage_
// say which candidates items_ shows. Changes of page or choice end in Redraw, which brings the
// marks and the OK button in line with slots_.
class RootView : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("isNeutral", isNeutral_), b("periodLabel", _periodLabel), b("detailButton", _detailButton);
        b("beforeView", beforeView_), b("afterView", afterView_), b("okButton", _okButton);
        b("previousPageButton", _previousPageButton), b("nextPageButton", _nextPageButton), b("page", _page);
        b("itemGrid", _itemGrid), b("paginationDotsRoot", _paginationDotsRoot), b("maxItemNum", _maxItemNum);
        b.Template("itemTemplate", _itemTemplate), b.Template("paginationDot", dot_);
        // A layout has either a drumroll or a slot grid with its template. MakeCells takes the
        // drumroll if there is one.
        b.Optional("drumroll", _drumroll), b.Optional("slotGrid", _slotGrid), b.Template("slotTemplate", _slotTemplate);
    }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text(Kind().header), ViewScene::MyPage);
        _detailButton->onClick.Set([this] { OpenAnnouncement(); });
        _okButton->onClick.Set([this] { Confirm(); });
        for (auto const& [button, by] : {std::pair(_previousPageButton, -1), std::pair(_nextPageButton, 1)}) {
            button->onClick.Set([this, by = by] { ChangePage(by); });
            // A press notes the direction and its time for Update, and the release sets the
            // direction back to 0.
            engine::EventListener::Get(button->gameObject())
                .onPress.Add([this, by = by](engine::GameObject&, bool isHeld) {
                    held_ = isHeld ? by : 0;
                    heldSince_ = TimeUtil::Uptime();
                });
        }
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        // An arrow may still be held when the screen closes, and its release might not arrive.
        // Without the reset, Update could go on turning pages.
        held_ = 0;
        // Unloads each sheet that PlayVoice has loaded. The list must be emptied too, or the next
        // tap would play from a sheet that is no longer loaded.
        for (auto const& sheet : voices_) Game().GetSoundMgr().UnloadVoice(sheet);
        voices_.clear();
    }
    // While the player holds an arrow, the pages keep turning.
    void Update() override {
        constexpr double SoonAfter = 0.4;
        // After 0.4 seconds this asks for a page on every frame, but ChangePage refuses while a
        // turn is running. The pace is therefore that of the animation, about 0.05 + 0.3 = 0.35
        // seconds a page.
        if (held_ && TimeUtil::Uptime() - heldSince_ > SoonAfter) ChangePage(held_);
    }

private:
    using Change = VoteSlotInfoManager::Change;
    const VoteKind& Kind() const { return KindOf(isNeutral_); }
    const SceneInfo& Vote() const { return info_->answer; }
    ViewScene Scene() const { return isNeutral_ ? ViewScene::NeutralPopularityVote : ViewScene::LeaderPopularityVote; }
    // The task is kept in info_, because Vote() reads its answer from there. Vote() must not be
    // used before Ask has run.
    std::vector<TaskPtr> Ask() override { return {info_ = isNeutral_ ? NeutralInfoTask() : LeaderInfoTask()}; }
    void AddFiles(Names& files) override { PopularityVote::AddFiles(Kind(), Vote(), files); }

    void Show() override {
        auto const& vote = Vote();
        _periodLabel->text = PlayerStaticData::UserTime.GetNowTime() < vote.EndTime
                                 ? Text("PopularityVote_Period",
                                        {ConvertTime::ToLocal(vote.EndTime, ConvertTime::FORMAT::TIME_DATE_LONG)})
                                 : Text("PopularityVote_Over");
        bool const hasVoted = Vote().IsCompleteVote;
        beforeView_->SetActive(!hasVoted);
        afterView_->SetActive(hasVoted);
        if (hasVoted) {
            // Results from an earlier Show are removed first, or the new ones would be put on top
            // of them.
            for (auto* const old : afterView_->Children()) old->Destroy();
            PutInto(*afterView_, Results(Vote().Voted, VoteResults::Ground::Large));
        } else {
            // Section() reads the candidates at index 0 and ChangeSection(0) reads the first
            // place, so both must exist before the cells are made.
            if (Vote().Candidates.empty() || Vote().VoteCardNum < 1)
                throw std::runtime_error("nobody can be voted for");
            // The order matters: ChangeSection ends in Redraw, which needs the places and one cell
            // for each of them.
            slots_ = VoteSlotInfoManager(Vote(), isNeutral_);
            MakeCells();
            ChangeSection(0);
        }
        // What is stored is the id of the campaign whose tips were seen, so the tips come again
        // with the next campaign. The callback copies the id and so doesn't need this screen to be
        // still there.
        if (PlayerPrefsWrapper::GetValue(Kind().tipsSeen) != Vote().CampaignId)
            Ui().StartFirstTips({Kind().tips}, [&kind = Kind(), id = Vote().CampaignId] {
                PlayerPrefsWrapper::SetValue(kind.tipsSeen, id);
            });
    }
    static void PutInto(engine::GameObject& parent, VoteResults& results) {
        results.gameObject().SetParent(&parent, false);
        results.gameObject().SetLayer(parent.layer, true);
    }
    VoteResults& Results(const std::vector<Choice>& choices, VoteResults::Ground ground) const {
        return VoteResults::Make(Kind(), choices, Vote().IsDisplayPremiumCard, ground,
                                 [this](int card) { OpenCard(card); });
    }
    void OpenCard(int cardId) const {
        CardDetailUI::Open({.cardIds = {cardId}, .cardId = cardId, .IsPopularityVote = true});
    }
    void OpenAnnouncement() {
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        if (auto const id = Vote().AnnounceId) return WebViewHelper::OpenAnnounceWebView(std::to_string(*id));
        Ui().OpenDialog(
            {.size = DialogSize::M, .title = Text("PopularityVote_Notice"), .text = Text("PopularityVote_NoNotice")});
    }

    // ---- places
    void MakeCells() {
        // The lists are emptied before new cells are added. Old cells are hidden as well as
        // destroyed, so they can't be seen next to the new ones while their removal is pending.
        for (auto* const list : {&items_, &slotCells_})
            for (auto const& cell : std::exchange(*list, {}))
                if (cell) cell->gameObject().SetActive(false), cell->gameObject().Destroy();
        // These cells are made once and refilled for each page. The handlers therefore ask the
        // cell for its card at the time of the tap instead of keeping a card.
        for (int i = 0; i < _maxItemNum; ++i) {
            auto& cell = *items_.emplace_back(Cell(_itemGrid->gameObject(), *_itemTemplate, "candidate", i));
            cell.onCardTapped = [this](int card) { OpenCard(card); };
            cell.button->onClick.Set([this, &cell] { Choose(cell.LinkedCardInfo()); });
            if (cell.voicePlayButton)
                cell.voicePlayButton->onClick.Set([this, &cell] { PlayVoice(cell.LinkedCardInfo()); });
        }
        _itemGrid->Reposition();
        int const count = Vote().VoteCardNum;
        if (_drumroll) {
            // The cells must be added in the order of the places, because Redraw matches
            // slotCells_ and slots_ by index.
            auto const fill = [this](int, engine::GameObject& item) {
                slotCells_.emplace_back(item.NeedComponent<VoteCell>());
            };
            // Scrolling to a place also selects its section, so the candidates below belong to the
            // place in the middle of the player's attention.
            _drumroll->Show(count, fill, 0, [this](int slot) { ChangeSection(slot); });
        } else {
            for (int i = 0; i < count; ++i) {
                auto& cell = *slotCells_.emplace_back(Cell(_slotGrid->gameObject(), *_slotTemplate, "slot", i));
                cell.button->onClick.Set([this, &cell] { GoTo(cell.LinkedCardInfo()); });
            }
            _slotGrid->Reposition();
        }
    }
    static Ref<VoteCell> Cell(engine::GameObject& parent, const engine::GameObject& original, const char* name,
                              int number) {
        auto& object = engine::AddChild(parent, original);
        object.SetActive(true);
        auto& cell = object.NeedComponent<VoteCell>();
        cell.button->gameObject().name = name + std::to_string(number);
        return cell;
    }
    void Redraw() {
        auto const& slots = slots_.SlotInfos();
        auto const focus = slots_.FocusedSlotIndex();
        for (std::size_t i = 0; i < slots.size(); ++i) {
            // The last argument is the rank, counted from 1, or the id of the class in the vote
            // without ranks.
            slotCells_[i]->Show(Kind(), slots[i].Card, isNeutral_ ? int(i) + 1 : slots[i].ClassId);
            // If all ranks are taken, focus is nullopt, which equals no index, so no place is
            // marked.
            slotCells_[i]->Mark(isNeutral_ && focus == int(i));
        }
        for (auto const& item : items_) {
            // A cell without a card must not be looked up, because FindSlotIndex takes null as a
            // search for an empty place. A card found at index 1 gets the number 2 in the vote
            // with ranks, and 0 in the other.
            auto const slot = item->LinkedCardInfo() ? slots_.FindSlotIndex(item->LinkedCardInfo()) : std::nullopt;
            item->Mark(slot.has_value(), isNeutral_ && slot ? *slot + 1 : 0);
        }
        UIManager::SetObjectToGrey(_okButton->gameObject(), !slots_.IsFull());
    }
    void Choose(const CardPtr& card) {
        // While a page turns, FillPage may be about to exchange the cell's card, so taps are
        // ignored.
        if (IsChangingPage() || !card) return;
        auto const change = slots_.Choose(card);
        if (change == Change::None) return;
        Game().GetSoundMgr().PlayToggleSe(change == Change::Inserted);
        Redraw();
    }
    void PlayVoice(const CardPtr& card) {
        constexpr float FadeOut = 0.5f;
        auto& sound = Game().GetSoundMgr();
        sound.StopVoiceAll(FadeOut);
        // This may run after loading, when the screen can already be closed. It therefore captures
        // just the id and asks for the game again.
        auto const play = [id = card->VoiceId] {
            if (auto* const game = GameMgr::GetIns()) game->GetSoundMgr().PlayVoiceScenario(id, FadeOut);
        };
        // A sheet is loaded once and then listed in voices_, so later taps on the same card play
        // directly.
        if (std::ranges::count(voices_, card->VoiceSheet)) return play();
        voices_.push_back(card->VoiceSheet);
        sound.LoadVoice(card->VoiceSheet, play);
    }

    // ---- pages of candidates
    const std::vector<CardPtr>& Section() const { return Vote().Candidates[std::size_t(section_)].CardInfos; }
    // With 4 cards a page, 8 cards give 7 / 4 + 1 = 2 pages and 9 give 3. No cards give -1 / 4 + 1
    // = 1, an empty page. The size is made an int first, because 0 - 1 would wrap around in an
    // unsigned type.
    int PageNum() const { return (int(Section().size()) - 1) / _maxItemNum + 1; }
    bool IsChangingPage() const { return !turning_.IsDone(); }
    // Shows the candidates of a class, starting with the page of the chosen one.
    void ChangeSection(int section) {
        // This has to come before PageOf and ShowPage, which both read the candidates through
        // section_. The same index is used for the section and its place.
        section_ = section;
        slots_.Focus(section);
        auto const& chosen = slots_.SlotInfos()[std::size_t(section)].Card;
        ShowPage(chosen && !isNeutral_ ? PageOf(chosen) : 0);
    }
    // The card at index 5 is on page 5 / 4 = 1. The card must be in the current section, because
    // otherwise the index is the size of the list and the page may not exist.
    int PageOf(const CardPtr& card) const {
        return int(std::ranges::find(Section(), card) - Section().begin()) / _maxItemNum;
    }
    void GoTo(const CardPtr& card) {
        if (!card) return;
        int const page = PageOf(card);
        Ui().PlaySe(page == currentPage_ ? SeType::SYS_TOGGLE_ON : SeType::SYS_SLIDE_BTN);
        ShowPage(page);
    }
    void ShowPage(int page) {  // without animation
        // A turn may have been interrupted with the page moved aside and transparent. The routine
        // and its tweens are stopped first, so that they can't overwrite the position and alpha
        // set here.
        turning_.Stop();
        tween::Stop(*_page);
        _page->SetLocalPosition(Rest());
        _page->NeedComponent<engine::Widget>().alpha = 1;
        // ShowArrows and FillPage both work from currentPage_, so it is set before them.
        currentPage_ = page;
        ShowArrows();
        FillPage();
    }
    void ShowArrows() {
        bool const isFirst = currentPage_ == 0, isLast = currentPage_ + 1 >= PageNum();
        _previousPageButton->gameObject().SetActive(!isFirst);
        _nextPageButton->gameObject().SetActive(!isLast);
        // The arrow at the end is hidden and may then get no release. Clearing held_ stops the
        // repetition, which would otherwise go on as soon as a section with more pages is shown.
        if ((isFirst && held_ < 0) || (isLast && held_ > 0)) held_ = 0;
        for (auto const& dot : std::exchange(dots_, {}))
            if (dot) dot->SetActive(false), dot->Destroy();
        // A single page gets no dots at all.
        for (int i = 0; i < PageNum() && PageNum() > 1; ++i) {
            auto& dot = engine::AddChild(_paginationDotsRoot->gameObject(), *dot_);
            dot.SetActive(true);
            dot.NeedComponent<engine::Sprite>().spriteName =
                i == currentPage_ ? "carousel_marker_on" : "carousel_marker_off";
            dots_.emplace_back(dot);
        }
        _paginationDotsRoot->Reposition();
    }
    void FillPage() {
        auto const& cards = Section();
        for (std::size_t i = 0; i < items_.size(); ++i) {
            // On page 2 with 4 cells, the cells show the cards 8 to 11. If there are just 10
            // cards, the last two cells are hidden and get null, so that they keep no card of the
            // old page.
            auto const at = std::size_t(currentPage_ * _maxItemNum) + i;
            items_[i]->gameObject().SetActive(at < cards.size());
            items_[i]->Show(Kind(), at < cards.size() ? cards[at] : nullptr, 0, Vote().IsDisplayPremiumCard);
        }
        // The colliders of the cells are included, so a flick may also start on a card. This runs
        // for each page, and Set replaces the old handlers where Add would turn several pages at
        // once.
        for (auto* const touched : _page->GetComponentsInChildren<engine::BoxCollider>(true))
            ListenToFlicks(engine::EventListener::Get(touched->gameObject()));
        // The cells now hold other cards, so their marks must be set again.
        Redraw();
    }
    void ListenToFlicks(engine::EventListener& finger) {
        finger.onDragStart.Set([this](auto&) { flick_.Begin(); });
        finger.onDrag.Set([this](auto&, engine::Vec2 way) {
            if (int const by = flick_.Turn(way.x)) ChangePage(by);
        });
    }
    // Keeps the page's own height and resets x to 0. It can be used during a turn, because the
    // slides move the page sideways only.
    engine::Vec3 Rest() const { return {0, _page->LocalPosition().y, 0}; }
    void ChangePage(int by) {
        int const page = currentPage_ + by;
        // The view is checked before PageNum(), because after the vote there may be no section to
        // count.
        if (IsChangingPage() || !beforeView_->ActiveSelf() || page < 0 || page >= PageNum()) return;
        Ui().PlaySe(SeType::SYS_SLIDE_BTN);
        // The number changes at once, while the cells keep the old cards until Turn fills them.
        currentPage_ = page;
        ShowArrows();
        turning_ = StartRoutine(Turn(Ref(this), by));
    }
    // The old page slides out on one side, and the new one comes in from the other.
    static engine::Routine Turn(Ref<RootView> self, int by) {
        constexpr float Distance = 700, Leaves = 0.05f, Comes = 0.3f;
        auto const slide = [&self](float from, float to, float alpha, float time) {
            auto& page = *self->_page;
            page.SetLocalPosition(self->Rest() + engine::Vec3(from, 0, 0));
            tween::MoveTo(page, {.vector = self->Rest() + engine::Vec3(to, 0, 0), .time = time, .isLocal = true});
            tween::AlphaTo(page, {.to = alpha, .time = time});
        };
        slide(0, -Distance * float(by), 0, Leaves);
        co_await engine::Seconds(Leaves);
        self->FillPage();
        slide(Distance * float(by), 0, 1, Comes);
        co_await engine::Seconds(Comes);
    }

    // ---- the vote
    void Confirm() {
        // The button is only turned grey, so an incomplete vote is also refused here. Send relies
        // on this, as it reads the card of every place.
        if (!slots_.IsFull()) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        OpenChoices(Kind().confirm, "PopularityVote_ConfirmDialog_Button1", "PopularityVote_ConfirmDialog_Button2",
                    [self = Ref(this)] {
                        if (self) self->Send();
                    });
    }
    DialogBase* OpenChoices(const char* title, const char* button1, const char* button2, std::function<void()> first,
                            bool invitesToShare = false) {
        auto* const dialog = Ui().OpenDialog({.size = Kind().dialogSize,
                                              .title = Text(title),
                                              .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                                              .button1 = Text(button1),
                                              .button2 = Text(button2),
                                              .onPushButton1 = std::move(first)});
        // Checked before the results are made, so that they are never left without a dialog to
        // hold them.
        if (!dialog) return nullptr;
        auto& results = Results(slots_.SlotInfos(), VoteResults::Ground::Medium);
        results.letsShareText->gameObject().SetActive(invitesToShare);
        dialog->SetObj(results.gameObject());
        results.gameObject().SetLayer(dialog->gameObject().layer, true);
        return dialog;
    }
    void Send() {
        // Blocks a second vote while the first is on its way. The flag is cleared when the request
        // fails, so that the player can try again, or at the end of AfterVote.
        if (std::exchange(isSending_, true)) return;
        std::vector<int> cards;
        // The cards go out in the order of the places, which for ranks is the order from the first
        // down.
        for (auto const& slot : slots_.SlotInfos()) cards.push_back(slot.Card->CardId);
        auto const task = isNeutral_ ? NeutralVoteTask(RankedCards{cards}) : LeaderVoteTask(cards);
        // The callbacks hold a bare pointer, so the task must still exist when they run. The
        // screen may be gone by then, which is why self is tested.
        auto const voted = [self = Ref(this), raw = task.get()] {
            if (self) self->StartRoutine(AfterVote(self, raw->answer));
        };
        AskServer(task, voted, [self = Ref(this), raw = task.get()] {
            if (!self) return;
            self->isSending_ = false;
            if (IsEventOver(*raw)) self->GiveUp();
        });
    }
    // Shows the rewards, then offers to share the vote. At the end, the screen shows the player's choices.
    static engine::Routine AfterVote(Ref<RootView> self, AchievedInfo achieved) {
        co_await Closed(ShowRewards("Story_0029", achieved.rewards));
        co_await ShowCpAppliedDialog(achieved.lottery);
        // The flag is shared by the routine and the button's callback, so it exists as long as
        // either needs it.
        auto const isShared = std::make_shared<bool>(false);
        auto const share = [isShared] { *isShared = true; };
        auto* const complete = self->OpenChoices(self->Kind().complete, "PopularityVote_CompleteDialog_Button1",
                                                 "PopularityVote_CompleteDialog_Button2", share, true);
        // Both buttons end this wait, and just the first one sets the flag that is read next.
        co_await Closed(complete);
        auto const& vote = self->Vote();
        if (*isShared) co_await Share(self->Kind(), self->slots_.SlotInfos(), vote.IsDisplayPremiumCardTweetImage);
        // The flag stays set until all dialogs are done, so no second vote can be sent in between.
        self->isSending_ = false;
        Ui().ChangeViewScene(self->Scene());
    }

    bool isNeutral_ = false, isSending_ = false;
    decltype(LeaderInfoTask()) info_;
    VoteSlotInfoManager slots_;
    // held_ is -1 or 1 while an arrow is held, and otherwise 0. _maxItemNum is a divisor and must
    // not be 0.
    int _maxItemNum = 4, section_ = 0, currentPage_ = 0, held_ = 0;
    double heldSince_ = 0;
    PageFlick flick_{30};
    engine::RunningRoutine turning_;
    std::vector<std::string> voices_;
    std::vector<Ref<VoteCell>> items_, slotCells_;
    std::vector<Ref<engine::GameObject>> dots_;
    Ref<engine::Label> _periodLabel;
    Ref<engine::Button> _detailButton, _okButton, _previousPageButton, _nextPageButton;
    Ref<engine::GameObject> beforeView_, afterView_, _page, _itemTemplate, _slotTemplate, dot_;
    Ref<engine::Grid> _itemGrid, _slotGrid, _paginationDotsRoot;
    Ref<DrumrollScrollManager> _drumroll;
};
}  // namespace
}  // namespace quivel::PopularityVote

namespace quivel {
// Both layouts use the same RootView, and the bound field isNeutral tells them apart.
ScreenRows VoteRows() {
    using engine::TypeOf;
    using namespace PopularityVote;
    return {.components = {{"PopularityVote", &TypeOf<RootView>()},
                           {"VoteCell", &TypeOf<VoteCell>()},
                           {"VoteResults", &TypeOf<VoteResults>()}},
            .templates = {{"UI/LeaderPopularityVote", &TypeOf<RootView>()},
                          {"UI/NeutralPopularityVote", &TypeOf<RootView>()},
                          {"UI/Votes/LeaderResults", &TypeOf<VoteResults>()},
                          {"UI/Votes/NeutralResults", &TypeOf<VoteResults>()}}};
}
}  // namespace quivel
