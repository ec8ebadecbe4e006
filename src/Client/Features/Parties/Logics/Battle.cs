using Qel.Objects;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What holds for the whole of the battle that is prepared or fought. This file knows who takes part.</summary>
public partial class Battle : BaseLogic<Battle>
{
    private long simulatorID_;

    /// <summary>An empty one while no host of the logics exists.</summary>
    public Repositories.Battle Repository => QelLogic.Repository<Repositories.Battle>() ?? (field ??= new());
    public List<BattlePlayer> Players => Repository.Players;

    public string GameToken { get; set; } = "";
    public int PartyID { get; set; }
    public long LeaderID { get; set; }
    public bool IsLeader => LeaderID == User.MyId;

    /// <summary>The member who drives the monsters: without a room server always the leader.</summary>
    public long SimulatorID
    {
        get => Multiplay.NewNetworkServer ? simulatorID_ : LeaderID;
        set
        {
            if (Multiplay.NewNetworkServer) simulatorID_ = value;
            else LeaderID = value;
        }
    }

    public override void OnInit()
    {
        Players.Clear();
        OnCleanUp();
    }

    /// <summary>Forgets the last battle; only a raid remembers who was there.</summary>
    public void ClearPlayerData()
    {
        (PartyID, LeaderID) = (0, 0);
        if (Players.Count == 0) return;
        var companions = Raid.instance.PrevRaidPartyUsers;
        companions.Clear();
        if (Dungeon.instance.BattleDungeonType is DungeonType.Raid or DungeonType.Guild_Raid)
            companions.AddRange(Players.Select(static player => player.UserID).Where(static id => id != User.MyId));
        Players.Clear();
    }

    public int GetPlayerCount() => Players.Count;
    public BattlePlayer? GetPlayerInfo(long id) => EntryOf(id, 0);
    public BattlePlayer? GetMyInfo() => GetPlayerInfo(User.MyId);
    public List<BattlePlayer> GetMyTeamInfo() => GetMyInfo() is { } me ? Players.FindAll(player => player.IsATeam == me.IsATeam) : [];
    public List<BattlePlayer> GetEnemyTeamInfo() => GetMyInfo() is { } me ? Players.FindAll(player => player.IsATeam != me.IsATeam) : [];

    /// <summary>Only the player himself fights with several parties; for others the index doesn't count.</summary>
    public BattlePlayer? GetUser(long userId, int partyIndex)
    {
        int index = userId == User.MyId ? partyIndex : 0;
        if (EntryOf(userId, index) is { } found) return found;
        var first = GetPlayerInfo(userId);
        if (first is not null || userId != 0)
            QelDebug.LogError($"Party index out of range user's parties. (UserID: {userId}, PartyIndex: {index})");
        return first;
    }

    private BattlePlayer? EntryOf(long userId, int index)
    {
        foreach (var player in Players)
            if (player.UserID == userId && index-- == 0) return player;
        return null;
    }

    public SkillInfo? GetFormationSkill(long userId, int partyIndex, BattleArrayLine line) =>
        GetUser(userId, partyIndex)?.GetFormationSkill(line);
    public List<SkillInfo>? GetLinePassiveSkillList(long userId, int partyIndex, BattleArrayLine line) =>
        GetUser(userId, partyIndex)?.GetLinePassiveSkillList(line);
    public List<SkillInfo>? GetLearningBookSkillList(long userId, int partyIndex) =>
        GetUser(userId, partyIndex)?.GetLearningBookSkillList();
    public List<SkillInfo>? GetGuildSkillList(long userId, int partyIndex) => GetUser(userId, partyIndex)?.GetGuildSkillList();
    public int GetFormationCount(long userId, int partyIndex, BattleArrayLine line) =>
        GetUser(userId, partyIndex)?.GetFormationCount(line) ?? 0;
    public BattleArrayLine GetFormation(long userId, int partyIndex, long heroId) =>
        GetUser(userId, partyIndex)?.GetFormation(heroId) ?? BattleArrayLine.Front;

    /// <summary>Which of the user's parties holds the hero; their number when none does.</summary>
    public int GetHeroPartyIndex(long userId, long heroId) =>
        Players.Where(player => player.UserID == userId).TakeWhile(player => !player.HeroIds.Contains(heroId)).Count();

    /// <summary>The unit of every hero in the battle.</summary>
    public List<int> GetHeroList() => [.. Players.SelectMany(static player => player.Heroes).Select(static hero => hero.HeroUnit)];
}
