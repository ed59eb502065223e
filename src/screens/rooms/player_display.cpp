/*
 * Fills one seat of a room and keeps it in step with the state of its Player. InitializeBase wires
 * the buttons and labels once; after that, UpdateDisplayBase redraws the seat as empty, invited or
 * occupied, so the same call can be repeated at each change. Leader figures load in the
 * background, so RoomLeader remembers the skin and shade last asked for and applies them when the
 * files arrive. Emotes and removals go out through the room's OwnCtrl, and a seat shows an emote
 * when it appears in the player's LastEmoteId.
 */
#include "screens/rooms/player_display.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/render/animator.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/device/video_hosting.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "screens/rooms/entry/room_invite_friend.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel::RoomMatch {
using engine::Ref;

// ---- the leader

void RoomLeader::Show(int skinId, bool isInShade) {
    isInShade_ = isInShade;
    // An unchanged skin needs just new colours. If its files are still loading, Light finds no
    // figure of that skin yet, and the load callback applies the newest isInShade_ later.
    if (std::exchange(skin_, skinId) == skinId) return Light();
    auto const path = [skinId](bool isFetch) {
        return GetAssetTypePath(std::to_string(skinId), AssetLoadPathType::ClassCharaSpine, isFetch);
    };
    files_.Load({path(false)}, [self = Ref(*this), skinId, path] {
        // Another Show may have asked for a different skin meanwhile; a late answer for the old
        // one must not replace it.
        if (!self || self->skin_ != skinId) return;
        // The old figure stays until the new files are in, so the seat isn't bare while they load.
        if (self->figure_) self->figure_->Destroy();
        self->figure_ = {};
        if (!GameAssets::Find<engine::LayoutAsset>(path(true))) return;
        auto& figure = engine::MakeTemplate(path(true), &self->gameObject());
        figure.SetLocalPosition(engine::Vec3(0));
        figure.SetLocalScale(engine::Vec3(1));
        figure.SetLayer(self->gameObject().layer, true);
        self->figure_ = figure;
        self->Light();
        figure.SetActive(true);
    });
}
void RoomLeader::Light() {
    if (!figure_) return;
    for (auto* const part : figure_->GetComponentsInChildren<engine::Skeleton>(true)) {
        part->isMirrored = isMirrored_;
        part->color = isInShade_ ? engine::Color{0.1f, 0.1f, 0.24f, 1} : engine::Color{1, 1, 1, 1};
    }
}
void RoomLeader::Play(std::string_view motion) {
    // A motion asked for before the first figure has loaded is dropped, not kept for later.
    if (!figure_) return;
    for (auto* const part : figure_->GetComponentsInChildren<engine::Animator>(true)) part->Play(motion);
}
void RoomLeader::Fields(engine::Binder& b) { b("isMirrored", isMirrored_); }

// ---- name and emblem

static UserInfoBase PersonOf(const Player& player) {
    UserInfoBase person;
    person.ViewerId = player.ViewerId;
    person.Name = player.Name;
    person.EmblemId = player.Emblem;
    person.CountryCode = player.Country;
    person.Rank = player.Rank;
    person.DegreeId = player.Degree;
    person.IsFriend = player.IsFriend;
    return person;
}
static UserInfoBase WithHiddenName(UserInfoBase person) {
    person.Name = VideoHostingUtil::GetUserNameHidden(person.Name);
    return person;
}
UserInfoBase OpponentOf(const RoomConnectController& room) { return WithHiddenName(PersonOf(room.Opponent())); }
// The leader of a hidden deck is unknown, so a silhouette is shown. A player always has the same one.
static int ShadeOf(const Player& player) { return 1 + player.ViewerId % ClassCount; }

void RoomPlayerDisplayBase::InitializeBase(RoomBase& room, bool isEnemy) {
    parent = room;
    _isEnemy = isEnemy;
    // Watchers count as the owner's side. For an owner, the own seat gives false != true, so
    // owner, and the enemy seat true != true, so guest. For a visitor both results are reversed.
    bool const isOwner = isEnemy != (room.Room().PositionModeValue != PositionMode::VISITOR);
    _ownerOrGuestLabel->text = Text(isOwner ? "RoomBattle_0031" : "RoomBattle_0032");
    auto const onClick = [&](const Ref<engine::Button>& button, bool isThere, void (RoomPlayerDisplayBase::*run)()) {
        if (!button) return;
        button->gameObject().SetActive(isThere);
        button->onClick.Set([this, run] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            (this->*run)();
        });
    };
    auto const& session = room.Room();
    onClick(_emoteButton, !isEnemy && !session.IsWatch(), &RoomPlayerDisplayBase::OnPushEmoteButton);
    onClick(_enemyKickButton, isEnemy && session.IsOwner() && !session.IsConvention && !session.IsGathering,
            &RoomPlayerDisplayBase::OnPushEnemyKickButton);
    for (std::size_t i = 0; i < Decks.size(); ++i) Decks[i]->Initialize(room, int(i));
    if (invite_) invite_->Initialize(room);
    SetAliveCheckDisp(false);
    ChangeComment(Player::EMOTE_NONE_ID);
}
std::vector<std::string> RoomPlayerDisplayBase::GetResourcePathList(const Player& player) const {
    // This makes the same choice as UpdateDisplayBase, an invited friend before the seated player,
    // so that the files loaded are those of the person shown.
    if (player.IsFriendInviting && invite_ && invite_->InviteFriend) return FilesOf(*invite_->InviteFriend);
    return player.IsValid() ? FilesOf(PersonOf(player)) : std::vector<std::string>();
}

void RoomPlayerDisplayBase::UpdateDisplayBase(const Player& player) {
    if (invite_) invite_->Refresh();
    if (player.IsFriendInviting && invite_ && invite_->InviteFriend) return ShowInvited(*invite_->InviteFriend);
    _activeRoot->SetActive(player.IsValid());
    _emptyRoot->SetActive(!player.IsValid());
    place_->SetActive(player.IsValid());
    // An empty seat leaves the plate's old contents in place, hidden with _activeRoot. Clearing
    // the emote matters: the next player's could otherwise equal the old one and be ignored.
    if (!player.IsValid()) return ChangeComment(Player::EMOTE_NONE_ID);
    InitializeBase(_isEnemy ? WithHiddenName(PersonOf(player)) : PersonOf(player));
    if (_sameGuildIcon) _sameGuildIcon->SetActive(_isEnemy && player.IsSameGuildMember);
    if (_enemyKickButton) UIManager::SetObjectToGrey(_enemyKickButton->gameObject(), parent->Room().Own().IsReadySend);
    if (_winCount) _winCount->text = Text("RoomBattle_0024", {std::max(0, player.WinCount)});
    auto const deck = parent->DeckOf(player);
    leader_->Show(deck ? deck->GetSkinId(false) : ShadeOf(player), !deck);
    ChangeComment(player.LastEmoteId);
    ShowReady(player);
}
// An earlier animation may still be running.
static void PopUp(engine::GameObject& object, float from, float time) {
    engine::tween::Stop(object);
    // A stopped tween can leave the object part-way, say at 0.8, so full size is restored before
    // the next one starts.
    object.SetLocalScale(engine::Vec3(1));
    engine::tween::ScaleFrom(object,
                             {.vector = engine::Vec3(from, from, 1), .time = time, .ease = engine::Ease::OutBack});
}
void RoomPlayerDisplayBase::ShowReady(const Player& player) {
    SetReadyLabel(Text(player.IsReady            ? "RoomBattle_0022"
                       : player.IsDeckSelectOpen ? "RoomBattle_0039"
                                                 : "RoomBattle_0023"));
    // lit_ still holds the previous state here, so the motion plays when the player becomes ready
    // and not at each update. Setting lit_ first would make this test fail every time.
    if (player.IsReady && !lit_->ActiveSelf()) {
        leader_->Play("positive");
        PopUp(*lit_, 0.7f, 0.4f);
    }
    lit_->SetActive(player.IsReady);
    unlit_->SetActive(!player.IsReady);
}
void RoomPlayerDisplayBase::SetInvited(const UserInfoBase& person) {
    if (invite_ && !parent->Room().Opponent().IsValid()) invite_->SetInvited(person);
}
void RoomPlayerDisplayBase::ShowInvited(const UserInfoBase& person) {
    _activeRoot->SetActive(true);
    _emptyRoot->SetActive(false);
    place_->SetActive(false);
    ChangeComment(Player::EMOTE_NONE_ID);
    InitializeBase(WithHiddenName(person));
    SetReadyLabel(Text("RoomBattle_0062"));
    lit_->SetActive(false);
    unlit_->SetActive(true);
    ShowSeries({}, false);
    // The same formula as ShadeOf, so the silhouette doesn't change when the friend arrives with a
    // hidden deck. A ViewerId divisible by ClassCount gives 1.
    leader_->Show(1 + person.ViewerId % ClassCount, true);
}
void RoomPlayerDisplayBase::ShowSeries(const std::vector<int>& wonClasses, bool isWinner) {
    if (winner_) winner_->SetActive(isWinner);
    // With three marks and two wins, marks 0 and 1 get their class icons and mark 2 is hidden.
    // Wins beyond the number of marks aren't shown.
    for (std::size_t i = 0; i < winClasses_.size(); ++i) {
        winClasses_[i]->gameObject().SetActive(i < wonClasses.size());
        if (i < wonClasses.size()) winClasses_[i]->spriteName = ClassCharaPrm::GetIconSpriteName(wonClasses[i]);
    }
}
void RoomPlayerDisplayBase::SetBusy(bool isBusy) {
    auto const& session = parent->Room();
    if (invite_) invite_->gameObject().SetActive(!isBusy);
    // Repeats the conditions from InitializeBase, because the end of a series must not bring the
    // button back in rooms where it isn't allowed. Change both together.
    if (_enemyKickButton)
        _enemyKickButton->gameObject().SetActive(!isBusy && session.IsOwner() && !session.IsConvention &&
                                                 !session.IsGathering);
}
void RoomPlayerDisplayBase::SetAliveCheckDisp(bool disp) { _aliveObject->SetActive(disp); }

// ---- emotes

struct Stamp {
    const char *text, *motion;
};
// The position in this table is the emote's number, both passed to Emote and read from
// LastEmoteId, so two players whose programs order it differently would see different emotes.
static constexpr Stamp stamps[Player::EMOTES] = {{"RoomBattle_0027", "greet"},      {"RoomBattle_0028", "think"},
                                                 {"RoomBattle_0029", "extra"},      {"RoomBattle_0030", "positive"},
                                                 {"RoomBattle_0104", "positive_2"}, {"RoomBattle_0103", "greet"}};

void RoomPlayerDisplayBase::ChangeComment(int stamp) {
    // Updates repeat the current emote, so an equal value is ignored; otherwise each refresh would
    // replay the motion and the bubble.
    if (std::exchange(comment_, stamp) == stamp) return;
    bool const isSaid = stamp >= 0 && stamp < Player::EMOTES;
    bubble_->SetActive(isSaid);
    if (!isSaid) return;
    _emoteMessage->text = Text(stamps[stamp].text);
    leader_->Play(stamps[stamp].motion);
    PopUp(*bubble_, 0.5f, 0.35f);
}

// The six emotes, each a button.
class RoomComments : public engine::Component {
public:
    // Has to be set before a button is pressed, as calling an empty function throws.
    std::function<void(int)> OnSay;
    void Start() override {
        for (int i = 0; i < Player::EMOTES; ++i) {
            labels_[std::size_t(i)]->text = Text(stamps[i].text);
            buttons_[std::size_t(i)]->onClick.Set([this, i] { OnSay(i); });
        }
    }
    void Fields(engine::Binder& b) override { b("Button", buttons_), b("Label", labels_); }

private:
    std::array<Ref<engine::Button>, Player::EMOTES> buttons_;
    std::array<Ref<engine::Label>, Player::EMOTES> labels_;
};
// The class is defined in this source file alone, so other code gets its component type here.
const engine::ComponentType& RoomCommentsType() { return engine::TypeOf<RoomComments>(); }

void RoomPlayerDisplayBase::OnPushEmoteButton() {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    parent->Keep(dialog);
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("RoomBattle_0016"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    // The bubble isn't shown from here; it follows when an update brings the new LastEmoteId. The
    // dialog or the room may be gone by the time of the click, so both are tested.
    FillDialog<RoomComments>(*dialog, "UI/Rooms/Comments").OnSay = [room = parent, dialog = Ref(*dialog)](int stamp) {
        if (dialog) dialog->Close();
        if (room) room->Room().OwnCtrl->Emote(stamp);
    };
}
void RoomPlayerDisplayBase::OnPushEnemyKickButton() {
    parent->CreateDialog({.title = Text("RoomBattle_0043"),
                          .text = Text("RoomBattle_0044"),
                          .layout = DialogButtonLayout::RedBtn_CancelBtn,
                          .button1 = Text("RoomBattle_Kick"),
                          .onPushButton1 = [room = parent] {
                              if (room) room->Room().OwnCtrl->KickRoom();
                          }});
}

void RoomPlayerDisplayBase::Fields(engine::Binder& b) {
    UserPlateBase::Fields(b);
    b("emptyRoot", _emptyRoot), b("activeRoot", _activeRoot), b("ready", lit_), b("notReady", unlit_);
    b("readyLabel", _readyLabel), b("ownerOrGuestLabel", _ownerOrGuestLabel), b("aliveObject", _aliveObject);
    b("bubble", bubble_), b("emoteMessage", _emoteMessage), b("leader", leader_), b("place", place_),
        b("decks", Decks, 0);
    // Parts bound as Optional are tested before they are used above. A part moved into this group
    // needs the same test.
    b.Optional("sameGuildIcon", _sameGuildIcon), b.Optional("winCount", _winCount);
    b.Optional("emoteButton", _emoteButton), b.Optional("kickButton", _enemyKickButton), b.Optional("company", invite_);
    b.Optional("winner", winner_), b("winClasses", winClasses_, 0);
}
}  // namespace quivel::RoomMatch
