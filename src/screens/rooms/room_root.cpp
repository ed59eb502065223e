// The screen "Room". It shows the view for the current room's mode.
#include "game/dialog/error_dialog.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/home/footer.h"
#include "screens/rooms/room_base.h"
#include "screens/rooms/room_views.h"
#include "screens/shared/home_places.h"

namespace quivel::RoomMatch {
// The battle type is tested before the rule, because a draft can be a series too. A RoomTwoPick
// battle with Bo5 gets TwoPickMultiDeck, even in the Backdraft format, while another type with Bo5
// gets MultiDeck.
std::string_view ViewOf(const BattleParameter& battle) {
    using enum RoomBattleRule;
    auto const rule = battle.Rule;
    bool const isSeries = rule == Bo3 || rule == Bo5;
    if (battle.BattleType == BattleParameter::ServerBattleType::RoomTwoPick)
        return isSeries                                           ? "UI/Rooms/TwoPickMultiDeck"
               : battle.TwoPickFormat == TwoPickFormat::Backdraft ? "UI/Rooms/TwoPickDraft"
                                                                  : "UI/Rooms/TwoPick";
    if (rule == Bo3Ban || rule == Bo5Ban) return "UI/Rooms/MultiDeckBan";
    if (isSeries) return "UI/Rooms/MultiDeck";
    return battle.IsOpenDeckRoom ? "UI/Rooms/Bo1DeckOpen" : "UI/Rooms/Bo1";
}

// Holds one view from onOpen to onClose, and passes the wish to leave on to it.
class RoomRoot final : public UIBase {
public:
    void onFirstStart() override {
        IsShowFooterMenu = true;
        UIBase::onFirstStart();
    }
    void onOpen() override {
        UIBase::onOpen();
        auto const room = RoomConnectController::Current();
        auto const view = room ? ViewOf(room->BattleParameterInstance) : "";
        // A room whose view isn't a known template is treated like no room at all, so nothing
        // below works with a missing view.
        if (!room || !IsTemplate(view)) return OpenWithoutRoom();
        auto const& battle = room->BattleParameterInstance;
        bool const isEvent = room->IsConvention || room->IsGathering;
        Ui().RemoveNowSceneBackButtonParameter();
        // GoBack uses OriginOf as well, so the top bar and leaving the room lead to the same
        // place.
        auto const [scene, place] = OriginOf(*room);
        Ui().CreateTopBar(gameObject(), RoomRuleSetting::GetTopBarString(battle, isEvent), scene, false, place);
        if (auto* const footer = dynamic_cast<Footer*>(Ui().Footer())) {
            footer->UpdateCurrentIndex(isEvent ? 3 : 2);
            footer->UpdateBadges();  // no badge for invitations while the player is in a room
        }
        auto& object = engine::MakeTemplate(view, &gameObject());
        object.SetLayer(gameObject().layer, true);
        object.SetActive(true);
        _childRoom = object.GetComponent<RoomBase>();
        _childRoom->Initialize(*this);
    }
    void onClose() override {
        UIBase::onClose();
        if (!_childRoom) return;
        _childRoom->onClose();
        _childRoom->gameObject().Destroy();
        // Without a view, IsGetOutOfScene no longer holds the player back.
        _childRoom = {};
    }
    // False means that the view decides when to go on. AskToLeave has the callback run after the
    // player has agreed and the exit is done, or at once if the room is over. While a battle is
    // starting or an exit is running, the request is dropped.
    bool IsGetOutOfScene(std::function<void()> then) override {
        if (!_childRoom) return true;
        _childRoom->AskToLeave(std::move(then));
        return false;
    }

private:
    static void OpenWithoutRoom() {
        // A room can exist here without a usable view, so the server is told before the room is
        // given up.
        if (auto const room = RoomConnectController::Current()) room->ExitRoomTask();
        RoomConnectController::End();
        Ui().OnReadyViewScene();
        auto* const dialog = ErrorDialog::Dialog::Create("1764");
        if (!dialog) return Ui().ChangeViewScene(ViewScene::MyPage);
        dialog->onPushButton1.Set([] { Ui().ChangeViewScene(ViewScene::MyPage); });
    }
    engine::Ref<RoomBase> _childRoom;
};
const engine::ComponentType& RoomRootType() { return engine::TypeOf<RoomRoot>(); }
}  // namespace quivel::RoomMatch
