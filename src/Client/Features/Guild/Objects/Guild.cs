/*
 * Describes a guild as lists show it: its brief, its ranks and, once loaded, its members. Entries
 * come from a pool through Pop and are filled by one of the Set overloads; whoever drops an entry
 * gives it back. The nested Skill depends on the guild logic for the guild's level.
 */
using Qel.Shared;

namespace Qel.Objects;

/// <summary>A guild in a list.</summary>
public class Guild : QelDataPool<Guild>
{
    public const int NoRank = -1;

    /// <summary>A skill that a guild gives its members.</summary>
    public class Skill(int id, int unlockLevel)
    {
        public int ID => id;
        public int UnlockLevel => unlockLevel;
        public int Level { get; private set; }
        public bool IsLock { get; private set; } = true;

        /// <summary>
        /// Null keeps the level but locks the skill. With unlock level 3 and guild level 5, a skill
        /// of level 5 is open and one of level 6 is locked; without a guild the level counts as 0.
        /// The lock is worked out only here, so a change of guild level needs another call.
        /// </summary>
        public void Set(Shared.Skill? skill)
        {
            int guildLevel = Logics.Guild.instance.MyGuildRecord?.Level ?? 0;
            Level = skill?.Level ?? Level;
            IsLock = skill is null || guildLevel < UnlockLevel || Level > guildLevel;
        }
    }

    /// <summary>A line of the list of raid parties.</summary>
    public class Party : QelDataPool<Party>
    {
        public bool IsPlaying;
        public int MemberCount;
        public PlayerProfile userProfile = new();

        protected override void OnReset() =>
            (userProfile, IsPlaying, MemberCount) = (new() { UserProfile = Logics.User.instance.Profile }, false, 1);
    }

    public GuildBrief? Info { get; set; }
    public int Rank { get; set; } = NoRank;

    /// <summary>0 while it isn't known.</summary>
    public int GuildWarRank { get; set; }
    public List<GuildUserBase>? UserList { get; set; }

    public static Guild? ConvertGuild(GuildBrief? brief)
    {
        if (brief is null) return null;
        var guild = Pop();
        guild.Set(brief);
        return guild;
    }

    /// <summary>
    /// A null list stays null, so the caller supplies the empty one, as RespGuildSuggestion does.
    /// </summary>
    public static List<Guild>? ConvertGuildList(List<GuildBrief>? list) => list?.ConvertAll(static brief => ConvertGuild(brief)!);

    /// <summary>What the answer lacks stays as it was.</summary>
    public void Set(GuildInfoResp resp)
    {
        (Info, UserList) = (resp.Guild ?? Info, resp.UserList ?? UserList);
        if (resp.Rank > 0) Rank = resp.Rank;
        if (resp.GuildWarRank > 0) GuildWarRank = resp.GuildWarRank;
    }

    /// <summary>
    /// A null brief or a negative ranking keeps the old value, while 0 is taken. The members are
    /// dropped, as they may belong to another guild.
    /// </summary>
    public void Set(GuildBrief? guild, int ranking) =>
        (Info, UserList, Rank, GuildWarRank) = (guild ?? Info, null, ranking >= 0 ? ranking : Rank, 0);

    public void Set(GuildBrief? guild) => (Info, UserList, Rank, GuildWarRank) = (guild ?? Info, null, NoRank, 0);

    protected override void OnReset() => (Info, UserList, Rank) = (null, null, NoRank);
}
