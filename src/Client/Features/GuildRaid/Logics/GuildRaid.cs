using Host;

namespace Qel.Logics;

[Pending("guild raids")]
public class GuildRaid : BaseLogic<GuildRaid>
{
    [Pending("guild raids")]
    public static void OnRequestGuildRaidStatus(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
