/*
 * Shows a list of pictures with two widgets that take turns: the free one is placed beside the
 * current one, gets the next picture and is scrolled to the centre. Flicks, arrows and the timer
 * all lead to ChangePage, which sets _isAnimation until the scroll reports its end. Flicks and the
 * timer have no effect during that time.
 */
#include "game/panels/banner_dialog.h"

#include "engine/core/world.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::Vec3;

static constexpr float AUTO_SCROLL_TIME = 5;

void BannerDialog::Start() {
    auto& finger = engine::EventListener::Get(*_flickCollider);
    finger.onDragStart.Add([this](engine::GameObject&) { flick_.Begin(); });
    finger.onDrag.Add([this](engine::GameObject&, engine::Vec2 way) {
        // Turn receives each movement, even during a scroll, but its result is then dropped.
        if (int const by = flick_.Turn(way.x); by && !_isAnimation) ChangePage(_currentTextureIndex + by);
    });
    engine::EventListener::Get(*_rightButton).onClick.Add([this](engine::GameObject&) { NextPage(); });
    engine::EventListener::Get(*_leftButton).onClick.Add([this](engine::GameObject&) { PrevPage(); });
}
void BannerDialog::Init(Textures textures, std::vector<std::string> titles, DialogBase* dialog) {
    _listBannerTexture = std::move(textures), _bannerTitleList = std::move(titles), _dialog = dialog;
    _currentTextureIndex = 0;
    _currentBannerObj = _bannerObj_1;
    // Without this, the flag would stay set after the first change, and flicks and the timer would
    // stop working.
    _uiCenterOnChild->onFinished.Set([this] { _isAnimation = false; });
    _bannerObj_1->gameObject().SetLocalPosition(Vec3(0));
    _bannerObj_2->gameObject().SetLocalPosition({float(_widthContentSize), 0, 0});
    bool const areMany = _listBannerTexture.size() >= 2;
    auto& dots = *indicatorBase->gameObject().Parent();
    dots.SetActive(areMany);
    for (auto* const part : {_leftButton.Get(), _rightButton.Get(), &_bannerObj_2->gameObject()})
        part->SetActive(areMany);
    if (areMany) {
        // The first dot is the template itself, so 4 pictures need 3 copies. For a single picture
        // the list stays empty and Show skips the dots.
        _indicatorList = {indicatorBase};
        while (_indicatorList.size() < _listBannerTexture.size())
            _indicatorList.emplace_back(
                engine::AddChild(dots, indicatorBase->gameObject()).GetComponent<engine::Toggle>());
        if (auto* const grid = dots.GetComponent<engine::Grid>()) grid->Reposition();
    }
    if (!_listBannerTexture.empty()) Show(*_bannerObj_1, 0);
}
// The index must already be within the list. A missing texture makes the widget transparent, and a
// missing title leaves the dialog's title as it was.
void BannerDialog::Show(engine::Picture& banner, int index) {
    auto const at = std::size_t(index);
    banner.mainTexture = _listBannerTexture[at];
    banner.alpha = banner.mainTexture ? 1 : 0;
    if (_dialog && at < _bannerTitleList.size()) _dialog->SetTitleLabel(_bannerTitleList[at]);
    if (at < _indicatorList.size()) _indicatorList[at]->Set(true);
}
void BannerDialog::ChangePage(int index) {
    int const count = int(_listBannerTexture.size());
    // The test for fewer than two pictures also protects the remainder below from a division by 0.
    if (index == _currentTextureIndex || count < 2) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    // A change by hand restarts the wait too.
    _autoScrollTimer = 0;
    // After the last picture, the first one comes from the same side as the others.
    float const way = float(index < _currentTextureIndex ? -_widthContentSize : _widthContentSize);
    auto& next = _currentBannerObj == _bannerObj_1 ? *_bannerObj_2 : *_bannerObj_1;
    // The place is relative to the current picture, so the positions move on with each page and
    // don't return to 0.
    next.gameObject().SetLocalPosition(_currentBannerObj->gameObject().LocalPosition() + Vec3(way, 0, 0));
    // Wraps at both ends. With 4 pictures, 4 becomes 0, and -1 becomes (-1 + 4) % 4 = 3.
    _currentTextureIndex = (index % count + count) % count;
    _currentBannerObj = next;
    _isAnimation = true;
    Show(next, _currentTextureIndex);
    _uiCenterOnChild->CenterOn(next.gameObject());
}
void BannerDialog::Update() {
    // Time during a scroll isn't counted, so each picture rests for the full time.
    if (_listBannerTexture.size() < 2 || _isAnimation) return;
    _autoScrollTimer += engine::World::Get().clock().deltaTime;
    if (_autoScrollTimer >= AUTO_SCROLL_TIME) NextPage();
}
void BannerDialog::Fields(engine::Binder& b) {
    b("uiCenterOnChild", _uiCenterOnChild), b("bannerObj_1", _bannerObj_1), b("bannerObj_2", _bannerObj_2);
    b("flickCollider", _flickCollider), b("leftButton", _leftButton), b("rightButton", _rightButton);
    b("indicatorBase", indicatorBase), b("_widthContentSize", _widthContentSize);
}
}  // namespace quivel
