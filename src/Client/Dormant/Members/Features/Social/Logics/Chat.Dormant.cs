/*
 * Keeps the list of whisper partners, in which AddWhisperUser enters a userId only if it isn't
 * there yet.
 */
using Qel.Objects.Chat;

namespace Qel.Logics;

public partial class Chat
{
    public void ClearWhisperUser() => GetWhisperUserList().Clear();

    public void AddWhisperUser(WhisperUser partner)
    {
        if (!GetWhisperUserList().Exists(known => known.userId == partner.userId)) GetWhisperUserList().Add(partner);
    }
}
