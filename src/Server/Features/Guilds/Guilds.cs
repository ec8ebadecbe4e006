namespace Server.Features;

/// <summary>There are no guilds yet.</summary>
internal sealed class Guilds : Feature
{
    protected override void Open()
    {
        On<GuildIGetInfoReq>((_, _) => throw Refuse(ResultCode.GuildNoUser));
    }
}
