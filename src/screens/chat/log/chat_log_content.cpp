#include "screens/chat/log/chat_log_content.h"

#include "screens/chat/log/contents.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using Kind = ChatMessageInfo::eMessageType;
struct KindRow {
    Kind kind;
    std::string_view layout;
    std::string_view closedText;  // shown instead of withdrawn content
    std::string_view noticeText;  // {0}: name of the member who did it
};
constexpr std::string_view Words = "UI/Chat/Text", Notice = "UI/Chat/Notice";
constexpr KindRow kinds[] = {
    {Kind::NORMAL, Words, "", ""},
    {Kind::STAMP, "UI/Chat/Stamp", "", ""},
    {Kind::DECK, "UI/Chat/Deck", "Guild_Chat_0010", ""},
    {Kind::JOIN, Notice, "", "Guild_Chat_0019"},
    {Kind::LEAVE, Notice, "", "Guild_Chat_0020"},
    {Kind::REPLAY, "UI/Chat/Replay", "Guild_Chat_0015", ""},
    {Kind::CHANGE_LEADER, Notice, "", "Guild_Chat_0025"},
    {Kind::CHANGE_SUB_LEADER, Notice, "", "Guild_Chat_0021"},
    {Kind::CREATE_GUILD, Notice, "", "Guild_Chat_0022"},
    {Kind::REMOVE, Notice, "", "Guild_Chat_0023"},
    {Kind::ROOM_MATCH, "UI/Chat/Room", "Guild_Chat_0017", ""},
    {Kind::DESCRIPTION, Notice, "", "Guild_Chat_0024"},
    {Kind::GATHERING_CREATE, Notice, "", "Gathering_Chat_0003"},
    {Kind::GATHERING_JOIN, Notice, "", "Gathering_Chat_0004"},
    {Kind::GATHERING_LEAVE, Notice, "", "Gathering_Chat_0005"},
    {Kind::GATHERING_REMOVE, Notice, "", "Gathering_Chat_0006"},
    {Kind::GATHERING_BATTLE_START, Notice, "", "Gathering_Chat_0007"},
    {Kind::GATHERING_BATTLE_END, "UI/Chat/Winners", "", ""},
    {Kind::GATHERING_TOURNAMENT_ROOM, "UI/Chat/MatchRoom", "Gathering_Chat_0025", "Gathering_Chat_0024"}};
static_assert([] {
    for (std::size_t i = 0; i < std::size(kinds); ++i)
        if (kinds[i].kind != Kind(i)) return false;
    return std::size(kinds) == std::size_t(Kind::Count);
}());
const KindRow& RowOf(const ChatMessageInfo& message) { return kinds[std::size_t(message.MessageType)]; }
}  // namespace

std::string_view ChatLogContentBase::LayoutOf(const ChatMessageInfo& message) {
    using enum ChatMessageInfo::eTalkerType;
    if (message.TalkerType() == INVALID) return "";
    if (message.IsCloseContent) return message.TalkerType() == NO_MEMBER ? Notice : Words;
    return RowOf(message).layout;
}
std::string NoticeOf(const ChatMessageInfo& message) {
    auto const& row = RowOf(message);
    return Text(message.IsCloseContent ? row.closedText : row.noticeText, {engine::Label::Plain(message.Name())});
}
}  // namespace quivel
