#include "battle/view/log/battle_log_window.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/tween/tween.h"
#include "engine/ui/events.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"

namespace battle {
using engine::Label, quivel::AssetLoadPathType, quivel::GameMgr, quivel::SeType;
static constexpr float LINE = 50, HEAD = 40, HeaderX = -10, TargetX = 16;
static constexpr int LOG_PAGE_NUM = 4;
static constexpr float FLICK_ANGLE_LIMIT_X_NORMALIZE = 0.8f, DRAG_DEGREE = 70;

static std::string LogText(std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); }
static void LogSound(SeType sound) { GameMgr::GetIns()->GetSoundMgr().PlaySe(sound); }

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
    b.Template("LineRow", LineRow);
    b.Template("HeadRow", HeadRow);
    b.Template("NumberRow", NumberRow);
    for (std::size_t i = 0; i < RadioIcons.size(); ++i) b("RadioIcon" + std::to_string(i), RadioIcons[i]);
}

void BattleLogWindow::SetUp(ShownBattle& battle) {
    battle_ = &battle;
    bool const isWatching = battle.GetBattle().IsWatchBattle && !battle.GetBattle().IsReplayBattle;
    PlayerCaption->text = LogText(isWatching ? "RoomBattle_0031" : "BattleLog_0140");
    EnemyCaption->text = LogText(isWatching ? "RoomBattle_0032" : "BattleLog_0137");
    CloseButton->onClick.Set([this] { HideLog(); });
    BG->onClick.Set([this] { HideLog(); });
    LeftArrow->onClick.Set([this] { ChangePage(int(_battleLogType) - 1); });
    RightArrow->onClick.Set([this] { ChangePage(int(_battleLogType) + 1); });
    PlayerButton->onClick.Set([this] { ChangePlayer(true); });
    EnemyButton->onClick.Set([this] { ChangePlayer(false); });
    // A quick sweep to the side turns the page; one up or down scrolls.
    auto& listener = engine::EventListener::Get(MainPanel->gameObject());
    listener.onDrag.Add([this](auto&, engine::Vec2 way) { Swipe(way); });
    battle.BattleLog->OnChange = [self = engine::Ref(*this)] {
        if (self) self->isStale_ = true;
    };
    gameObject().SetActive(false);

    showButton_ = GameMgr::GetIns()->GetPrefabMgr().CloneObjectToParent("Prefab/UI/Log/BattleLogBtn", *battle.Scene.BtlUIContainer);
    showButton_->SetLayer(battle.Scene.BtlUIContainer->layer, true);
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*showButton_, true);
    showButton_->Need("BattleLogButton").NeedComponent<engine::Button>().onClick.Set([this] {
        if (battle_->IsDisposed()) return;
        if (!battle_->GetBattle().IsWatchBattle) battle_->TouchControl->SelectCancelActCard();
        ShowLog();
    });
    SetActiveShowButton(false);
}
void BattleLogWindow::SetActiveShowButton(bool isActive) {
    if (showButton_) showButton_->SetActive(isActive && !isOpen_ && !GameMgr::GetIns()->IsPuzzleQuest);
}

void BattleLogWindow::ShowLog(BattleLogType page) {
    if (battle_->IsDisposed()) return;
    battle_->DetailMgr->Hide();
    _battleLogType = page;
    if (!std::exchange(isOpen_, true)) {
        LogSound(SeType::SYS_BTN_DECIDE);
        _canNotTouchCardVfx = std::make_shared<TouchLock>(*battle_);
    }
    battle_->DetailMgr->SetSize(100);
    showButton_->SetActive(false);
    gameObject().SetActive(true);
    MainPanel->alpha = 0;
    engine::tween::AlphaTo(MainPanel->gameObject(), {.to = 1, .time = 0.3f});
    Build();
}
void BattleLogWindow::HideLog() {
    if (!std::exchange(isOpen_, false)) return;
    _canNotTouchCardVfx = nullptr;
    selected_ = nullptr;
    if (battle_->IsDisposed()) return;
    battle_->DetailMgr->Hide();
    battle_->DetailMgr->SetSize(float(100 - 10 * std::clamp(quivel::PlayerPrefsWrapper::GetValue(quivel::PlayerPrefsWrapper::BATTLE_DETAIL_PANEL_SIZE), 0, 5)));
    LogSound(SeType::SYS_BTN_CANCEL);
    gameObject().SetActive(false);
    SetActiveShowButton(true);
}
void BattleLogWindow::Update() {
    if (isOpen_ && std::exchange(isStale_, false)) Build();
}

// ---- pages
void BattleLogWindow::ChangePage(int page) {
    _battleLogType = BattleLogType((page + LOG_PAGE_NUM) % LOG_PAGE_NUM);
    battle_->DetailMgr->Hide();
    LogSound(SeType::SYS_SLIDE_BTN);
    Build();
}
void BattleLogWindow::ChangePlayer(bool isPlayer) {
    if (_isPlayer == isPlayer) return;
    _isPlayer = isPlayer;
    battle_->DetailMgr->Hide();
    LogSound(SeType::SYS_TOGGLE_ON);
    Build();
}
void BattleLogWindow::Swipe(engine::Vec2 way) {
    float const length = glm::length(way);
    if (length <= 0 || std::abs(way.x) / length < FLICK_ANGLE_LIMIT_X_NORMALIZE || std::abs(way.x) <= DRAG_DEGREE) return;
    ChangePage(int(_battleLogType) + (way.x > 0 ? -1 : 1));
}

void BattleLogWindow::Build() {
    static constexpr std::string_view titles[] = {"Battle_0442", "Battle_0500", "BattleLog_0138", "BattleInfo_Title"};
    for (auto* row : std::vector(Content->Children())) row->Destroy();
    rowPictures_.clear();
    height_ = 0;
    isStale_ = false;
    MainPanelTitle->text = LogText(titles[int(_battleLogType)]);
    for (int i = 0; i < LOG_PAGE_NUM; ++i) RadioIcons[std::size_t(i)]->alpha = i == int(_battleLogType) ? 1 : 0.3f;
    bool const hasSides = _battleLogType != BattleLogType::Battle;
    for (auto [button, isPlayer] : {std::pair{&PlayerButton, true}, {&EnemyButton, false}}) {
        (*button)->gameObject().SetActive(hasSides);
        (*button)->gameObject().NeedComponent<engine::Widget>().alpha = isPlayer == _isPlayer ? 1 : 0.45f;
    }
    EmptyText->text = Counter->text = "";
    switch (_battleLogType) {
        case BattleLogType::Battle:
            for (auto const& block : battle_->BattleLog->Blocks())
                for (auto const& line : block.Lines) AddLine(line);
            break;
        case BattleLogType::PlayCardLog: AddCards(BattleLogList::PlayCardLog); break;
        case BattleLogType::Destruction: AddCards(BattleLogList::Destruction); break;
        case BattleLogType::Information: AddInformation(); break;
    }
    quivel::AssetGroup::Names bundles;
    for (auto const& each : rowPictures_)
        if (std::ranges::find(bundles, each.bundle) == bundles.end()) bundles.push_back(each.bundle);
    pictures_.Load(std::move(bundles), [self = engine::Ref(*this)] {
        if (!self) return;
        for (auto const& each : self->rowPictures_)
            if (each.picture) each.picture->mainTexture = quivel::GameAssets::Load<engine::Texture>(each.texture);
    });
    // The newest lines are in view; lists begin at their top.
    LogScroll->contentPivot = _battleLogType == BattleLogType::Battle && height_ > LogScroll->ViewRect().height
                                  ? engine::Pivot::Bottom : engine::Pivot::Top;
    LogScroll->ResetPosition();
}

// ---- rows
engine::GameObject& BattleLogWindow::AddRow(Object& original, float height) {
    auto& row = engine::AddChild(*Content, original);
    row.SetLocalPosition({0, -height_, 0});
    row.SetActive(true);
    height_ += height;
    return row;
}
void BattleLogWindow::AddHead(std::string_view text) {
    AddRow(*HeadRow, HEAD).Need("headText").NeedComponent<Label>().text = text;
}
void BattleLogWindow::AddNumber(std::string_view text, int value) {
    auto& row = AddRow(*NumberRow, HEAD);
    row.Need("numberText").NeedComponent<Label>().text = text;
    row.Need("numberValue").NeedComponent<Label>().text = std::to_string(value);
}
static float GetPosX(const LogLine& line) {  // who acts stands to the left of whom it reaches
    using enum LogType;
    switch (line.Type) {
        case Play: case Evolution: case Fusion: case Attack: case AttackCounter: case MulliganChanged: return HeaderX;
        default: return line.IsOwner ? HeaderX : TargetX;
    }
}
void BattleLogWindow::AddLine(const LogLine& line) {
    if (!line.Card) {
        AddHead(line.Text);
        auto* head = Content->Children().back();
        head->Need("headText").NeedComponent<Label>().color = line.IsPlayer ? engine::Color{0.66f, 0.88f, 0.96f} : engine::Color{0.9f, 0.49f, 0.52f};
        return;
    }
    auto& row = AddRow(*LineRow, LINE);
    row.SetLocalPosition(row.LocalPosition() + engine::Vec3(GetPosX(line), 0, 0));
    ShowPicture(row, line.Picture, line.Frame);
    row.Need("frame").NeedComponent<engine::Sprite>().spriteName =
        "battle_log_frame_" + std::string(line.IsPlayer ? "player" : "enemy");
    row.Need("desc").NeedComponent<Label>().text = line.Description();
    auto const icon = [&](const char* place, LogIcon which) {
        auto& sprite = row.Need(place).NeedComponent<engine::Sprite>();
        sprite.gameObject().SetActive(which != LogIcon::none);
        if (which != LogIcon::none) sprite.spriteName = "battle_log_icon_" + std::string(ToString(which));
    };
    icon("leftIcon", line.HasFightMark ? LogIcon::fight : line.LeftIcon);
    icon("rightIcon", line.RightIcon);
    auto& value = row.Need("rightText").NeedComponent<Label>();
    value.text = line.RightText;
    if (line.ValueKind == LogValueKind::Damage) value.effectColor = {0.51f, 0.12f, 0};
    if (line.ValueKind == LogValueKind::Heal) value.effectColor = {0.36f, 0.56f, 0.43f};
    engine::EventListener::Get(row).onClick.Add([this, card = line.Card, id = line.Picture.CardId](auto& touched) {
        Select(touched, *card, BattleLogType::Battle, id);
    });
}
CardHeader CardHeader::Of(int cardId, bool isUnit, bool isEvolved) {
    auto const master = quivel::CardMaster::GetInstanceForBattle();
    auto const* card = master ? master->GetCardParameterFromId(cardId) : nullptr;
    auto const id = std::to_string(card ? card->ResourceCardId : cardId);
    return {GetAssetTypePath(id, isUnit ? AssetLoadPathType::UnitCardMaterial : AssetLoadPathType::SpellCardMaterial, false),
            GetAssetTypePath(id + (isUnit && isEvolved ? "1" : "0"), isUnit ? AssetLoadPathType::UnitHeader : AssetLoadPathType::OtherHeader, true)};
}
void BattleLogWindow::ShowPicture(Object& row, const LogPicture& picture, LogFrame frame) {
    CardHeader header;
    if (picture.IsLeader) {
        auto const& data = GameMgr::GetIns()->GetDataMgr();
        auto const* chara = picture.CardId ? data.GetPlayerCharaData() : data.GetEnemyCharaData();
        auto const name = "log_class_" + quivel::TwoDigits(chara ? chara->skin_id : 0) + (picture.IsEvolved ? "_evolve" : "");
        header = {GetAssetTypePath(name, AssetLoadPathType::ClassCharaHeader, false), GetAssetTypePath(name, AssetLoadPathType::ClassCharaHeader, true)};
    } else {
        header = CardHeader::Of(picture.CardId, frame == LogFrame::Unit, picture.IsEvolved);
    }
    rowPictures_.push_back({row.Need("cardTexture").NeedComponent<engine::Picture>(), std::move(header.bundle), std::move(header.texture)});
}
void BattleLogWindow::Select(Object& row, const BattleCardBase& card, BattleLogType page, int pictureId) {
    if (selected_) selected_->SetActive(false);
    selected_ = row.Need("selectCursor");
    selected_->SetActive(true);
    auto const request = page == BattleLogType::Battle        ? ShowRequest::BATTLELOG
                         : page == BattleLogType::Information ? ShowRequest::FUSION_INFO_CARD_LIST
                                                              : ShowRequest::DESTROYLOG;
    battle_->DetailMgr->Show(CardList{const_cast<BattleCardBase*>(&card)}, {.Request = request, .LogTextureId = card.IsClass() ? 0 : pictureId});
}
void BattleLogWindow::AddCard(const BattleCardBase& card, std::string_view name, int count) {
    auto& row = AddRow(*LineRow, LINE);
    auto const picture = PictureOf(card, CardTextureOption::ForceNormal);
    ShowPicture(row, picture, FrameOf(card));
    row.Need("frame").NeedComponent<engine::Sprite>().spriteName = card.IsPlayer() ? "battle_log_frame_player" : "battle_log_frame_enemy";
    row.Need("desc").NeedComponent<Label>().text = name;
    for (auto const* icon : {"leftIcon", "rightIcon"}) row.Need(icon).SetActive(false);
    row.Need("rightText").NeedComponent<Label>().text = count > 1 ? "×" + std::to_string(count) : "";
    engine::EventListener::Get(row).onClick.Add([this, card = &card, id = picture.CardId, page = _battleLogType](auto& touched) {
        Select(touched, *card, page, id);
    });
}
void BattleLogWindow::AddCards(BattleLogList which) {
    auto const& list = battle_->BattleLog->List(which, _isPlayer);
    int cost = -1, kinds[3] = {};
    for (auto const& row : list.Rows()) {
        if (row.Cost != std::exchange(cost, row.Cost)) AddHead(battle_->BattleLog->Texts.BuildTextCost(cost));
        AddCard(*row.Card, row.Card->BaseParameter->CardName(), row.Count);
        kinds[row.Card->IsUnit() ? 0 : row.Card->IsSpell() ? 1 : 2] += row.Count;
    }
    if (list.Rows().empty()) EmptyText->text = LogText(which == BattleLogList::PlayCardLog ? "Battle_0499" : "BattleLog_0143");
    else if (which == BattleLogList::PlayCardLog)
        Counter->text = quivel::SystemText::Current().Get("BattleLog_Counter", {kinds[0], kinds[1], kinds[2]});
}
}  // namespace battle
