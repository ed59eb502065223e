// The tab for everything except battles and cards: settings, help, tickets, codes and the account.
#include "screens/home/my_page_item.h"
#include "screens/other/other_menu.h"

namespace quivel {
class MyPageItemOther : public MyPageItem {
public:
    void Initialize(MyPageMenu& parent) override {
        MyPageItem::Initialize(parent);
        _otherButtons->Init();
    }
    void Show(bool) override {
        MyPageItem::Show(false);
        _otherButtons->FadeInOtherBtns();
    }
    void OnMyPageInfoReceive() override { _otherButtons->ShowNews(); }
    void Fields(engine::Binder& b) override { b("otherButtons", _otherButtons); }

private:
    engine::Ref<MyPageOtherButtons> _otherButtons;
};
const engine::ComponentType& MyPageItemOtherType() { return engine::TypeOf<MyPageItemOther>(); }
}  // namespace quivel
