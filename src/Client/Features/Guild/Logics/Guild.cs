using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("guilds")]
public class Guild : BaseLogic<Guild>
{
    /// <summary>The player's guild, none without one.</summary>
    [Pending("guilds")]
    public GuildRecord? MyGuildRecord
    {
        get
        {
            Pending.Note();
            return null;
        }
    }

    [Pending("guilds")]
    public static void RequestMyGuildInfo(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }
}
