/*
 * Holds the state behind the properties of Logics.Guild, which falls back on an empty instance of
 * its own when no repository is found.
 */
using Qel.Shared;

namespace Qel.Repositories;

/// <summary>What the guild logic keeps for one session.</summary>
public class Guild : IRepository
{
    public List<int> OutLineEmblemList { get; } = [];
    public List<int> BackGroundEmblemList { get; } = [];
    public List<int> SymbolEmblemList { get; } = [];
    public GuildRecord? MyGuildRecord { get; set; }
    public GuildRecord? CreateGuildRecord { get; set; }
    public GuildUserDetail? MyGuildDetail { get; set; }
    public int MyGuildRank { get; set; } = Objects.Guild.NoRank;
    /// <summary>
    /// Below 0 the logic's getter replaces it with the emblem of the player's guild, or of the
    /// guild being founded.
    /// </summary>
    public int EditGuildImage { get; set; } = GuildImage.CreateEmptyGuildImage();
    public List<Objects.Guild> GuildList { get; set; } = [];
    public List<GuildUserRecord> GuildUserList { get; set; } = [];
    public List<GuildWaitUserProfile>? WaitingUserList { get; set; }
    public List<Objects.Guild>? GuildRankingList { get; set; }
    /// <summary>
    /// Keyed by skill id.
    /// </summary>
    public Dictionary<int, Objects.Guild.Skill> GuildSkills { get; } = [];
}
