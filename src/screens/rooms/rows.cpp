/*
 * Connects the names of the room parts and templates with the component types behind them, in one
 * table. Types declared in headers are taken with TypeOf, while classes that exist only inside a
 * source file are reached through functions such as RoomRootType, which that file defines.
 * RoomRoot takes its view's name from ViewOf, and each name that ViewOf can return has a row here.
 */
#include "screens/rows.h"

#include "screens/rooms/entry/received_invitations.h"
#include "screens/rooms/entry/room_invite_friend.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/rooms/events/convention_menu.h"
#include "screens/rooms/first_turn_select.h"
#include "screens/rooms/player_display.h"
#include "screens/rooms/room_id_display.h"

namespace quivel {
namespace RoomMatch {
// These functions are defined next to their classes, in the same namespace. A new view needs its
// declaration here, its definition there and a row below. A missing definition is noticed only
// when the program is linked.
const engine::ComponentType& RoomBo1DeckOpenUIType();
const engine::ComponentType& RoomBo1UIType();
const engine::ComponentType& RoomCommentsType();
const engine::ComponentType& RoomMultiDeckBanConfirmDialogType();
const engine::ComponentType& RoomMultiDeckBanUIType();
const engine::ComponentType& RoomMultiDeckUIType();
const engine::ComponentType& RoomResultDeckListItemType();
const engine::ComponentType& RoomResultDeckListType();
const engine::ComponentType& RoomRootType();
const engine::ComponentType& RoomRuleSelectDialogType();
const engine::ComponentType& RoomTwoPickDraftUIType();
const engine::ComponentType& RoomTwoPickMultiDeckUIType();
const engine::ComponentType& RoomTwoPickUIType();
}  // namespace RoomMatch

ScreenRows RoomRows() {
    using engine::TypeOf;
    using namespace RoomMatch;
    // The rows hold pointers to the types, so those must outlive the table. A name needn't equal
    // the class name: RoomPlayerDisplay stands for RoomPlayerDisplayBase. ConventionMenu is in
    // both lists, the second time under its Layout name.
    return {.components = {{"ConventionCardPanel", &TypeOf<ConventionCardPanel>()},
                           {"ConventionListPlate", &TypeOf<ConventionListPlate>()},
                           {"ConventionMenu", &TypeOf<ConventionMenu>()},
                           {"RoomDeckDisplay", &TypeOf<RoomDeckDisplay>()},
                           {"RoomFirstTurnSelect", &TypeOf<RoomFirstTurnSelect>()},
                           {"RoomIdDisplay", &TypeOf<RoomIdDisplay>()},
                           {"RoomInviteFriend", &TypeOf<RoomInviteFriend>()},
                           {"RoomInviteMark", &TypeOf<RoomInviteMark>()},
                           {"RoomLeader", &TypeOf<RoomLeader>()},
                           {"RoomMenu", &TypeOf<RoomMenu>()},
                           {"RoomPlayerDisplay", &TypeOf<RoomPlayerDisplayBase>()},
                           {"RoomResultDeckListItem", &RoomResultDeckListItemType()}},
            .templates = {{ConventionMenu::Layout, &TypeOf<ConventionMenu>()},
                          {"UI/Room", &RoomRootType()},
                          {"UI/Rooms/BanConfirm", &RoomMultiDeckBanConfirmDialogType()},
                          {"UI/Rooms/Bo1", &RoomBo1UIType()},
                          {"UI/Rooms/Bo1DeckOpen", &RoomBo1DeckOpenUIType()},
                          {"UI/Rooms/Comments", &RoomCommentsType()},
                          {"UI/Rooms/MultiDeck", &RoomMultiDeckUIType()},
                          {"UI/Rooms/MultiDeckBan", &RoomMultiDeckBanUIType()},
                          {"UI/Rooms/ResultDecks", &RoomResultDeckListType()},
                          {"UI/Rooms/TwoPick", &RoomTwoPickUIType()},
                          {"UI/Rooms/TwoPickDraft", &RoomTwoPickDraftUIType()},
                          {"UI/Rooms/TwoPickMultiDeck", &RoomTwoPickMultiDeckUIType()},
                          {"UI/layoutParts/RoomRuleSelectWindow", &RoomRuleSelectDialogType()}}};
}
}  // namespace quivel
