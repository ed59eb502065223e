#include "screens/home/news/banner_vote.h"

#include "engine/ui/lists.h"
#include "engine/ui/scroll_view.h"
#include "framework/custom_preference.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/home/home_tasks.h"
#include "screens/cards/sharing.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
std::string WithName(std::string_view text, const std::string& name) {
    return SystemText::Current().Convert(text, std::array{TextValue(engine::Label::Plain(name))});
}
void Thank(const VoteData& vote) { UiHost::Get().OpenDialog({.title = vote.title_text, .text = Text("Dia_Vote_002")}); }
void Post(const VoteData& vote, const std::string& name, const engine::Ref<DialogBase>& dialog) {
    Twitter::TweetWithDownloadImage(WithName(vote.tweet_text, name), vote.tweet_url, vote.tweet_tag,
                                    CustomPreference::GetApplicationServerURL() + vote.tweet_image, [vote, dialog] {
                                        if (dialog) dialog->Close();
                                        Thank(vote);
                                    });
}
void AskForChoice(int voteId, int target, const VoteData& vote, const engine::Ref<DialogBase>& dialog) {
    auto const name = *vote.vote_target_list.Find(target);
    UiHost::Get().OpenDialog(
        {.title = vote.title_text,
         .text = Text("Dia_Vote_001", {TextValue(engine::Label::Plain(name))}),
         .onPushButton1 = [=] { AskServer(VoteTask(voteId, target), [=] { Post(vote, name, dialog); }, {}); },
         .tier = DialogTier::Question,
         .isSystem = true});
}
void ShowChoices(DialogBase& dialog, int voteId, const VoteData& vote) {
    auto& parts = FillDialog<engine::WexelObjs>(dialog, "UI/layoutParts/Dialog/DialogWinnerPost");
    auto& choices = parts.Get<engine::GameObject>(0);
    parts.Get<engine::Label>(0).text = vote.before_content_text;
    auto& original = parts.Get<engine::GameObject>(1);
    original.SetActive(false);
    for (auto const& [target, name] : vote.vote_target_list) {
        auto& choice = engine::AddChild(choices, original);
        choice.name = std::to_string(target);
        choice.SetActive(true);
        auto& own = *choice.GetComponent<engine::WexelObjs>();
        own.Get<engine::Label>(0).ShowPlain(name);
        own.Get<engine::Button>(0).onClick.Set(
            [=, id = target, shown = engine::Ref(dialog)] { AskForChoice(voteId, id, vote, shown); });
    }
    if (auto* const grid = choices.GetComponent<engine::Grid>()) grid->Reposition();
    if (auto* const view = choices.GetComponentInParent<engine::ScrollView>()) view->ResetPosition();
}
}  // namespace

void OpenBannerVote(const std::string& status) {
    auto const voteId = ParseInt(status);
    if (!voteId) return;
    auto const task = VoteDataTask(*voteId);
    AskServer(task,
              [raw = task.get(), id = *voteId] {
                  auto const& vote = raw->answer;
                  auto* const dialog = UiHost::Get().OpenDialog(
                      {.size = DialogSize::M,
                       .title = vote.title_text,
                       .text = vote.is_vote ? WithName(vote.after_content_text, vote.vote_name) : "",
                       .layout = DialogButtonLayout::CloseBtn,
                       .isSystem = true});
                  if (dialog && !vote.is_vote) ShowChoices(*dialog, id, vote);
              },
              {});
}
}  // namespace quivel
