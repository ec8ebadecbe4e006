using Qel.Shared;

namespace Qel.Objects;

/// <summary>A guild in a list.</summary>
public class Guild : QelDataPool<Guild>
{
    /// <summary>A skill that a guild gives its members.</summary>
    public record Skill(int ID, int Level);

    public GuildBrief? Info { get; set; }
    public int Rank { get; set; }
    public int GuildWarRank { get; set; }
    public List<GuildUserRecord>? UserList { get; set; }

    public static Guild? ConvertGuild(GuildBrief? brief)
    {
        if (brief is null) return null;
        var guild = Pop();
        guild.Info = brief;
        return guild;
    }

    public static List<Guild>? ConvertGuildList(List<GuildBrief>? list) => list?.ConvertAll(static brief => ConvertGuild(brief)!);

    protected override void OnReset()
    {
        Info = null;
        Rank = GuildWarRank = 0;
        UserList = null;
    }
}
