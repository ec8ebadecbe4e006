using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("guilds")]
public class Guild : BaseLogic<Guild>
{
    /// <summary>A request of the guild screens is on its way.</summary>
    public static bool DoubleChekBlock;

    /// <summary>Applications that wait for an answer.</summary>
    public int guildSubcribeMemberCount_;

    /// <summary>The player's guild, none without one.</summary>
    public GuildRecord? MyGuildRecord { get; set; }
    public GuildUserDetail? MyGuildDetail { get; set; }
    public GuildUserRecord? MyUserRecord => MyGuildRecord?.UserList?.Find(static u => u.UserId == User.MyId);
    public int GuildSubCribeMemberCount { get => guildSubcribeMemberCount_; set => guildSubcribeMemberCount_ = value; }
    public List<int> BackGroundEmblemList { get; } = [];
    public List<int> SymbolEmblemList { get; } = [];
    public List<GuildUserRecord> GuildUserList { get; set; } = [];
    public List<Objects.Guild> GuildList { get; set; } = [];
    public List<Objects.Guild> GuildRankingList { get; set; } = [];
    public List<GuildWaitUserProfile>? WaitingUserList { get; set; }
    public int InvitedUserCount { get; set; }
    public Objects.Guild? JoinWaitingGuildRecord { get; set; }
    public DateTime LeaveWaitTime { get; set; }

    [Pending("guilds")]
    public bool IsManager
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    public void RequestMyGuildInfo(Action<bool>? callback) => Halvex.Coroutine.Start(ProtocolLobby.RequestMyGuildInfo, callback);

    [Pending("guilds")]
    public static bool RefreshMyGuildInfo()
    {
        Pending.Note();
        return true;
    }

    [Pending("guilds")]
    public bool PossibleJoin(DateTime leaveWaitTime)
    {
        Pending.Note();
        return default;
    }

    [Pending("guilds")]
    public static GuildUserRecord ConvertUserRecord(GuildWaitUserProfile profile)
    {
        Pending.Note();
        return new();
    }

    [Pending("guilds")]
    public static GuildUserRecord ConvertUserRecord(GuildUserSuggestionProfile profile)
    {
        Pending.Note();
        return new();
    }

    [Pending("guilds")]
    public void RespGuildOut(GuildOutResp resp) => Pending.Note();

    [Pending("guilds")]
    public void RespGuildRanking(GuildRankingResp resp) => Pending.Note();

    [Pending("guilds")]
    public void RespGuildSkillLevelUp(GuildSkillLevelUpResp resp) => Pending.Note();

    [Pending("guilds")]
    public void RespGuildSuggestion(GuildSuggestionResp resp, Action<List<Objects.Guild>>? callback)
    {
        Pending.Note();
        callback?.Invoke([]);
    }

    [Pending("guilds")]
    public void RespMyGuildInfo(GuildIGetInfoResp resp) => Pending.Note();

    [Pending("the skills of a guild")]
    public List<Objects.Guild.Skill> Skills { get; } = [];
}
