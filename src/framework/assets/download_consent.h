// Decides whether the player is asked before a download. Small ones begin without a question.
#pragma once

namespace quivel {
inline bool NeedsConsent(float megabytes) { return megabytes >= 1; }
}  // namespace quivel
