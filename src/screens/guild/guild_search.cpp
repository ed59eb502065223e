// For who belongs to no guild yet.
#include "net/ask_server.h"
#include "screens/guild/guild_manager.h"

namespace quivel {
// Founds a guild at once, without a form: it is named after the player, is open to all activities
// and can be joined freely.
class GuildSearch : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        foundButton_->onClick.Set([this] {
            AskServer(GuildCreateTask(PlayerStaticData::UserName(), GuildActivity::ALL, GuildJoinCondition::FREE),
                      [self = engine::Ref(*this)] {
                          // The refresh makes the manager notice the new guild and open another
                          // view.
                          if (self) self->Manager().RefreshGuildInfo();
                      },
                      {});
        });
        // Nothing has to be loaded first, so the view is ready immediately.
        opened(true);
    }
    void Fields(engine::Binder& b) override { b("foundButton", foundButton_); }

private:
    engine::Ref<engine::Button> foundButton_;
};
const engine::ComponentType& GuildSearchType() { return engine::TypeOf<GuildSearch>(); }
}  // namespace quivel
