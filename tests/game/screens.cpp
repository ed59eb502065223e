/*
 * Takes the screen manager through changes of screen, the back key, dialogs and greyed controls,
 * and checks what a player could notice. A change stays unfinished until its locks are gone, and
 * its fades need time, which the Wait calls let pass, so many checks depend on the waits before
 * them. The tests read the results from shared fixture state: `ui` for the current screen, `diary`
 * for the order of events, `dialogs` for open questions and `log` for messages.
 */
#include "engine/input/picking.h"
#include "engine/ui/controls.h"
#include "game_world.h"

namespace quivel {
using enum ViewScene;

TEST_F(GameTest, AScreenComesWhenItIsReady) {
    ui->ChangeViewScene(Title);
    Wait(2);
    EXPECT_EQ(ui->GetCurrentScene(), Title);
    EXPECT_FALSE(ui->isFading());
    EXPECT_TRUE(ui->IsTouchable());

    TestScreen::isReadyAtOnce = false;
    diary.clear();
    std::string steps;
    ChangeViewSceneParam param;
    param.OnBeforeChange = [&] { steps += "before " + diary; };
    param.OnChange = [&] { steps += " changed " + diary; };
    param.OnFinishChangeView = [&] { steps += " finished"; };
    // Notes whether the object is active yet. The ? in the expected text shows that this runs
    // before the new screen is switched on, between !Title and +DeckList.
    param.BeforeOpening = [&](engine::GameObject& object) { diary += object.ActiveInHierarchy() ? "late" : "?"; };
    ui->ChangeViewScene(DeckList, param, std::string("three"));
    Wait(0.4f);
    EXPECT_EQ(diary, "");
    EXPECT_FALSE(ui->IsTouchable());
    Wait(1);
    EXPECT_EQ(steps, "before -Title changed -Title!Title?+DeckList");
    ASSERT_TRUE(ui->GetCurrentSceneParam<std::string>());
    EXPECT_FALSE(ui->GetCurrentSceneParam<int>());
    EXPECT_TRUE(ui->IsLocked());

    // A second lock besides the one that OnReadyViewScene takes off, so the change must go on
    // waiting. Its release finishes the change within the call, as no Wait comes before the check
    // for "finished".
    int const lock = ui->Increment_LockCountChangeView();
    ui->OnReadyViewScene();
    Wait(1);
    EXPECT_TRUE(ui->isFading());  // one lock is left
    ui->Decrement_LockCountChangeView(lock);
    EXPECT_TRUE(steps.ends_with(" finished"));
    Wait(0.6f);
    EXPECT_FALSE(ui->isFading());
    EXPECT_TRUE(ui->IsTouchable());
}

TEST_F(GameTest, OfTwoChangesTheLaterOneCounts) {
    ui->ChangeViewScene(Title);
    Wait(0.2f);
    int const lock = ui->Increment_LockCountChangeView();
    ui->ChangeViewScene(MyPage);
    ui->Decrement_LockCountChangeView(lock);  // this lock belongs to the first change
    ui->OnReadyViewScene();                   // calls from the old screen don't count for the new one
    Wait(0.3f);
    EXPECT_TRUE(ui->IsLocked());
    Wait(2);
    EXPECT_EQ(ui->GetCurrentScene(), MyPage);
    EXPECT_EQ(diary.find("Title"), diary.npos);

    // If a change begins while another one ends, its callbacks are kept.
    bool isFinished = false;
    ChangeViewSceneParam first, second;
    second.OnFinishChangeView = [&] { isFinished = true; };
    // The second change starts inside the ending of the first, which must not clear the new
    // callbacks along with its own.
    first.OnFinishChangeView = [&] { ui->ChangeViewScene(Profile, second); };
    ui->ChangeViewScene(DeckList, first);
    Wait(4);
    EXPECT_TRUE(isFinished);
    EXPECT_EQ(ui->GetCurrentScene(), Profile);
    EXPECT_FALSE(ui->isFading());
    EXPECT_TRUE(ui->GetUIBase(MyPage)) << "home must only be hidden";
    EXPECT_FALSE(ui->GetUIBase(DeckList));
}

TEST_F(GameTest, AMissingScreenLeadsHome) {
    ui->ChangeViewScene(Convention);
    Wait(4);
    EXPECT_EQ(ui->GetCurrentScene(), MyPage);
    EXPECT_TRUE(ui->isViewOpen(MyPage));
    EXPECT_FALSE(ui->isFading());
    ASSERT_FALSE(log.empty());
    EXPECT_TRUE(log[0].starts_with("Convention "));
}

TEST_F(GameTest, TheBackKeyClosesLeavesOrAsks) {
    auto const pressBack = [&] {
        engine::Input::Get().Press(engine::Key::Escape);
        Wait(0.1f);
    };
    ui->ChangeViewScene(MyPage);
    Wait(2);
    pressBack();
    ASSERT_EQ(dialogs->opened.size(), 1u);
    EXPECT_EQ(dialogs->opened[0].layout, DialogButtonLayout::RedBtn_CancelBtn);
    pressBack();  // ignored, because it's too soon
    EXPECT_EQ(dialogs->opened.size(), 1u);

    ui->ChangeViewScene(DeckList);
    Wait(2);
    ui->CreateTopBar(ui->GetUIBase(DeckList)->gameObject(), "Decks", MyPage);
    // An open dialog takes the key before the screen does. The wait of a second below also makes
    // the next press late enough to count.
    dialogs->isOpen = true;
    pressBack();
    EXPECT_FALSE(dialogs->isOpen);
    Wait(1);
    EXPECT_EQ(ui->GetCurrentScene(), DeckList);
    pressBack();
    Wait(2);
    EXPECT_EQ(ui->GetCurrentScene(), MyPage);
}

TEST_F(GameTest, TheFrameworksQuestionIsTheOnlyDialog) {
    auto const reply = AskPlayer({"Error", "No space", "Retry", "Title"});
    ASSERT_TRUE(reply);
    EXPECT_TRUE(dialogs->opened.at(0).isSystem);
    EXPECT_FALSE(ui->CreateConfirmationDialog("Hello"));
    ui->ChangeViewScene(Title);
    Wait(2);
    ASSERT_EQ(dialogs->opened.size(), 1u) << "a dialog is waiting for its answer";
    bool isTold = false;
    ui->onAvailMemory.Add([&] { isTold = true; });
    // A copy, so that the callback stays alive if answering changes the list of dialogs.
    auto const push = dialogs->opened[0].onPushButton1;
    push();
    EXPECT_TRUE(reply->isDone && reply->answer == PlayerAnswer::Retry);
    EXPECT_TRUE(isTold);
    EXPECT_TRUE(ui->CreateConfirmationDialog("Hello"));
}

TEST_F(GameTest, GreyControlsHearNothing) {
    auto& object = engine::GameObject::Create("ok");
    auto& box = object.AddComponent<engine::BoxCollider>();
    object.AddComponent<engine::Button>();
    auto& label = engine::GameObject::Create("label", &object).AddComponent<engine::Label>();
    UIManager::SetObjectToGrey(object, true);
    // Greying twice must count once: if the name's ending were added again, one call with false
    // could not bring back "ok".
    UIManager::SetObjectToGrey(object, true);
    EXPECT_EQ(object.name, "ok_grey");
    EXPECT_FALSE(box.Enabled());
    EXPECT_LT(label.color.r, 0.5f);
    UIManager::SetObjectToGrey(object, false);
    EXPECT_EQ(object.name, "ok");
    EXPECT_TRUE(box.Enabled());
    EXPECT_EQ(label.color.r, 1);
}
}  // namespace quivel
