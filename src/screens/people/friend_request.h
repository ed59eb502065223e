// Sending and withdrawing friend requests, which several screens offer.
#pragma once
#include "screens/people/deed.h"

namespace quivel {
struct FriendRequest {
    static constexpr int IsGone = 1559;  // error code: it was answered or withdrawn in the meantime
    static constexpr Deed Send{.title = "OtherFriend_0031",
                               .text = "OtherFriend_0019",
                               .button = "OtherFriend_0032",
                               .notice = "OtherFriend_0049",
                               .noticeTitle = "Dia_Friend_012_Title"},
        Withdraw{.title = "Dia_Friend_012_Title",
                 .text = "OtherFriend_0016",
                 .button = "Dia_Friend_007_Button",
                 .notice = "OtherFriend_0050",
                 .settled = IsGone,
                 .noticeTitle = "Dia_Friend_008_Title"};
};
}  // namespace quivel
