// A small vote that a banner opens: the options, a confirmation, and a message of thanks.
#pragma once
#include <string>

namespace quivel {
void OpenBannerVote(const std::string& voteId);  // does nothing if the id isn't a number
}
