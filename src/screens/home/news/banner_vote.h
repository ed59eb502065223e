// A small vote behind a banner: the choices, a question, and thanks.
#pragma once
#include <string>

namespace quivel {
void OpenBannerVote(const std::string& voteId);  // anything but a number opens nothing
}
