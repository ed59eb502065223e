// The server numbers formats in its own way.
#pragma once
#include "masterdata/cards/format.h"

namespace quivel {
int FormatConvertApi(Format);       // Rotation's, with a warning, for one that the server doesn't know
Format ParseApiFormat(int format);  // None, with a warning, for an unknown number
}  // namespace quivel
