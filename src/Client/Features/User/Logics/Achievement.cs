using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>
/// Achievements of all kinds. They form chains, of which the first one whose reward wasn't taken is shown. The server counts and decides.
/// </summary>
public partial class Achievement : BaseLogic<Achievement>
{
    private readonly Repositories.Achievement nowhere = new();
    private readonly Dictionary<AchievementType, Dictionary<int, List<AchievementTable>>> achievementTable_ = [];
    private readonly Dictionary<AchievementType, Dictionary<int, AchievementState>> stateList = [];
    private readonly Dictionary<int, AchievementState> emptyAchievementTables_ = [];

    public Repositories.Achievement AchievementRepository => QelLogic.Repository<Repositories.Achievement>() ?? nowhere;

    /// <summary>How far the player is in a chain.</summary>
    public class AchievementState
    {
        /// <summary>The first achievement that isn't done with, none at the end of the chain.</summary>
        public AchievementTable? table;

        /// <summary>Whether the achievement is reached, and its reward waits.</summary>
        public bool complete;

        public List<AchievementTable> prevAchievmentList = [];
    }

    public override void OnInit()
    {
        stateList.Clear();
        achievementTable_.Clear();
        foreach (var type in AchievementTable.table_.Values.GroupBy(static row => row.eAchievementType))
            achievementTable_[type.Key] = type.GroupBy(GroupOf).ToDictionary(static chain => chain.Key, static chain => chain.ToList());
    }

    // Effects of achievements are grouped by what they count.
    private static int GroupOf(AchievementTable row) =>
        row.eAchievementType == AchievementType.Achive_Effect ? row.AchievementContents : row.AchievementGroup;

    public Dictionary<int, List<AchievementTable>>? GetTableList(AchievementType type) => achievementTable_.GetValueOrDefault(type);
    public List<AchievementTable>? GetTableList(AchievementType type, int group) => GetTableList(type)?.GetValueOrDefault(group);

    /// <summary>The chains of a type; none before they were updated for the first time.</summary>
    public Dictionary<int, AchievementState> GetAchievementList(AchievementType type) =>
        stateList.GetValueOrDefault(type, emptyAchievementTables_);

    public int GetAchievement(AchievementTable row) => GetAchievement(row.eAchievementContents, row.DataValue1);

    public int GetAchievement(AchievementContents contents, int data1) =>
        AchievementRepository.achievementList.GetValueOrDefault(contents)?.GetValueOrDefault(KeyOf(data1)) ?? 0;

    public void SetAchievement(AchievementContents contents, int data1, int value)
    {
        var counts = AchievementRepository.achievementList;
        if (!counts.TryGetValue(contents, out var values)) counts[contents] = values = [];
        values[KeyOf(data1)] = value;
    }

    public void IncreaseAchievement(AchievementContents contents, int data1, int add) =>
        SetAchievement(contents, data1, GetAchievement(contents, data1) + add);
    public void ClearAchievement() => AchievementRepository.achievementList.Clear();

    private static int KeyOf(int data1) => Math.Max(data1, 0);

    public bool IsCompleted(int index) => AchievementRepository.completeList.ContainsKey(index);
    public Dictionary<int, bool> GetAchievementComplete() => AchievementRepository.completeList;
    public void ClearAchievementComplete() => AchievementRepository.completeList.Clear();

    /// <summary>An achievement was reached, or its reward taken. One whose count doesn't bear that out isn't.</summary>
    public void SetAchievementComplete(int achievementIndex, bool isGet)
    {
        var complete = AchievementRepository.completeList;
        var row = AchievementTable.GetData(achievementIndex);
        if (!IsReached(row))
        {
            QelDebug.LogWarning($"Remove CompleteAchivement Index : {achievementIndex}");
            complete.Remove(achievementIndex);
            return;
        }
        if (isGet && !IsCompleted(achievementIndex))
        {
            // What comes next may have been reached with it.
            if (GetTableList(row.eAchievementType, GroupOf(row)) is not { } chain)
                QelDebug.LogError($"Achievement.SetAchievementComplete TableList is null! [ index : {achievementIndex} ]");
            else if (chain.ElementAtOrDefault(chain.IndexOf(row) + 1) is { } next && IsReached(next)) complete.TryAdd(next.Index, false);
        }
        complete[achievementIndex] = isGet;
    }

    private bool IsReached(AchievementTable row) => GetAchievement(row) >= row.DataValue2;

    public static int SortAchievementCompleteListByIndex(AchivementInventory a, AchivementInventory b) =>
        a.AchievementId.CompareTo(b.AchievementId);

    public void UpdateStateAll()
    {
        foreach (var (type, chains) in achievementTable_)
            foreach (int group in chains.Keys) UpdateState(type, group);
    }

    public void UpdateState(AchievementType type, int group)
    {
        if (GetTableList(type, group) is not { } chain) return;
        if (!stateList.TryGetValue(type, out var states)) stateList[type] = states = [];
        if (!states.TryGetValue(group, out var state)) states[group] = state = new();
        var complete = AchievementRepository.completeList;
        int current = chain.FindIndex(row => !complete.GetValueOrDefault(row.Index));
        state.table = chain.ElementAtOrDefault(current);
        state.complete = state.table is { } row && IsCompleted(row.Index);
        state.prevAchievmentList = current < 0 ? [.. chain] : chain[..current];
    }

    /// <summary>Whoever shows the achievement hears of it.</summary>
    public void UpdateState(int achievementIndex)
    {
        var row = AchievementTable.GetData(achievementIndex);
        UpdateState(row.eAchievementType, GroupOf(row));
        AchievementUpdateState.TempInstance.achievementIndex = achievementIndex;
        AchievementUpdateState.TempInstance.BroadCast();
    }
}
