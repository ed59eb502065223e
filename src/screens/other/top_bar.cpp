// The strip above menu screens: the way back with the screen's title, and what the player owns.
#include <algorithm>

#include "engine/ui/controls.h"
#include "framework/custom_preference.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

class TopBar : public engine::Component, public ITopBar {
public:
    void Init(std::string_view titleMsg, bool isMoneyDrawn) override {
        TitleObject->SetActive(!titleMsg.empty());
        SetTitleLabel(titleMsg);
        rupies->text = std::to_string(PlayerStaticData::UserRupyCount());
        crystals->text = std::to_string(PlayerStaticData::UserCrystalCount());
        BackButtonLabel->text = Text("Common_0137");
        currencies->SetActive(isMoneyDrawn);
        UIManager::SetObjectToGrey(BuyCrystalButton->gameObject(), true);  // the store is still to come
    }
    engine::Label* CrystalLabel() override { return crystals.Get(); }
    engine::Label* RupyLabel() override { return rupies.Get(); }
    void SetBackButtonEvent(std::function<void()> back) override { BackButton->onClick.Set(std::move(back)); }

    // As wide as its text asks for; full-width letters take twice the room.
    void SetTitleLabel(std::string_view text) {
        if (text.empty()) return;
        auto const& language = CustomPreference::GetTextLanguage();
        bool const isWide = language == "Jpn" || language == "Cht" || language == "Chs" || language == "Kor";
        int const border = isWide ? 9 : 16, step = isWide ? 30 : 15;
        int length = 0;
        for (unsigned char const c : text) length += (c & 0xC0) != 0x80, length += c >= 0xF0;
        int const width = length > border ? std::min(step * (length - border) + Narrowest, Widest) : Narrowest;
        BackButtonTitleLabel->width = width - 30;
        _backButtonTitleLabelBG->width = width;
        BackButtonTitleLabel->text = text;
    }

    void Fields(engine::Binder& b) override {
        b("TitleObject", TitleObject), b("currencies", currencies), b("BuyCrystalButton", BuyCrystalButton);
        b("BackButton", BackButton), b("BackButtonLabel", BackButtonLabel), b("BackButtonTitleLabel", BackButtonTitleLabel);
        b("backButtonTitleLabelBG", _backButtonTitleLabelBG), b("rupies", rupies), b("crystals", crystals);
    }

private:
    static constexpr int Narrowest = 294, Widest = 504;
    Ref<engine::GameObject> TitleObject, currencies;
    Ref<engine::Button> BuyCrystalButton, BackButton;
    Ref<engine::Label> BackButtonLabel, BackButtonTitleLabel, rupies, crystals;
    Ref<engine::Sprite> _backButtonTitleLabelBG;
};
const engine::ComponentType& TopBarType() { return engine::TypeOf<TopBar>(); }
}  // namespace quivel
