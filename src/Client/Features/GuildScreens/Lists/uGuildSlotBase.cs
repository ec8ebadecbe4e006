using Host;
using Qel.Logics;
using Qel.Shared;

/// <summary>The line of a guild in a list.</summary>
public abstract class uGuildSlotBase : QelScenelet
{
    [Ui] protected QelText guildName_, memberCount_;
    [Ui] protected Transform emblemTransform_;
    protected Qel.Objects.Guild? guild_;
    private uGuildEmblem? emblem_;

    protected void Show(GuildBrief info)
    {
        uGuildEmblem.Show(ref emblem_, emblemTransform_, info.Image);
        (guildName_.text, memberCount_.text) = (info.Name.AsPlain(), GuildWords.Members(info));
    }

    /// <summary>Fetches first what isn't known of the guild yet, and then also what <paramref name="along"/> asks for.</summary>
    protected void OpenDetails(bool isRankKnown, byte along = 0)
    {
        if (guild_ is not { Info: { } info } guild || Guild.DoubleChekBlock) return;
        int missing = (guild.Rank < 0 ? GuildInfoFlag.GuildRank : 0) | (guild.UserList is null ? GuildInfoFlag.GuildUser : 0);
        if (missing == 0 && isRankKnown) uGuildPopup_info.Open(guild);
        else if (Guild.TakeTurn())
        {
            Guild.instance.RequestGuildInfo(info.GuildId, (byte)(missing | along), answer =>
            {
                guild.Set(answer);
                uGuildPopup_info.Open(guild);
            });
        }
    }
}
