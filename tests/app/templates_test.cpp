// Each template in the program and each layout of the sample content can be created.
#include "engine/core/templates.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <map>
#include <set>

#include "app/program.h"
#include "engine/assets/asset.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"

namespace quivel {
namespace {
using namespace engine;

// Passed to a component's Fields(), it keeps the name of each reference that is empty although its
// need is Required or Template. References with another need may stay empty and aren't reported.
struct MissingFields : Binder {
    void Reference(const ReferenceField& f) override {
        if ((f.need == ReferenceField::Need::Required || f.need == ReferenceField::Need::Template) && !f.get(f.field))
            names.emplace_back(f.name);
    }
    std::vector<std::string> names;
};

TEST(Templates, CanAllBeMade) {
    std::string log;
    // Gathers log lines from here on, so that a line logged while a template is made or destroyed
    // fails the test at the end.
    auto const former = SetLogSink([&](LogLevel, std::string_view line) { log.append(line) += '\n'; });
    {
        World world;
        ConnectContent(SOURCE_DIR "/build/content");
        std::set<std::string> paths;
        for (auto& row : AllTemplates()) paths.emplace(row.path);
        for (auto& path : ResourcePaths(""))
            if (LoadResource<LayoutAsset>(path)) paths.insert(path);
        EXPECT_TRUE(paths.contains("ui/title"));
        // The list may already hold entries, so only those added from this index on are counted
        // below.
        auto const before = StandIns().size();
        for (auto& path : paths) {
            auto& object = MakeTemplate(path);
            for (auto* component : object.GetComponentsInChildren<Component>(true)) {
                MissingFields missing;
                component->Fields(missing);
                if (auto* const label = dynamic_cast<Label*>(component)) {
                    // A label that took the brackets for markup would print nothing and have a
                    // width of 0.
                    label->ShowPlain("[00]");
                    EXPECT_GT(label->PrintedSize().x, 0) << path << " hides a player of that name";
                }
                auto* const bar = dynamic_cast<ScrollBar*>(component);
                if (bar && bar->foreground && bar->foreground->gameObject().GetComponent<Anchor>())
                    ADD_FAILURE() << path << ": anchors stretch the thumb of " << bar->gameObject().name;
                for (auto& name : missing.names) ADD_FAILURE() << path << ": " << name << " is none";
            }
            // Goes before the next template is made, so that the objects don't pile up in the
            // world.
            object.DestroyNow();
        }
        std::map<std::string, int> madeUp;
        for (auto i = before; i < StandIns().size(); ++i) ++madeUp[StandIns()[i].path];
        for (auto& [path, count] : madeUp)
            std::printf("%s: %d parts stand in for what no layout places\n", path.c_str(), count);
    }
    // Comes after the inner block, so that lines logged while the world is torn down are still
    // caught.
    SetLogSink(former);
    EXPECT_EQ(log, "");
}
}  // namespace
}  // namespace quivel
