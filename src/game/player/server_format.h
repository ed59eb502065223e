// Converts formats to the server's numbers and back.
#pragma once
#include "masterdata/cards/format.h"

namespace quivel {
int FormatConvertApi(Format);  // for a format that the server doesn't know, logs a warning and returns that of Rotation
Format ParseApiFormat(int format);  // for an unknown number, logs a warning and returns None
}  // namespace quivel
