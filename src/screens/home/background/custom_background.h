// A custom background: a scenery with an animated figure. Its own camera renders it to a texture, which fades in and
// out behind home.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>

#include "framework/assets/resources_manager.h"
#include "game/widgets/skelva_display.h"
#include "masterdata/tutorial_rows.h"

namespace quivel {
// Keeps the files of all backgrounds that were shown until the player leaves home.
class MyPageCustomBGChache {
public:
    void Add(const std::string& id, const AssetGroup& files) { _cache.try_emplace(id, files); }
    void Release() { _cache.clear(); }

private:
    std::map<std::string, AssetGroup> _cache;
};

class MyPageCustomBGControl : public engine::Component {  // "UI/layoutParts/MyPage/CustomBG"
public:
    static constexpr float FADE_TIME = 0.3f;
    // If the tables don't have this id, nothing is shown, and onLoadFinish is called all the same.
    void Load(const std::string& id, bool isDisplaySoon, MyPageCustomBGChache&,
              std::function<void()> onLoadFinish = {});
    const std::string& Id() const { return id_; }
    bool IsLoading() const { return files_.IsLoading(); }
    void Show(std::function<void()> onFadeFinish = {});
    void FadeOut();
    void FadeOutDestroy();  // fades out while another one replaces it
    void SetEnable(bool isEnabled);

    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Build(const MyPageCustomBGMasterData&);
    void AddEffects(const MyPageCustomBGMasterData&);
    void UpdateUITextureSize();
    std::string id_;
    AssetGroup files_;
    std::shared_ptr<std::vector<std::string>> materials_;  // materials of its effects
    engine::Ref<engine::GameObject> _root, place_;
    engine::Ref<engine::Picture> _bg, _customBGTexture;
    engine::Ref<engine::Camera> _customBGCamera;
    engine::Ref<SkelvaDisplay> _spineDisplay;
    std::function<void()> _onFadeFinish;
    engine::Vec2 screen_{0};
    float _fadeOutTimer = 0;
    bool _isFadeOut = true, _isFadeOutDestroy = false;
};
}  // namespace quivel
