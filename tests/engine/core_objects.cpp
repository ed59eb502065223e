#include "core_world.h"
#include "engine/core/binder.h"

namespace engine {
namespace {
struct Objects : WorldTest {
    Objects() { life.clear(); }
    static std::string Life() { return std::exchange(life, {}); }
};

TEST_F(Objects, LiveInOrder) {
    auto& object = GameObject::Create("a");
    auto& diary = object.AddComponent<Diary>();
    EXPECT_EQ(Life(), "awake enable");
    Frames(2);
    EXPECT_EQ(Life(), "start update");
    object.SetActive(false);
    object.SetActive(true);
    diary.SetEnabled(false);
    EXPECT_EQ(Life(), "disable enable disable");
    diary.SetEnabled(true);
    Frames(1);
    EXPECT_EQ(diary.updates, 3);  // Start ran only once
    EXPECT_EQ(Life(), "enable");

    Ref<Diary> const ref = diary;
    diary.Destroy();
    EXPECT_TRUE(ref);
    EXPECT_FALSE(object.GetComponent<Diary>());
    Frames(1);
    EXPECT_FALSE(ref);
    EXPECT_EQ(Life(), "disable destroy");
}

TEST_F(Objects, CopyOfAnInactiveTemplateWakesWhenActivated) {
    auto& original = GameObject::Create("row");
    original.SetActive(false);
    auto& diary = original.AddComponent<Diary>();
    diary.word = "x:";
    auto& inner = GameObject::Create("inner", &original);
    diary.child = inner;
    inner.SetLocalPosition({1, 2, 3});

    auto& copy = Instantiate(diary);
    EXPECT_EQ(copy.gameObject().name, "row(Clone)");
    EXPECT_EQ(copy.word, "x:");
    ASSERT_TRUE(copy.child);
    EXPECT_NE(copy.child, diary.child);
    EXPECT_EQ(copy.child->Parent(), &copy.gameObject());
    EXPECT_EQ(copy.child->LocalPosition(), Vec3(1, 2, 3));
    EXPECT_EQ(copy.child->name, "inner");
    Frames(1);
    EXPECT_EQ(Life(), "");
    copy.gameObject().SetActive(true);
    EXPECT_EQ(Life(), "x:awake x:enable");
    Frames(1);
    EXPECT_EQ(Life(), "x:start x:update");

    auto& parent = GameObject::Create("list");
    parent.layer = 12;
    original.SetLocalPosition({5, 0, 0});
    original.SetLocalScale(Vec3(2));
    auto& child = AddChild(parent, original);
    EXPECT_EQ(child.LocalPosition(), Vec3(0));
    EXPECT_EQ(child.LocalScale(), Vec3(1));
    EXPECT_EQ(child.layer, 12);
    EXPECT_EQ(child.Child(0).layer, 0);
}

TEST_F(Objects, BothFormsOfDestruction) {
    for (bool atOnce : {false, true}) {
        Life();
        auto& object = GameObject::Create("a");
        auto& below = GameObject::Create("b", &object);
        Ref<GameObject> const ref = object, child = below;
        Ref<Diary> const diary = below.AddComponent<Diary>();
        Life();
        if (atOnce)
            object.DestroyNow();
        else
            object.Destroy();
        object.Destroy();
        EXPECT_EQ(bool(ref), !atOnce);
        EXPECT_EQ(bool(diary), !atOnce);
        EXPECT_FALSE(FindObject("b"));
        Frames(1);
        EXPECT_FALSE(ref);
        EXPECT_FALSE(child);
        EXPECT_THROW(diary->Note(""), NoneError);
        EXPECT_EQ(Life(), atOnce ? "disable destroy" : "start update disable destroy");
    }
}

struct Suicide : Component {
    std::string text = "still here";
    void Update() override {
        gameObject().DestroyNow();
        life += text;  // this object's memory is valid until the end of the frame
    }
};
TEST_F(Objects, MayDestroyThemselvesAtOnce) {
    GameObject::Create("a").AddComponent<Suicide>();
    Frames(2);
    EXPECT_EQ(Life(), "still here");
}

TEST_F(Objects, DestroyedOnesAreNotFound) {
    auto& list = GameObject::Create("list");
    for (auto* name : {"0", "1", "2", "3"}) GameObject::Create(name, &list);
    list.Child(1).Destroy();
    EXPECT_EQ(list.ChildCount(), 3);
    EXPECT_EQ(list.Child(1).name, "2");
    EXPECT_THROW(list.Child(3), std::out_of_range);
    list.Child(2).SetSiblingIndex(0);
    EXPECT_EQ(list.Child(0).name, "3");
    EXPECT_EQ(list.Child(2).SiblingIndex(), 2);
    EXPECT_FALSE(list.Find("1"));
}

TEST_F(Objects, AreFoundByNameAndPath) {
    auto& a = GameObject::Create("a");
    auto& inner = a.FindOrCreate("b/c");
    EXPECT_EQ(&a.FindOrCreate("b/c"), &inner);
    EXPECT_EQ(&a.At("b/c"), &inner);
    EXPECT_THROW(a.At("c"), std::out_of_range);
    EXPECT_EQ(FindObject("c"), &inner);
    EXPECT_EQ(FindObject("a/b/c"), &inner);
    inner.AddComponent<Diary>();
    a.Child(0).SetActive(false);
    EXPECT_FALSE(FindObject("c"));
    EXPECT_FALSE(FindObject("a/b/c"));
    EXPECT_EQ(a.Find("b/c"), &inner);
    EXPECT_FALSE(a.GetComponentInChildren<Diary>());
    EXPECT_TRUE(a.GetComponentInChildren<Diary>(true));
    EXPECT_FALSE(FindComponent<Diary>());
    EXPECT_THROW(a.SetParent(&inner), std::logic_error);
}

TEST_F(Objects, KeepTheirWorldPoseWhenMovedToAnotherParent) {
    auto& parent = GameObject::Create("parent");
    parent.SetLocalPosition({10, 0, 0});
    parent.SetLocalScale({2, 2, 2});
    parent.SetLocalEuler({0, 0, 90});
    auto& object = GameObject::Create("object");
    object.SetLocalPosition({10, 4, 0});
    unsigned const before = object.MoveCount();
    object.SetParent(&parent);
    EXPECT_NE(object.MoveCount(), before);
    EXPECT_LT(glm::distance(object.Position(), Vec3(10, 4, 0)), 1e-4f);
    EXPECT_LT(glm::distance(object.LocalPosition(), Vec3(2, 0, 0)), 1e-4f);
    EXPECT_FLOAT_EQ(object.LossyScale().x, 1);
    parent.SetLocalPosition({0, 0, 0});
    EXPECT_LT(glm::distance(object.Position(), Vec3(0, 4, 0)), 1e-4f);
    object.SetParent(nullptr, false);
    EXPECT_LT(glm::distance(object.Position(), Vec3(2, 0, 0)), 1e-4f);

    parent.SetLocalScale(Vec3(0));  // as in a window that begins to open
    object.SetParent(&parent);
    EXPECT_EQ(object.LocalPosition(), Vec3(0));
    EXPECT_EQ(object.LocalScale(), Vec3(0.5f));
}

struct Retry : Component {
    int count = 0;
    std::span<const Call> Calls() const override {
        static constexpr Call calls[] = {
            {"CommonRetry", [](Component& c, const std::any&) { ++static_cast<Retry&>(c).count; }},
            {"Add",
             [](Component& c, const std::any& more) { static_cast<Retry&>(c).count += std::any_cast<int>(more); }}};
        return calls;
    }
};
TEST_F(Objects, AreCalledByName) {
    auto& object = GameObject::Create("a");
    auto& retry = object.AddComponent<Retry>();
    EXPECT_TRUE(object.SendMessage("Add", 10));
    EXPECT_FALSE(object.SendMessage("Other"));
    EXPECT_EQ(retry.count, 10);
    retry.Invoke("CommonRetry", 0.5f);
    retry.Invoke("CommonRetry", 1, 0.5f);
    Frames(29);
    EXPECT_EQ(retry.count, 10);
    Frames(1);
    EXPECT_EQ(retry.count, 11);
    Frames(91);
    EXPECT_EQ(retry.count, 14);  // after 1, 1.5 and 2 s
    retry.CancelInvoke("CommonRetry");
    Frames(60);
    EXPECT_EQ(retry.count, 14);
    retry.Invoke("Misspelt", 0);
    Frames(2);
    ASSERT_EQ(log.size(), 1u);
    EXPECT_EQ(log[0], "a (Retry) has no operation Misspelt");
}

struct Thrower : Component {
    Ref<GameObject> none;
    void Update() override { none->SetActive(false); }
};
TEST_F(Objects, AFailureInOneLeavesTheOthersRunning) {
    GameObject::Create("bad").AddComponent<Thrower>();
    auto& good = GameObject::Create("good").AddComponent<Diary>();
    Frames(20);
    EXPECT_EQ(good.updates, 20);
    EXPECT_EQ(log, std::vector<std::string>{"bad (Thrower), Update: a reference to nothing was used"});
}

TEST_F(Objects, ScenesKeepOnlyWhatIsMarked) {
    world.AddScenes({{"Title", [] { GameObject::Create("title"); }}, {"Extra", [] { GameObject::Create("extra"); }}});
    GameObject::Create("manager").SurviveSceneLoads();
    GameObject::Create("old");
    EXPECT_FALSE(world.LoadScene("Nowhere"));
    world.LoadScene("Title");
    EXPECT_TRUE(FindObject("old"));
    Frames(1);
    EXPECT_EQ(world.ActiveScene(), "Title");
    EXPECT_FALSE(FindObject("old"));
    EXPECT_TRUE(FindObject("manager"));
    auto const load = world.LoadSceneAsync("Extra", true);
    load->allowActivation = false;
    Frames(3);
    EXPECT_FALSE(load->isDone);
    load->allowActivation = true;
    Frames(1);
    EXPECT_TRUE(load->isDone);
    EXPECT_TRUE(FindObject("title"));
    EXPECT_TRUE(FindObject("extra"));
    EXPECT_TRUE(world.IsSceneLoaded("Extra"));
    EXPECT_EQ(world.ActiveScene(), "Title");
}

struct Fixed : Component {
    int steps = 0, late = 0;
    void FixedUpdate() override { ++steps; }
    void LateUpdate() override { ++late; }
};
TEST_F(Objects, FixedStepsFollowTheClock) {
    auto& fixed = GameObject::Create("a").AddComponent<Fixed>();
    Frames(60);
    EXPECT_NEAR(fixed.steps, 50, 1);
    EXPECT_EQ(fixed.late, 60);
    world.SetTimeScale(0);
    int const before = fixed.steps;
    Frames(60);
    EXPECT_EQ(fixed.steps, before);
    EXPECT_NEAR(world.clock().time, 1, 1e-3);
    EXPECT_NEAR(world.clock().unscaledTime, 2, 1e-3);
}

struct Pauses : Component {
    void OnApplicationPause(bool paused) override { life += paused ? "pause " : "resume "; }
};
TEST_F(Objects, HearOncePerPause) {  // window systems also report a pause when the window only gets smaller
    GameObject::Create("a").AddComponent<Pauses>();
    auto& sleeper = GameObject::Create("b");
    sleeper.SetActive(false);
    sleeper.AddComponent<Pauses>();
    for (bool paused : {false, true, true, false, false}) world.Pause(paused);
    EXPECT_EQ(Life(), "pause resume ");
}

TEST_F(Objects, QuittingMayBeHeldBack) {
    {
        auto const token = world.onWantsToQuit.Follow([] { return false; });
        EXPECT_FALSE(world.RequestQuit());
    }
    EXPECT_TRUE(world.RequestQuit());
    EXPECT_TRUE(world.ShouldQuit());
}

TEST(WorldsEnd, AlsoDestroysObjectsThatWaitedForTheFramesEnd) {
    life.clear();
    {
        World world;
        auto& object = GameObject::Create("object");
        object.AddComponent<Diary>();
        object.Destroy();
    }
    EXPECT_EQ(life, "awake enable disable destroy");
}
}  // namespace
}  // namespace engine
