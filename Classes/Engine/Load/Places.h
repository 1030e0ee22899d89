// Where the frames of a sheet lie in the picture that is here.
//
// New places come with the server's lists, a picture by itself and later, or never. So before new lists count, each
// fetched picture that gets another version has its present places noted beside it. The note ends with the size of that
// picture and counts for it alone: whoever puts a newer one in its place has nothing to do.
#pragma once
#include "Engine/Load/ResIndex.h"

namespace Places {
std::string NoteOf(const std::string& picture);

// Before new lists take their place, out of that folder. False: they have to wait.
bool Keep(const std::set<std::string>& lists, const std::string& next);

// Of a picture that isn't the one that the index tells of, or has none. Null: the sheet's own file has them.
const PlistParam* Here(const std::string& sheet, const std::string& picture, const PlistParam* listed,
                       PlistParams& noted);
} // namespace Places
