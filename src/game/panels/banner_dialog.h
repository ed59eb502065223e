// Pictures in a dialog, one at a time. They change automatically, by a flick or by arrows.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "game/widgets/page_flick.h"

namespace quivel {
class DialogBase;

class BannerDialog : public engine::Component {  // "UI/Common/bannerDialog"
public:
    using Textures = std::vector<engine::Ref<engine::Texture>>;
    // Call it once. If there are titles and a dialog, the title of the dialog changes with the picture.
    void Init(Textures bannerTextureList, std::vector<std::string> bannerTitleList = {}, DialogBase* dialog = nullptr);
    void NextPage() { ChangePage(_currentTextureIndex + 1); }
    void PrevPage() { ChangePage(_currentTextureIndex - 1); }
    void Start() override;
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void ChangePage(int index);
    void Show(engine::Picture&, int index);
    engine::Ref<engine::CenterOnChild> _uiCenterOnChild;
    engine::Ref<engine::Picture> _bannerObj_1, _bannerObj_2, _currentBannerObj;  // these two take turns
    engine::Ref<engine::GameObject> _flickCollider, _leftButton, _rightButton;
    engine::Ref<engine::Toggle> indicatorBase;
    int _widthContentSize = 830, _currentTextureIndex = 0;
    Textures _listBannerTexture;
    std::vector<std::string> _bannerTitleList;
    std::vector<engine::Ref<engine::Toggle>> _indicatorList;
    engine::Ref<DialogBase> _dialog;
    bool _isAnimation = false;
    PageFlick flick_;
    float _autoScrollTimer = 0;
};
}  // namespace quivel
