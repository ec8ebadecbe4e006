using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's guild, and the lists that the guild's screens show.</summary>
public partial class Guild : BaseLogic<Guild>
{
    /// <summary>A request of the guild screens is on its way.</summary>
    public static bool DoubleChekBlock;

    /// <summary>Applications that wait for an answer.</summary>
    public int guildSubcribeMemberCount_;

    private readonly Repositories.Guild nowhere = new();

    /// <summary>The player's guild, none without one.</summary>
    public GuildRecord? MyGuildRecord { get => Repository.MyGuildRecord; set => Repository.MyGuildRecord = value; }
    public GuildUserDetail? MyGuildDetail { get => Repository.MyGuildDetail; set => Repository.MyGuildDetail = value; }
    public int MyGuildRank { get => Repository.MyGuildRank; set => Repository.MyGuildRank = value; }
    public GuildUserRecord? MyUserRecord => MemberOf(User.MyId);

    public List<int> OutLineEmblemList => Repository.OutLineEmblemList;
    public List<int> BackGroundEmblemList => Repository.BackGroundEmblemList;
    public List<int> SymbolEmblemList => Repository.SymbolEmblemList;

    /// <summary>Applicants, or the players who were suggested or found.</summary>
    public List<GuildUserRecord> GuildUserList { get => Repository.GuildUserList; set => Repository.GuildUserList = value; }

    /// <summary>What the last search found.</summary>
    public List<Objects.Guild> GuildList { get => Repository.GuildList; set => Repository.GuildList = value; }
    public List<Objects.Guild>? GuildRankingList => Repository.GuildRankingList;

    /// <summary>Whom the guild has invited.</summary>
    public List<GuildWaitUserProfile>? WaitingUserList { get => Repository.WaitingUserList; set => Repository.WaitingUserList = value; }
    public int InvitedUserCount => WaitingUserList?.Count ?? 0;

    /// <summary>The guild to which the player has applied.</summary>
    public Objects.Guild? JoinWaitingGuildRecord { get; set; }
    public DateTime LeaveWaitTime { get; set; }
    public List<Objects.Guild.Party> Parties { get; } = [];
    public List<Objects.Guild.Skill> Skills => [.. Repository.GuildSkills.Values];

    /// <summary>The record of the guild that the player is about to found.</summary>
    public GuildRecord CreateGuildRecord { get => Repository.CreateGuildRecord ??= new(); set => Repository.CreateGuildRecord = value; }

    /// <summary>The emblem in the editor; after an empty one was set, it begins again with the guild's.</summary>
    public int EditGuildImage
    {
        get =>
            Repository.EditGuildImage >= 0
                ? Repository.EditGuildImage
                : Repository.EditGuildImage = (MyGuildRecord ?? CreateGuildRecord).Image;
        set => Repository.EditGuildImage = value;
    }

    /// <summary>Only members without an office.</summary>
    public int MemberCount => CountOf(GuildType.Member);
    public int ManagerCount => CountOf(GuildType.Manager);
    public int ViceMasterCount => CountOf(GuildType.ViceMaster);

    /// <summary>Manager or above.</summary>
    public bool IsManager => MyUserRecord?.Class <= GuildType.Manager;

    /// <summary>Vice master or above.</summary>
    public bool IsMaster => MyUserRecord?.Class <= GuildType.ViceMaster;
    public bool IsGuildMaster => MyGuildRecord?.MasterUserId == User.MyId;
    public bool IsPossibleJoin => TimeHelper.GetUtcNow() > LeaveWaitTime;

    private Repositories.Guild Repository => QelLogic.Repository<Repositories.Guild>() ?? nowhere;

    public override void OnInit()
    {
        InitEmblemTable();
        InitGuildSkills();
    }

    /// <summary>The rest goes with the repository.</summary>
    public override void OnCleanUp()
    {
        JoinWaitingGuildRecord?.PushSelf();
        GuildRankingList?.ForEach(Objects.Guild.Push);
        JoinWaitingGuildRecord = null;
        Repository.GuildRankingList = null;
        MyGuildRecord = null;
        MyGuildDetail = null;
        LeaveWaitTime = DateTime.MinValue;
        guildSubcribeMemberCount_ = 0;
    }

    /// <summary>For a button that starts a request: false while another is on its way.</summary>
    public static bool TakeTurn() => !DoubleChekBlock && (DoubleChekBlock = true);

    /// <summary>The experience within the level, and what the level needs.</summary>
    public static void GetGuildExpInfo(int level, long exp, out long current, out long needed) =>
        (current, needed) = GuildLevelTable.table_.FindData(level) is { } row
            ? (exp + row.NeedGuildExp - row.AccumGuildExp, row.NeedGuildExp)
            : (0, 0);

    public static GuildUserRecord ConvertUserRecord(GuildWaitUserProfile profile)
    {
        var record = RecordOf(profile);
        record.RegDate = profile.RegDate;
        return record;
    }

    public static GuildUserRecord ConvertUserRecord(GuildUserSuggestionProfile profile) => RecordOf(profile);

    public bool PossibleJoin(DateTime leaveWaitTime)
    {
        LeaveWaitTime = leaveWaitTime;
        return IsPossibleJoin;
    }

    public void CheckChangeEmblemCost(Action<bool>? callback) => callback?.Invoke(User.instance.Gold >= GuildConst.GuildChangeEmblemCost);

    public string GetGradeText(byte memberClass) => (sbyte)memberClass switch
    {
        GuildType.Master => Texts.GuildMaster.zorSystemString(),
        GuildType.ViceMaster => Texts.ViceMaster.zorSystemString(),
        GuildType.Manager => Texts.GuildManager.zorSystemString(),
        GuildType.Member => Texts.GuildMember.zorSystemString(),
        _ => "",
    };

    private static GuildUserRecord RecordOf(GuildUserBase player) => new()
    {
        UserId = player.UserId, Name = player.Name, Level = player.Level, Image = player.Image, BattlePoint = player.BattlePoint,
        IsOnline = player.IsOnline, LastLogoffTime = player.LastLogoffTime,
    };

    private GuildUserRecord? MemberOf(long userId) => MyGuildRecord?.UserList?.Find(member => member.UserId == userId);

    private int CountOf(sbyte memberClass) => MyGuildRecord?.UserList?.Count(member => member.Class == memberClass) ?? 0;

    private void InitEmblemTable()
    {
        if (OutLineEmblemList.Count > 0) return;
        OutLineEmblemList.AddRange(GuildRules.EmblemParts(EmblemType.Outline));
        BackGroundEmblemList.AddRange(GuildRules.EmblemParts(EmblemType.Background));
        SymbolEmblemList.AddRange(GuildRules.EmblemParts(EmblemType.Symbol));
    }

    private void InitGuildSkills()
    {
        Repository.GuildSkills.Clear();
        foreach (var (id, unlockLevel) in GuildRules.Skills) Repository.GuildSkills[id] = new(id, unlockLevel);
    }
}
