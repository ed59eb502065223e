// The talk of a guild.
#include "screens/chat/chat.h"
#include "screens/guild/guild_manager.h"

namespace quivel {
class GuildChat : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        auto const settings = std::make_shared<const IChatSettings>(IChatSettings{
            .PlayerPrefsKeyLatestReadChatMessageId = PlayerPrefsWrapper::READ_LATEST_GUILD_CHAT_MESSAGE_ID,
            .ApiSettings = GuildChatApiSettings,
            .ReplayBackScene = ViewScene::Guild});
        chat_->Init(settings, {}, Manager().GuildInfo()->StampList, std::move(opened));
    }
    void CloseCategory() override { chat_->ReadyClose(); }
    void Fields(engine::Binder& b) override { b("chat", chat_); }

private:
    engine::Ref<Chat> chat_;
};
const engine::ComponentType& GuildChatType() { return engine::TypeOf<GuildChat>(); }
}  // namespace quivel
