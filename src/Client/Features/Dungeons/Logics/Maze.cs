using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's run through the maze: its spots, who guards them, and what it has brought so far.</summary>
public partial class Maze : BaseLogic<Maze>
{
    private readonly Queue<long> battleSubHero_ = [];
    private readonly List<int> mazeSkills_ = [];
    private List<MazeSpot> spotList_ = [];
    private List<MazeSpotTable>? mazeSpotTableList_;
    private int mazeSetIndex_;

    public DateTime SeasonEndTime { get; set; }

    /// <summary>The spot on which the player stands, and the one that he has picked or entered.</summary>
    public int LastClearId { get; set; }
    public int MazeSpotId { get; set; }

    /// <summary>The spots that can be entered next.</summary>
    public List<int> LastLinkSpot { get; set; } = [];
    public int MoveCount { get; set; }
    public List<MazeDummyParty>? PvPPartyList { get; set; }

    /// <summary>The battle of the picked spot, until it is made ready.</summary>
    public DungeonTable? CurrentDungeonTable { get; set; }

    /// <summary>How many monsters the battle of this spot has brought.</summary>
    public int SpawnMonsterCount { get; set; }

    /// <summary>What a run that has ended has brought, until it is taken.</summary>
    public Rewards? Rewards { get; set; }

    public int MazeSetIndex
    {
        get => mazeSetIndex_;
        set => CreateSpot(mazeSetIndex_ = value);
    }

    // The rows, the records and the objects of the spots have the same order.
    public List<MazeSpotTable> MazeSpotTableList => mazeSpotTableList_ ?? CreateSpot(mazeSetIndex_);
    public List<Objects.MazeSpot> MazeSpotObjectList { get; } = [];

    /// <summary>A list that doesn't name all spots changes only those that it names.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public List<MazeSpot> SpotList
    {
        get => spotList_;
        set
        {
            if (value?.Count == spotList_.Count) spotList_ = value;
            else value?.ForEach(Merge);
        }
    }

    public bool BeginMaze => MazeSpotTableList is [var first, ..] && first.Index == LastClearId;

    public SpotType CurrentSpotType => MazeSpotTable.table_.FindData(MazeSpotId)?.eSpotType ?? SpotType.Monster;

    /// <summary>By <see cref="BoxType"/>.</summary>
    public List<int> RewardBoxCountList =>
        [.. Enumerable.Range(0, (int)BoxType.Count).Select(kind => spotList_.Count(spot => spot.BoxId > 0 && spot.BoxType == kind))];

    public List<Objects.Hero?>? PvPHeroObjectList =>
        CurrentSpotType == SpotType.Player ? OccupyPvP.instance.GetSelectedPlayer()?.Heroes : null;

    public override void OnInit() => Resist();

    public override void OnCleanUp()
    {
        ForgetUnits();
        battleSubHero_.Clear();
        SetMazeSpotObjectList(null);
        UnResist();
    }

    public List<MazeSpotTable> CreateSpot(int setIndex)
    {
        mazeSpotTableList_ = [.. MazeSpotTable.table_.Values.Where(row => row.Index != 0 && row.MazeSetIndex == setIndex)];
        spotList_ = mazeSpotTableList_.ConvertAll(static row => new MazeSpot
        {
            Index = row.Index,
            SubSpot01 = -1,
            SubSpot02 = -1,
            SubSpot03 = -1,
        });
        if (LastClearId == 0 && mazeSpotTableList_ is [var first, ..]) LastClearId = first.Index;
        return mazeSpotTableList_;
    }

    public void SetMazeSpotObjectList(List<MazeSpot>? list)
    {
        MazeSpotObjectList.ForEach(static spot => spot.PushSelf());
        MazeSpotObjectList.Clear();
        foreach (var record in list ?? [])
        {
            MazeSpotObjectList.Add(Objects.MazeSpot.Pop());
            MazeSpotObjectList[^1].Set(record);
        }
    }

    public int GetLastClearedSpotPositionId() => MazeSpotTableList.Find(row => row.Index == LastClearId)?.SpotPosition ?? -1;

    public MazeDummyParty? GetPvpSpotData(int spotIndex) => PvPPartyList?.Find(party => party.PartyType == spotIndex);

    /// <summary>What the cleared spots have granted, as it was last listed.</summary>
    public List<int> GetBattleSkillIndices() => mazeSkills_;

    public void ListUpMazeSkills()
    {
        if (Dungeon.instance.BattleDungeonType == DungeonType.Maze) ListUpMazeSkillsForce();
        else mazeSkills_.Clear();
    }

    public void ListUpMazeSkillsForce()
    {
        mazeSkills_.Clear();
        mazeSkills_.AddRange(
            spotList_
                .Where(static spot => spot.Clear)
                .Select(static spot => MazeSpotTable.GetData(spot.Index).AddMazeSkill)
                .Where(static skill => skill > 0)
        );
    }

    public void EnqueueSubHero(long heroId) => battleSubHero_.Enqueue(heroId);

    public void EndBattle()
    {
        mazeSkills_.Clear();
        battleSubHero_.Clear();
    }

    public void TakeRewards(Action? closeCallBack)
    {
        if (Rewards is not { } taken) return;
        // At once, so that they can't be taken again while the popup opens.
        ResetReward();
        ItemHelper.ProcessRewards(taken, true);
        Events.Dungeon.MazeRewardsCame.Tell(taken, closeCallBack);
    }

    public void ResetReward() => Rewards = null;

    private void Merge(MazeSpot record)
    {
        if (spotList_.FindIndex(known => known.Index == record.Index) is >= 0 and var place) spotList_[place] = record;
        else spotList_.Add(record);
    }
}
