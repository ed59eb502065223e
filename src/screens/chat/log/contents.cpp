/*
 * Shows and measures texts, event notices and tables of winners. Sizes are computed from the
 * message passed in, since the log measures rows on a plate whose contents are never given data
 * through SetData. Contents are reused for one message after another, so SetData has to overwrite
 * whatever the last one left.
 */
#include "screens/chat/log/contents.h"

#include <algorithm>

#include "screens/shared/texts.h"

namespace quivel {
using engine::Vec2;

// ---- texts
static constexpr Vec2 PADDING_SIZE_FRAME(42, 23);  // of the speech bubble, both sides together

void ChatLogContentNormalMessage::Write(const ChatMessageInfo& message) {
    label_->alpha = message.IsCloseContent ? 0.6f : 1;
    if (message.IsCloseContent)
        label_->text = NoticeOf(message);
    else
        label_->ShowPlain(message.Message);
}
Vec2 ChatLogContentNormalMessage::GetSize(const ChatMessageInfo& message) {
    // The label itself does the measuring, so its text is put back afterwards. A print of 100.3 x
    // 20.2 is rounded up to 101 x 21 and gives 143 x 44 with the padding.
    auto const shown = label_->text;
    Write(message);
    auto const printed = glm::ceil(label_->PrintedSize());
    label_->text = shown;
    return printed + PADDING_SIZE_FRAME;
}

// ---- notices
void ChatLogContentInfomation::SetData(const ChatMessagePtr& message) {
    labelInfoText_->text = NoticeOf(*message);
    labelTime_->text = message->GetCreateTimeText();
}
void ChatLogContentInfomation::Fields(engine::Binder& b) {
    ChatLogContentBase::Fields(b);
    b("labelInfoText", labelInfoText_), b("labelTime", labelTime_);
}

// ---- winners
static int Rows(const engine::Grid& table, std::size_t users) {
    // At least one column, to avoid a division by zero. Five users in two columns need (5 + 1) / 2
    // = 3 rows, and no users need 0.
    int const columns = std::max(table.maxPerLine, 1);
    return (int(users) + columns - 1) / columns;
}
void ChatLogContentInfomationUserTable::SetData(const ChatMessagePtr& message) {
    ChatLogContentInfomation::SetData(message);
    auto const& winners = message->WinnerList;
    auto const textId = winners.empty() ? "Gathering_Chat_0010" : parts_->settings->battleEndTextId;
    // Replaces the text that the base class has just written; the time stays.
    labelInfoText_->text = textId.empty() ? "" : Text(textId);
    // The plate from the template is the first entry and the model for the copies. Plates are
    // kept, so after three winners and then one, the last two are merely hidden.
    if (plates_.empty()) plates_.push_back(firstPlate_);
    while (plates_.size() < winners.size())
        plates_.push_back(
            *engine::AddChild(userTable_->gameObject(), firstPlate_->gameObject()).GetComponent<UserPlateBase>());
    for (std::size_t i = 0; i < plates_.size(); ++i) {
        plates_[i]->gameObject().SetActive(i < winners.size());
        if (i < winners.size()) plates_[i]->InitializeBase(*winners[i]);
    }
    userTable_->Reposition();
}
Vec2 ChatLogContentInfomationUserTable::GetSize(const ChatMessageInfo& message) {
    return size + Vec2(0, float(Rows(*userTable_, message.WinnerList.size())) * userTable_->cellHeight);
}
void ChatLogContentInfomationUserTable::AddFiles(const ChatMessageInfo& message, Names& files) const {
    for (auto const& winner : message.WinnerList)
        for (auto& file : firstPlate_->FilesOf(*winner)) files.push_back(std::move(file));
}
void ChatLogContentInfomationUserTable::Fields(engine::Binder& b) {
    ChatLogContentInfomation::Fields(b);
    b("userTable", userTable_), b("firstPlate", firstPlate_);
}
}  // namespace quivel
