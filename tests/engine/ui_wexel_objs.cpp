/*
 * Builds a template from a small JSON layout, copies it and looks up its parts by type and index
 * through WexelObjs. The component rows and the layout source have to be set before MakeTemplate
 * reads the layout.
 */
#include "core_world.h"
#include "engine/core/templates.h"
#include "engine/ui/wexel_objs.h"

namespace engine {
namespace {
struct Holders : WorldTest {
    // The source is global and would otherwise still serve this layout to later tests.
    ~Holders() override { SetLayoutSource(nullptr); }
};

TEST_F(Holders, NamePartsByTheirPlacesAndMakeUpTheRest) {
    static std::string const layout = R"({
        "WexelObjs": {"labels": ["name", "price"], "objects": ["price"]},
        "children": [{"name": "price"}, {"name": "name", "Label": {"text": "Sword"}}]})";
    ComponentRow const rows[] = {{"Label", &TypeOf<Label>()}, {"WexelObjs", &TypeOf<WexelObjs>()}};
    AddComponentRows(rows);
    SetLayoutSource([](std::string_view) { return &layout; });
    auto& copy = Instantiate(*MakeTemplate("Row").GetComponent<WexelObjs>());
    EXPECT_EQ(copy.Count<Label>(), 2);
    EXPECT_EQ(copy.Get<Label>(0).text, "Sword");
    // The layout gives "price" no Label, yet one is found on that very object.
    EXPECT_EQ(&copy.Get<Label>(1).gameObject(), &copy.Get<GameObject>(0));
    EXPECT_EQ(copy.Get<GameObject>(0).Parent(), &copy.gameObject());

    auto const before = StandIns().size();
    auto& made = copy.Get<Sprite>(2);
    EXPECT_EQ(made.gameObject().Parent(), &copy.gameObject());
    EXPECT_EQ(&copy.Get<Sprite>(2), &made);
    // Asking for index 2 adds three entries, and asking for it again adds none.
    EXPECT_EQ(StandIns().size(), before + 3);
    EXPECT_THROW(copy.Get<Sprite>(-1), std::out_of_range);
    EXPECT_TRUE(log.empty());
}
}  // namespace
}  // namespace engine
