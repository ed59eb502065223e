/*
 * Builds the lobby of an arena run from one set of parameters and leads the player on to a battle
 * or the rewards. Make creates the object; Init then draws the chart and the steps and starts
 * loading the pictures. When the files arrive, ShowLoaded adds the leader and the deck, starts the
 * animation and sets isReady_. Init must come before AddDeckButtons, which takes the deck from
 * param_. At the end of a run, ReceiveRewards opens the box and hands over to ShowRewards.
 */
#include "screens/arena/lobby/arena_common_lobby.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/card_list_template.h"
#include "game/dialog/error_dialog.h"
#include "game/game_assets.h"
#include "game/panels/receive_reward.h"
#include "game/ui/ui_manager.h"
#include "net/requests/data.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_code.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;
using engine::Vec3;
namespace tween = engine::tween;

// The leader and the button slide in from the right, the main object from the left. Counting the
// delays, they come to rest at 0.5, 1.0 and 0.7.
static constexpr float CHARA_MOVE_DIST = 1500, MAIN_OBJECT_MOVE_DIST = -900, BUTTON_MOVE_DIST = 500, MOVE_TIME = 0.5f,
                       MAIN_OBJECT_MOVE_DELAY = 0.2f, BUTTON_MOVE_DELAY = 0.5f;

int ArenaCommonLobbyInitParam::BattleWinNum() const { return int(std::ranges::count(BattleResultList, true)); }

ArenaCommonLobby& ArenaCommonLobby::Make(engine::GameObject& screen) {
    auto& object = engine::MakeTemplate("UI/layoutParts/Arena/Lobby", &screen);
    object.SetLayer(screen.layer, true);
    object.SetActive(true);
    return object.NeedComponent<ArenaCommonLobby>();
}

// With isFetch false this gives the name for the loading list in Init, with true the path from
// which ShowLoaded takes the texture.
static std::string PictureOf(const DeckData& deck, bool isFetch) {
    auto const name = std::to_string(deck.GetSkinId(false));
    return GetAssetTypePath(name, AssetLoadPathType::ClassCharaBase, isFetch);
}
// std::unique drops only neighbouring duplicates, so this relies on SortIDList to put equal ids
// side by side. Three copies of one card and two of another leave two ids. A deck without a card
// list gives an empty result.
static std::vector<int> EachOnce(const DeckData& deck) {
    std::vector<int> ids;
    if (deck.GetCardIdList()) ids = SortIDList(*deck.GetCardIdList(), DeckData::CardMasterOf(deck.Format));
    ids.erase(std::unique(ids.begin(), ids.end()), ids.end());
    return ids;
}
static const CardParameter* Card(const DeckData& deck, int id) {
    auto const master = CardMaster::GetInstance(DeckData::CardMasterOf(deck.Format));
    return master ? master->GetCardParameterFromId(id) : nullptr;
}

// Call this once for each lobby: ShowSteps adds steps without removing earlier ones. The deck must
// not be null, as it is dereferenced here.
void ArenaCommonLobby::Init(ArenaCommonLobbyInitParam param) {
    param_ = std::move(param);
    _battleInfo->Show(param_.BattleMaxNum, param_.BattleResultList, param_.IsBattleLeft());
    ShowSteps();
    // After two results the label counts battle 3, unless the mode brings its own text.
    _decisionButtonLabel->text = !param_.IsBattleLeft() ? Text("Arena_0027")
                                 : param_.BattleButtonText.empty()
                                     ? Text("Arena_0051", {int(param_.BattleResultList.size()) + 1})
                                     : param_.BattleButtonText;
    _decisionButton->onClick.Set([this] { OnClickDecision(); });

    AssetGroup::Names files{PictureOf(*param_.Deck, false)};
    for (int const id : EachOnce(*param_.Deck))
        if (auto const* const card = Card(*param_.Deck, id)) CardListTemplate::AddFiles(*card, files);
    // Joins a lock that is already held, so that it lasts until the files are loaded. If nothing
    // is locked, no lock is taken.
    auto& ui = UIBase::Ui();
    if (ui.IsLocked()) lock_ = ui.Increment_LockCountChangeView();
    files_.Load(std::move(files), [self = Ref(*this)] {
        if (self) self->ShowLoaded();
    });
}
void ArenaCommonLobby::ShowLoaded() {
    _charaTexture->mainTexture = GameAssets::Load<engine::Texture>(PictureOf(*param_.Deck, true));
    ShowDeck();
    AppearAnimation();
    isReady_ = true;
    ReleaseLock();
}
// Called after loading and from OnDestroy, which covers a lobby destroyed before its files arrive.
// Clearing lock_ keeps the count from being lowered twice.
void ArenaCommonLobby::ReleaseLock() {
    if (auto* const ui = UIManager::GetInstance(); ui && lock_) ui->Decrement_LockCountChangeView(*lock_);
    lock_.reset();
}

// Draws a step for each number of wins, with its box. The player's step is lit.
void ArenaCommonLobby::ShowSteps() {
    constexpr float Widest = 119, Lowest = 75, Rise = 75, Gap = 3;
    int const wins = param_.BattleWinNum(), last = param_.BattleMaxNum;
    // Listed grades are one higher than the value used here: {1, 1, 3} gives 0 for one win and 2
    // for two wins. Steps beyond the list get 0.
    auto const gradeOf = [&](int step) {
        if (param_.BoxGradeList.empty()) return step;
        return step < int(param_.BoxGradeList.size()) ? param_.BoxGradeList[std::size_t(step)] - 1 : 0;
    };
    // There are last + 1 steps, as 0 wins has one too. With five battles and a template 600 wide,
    // each gets 100; at 900 wide, the cap of 119 applies.
    float const width = std::min(Widest, float(step_->NeedComponent<engine::Widget>().width) / float(last + 1));
    for (int i = 0; i <= last; ++i) {
        // With five battles, the heights go from 75 at step 0 through 105 at step 2 to 150 at step
        // 5. The max avoids a division by zero.
        float const part = float(i) / float(std::max(last, 1)), height = Lowest + Rise * part;
        auto& step = engine::AddChild(*_mainObjectRoot, *step_);
        step.SetActive(true);
        step.SetLocalPosition(step_->LocalPosition() + Vec3(width * float(i), 0, 0));
        // The order matters: the template's first sprite must be the pillar and its second the
        // box.
        auto const sprites = step.GetComponentsInChildren<engine::Sprite>(true);
        auto &pillar = *sprites[0], &box = *sprites[1];
        pillar.SetSize(int(width - Gap), int(height));
        if (i > wins) pillar.color = {0.58f, 0.6f, 0.86f};
        box.spriteName = TreasureBox::SpriteName(gradeOf(i));
        box.color = i < wins ? engine::Color{0.78f, 0.76f, 0.86f} : engine::Color{0.66f, 0.66f, 0.8f};
        // At the player's own step, _treasureBoxInfo takes the place of this box.
        box.gameObject().SetActive(i != wins);
        box.gameObject().SetLocalScale(Vec3(width / Widest));
        box.gameObject().SetLocalPosition(box.gameObject().LocalPosition() + Vec3(0, height, 0));
        ShowTexts(step, {i == wins + 1 && param_.IsBattleLeft() ? param_.NextBoxText : "",
                         i == wins ? "" : std::to_string(i)});
        if (i != wins) continue;
        auto const at = step.LocalPosition() + box.gameObject().LocalPosition();
        _treasureBoxInfo->gameObject().SetLocalPosition(at);
        winsPlate_->SetLocalPosition(step.LocalPosition() + Vec3(0, 26, 0));  // in line with the other numbers
        // The subtraction turns the position into an offset from winsPlate_, so the plate must be
        // placed first.
        ownCaption_->gameObject().SetLocalPosition(at + Vec3(0, 56, 0) - winsPlate_->LocalPosition());
        light_->SetLocalPosition(at);
    }
    _treasureBoxInfo->Show(gradeOf(wins));
    winsLabel_->text = Text("Arena_0135", {wins});
    ownCaption_->text = param_.OwnBoxText;
}
// Lays the deck's cards in a row, each overlapping the previous one.
void ArenaCommonLobby::ShowDeck() {
    auto const ids = EachOnce(*param_.Deck);
    auto const room = float(cards_->NeedComponent<engine::Widget>().width);
    // In a row 600 wide, 5 cards stand 60 apart and 16 cards 40 apart. The test for more than one
    // card keeps size() - 1 from being zero or wrapping round.
    float const step = ids.size() > 1 ? std::min(60.f, room / float(ids.size() - 1)) : 0;
    float x = 0;
    int depth = 0;
    for (int const id : ids) {
        auto const* const card = Card(*param_.Deck, id);
        // An unknown card is skipped before x advances, so it leaves no gap in the row.
        if (!card) continue;
        auto& face = CardListTemplate::Make(*cards_);
        face.Show(*card);
        face.HideNum();
        face.ShowName(false);
        face.AddDepth(depth += 10);
        face.gameObject().SetLocalScale(Vec3(0.54f));
        face.gameObject().SetLocalPosition({x, 0, 0});
        x += step;
    }
}

// Each move ends at the object's present position, so the parts must already be in their final
// places when this runs.
void ArenaCommonLobby::AppearAnimation() {
    struct Part {
        engine::GameObject& object;
        float from, delay;
    };
    UiHost::Get().PlaySe(SeType::SYS_WINDOW_MOVE);
    for (auto const& [object, from, delay] : {Part{_charaTexture->gameObject(), CHARA_MOVE_DIST, 0},
                                              Part{*_mainObjectRoot, MAIN_OBJECT_MOVE_DIST, MAIN_OBJECT_MOVE_DELAY},
                                              Part{_decisionButton->gameObject(), BUTTON_MOVE_DIST, BUTTON_MOVE_DELAY}})
        tween::MoveFrom(
            object,
            {.vector = object.LocalPosition() + Vec3(from, 0, 0), .time = MOVE_TIME, .delay = delay, .isLocal = true});
}
// Maintenance is checked at each press and not in Init, so it also counts if it starts while the
// lobby is open. It doesn't hold back the rewards of a finished run.
void ArenaCommonLobby::OnClickDecision() {
    if (!param_.IsBattleLeft()) return param_.RewardReceiveButtonClickCallback();
    if (param_.BattleMaintenanceType && Data::IsMaintenance(*param_.BattleMaintenanceType))
        ErrorDialog::Dialog::Create(*param_.BattleMaintenanceType);
    else
        param_.BattleButtonClickCallback();
}
void ArenaCommonLobby::SetDecisionButtonToDark(bool isDark) {
    UIManager::SetObjectToGrey(_decisionButton->gameObject(), isDark);
}
engine::Button& ArenaCommonLobby::AddButton(std::string_view name, std::string_view text,
                                            std::function<void()> onClick) {
    auto& object = engine::AddChild(*_buttonsRoot, *buttonOriginal_);
    object.name = name;
    object.SetActive(true);
    // Each button stands further left by its width plus 8: with a width of 100, at 0, -108 and
    // -216. buttons_ never goes down, so a hidden button still keeps its place.
    object.SetLocalPosition({-float(object.NeedComponent<engine::Widget>().width + 8) * float(buttons_++), 0, 0});
    ShowTexts(object, {std::string(text)});
    auto& button = object.NeedComponent<engine::Button>();
    button.onClick.Set(std::move(onClick));
    return button;
}

engine::Button& ArenaCommonLobby::AddDeckButtons(std::optional<DeckCodeParam> code) {
    auto const& deck = param_.Deck;
    if (!code)
        code = {.clan = deck->GetDeckClassID(),
                .deck_format = FormatBehaviorManager::GetDefaultBehaviour(deck->Format).DeckCodeType(),
                .cardID = deck->GetCardIdList() ? *deck->GetCardIdList() : std::vector<int>()};
    // The handlers hold their own copies of the deck pointer and the code, so they don't depend on
    // param_ later.
    AddButton("deck", Text("Arena_0009"), [deck] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        UICardList::Open(deck);
    });
    return AddButton("code", Text("Card_0143"), [code = *code] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        GenerateDeckCode(code);
    });
}

// The rewards wait for the box's callback, which needs no `this` because ShowRewards is static.
void ArenaCommonLobby::ReceiveRewards(std::vector<ReceivedReward> rewards, std::function<void()> then) {
    winsPlate_->SetActive(false);
    Box().Open([rewards = std::move(rewards), then = std::move(then)] { ShowRewards(rewards, then); });
}
void ArenaCommonLobby::ShowRewards(std::vector<ReceivedReward> rewards, std::function<void()> then) {
    auto const goOn = [then = std::move(then)] {
        if (UIBase::Ui().IsLocked()) return;  // a reward's button has already led to another screen
        if (then)
            then();
        else
            UiHost::Get().ChangeViewScene(ViewScene::MyPage, HomePlaces::Challenge());
    };
    // Without a dialog there is no closing to wait for, so goOn runs at once and the player isn't
    // left in the finished lobby.
    if (auto* const dialog = ReceiveReward::ShowReadDialog(RewardsToShow(rewards)))
        dialog->OnClose.Add(goOn);
    else
        goOn();
}
void ArenaCommonLobby::OpenRetireConfirmDialog(std::function<void()> onRetire) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    UiHost::Get().OpenDialog({.title = Text("Common_0051"),
                              .text = Text("Arena_0026"),
                              .isWrapText = true,
                              .layout = DialogButtonLayout::RedBtn_CancelBtn,
                              .button1 = Text("Dia_Arena_006_Button"),
                              .onPushButton1 = std::move(onRetire)});
}

// step_ and buttonOriginal_ are bound as templates: ShowSteps and AddButton copy them and activate
// the copies.
void ArenaCommonLobby::Fields(engine::Binder& b) {
    b("leader", _charaTexture), b("run", _mainObjectRoot), b("chart", _battleInfo), b("box", _treasureBoxInfo);
    b("buttons", _buttonsRoot), b.Template("button", buttonOriginal_), b.Template("step", step_);
    b("wins", winsPlate_), b("winsLabel", winsLabel_), b("ownCaption", ownCaption_), b("light", light_),
        b("cards", cards_);
    b("decisionButton", _decisionButton), b("decisionLabel", _decisionButtonLabel);
}
}  // namespace quivel
