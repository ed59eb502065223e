#include "screens/chat/log/chat_log_content.h"

#include "screens/chat/log/contents.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using Kind = ChatMessageInfo::eMessageType;
struct KindRow {
    std::string_view layout;
    std::string_view closedText;  // in place of what has been withdrawn
    std::string_view noticeText;  // {0}: whose doing it was
};
constexpr std::string_view Words = "UI/Chat/Text", Notice = "UI/Chat/Notice";
constexpr KindRow kinds[] = {{Words, "", ""},
                             {"UI/Chat/Stamp", "", ""},
                             {"UI/Chat/Deck", "Guild_Chat_0010", ""},
                             {Notice, "", "Guild_Chat_0019"},
                             {Notice, "", "Guild_Chat_0020"},
                             {"UI/Chat/Replay", "Guild_Chat_0015", ""},
                             {Notice, "", "Guild_Chat_0025"},
                             {Notice, "", "Guild_Chat_0021"},
                             {Notice, "", "Guild_Chat_0022"},
                             {Notice, "", "Guild_Chat_0023"},
                             {"UI/Chat/Room", "Guild_Chat_0017", ""},
                             {Notice, "", "Guild_Chat_0024"},
                             {Notice, "", "Gathering_Chat_0003"},
                             {Notice, "", "Gathering_Chat_0004"},
                             {Notice, "", "Gathering_Chat_0005"},
                             {Notice, "", "Gathering_Chat_0006"},
                             {Notice, "", "Gathering_Chat_0007"},
                             {"UI/Chat/Winners", "", ""},
                             {"UI/Chat/MatchRoom", "Gathering_Chat_0025", "Gathering_Chat_0024"}};
static_assert(std::size(kinds) == std::size_t(Kind::Count));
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
