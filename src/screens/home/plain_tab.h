// A tab of plain buttons, for subjects whose own tab isn't there.
#pragma once
#include <span>

#include "engine/ui/lists.h"
#include "screens/home/my_page_item.h"

namespace quivel {
class PlainTab : public MyPageItem {
public:
    struct Entry {
        std::string_view name, title;
        void (*open)();
    };
    static std::span<const Entry> Entries(int tab);  // empty: it has nothing to offer
    void Fill(int tab);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::GameObject> cell;
};
}  // namespace quivel
