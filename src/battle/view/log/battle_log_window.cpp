/*
 * Shows the history of a battle in a panel with four pages, where a line can be selected to see
 * its card in detail. ShowLog, ChangePage and ChangePlayer end in Build, which destroys the rows
 * and makes those of the current page again. A change in the log only marks the window as stale,
 * and Update rebuilds it while it is open. Rows are stacked through height_, and their pictures
 * follow when the assets are loaded. As rows are short-lived, the selection is kept as a key.
 * SetUp must run before the other methods, which rely on battle_.
 */
#include "battle/view/log/battle_log_window.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/assets/loader.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "engine/ui/events.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/player/side_leader.h"
#include "game/prefab_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"

namespace battle {
using engine::Label, quivel::AssetLoadPathType, quivel::GameMgr, quivel::SeType;
static constexpr float LINE = 50, HEAD = 40, CARD_FRAME_HIGHT = 48;
static constexpr float FRAME_POS_X_LEFT = -30, FRAME_POS_X_CENTER = 0, FRAME_POS_X_RIGHT = 30;
static constexpr int LOG_PAGE_NUM = 4;
// Compared with the sideways share of a movement: (3, 4) gives 0.6 and scrolls, (4, 2) gives about
// 0.89 and turns the page. The limit lies about 37 degrees from the horizontal.
static constexpr float FLICK_ANGLE_LIMIT_X_NORMALIZE = 0.8f;

static std::string LogText(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }
static void LogSound(SeType sound) { ShownBattle::Sound().PlaySe(sound); }

void BattleLogWindow::Fields(engine::Binder& b) {
    b("MainPanel", MainPanel);
    b("MainPanelTitle", MainPanelTitle);
    b("EmptyText", EmptyText);
    b("Counter", Counter);
    b("PlayerCaption", PlayerCaption);
    b("EnemyCaption", EnemyCaption);
    b("CloseButton", CloseButton);
    b("BG", BG);
    b("LeftArrow", LeftArrow);
    b("RightArrow", RightArrow);
    b("PlayerButton", PlayerButton);
    b("EnemyButton", EnemyButton);
    b("LogScroll", LogScroll);
    b("Content", Content);
    // The three templates are the originals that AddRow copies, so a change to one of them affects
    // the rows of every page that uses it.
    b.Template("LineRow", LineRow);
    b.Template("HeadRow", HeadRow);
    b.Template("NumberRow", NumberRow);
    // The icons are numbered like the values of BattleLogType, because NamePage lights the one
    // whose index equals the page.
    for (std::size_t i = 0; i < RadioIcons.size(); ++i) b("RadioIcon" + std::to_string(i), RadioIcons[i]);
}

void BattleLogWindow::SetUp(ShownBattle& battle) {
    battle_ = &battle;
    // A replay is excluded here, so it keeps the captions of a normal battle; only live spectators
    // get the other pair.
    bool const isWatching = battle.GetBattle().IsWatchBattle && !battle.GetBattle().IsReplayBattle;
    PlayerCaption->text = LogText(isWatching ? "RoomBattle_0031" : "BattleLog_0140");
    EnemyCaption->text = LogText(isWatching ? "RoomBattle_0032" : "BattleLog_0137");
    CloseButton->onClick.Set([this] { HideLog(); });
    BG->onClick.Set([this] { HideLog(); });
    LeftArrow->onClick.Set([this] { ChangePage(int(_battleLogType) - 1); });
    RightArrow->onClick.Set([this] { ChangePage(int(_battleLogType) + 1); });
    PlayerButton->onClick.Set([this] { ChangePlayer(true); });
    EnemyButton->onClick.Set([this] { ChangePlayer(false); });
    // The resting place has to be read before the first ShowLog, which starts the panel 5 units
    // lower and moves it back here.
    place_ = MainPanel->gameObject().LocalPosition();
    SetSwipeEvent(MainPanel->gameObject());
    SetSwipeEvent(BG->gameObject());
    // The callback only sets a flag, so several changes between two updates cost one rebuild. It
    // holds a Ref and tests it, because the log may report a change after the window is gone.
    battle.BattleLog->OnChange = [self = engine::Ref(*this)] {
        if (self) self->isStale_ = true;
    };
    gameObject().SetActive(false);

    showButton_ = GameMgr::GetIns()->GetPrefabMgr().CloneObjectToParent("Prefab/UI/Log/BattleLogBtn",
                                                                        *battle.Scene.BtlUIContainer);
    showButton_->SetLayer(battle.Scene.BtlUIContainer->layer, true);
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*showButton_, true);
    showButton_->FindOrCreate("BattleLogButton").NeedComponent<engine::Button>().onClick.Set([this] {
        if (battle_->IsDisposed()) return;
        // A player may have a card half chosen when the button is pressed, so that choice is
        // cancelled before the log covers the field. Spectators skip this step.
        if (!battle_->GetBattle().IsWatchBattle) battle_->TouchControl->SelectCancelActCard();
        ShowLog();
    });
    // The button starts hidden and appears when SetActiveShowButton(true) is called, which HideLog
    // also does.
    SetActiveShowButton(false);
}
// A request to show the button has no effect while the log is open or in a puzzle quest. It isn't
// remembered either: HideLog asks again once isOpen_ is false.
void BattleLogWindow::SetActiveShowButton(bool isActive) {
    if (showButton_) showButton_->SetActive(isActive && !isOpen_ && !battle_->GetBattle().IsPuzzleQuest);
}
void BattleLogWindow::SetShowButtonEnabled(bool isOn) {
    if (showButton_) showButton_->FindOrCreate("BattleLogButton").NeedComponent<engine::Button>().SetIsEnabled(isOn);
}
// Switches the inner button object and not showButton_ itself, so this state and that of
// SetActiveShowButton don't overwrite each other.
void BattleLogWindow::SetChoosing(bool isChoosing) {
    if (showButton_) showButton_->FindOrCreate("BattleLogButton").SetActive(!isChoosing);
}

// Spectators can read the message about a player's choice above the log.
void BattleLogWindow::LiftQuestion(bool isAbove) const {
    constexpr int usual = 2, aboveLog = 7;
    if (!battle_->GetBattle().IsWatchBattle || !battle_->Scene.AlertDialogue) return;
    if (auto* panel = battle_->Scene.AlertDialogue->GetComponentInChildren<engine::Panel>(true))
        panel->sortingOrder = isAbove ? aboveLog : usual;
}
// May be called while the log is open, for instance to go to another page. The sound, the touch
// lock and the raised message belong to the opening alone, but the fade and the rebuild run on
// each call.
void BattleLogWindow::ShowLog(BattleLogType page) {
    if (battle_->IsDisposed()) return;
    battle_->DetailMgr->Hide();
    _battleLogType = page;
    if (!std::exchange(isOpen_, true)) {
        LogSound(SeType::SYS_BTN_DECIDE);
        // The lock lasts as long as this pointer holds it. HideLog and OnDestroy reset it, and any
        // new way to close the window has to do the same, or the cards stay locked.
        _canNotTouchCardVfx = std::make_shared<TouchLock>(*battle_);
        LiftQuestion(true);
    }
    showButton_->SetActive(false);
    gameObject().SetActive(true);
    MainPanel->alpha = 0;
    engine::tween::AlphaTo(MainPanel->gameObject(), {.to = 1, .time = 0.3f});
    MainPanel->gameObject().SetLocalPosition(place_ - engine::Vec3(0, 5, 0));
    engine::tween::MoveTo(MainPanel->gameObject(), {.vector = place_, .time = 0.3f, .isLocal = true});
    Build();
}
void BattleLogWindow::HideLog() {
    // Once the battle is disposed, only the window's own state is reset; the details, the sound
    // and the message are left alone.
    if (battle_->IsDisposed()) {
        isOpen_ = false;
        _canNotTouchCardVfx = nullptr;
        return;
    }
    // A second call ends here, so closing a closed log plays no sound and doesn't bring the button
    // back.
    if (!std::exchange(isOpen_, false)) return;
    selectedKey_ = NONE;
    battle_->DetailMgr->Hide();
    _canNotTouchCardVfx = nullptr;
    LiftQuestion(false);
    LogSound(SeType::SYS_BTN_CANCEL);
    // The opening animation may still be running if the log is closed within 0.3 seconds.
    engine::tween::Stop(MainPanel->gameObject());
    gameObject().SetActive(false);
    // Has to come after isOpen_ was cleared, because SetActiveShowButton keeps the button hidden
    // while the log is open.
    SetActiveShowButton(true);
}
void BattleLogWindow::Update() {
    if (!isOpen_) return;
    // Rebuilding with isNews keeps the reader's place. While the log is closed the flag simply
    // stays set, until the Build in ShowLog clears it.
    if (std::exchange(isStale_, false)) Build(true);
    if (quivel::InputMgr::IsKeyboardUpArrow()) KeyboardSelectBack(1);
    if (quivel::InputMgr::IsKeyboardDownArrow()) KeyboardSelectNext(1);
}

// ---- pages
void BattleLogWindow::ChangePage(int page) {
    // Adding the number of pages first makes the step to the left wrap: page -1 becomes 3 % 4 = 3,
    // while page 4 becomes 8 % 4 = 0. Without it, -1 % 4 would stay -1 and be no valid page.
    _battleLogType = BattleLogType((page + LOG_PAGE_NUM) % LOG_PAGE_NUM);
    // Keys are only unique within a page, so an old one could mark an unrelated row on the new
    // page.
    selectedKey_ = NONE;
    battle_->DetailMgr->Hide();
    LogSound(SeType::SYS_SLIDE_BTN);
    Build();
}
void BattleLogWindow::ChangePlayer(bool isPlayer) {
    // IsPlayerShown returns a reference to the entry of the current page, so the exchange changes
    // that page alone and the others remember their own side. Choosing the side already shown does
    // nothing.
    if (std::exchange(IsPlayerShown(), isPlayer) == isPlayer) return;
    selectedKey_ = NONE;
    battle_->DetailMgr->Hide();
    LogSound(SeType::SYS_TOGGLE_ON);
    Build();
}
void BattleLogWindow::SetSwipeEvent(Object& object) {
    auto& listener = engine::EventListener::Get(object);
    // Resets the direction and the flick for each touch, as LogOnDrag keeps the direction it has
    // once chosen.
    listener.onDragStart.Add([this](auto&) { _dragDirection = DRAG_DIRECTION::NONE, flick_.Begin(); });
    listener.onDrag.Add([this](auto&, engine::Vec2 way) { LogOnDrag(way); });
    listener.onDragEnd.Add([this](auto&) { _dragDirection = DRAG_DIRECTION::NONE; });
}
void BattleLogWindow::LogOnDrag(engine::Vec2 way) {
    float const length = glm::length(way);
    // A drag event without movement has no direction, and the division below would be by zero.
    if (length <= 0) return;
    if (_dragDirection == DRAG_DIRECTION::NONE)  // the first movement decides for the whole touch
        _dragDirection = std::abs(way.x) / length < FLICK_ANGLE_LIMIT_X_NORMALIZE ? DRAG_DIRECTION::VERTICAL
                                                                                  : DRAG_DIRECTION::HORIZONTAL;
    if (_dragDirection == DRAG_DIRECTION::VERTICAL) return;
    if (int const by = flick_.Turn(way.x)) ChangePage(int(_battleLogType) + by);
}

float BattleLogWindow::Scrolled() const { return LogScroll->gameObject().LocalPosition().y - top_; }
void BattleLogWindow::Build(bool isNews) {
    // The position has to be read before the rows are replaced and the scroll view is reset,
    // because both it and top_ change below.
    float wasScrolled = Scrolled();
    // The old edges are kept for the correction further down. If block 6 ended at 240 and block 7
    // is now the first, a distance of 500 becomes 260, and the same lines stay in view. Only the
    // Battle page fills blockEnds_, so the other pages need no correction.
    auto const blocksBefore = std::exchange(blockEnds_, {});
    // Runs over a copy of the list, so destroying a row can't disturb the loop.
    for (auto* row : std::vector(Content->Children())) row->Destroy();
    rowPictures_.clear();
    rows_.clear();
    // AddRow takes the position of each new row from this sum, so it must be 0 before AddRows.
    height_ = 0;
    isStale_ = false;
    NamePage();
    AddRows();
    LoadRowPictures();

    // If the oldest blocks were removed, the others have moved up by their height: the lower edge of the last one.
    for (auto const& [number, end] : blocksBefore)
        if (!blockEnds_.empty() && number == blockEnds_.front().first - 1) wasScrolled -= end;
    LogScroll->contentPivot = engine::Pivot::Top;
    LogScroll->ResetPosition();
    // Measured right after the reset, when the first row is at the top; Scrolled counts from here.
    top_ = LogScroll->gameObject().LocalPosition().y;
    // The greatest useful distance: rows of 900 in a view of 400 give 500. Rows that all fit give
    // 0 instead of a negative number, which would also be an invalid upper bound for the clamp
    // below.
    float const most = std::max(height_ - LogScroll->ViewRect().height, 0.0f);
    // The log opens at its newest lines, the lists open at the top.
    float const opensAt = _battleLogType == BattleLogType::Battle ? most : 0;
    // A spring that is still moving the view would pull it away from the position set next.
    LogScroll->DisableSpring();
    LogScroll->MoveRelative({0, std::clamp(isNews ? wasScrolled : opensAt, 0.0f, most)});
    LogScroll->UpdateScrollbars();
}
void BattleLogWindow::NamePage() {
    // Indexed by BattleLogType, so the order must follow that enum.
    static constexpr std::string_view titles[] = {"Battle_0442", "Battle_0500", "BattleLog_0138", "BattleInfo_Title"};
    MainPanelTitle->text = LogText(titles[int(_battleLogType)]);
    for (int i = 0; i < LOG_PAGE_NUM; ++i) RadioIcons[std::size_t(i)]->alpha = i == int(_battleLogType) ? 1 : 0.3f;
    // The Battle page lists the events of both players together and has no side to choose.
    bool const hasSides = _battleLogType != BattleLogType::Battle;
    for (auto [button, isPlayer] : {std::pair{&PlayerButton, true}, {&EnemyButton, false}}) {
        (*button)->gameObject().SetActive(hasSides);
        (*button)->gameObject().NeedComponent<engine::Widget>().alpha = isPlayer == IsPlayerShown() ? 1 : 0.45f;
    }
}
void BattleLogWindow::AddRows() {
    // Only AddCards fills these two, so they are emptied here for the pages that don't use them.
    EmptyText->text = Counter->text = "";
    switch (_battleLogType) {
        case BattleLogType::Battle:
            // The key is made of the block's number and the line within it. Neither changes when
            // older blocks drop out, so a selected line keeps its cursor after a rebuild.
            for (auto const& block : battle_->BattleLog->Blocks()) {
                for (int i = 0; i < int(block.Lines.size()); ++i)
                    AddLine(block.Lines[std::size_t(i)], {block.Number, i});
                // After the last line of a block, height_ is its lower edge.
                blockEnds_.emplace_back(block.Number, height_);
            }
            break;
        case BattleLogType::PlayCardLog:
            AddCards(BattleLogList::PlayCardLog);
            break;
        case BattleLogType::Destruction:
            AddCards(BattleLogList::Destruction);
            break;
        case BattleLogType::Information:
            AddInformation();
            break;
    }
}
// Many rows share a bundle, so each is requested once. When loading ends, the callback goes
// through the rows that exist at that time and skips pictures that were destroyed meanwhile.
void BattleLogWindow::LoadRowPictures() {
    quivel::AssetGroup::Names bundles;
    for (auto const& each : rowPictures_)
        if (std::ranges::find(bundles, each.bundle) == bundles.end()) bundles.push_back(each.bundle);
    pictures_.Load(std::move(bundles), [self = engine::Ref(*this)] {
        if (!self) return;
        for (auto const& each : self->rowPictures_)
            if (each.picture) each.picture->mainTexture = quivel::GameAssets::Load<engine::Texture>(each.texture);
    });
}

// ---- the selected line
std::string FrameOfKind(LogFrame kind, const char* side) {
    // Indexed by LogFrame. The words go into the sprite's name as they stand, so their spelling is
    // part of it: index 2 with "enemy" gives "battle_log_spell_enemy".
    static constexpr const char* kinds[] = {"chara", "feeld", "spell", "user"};
    return "battle_log_" + std::string(kinds[std::size_t(kind)]) + "_" + side;
}
void BattleLogWindow::MakeSelectable(Object& row, const BattleCardBase& card, LogFrame frame, int pictureId, Key key) {
    row.FindOrCreate("frame").NeedComponent<engine::Sprite>().spriteName =
        FrameOfKind(frame, card.IsPlayer() ? "player" : "enemy");
    auto& cursor = row.FindOrCreate("selectCursor");
    // The cursor uses the player's "on" sprite for cards of both sides.
    cursor.NeedComponent<engine::Sprite>().spriteName = FrameOfKind(frame, "player_on");
    // A rebuilt row gets its cursor back here, without Select being called again.
    cursor.SetActive(key == selectedKey_);
    rows_.push_back({row, &card, pictureId, key});
    // The handler captures the key and not the row, which the next Build destroys.
    engine::EventListener::Get(row).onClick.Add([this, key](auto&) { Select(key); });
    // Rows take part in swiping too, so a sideways drag may begin on a line.
    SetSwipeEvent(row);
}
void BattleLogWindow::Select(Key key) {
    selectedKey_ = key;
    for (auto const& row : rows_) {
        row.object->FindOrCreate("selectCursor").SetActive(row.key == key);
        if (row.key != key) continue;
        // The kind of details depends on the page. On the Information page the card itself
        // decides: one in the deck comes from the list of deck cards, another one from the
        // fusions.
        auto const request = _battleLogType == BattleLogType::Battle        ? ShowRequest::BATTLELOG
                             : _battleLogType != BattleLogType::Information ? ShowRequest::DESTROYLOG
                             : !row.card->IsInDeck()                        ? ShowRequest::FUSION_INFO_CARD_LIST
                                                                            : ShowRequest::DECK_SUMMON_CARD_LIST;
        battle_->DetailMgr->Show(CardList{const_cast<BattleCardBase*>(row.card)},
                                 {.Request = request, .LogTextureId = row.card->IsClass() ? 0 : row.pictureId});
    }
}
void BattleLogWindow::KeyboardSelectNumber(int number) {
    // The arrow keys only work on the Battle page, and Update passes them on without checking the
    // page.
    if (!isOpen_ || _battleLogType != BattleLogType::Battle) return;
    std::vector<const Row*> cards;  // leaders have no details
    for (auto const& row : rows_)
        if (!row.card->IsClass()) cards.push_back(&row);
    if (cards.empty()) return;
    // Nothing is found if no line is selected, if the selected line shows a leader, or if it has
    // dropped out of the log.
    auto const now = std::ranges::find(cards, selectedKey_, [](auto* row) { return row->key; });
    int const last = int(cards.size()) - 1;  // the first key press selects the newest line
    // The selection stops at both ends: with 10 cards, index 8 and a step of 5, 13 is clamped to
    // 9. Positive steps lead to newer lines.
    auto const& next =
        *cards[std::size_t(now == cards.end() ? last : std::clamp(int(now - cards.begin()) + number, 0, last))];
    Select(next.key);
    KeyboardUpdateScrollView(*next.object);
}
void BattleLogWindow::KeyboardUpdateScrollView(const Object& row) {
    // All three are distances within the visible area. A row at y -600 with 200 scrolled has its
    // middle at 25 + 600 - 200 = 425; in a view of 400 that is 73 below the limit of 352, so the
    // list moves by 73. The row ends up one frame's height from the edge.
    float const middle = LINE / 2 - row.LocalPosition().y - Scrolled(), height = LogScroll->ViewRect().height;
    float const below = middle - (height - CARD_FRAME_HIGHT), above = middle - CARD_FRAME_HIGHT;
    if (below > 0 || above < 0) LogScroll->MoveRelative({0, below > 0 ? below : above});
    // For the first and last rows the margin would reach beyond the list, so the view is brought
    // back within its bounds.
    LogScroll->RestrictWithinBounds(true);
    LogScroll->UpdateScrollbars();
}

// ---- rows
engine::GameObject& BattleLogWindow::AddRow(Object& original, float height) {
    auto& row = engine::AddChild(*Content, original);
    row.SetLocalPosition({0, -height_, 0});
    row.SetActive(true);
    height_ += height;
    return row;
}
// Returns the label so that AddLine can colour it for the player whose event it announces.
Label& BattleLogWindow::AddHead(std::string_view text) {
    auto& label = AddRow(*HeadRow, HEAD).FindOrCreate("headText").NeedComponent<Label>();
    label.text = text;
    return label;
}
void BattleLogWindow::AddNumber(std::string_view text, int value) {
    auto& row = AddRow(*NumberRow, HEAD);
    row.FindOrCreate("numberText").NeedComponent<Label>().text = text;
    row.FindOrCreate("numberValue").NeedComponent<Label>().text = std::to_string(value);
}
static float GetPosX(LogType type) {  // effects are indented below the card that causes them
    using enum LogType;
    switch (type) {
        case Turn:
        case Cost:
        case MulliganChanged:
        case Heal:
        case PlayChoice:
        case Attack:
        case Play:
        case WhenPlay:
        case WhenDestroy:
        case WhenLeave:
        case OtherEffect:
        case Enhance:
        case Accelerate:
        case Crystallize:
        case OverDrawOnTurnStartDraw:
        case Evolution:
        case AwakeByTurnStart:
        case BerserkByWar:
        case Fusion:
        case Geton:
            return FRAME_POS_X_LEFT;
        case BattleLogCardList:
            return FRAME_POS_X_CENTER;
        // Types that aren't listed count as effects, so a new type that starts a chain of events
        // has to be added above.
        default:
            return FRAME_POS_X_RIGHT;
    }
}
// Keeps a long value within the row and shortens the name before it.
static void FitBeside(Label& name, const Label& value) {
    constexpr float rowEnd = 165, gap = 4;
    // Without a value the name keeps its full width.
    if (value.text.empty()) return;
    // The value is centred on its position, so half its width counts on either side. With a width
    // of 80 at x 140 it moves to 165 - 40 = 125, and a name that begins at -100 may be 125 - 40 -
    // 4 + 100 = 181 wide. A shorter name isn't widened.
    float const half = value.PrintedSize().x / 2;
    auto at = value.gameObject().LocalPosition();
    at.x = std::min(at.x, rowEnd - half);
    value.gameObject().SetLocalPosition(at);
    name.SetSize(std::min(name.width, int(at.x - half - gap - name.gameObject().LocalPosition().x)), name.height);
}
void BattleLogWindow::AddLine(const LogLine& line, Key key) {
    // A line without a card becomes a head. It isn't registered in rows_, so it can't be selected
    // and the arrow keys pass over it.
    if (!line.Card) {
        AddHead(line.Text).color =
            line.IsPlayer ? engine::Color{0.66f, 0.88f, 0.96f} : engine::Color{0.9f, 0.49f, 0.52f};
        return;
    }
    auto& row = AddRow(*LineRow, LINE);
    // Only x is shifted; y was set by AddRow.
    row.SetLocalPosition(row.LocalPosition() + engine::Vec3(GetPosX(line.Type), 0, 0));
    ShowPicture(row, line.Picture, line.Frame);
    row.FindOrCreate("desc").NeedComponent<Label>().text = line.Description();
    auto const icon = [&](const char* place, LogIcon which) {
        auto& sprite = row.FindOrCreate(place).NeedComponent<engine::Sprite>();
        sprite.gameObject().SetActive(which != LogIcon::none);
        if (which != LogIcon::none) sprite.spriteName = "battle_log_icon_" + std::string(ToString(which));
    };
    // The fight mark takes the place of the line's own left icon.
    icon("leftIcon", line.HasFightMark ? LogIcon::fight : line.LeftIcon);
    icon("rightIcon", line.RightIcon);
    auto& value = row.FindOrCreate("rightText").NeedComponent<Label>();
    value.text = line.RightText;
    // Both texts must be set before, because the printed size of the value is measured here.
    FitBeside(row.FindOrCreate("desc").NeedComponent<Label>(), value);
    // Other kinds of values keep the effect colour of the template.
    if (line.ValueKind == LogValueKind::Damage) value.effectColor = {0.51f, 0.12f, 0};
    if (line.ValueKind == LogValueKind::Heal) value.effectColor = {0.36f, 0.56f, 0.43f};
    MakeSelectable(row, *line.Card, line.Frame, line.Picture.CardId, key);
}
CardHeader CardHeader::Of(int cardId, bool isUnit, bool isEvolved) {
    auto const master = quivel::CardMaster::GetInstanceForBattle();
    auto const* card = master ? master->GetCardParameterFromId(cardId) : nullptr;
    // Some cards use the pictures of another card through ResourceCardId. If the card can't be
    // looked up, its own id is used.
    auto const id = std::to_string(card ? card->ResourceCardId : cardId);
    // The bundle is named by the plain id, the texture by the id and one more digit: an evolved
    // unit 1234 gives "12341", anything else "12340". Both forms of a unit thus share a bundle.
    return {GetAssetTypePath(id, isUnit ? AssetLoadPathType::UnitCardMaterial : AssetLoadPathType::SpellCardMaterial,
                             false),
            GetAssetTypePath(id + (isUnit && isEvolved ? "1" : "0"),
                             isUnit ? AssetLoadPathType::UnitHeader : AssetLoadPathType::OtherHeader, true)};
}
void BattleLogWindow::ShowPicture(Object& row, const LogPicture& picture, LogFrame frame) {
    CardHeader header;
    if (picture.IsLeader) {
        bool const isPlayer = picture.CardId != 0;  // leaders have no card id: 1 is the player's, 0 the opponent's
        // The current skin is also used for older lines.
        bool const isEvolved = picture.IsEvolved || battle_->GetBattle().GetBattlePlayer(isPlayer).IsSkinEvolved();
        // Without a character the name is built with skin id 0.
        auto const* chara = battle_->Leader(isPlayer).Chara();
        auto const name = "log_class_" + quivel::TwoDigits(chara ? chara->skin_id : 0) + (isEvolved ? "_evolve" : "");
        header = {GetAssetTypePath(name, AssetLoadPathType::ClassCharaHeader, false),
                  GetAssetTypePath(name, AssetLoadPathType::ClassCharaHeader, true)};
    } else {
        header = CardHeader::Of(picture.CardId, frame == LogFrame::Unit, picture.IsEvolved);
    }
    auto& shown = row.FindOrCreate("cardTexture").NeedComponent<engine::Picture>();
    // shown at once if the picture is already loaded
    shown.mainTexture = engine::FindAsset<engine::Texture>(header.texture);
    // Registered for LoadRowPictures, which sets the texture after loading. The names are moved
    // away here, so this must stay after the search above.
    rowPictures_.push_back({shown, std::move(header.bundle), std::move(header.texture)});
}
void BattleLogWindow::AddCard(const BattleCardBase& card, std::string_view name, int count, Key key) {
    auto& row = AddRow(*LineRow, LINE);
    auto const picture = PictureOf(card, CardTextureOption::ForceNormal);
    ShowPicture(row, picture, FrameOf(card));
    row.FindOrCreate("desc").NeedComponent<Label>().text = name;
    for (auto const* icon : {"leftIcon", "rightIcon"}) row.FindOrCreate(icon).SetActive(false);
    auto& value = row.FindOrCreate("rightText").NeedComponent<Label>();
    // A count of 0 means that no number is shown, as for fused cards, which are listed one by one.
    value.text = count ? "×" + std::to_string(count) : "";
    FitBeside(row.FindOrCreate("desc").NeedComponent<Label>(), value);
    row.FindOrCreate("cardTexture").NeedComponent<engine::Picture>().color = {0.63f, 0.63f, 0.63f};
    MakeSelectable(row, card, FrameOf(card), picture.CardId, key);
}
void BattleLogWindow::AddCards(BattleLogList which) {
    auto const& list = battle_->BattleLog->List(which, IsPlayerShown());
    // Starts at -1 so that the first row differs and gets a head, even at cost 0.
    int cost = -1, kinds[3] = {};
    for (auto const& row : list.Rows()) {
        // The exchange has already stored the new cost when the head is written. A head appears
        // whenever the cost changes, so the list must be ordered by cost to have one head for
        // each.
        if (row.Cost != std::exchange(cost, row.Cost)) AddHead(battle_->BattleLog->Texts.BuildTextCost(cost));
        auto const before = row.Card->UpdateBuildInfoBeforeCardName();
        // The key includes the cost, because the same id may appear once under each of several
        // costs.
        AddCard(*row.Card, before.empty() ? row.Card->BaseParameter->CardName() : before, row.Count,
                {row.Id, row.Cost});
        // Counts copies and not rows: a unit played three times at one cost adds 3.
        kinds[row.Card->IsUnit() ? 0 : row.Card->IsSpell() ? 1 : 2] += row.Count;
    }
    if (list.Rows().empty())
        EmptyText->text = LogText(which == BattleLogList::PlayCardLog ? "Battle_0499" : "BattleLog_0143");
    else if (which == BattleLogList::PlayCardLog)
        Counter->text = quivel::SystemText::Current().Get("BattleLog_Counter", {kinds[0], kinds[1], kinds[2]});
}
}  // namespace battle
