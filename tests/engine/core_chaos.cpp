// Callbacks that change random objects at any time. The engine's guarantees must still hold.
#include "core_world.h"
#include "engine/core/random.h"

namespace engine {
namespace {
std::vector<Ref<GameObject>> known;
int budget;  // how many random actions are left in this frame

void Anything();

Routine Wander(Wait first) {
    co_await std::move(first);
    Anything();
    co_await Wander(NextFrame());
}

struct Imp : Component {
    bool awake = false, enabled = false, started = false, destroyed = false;
    Ref<GameObject> child;
    Imp() = default;
    Imp(const Imp& other) : Component(other), child(other.child) {}
    void Awake() override {
        EXPECT_FALSE(awake || destroyed);
        awake = true;
        Anything();
    }
    void OnEnable() override {
        EXPECT_TRUE(awake && !enabled && !destroyed);
        enabled = true;
        Anything();
    }
    void Start() override {
        EXPECT_TRUE(enabled && !started);
        started = true;
        Anything();
    }
    void Update() override {
        EXPECT_TRUE(started && enabled && !destroyed && IsActiveAndEnabled());
        Anything();
    }
    void OnDisable() override {
        EXPECT_TRUE(enabled);
        enabled = false;
        Anything();
    }
    void OnDestroy() override {
        EXPECT_TRUE(awake && !enabled && !destroyed);
        destroyed = true;
        Anything();
    }
    void Fields(Binder& b) override { b.Optional("child", child); }
};

void Anything() {
    if (--budget < 0 || known.empty()) return;
    auto pick = [] { return known[std::size_t(RandomRange(0, int(known.size())))].Get(); };
    auto* object = pick();
    auto* other = pick();
    if (!object) return;
    auto* imp = object->GetComponent<Imp>();
    switch (RandomRange(0, 15)) {
        case 0:
            object->SetActive(false);
            break;
        case 1:
        case 2:
            object->SetActive(true);
            break;
        case 3:
            object->Destroy();
            break;
        case 4:
            object->DestroyNow();
            break;
        case 5:
            if (!other || !other->IsChildOf(*object)) object->SetParent(other, RandomRange(0, 2));
            break;
        case 6:
            if (known.size() < 300) known.emplace_back(Instantiate(*object, other));
            break;
        case 7:
        case 8: {
            auto& fresh = GameObject::Create("imp", other);
            known.emplace_back(fresh);
            fresh.AddComponent<Imp>().child = object;
            break;
        }
        case 9:
            if (imp) imp->SetEnabled(!imp->Enabled());
            break;
        case 10:
            if (imp) imp->Destroy();
            break;
        case 11:
            if (imp && imp->IsActiveAndEnabled())
                imp->StartRoutine(Wander(RandomRange(0, 2) ? NextFrame() : Seconds(0.1f)));
            break;
        case 12:
            if (imp) imp->StopAllRoutines();
            break;
        case 13:
            object->SetSiblingIndex(RandomRange(0, 5));
            break;
        case 14:
            object->SetLocalPosition({RandomUnit(), RandomUnit(), 0});
            break;
    }
}

TEST_F(WorldTest, HooksMayDoAnything) {
    for (unsigned seed = 0; seed < 40; ++seed) {
        SCOPED_TRACE(seed);
        SeedRandom(seed);
        known.clear();
        for (int frame = 0; frame < 60; ++frame) {
            budget = 60;
            while (known.size() < 20) known.emplace_back(GameObject::Create("imp"))->AddComponent<Imp>();
            Anything();
            Frames(1);
            std::erase_if(known, [](auto& o) { return !o; });
            for (auto& o : known) {
                bool const above = !o->Parent() || o->Parent()->ActiveInHierarchy();
                ASSERT_EQ(o->ActiveInHierarchy(), above && o->ActiveSelf());
                auto* imp = o->GetComponent<Imp>();
                ASSERT_TRUE(!imp || imp->enabled == imp->IsActiveAndEnabled());
            }
        }
        budget = 0;
        for (auto* root : world.Roots()) root->DestroyNow();
        ASSERT_FALSE(HasFailure());
    }
    EXPECT_TRUE(log.empty()) << log[0];
}
}  // namespace
}  // namespace engine
