// A list of 1,000 people with 300 different pictures, which load while the list is scrolled. Pictures of the sample
// content stand for emblems.
#pragma once
#include "engine/core/templates.h"
#include "game/widgets/simple_scroll_view.h"
#include "played_game.h"
#include "screens/people/user_list_view.h"

namespace quivel {
// Fills a list with numbered people and tells whether the visible rows show their own pictures.
// The constructor collects picture files, builds the list and runs the game until it is shown. The
// list calls back to fill a plate and to learn which file a row needs. Both callbacks and Look use
// FileOf, so they agree on the picture of a row. The callbacks keep a pointer to this object, so
// it must stay in place while the list is in use.
struct ManyPeople {
    static constexpr int People = 1000, Pictures = 300;
    explicit ManyPeople(Played& game) {
        for (auto& [name, file] : FullDevice::Files())
            if (int(files.size()) < Pictures && (name.starts_with("card_1") || name.starts_with("ui")) &&
                name.ends_with(".pakrel"))
                files.push_back(name);
        auto& object = engine::MakeTemplate(UserListView::Layout, &UiHost::Get().GetLayer(UiHost::Layer::Front));
        object.SetActive(true);
        list = object.GetComponentInChildren<SimpleScrollViewUI>(true);
        bool isShown = false;
        list->CreateScrollView(
            People,
            [this](int row, engine::GameObject& plate) {
                UserInfoBase person;
                // The row number serves as the name, so Look can tell which row a reused plate
                // stands for.
                person.Name = std::to_string(row);
                plate.GetComponent<UserListViewPlate>()->Initialize(person, "Invite");
                PictureOn(plate).mainTexture = TextureIn(FileOf(row));
            },
            [this](int row) { return std::vector{FileOf(row)}; }, [&] { isShown = true; });
        game.Until([&] { return isShown; });
    }
    // 7 and 300 have no common factor, so with 300 files any 300 neighbouring rows have different
    // pictures. Row 43 gets file 301 % 300 = 1, and row 300 gets file 0 again, like row 0. At
    // least one file must have been found, or the division fails.
    const std::string& FileOf(int row) const { return files[std::size_t(row * 7 % int(files.size()))]; }
    static engine::Picture& PictureOn(const engine::GameObject& plate) {
        return *plate.Find("textureEmblem")->GetComponent<engine::Picture>();
    }
    static engine::Ref<engine::Texture> TextureIn(const std::string& file) {  // null if the file isn't loaded
        if (auto const* const bundle = Toolbox::AssetManager->GetAssetBundleObject(file))
            for (auto const& object : bundle->objectArray)
                if (auto* const texture = dynamic_cast<engine::Texture*>(object.baseObject.get())) return texture;
        return nullptr;
    }
    struct Count {
        int wrong = 0, missing = 0;
    };
    Count Look() const {
        Count count;
        for (auto const* const plate : list->ActivePlateList()) {
            int const row = std::stoi(plate->Find("labelMemberName")->GetComponent<engine::Label>()->text);
            // Textures are compared by identity. A plate without one counts as missing, which can
            // happen while files load. A plate with another row's texture counts as wrong.
            auto const shown = PictureOn(*plate).mainTexture, its = TextureIn(FileOf(row));
            if (!shown)
                ++count.missing;
            else if (shown.Get() != its.Get())
                ++count.wrong;
        }
        return count;
    }
    std::vector<std::string> files;
    engine::Ref<SimpleScrollViewUI> list;
};
}  // namespace quivel
