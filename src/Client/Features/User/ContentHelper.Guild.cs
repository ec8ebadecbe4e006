using GuildRaidStatus = Qel.Logics.GuildRaid.GuildRaidStatus;

namespace Qel.Helpers;

public static partial class ContentHelper
{
    private const int Guild = 1008, GuildRaid = 1029;

    private static bool HasGuild => Logics.Guild.instance.MyGuildRecord is not null;

    public static bool OnGuild() => IsOpen(Guild) && EnterGuild();
    public static bool OnGuildWar() => IsOpen(Guild) && Enter(eMainViewType.GuildView);

    /// <summary>The way leads through the guild's view; only a raid that is running needs more than a guild.</summary>
    public static bool OnGuildRaid() =>
        IsOpen(HasGuild && Logics.GuildRaid.instance.eGuildRaidStatus == GuildRaidStatus.GuildRaid_Progress ? GuildRaid : Guild)
        && EnterGuild();

    public static bool OnGuildWarField()
    {
        CloseChat();
        if (!HasGuild)
        {
            if (IsOpen(Guild)) Logics.Guild.instance.RequestMyGuildInfo(null);
            return false;
        }
        ClientCoroutine.Start(ProtocolLobby.RequestGuildWarFieldInfo, static (bool ready) =>
        {
            if (!ready) return;
            QelDebug.Log("[[ContentHelper]] Change Scene---->");
            Enter(eMainViewType.GuildWarFieldView);
        });
        return true;
    }

    private static bool EnterGuild()
    {
        Logics.Guild.instance.RequestMyGuildInfo(static _ => Enter(eMainViewType.GuildView));
        return true;
    }
}
