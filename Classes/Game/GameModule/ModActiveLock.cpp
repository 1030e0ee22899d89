// The lock of the character's things.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SetActorArchivePwd, 56, Ignored, "%s", ""}, {CMD_ChangeArchivePwd, 57, HANDLER_LATER, "%d%s%s", "%d%d%d"},
    {CMD_RemoveArchive, 58, Ignored, "%s", ""},      {CMD_PwdQuestion, 59, Ignored, "%d%s%d%s%d%s", ""},
    {CMD_ReplyQuestion, 60, Ignored, "%d%d%s", ""},  {CMD_GetBackPwd, 61, HANDLER_LATER, "", "%s"},
    {CMD_SetNewPwd, 62, HANDLER_LATER, "", ""},      {CMD_DeleteArchivePwd, 64, Ignored, "%s", ""},
    {CMD_GetQuestions, 65, Ignored, "", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);
