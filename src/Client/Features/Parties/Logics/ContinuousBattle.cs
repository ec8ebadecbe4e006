using Qel.Shared;

namespace Qel.Logics;

/// <summary>A run of battles that follow each other by themselves, until something stops it.</summary>
public partial class ContinuousBattle : BaseLogic<ContinuousBattle>
{
    /// <summary>The bits of <see cref="Condition"/>.</summary>
    [Flags]
    public enum Rule
    {
        StopAtLevelCap = 1,
        StopAtLoss = 2,
        StopAtWealthCap = 4,
        UseSpiritActiveSkill = 8,
        StopAtPvPLoss = 16,
        LastOccupyOpponent = 32,
        LastArenaOpponent = 64,
        SeekMazePlayers = 128,
        StopAtCount = 256,
    }

    private const int EveryRule = -1;

    private Action? cancelCallback_;
    private bool isShowSimplePopup_ = true;
    private int count_;

    public int Win { get; private set; }
    public int Lose { get; private set; }
    public int GainScore { get; private set; }
    public int StartUserLevel { get; private set; }
    public long StartGold { get; private set; }
    public int Condition { get; private set; } = EveryRule;
    public int MaxCount { get; private set; }
    public int RemainCount => MaxCount - count_;

    /// <summary>Stays true after the end of a run, for its summary.</summary>
    public bool IsStartContinuousBattle { get; private set; }

    /// <summary>The player has asked to stop.</summary>
    public bool CancelAutoContinuous { get; private set; }

    /// <summary>Tells the player in the maze why his run has ended.</summary>
    public Action? LobbyCallback { get; private set; }

    private static DungeonType Content => Dungeon.instance.BattleDungeonType;

    private static string StoreKey => "ContinuousBattleKey" + Content switch
    {
        DungeonType.PVP => "_OccupyPvP",
        DungeonType.Maze => "_Maze",
        DungeonType.Competition => "_Competition",
        DungeonType.GrandArena => "_Arena",
        _ => "",
    };

    public override void OnInit()
    {
        cancelCallback_ = LobbyCallback = null;
        isShowSimplePopup_ = true;
    }

    public override void OnCleanUp()
    {
        OnInit();
        startHeroLevels_.Clear();
        ClearRewardsInfo();
    }

    public void SaveCondition(int maskEnum)
    {
        Condition = maskEnum;
        if (Content != DungeonType.Infinity) QelPlayerPrefs.SetInt(StoreKey, maskEnum);
    }

    public int LoadCondition(int defaultValue) => QelPlayerPrefs.GetInt(StoreKey, defaultValue);

    /// <summary>The rule holds for this run.</summary>
    public bool Has(Rule rule) => (Condition & (int)rule) != 0;

    /// <summary>The spirit uses its skill by itself.</summary>
    public bool CheckAutoSpiritSkill() => Flag.IsOn(eFlag.continuousBattle) && Has(Rule.UseSpiritActiveSkill);

    /// <summary>The player's last settings for the content have the rule, or he never made any. The tower stores none: its run has rules of
    /// its own.</summary>
    public bool IsStored(Rule rule) =>
        Content == DungeonType.Infinity ? Has(rule) : LoadCondition(EveryRule) is var mask && (mask < 0 || (mask & (int)rule) != 0);

    public void ResetMaxCount(int max) => (count_, MaxCount) = (0, max);

    public void StartPvPContinuousBattle(Action? callback, Action? cancelCallback)
    {
        cancelCallback_ = cancelCallback;
        Begin(firstCount: 1);
        callback?.Invoke();
    }

    public void StartMazeContinuousBattle(Action? callback)
    {
        cancelCallback_ = LobbyCallback = null;
        Begin(firstCount: 0);
        callback?.Invoke();
    }

    private void Begin(int firstCount)
    {
        ContinuousBattleFlagOnOff(true);
        Win = 0;
        Lose = 0;
        GainScore = 0;
        count_ = firstCount;
        (StartUserLevel, StartGold) = (User.instance.Level, User.instance.Gold);
        (IsStartContinuousBattle, runContent_) = (true, Content);
        ClearRewardsInfo();
    }

    public void ClearInfo()
    {
        Win = 0;
        Lose = 0;
        GainScore = 0;
        StartUserLevel = 0;
        StartGold = 0;
        Condition = EveryRule;
        IsStartContinuousBattle = false;
        ClearRewardsInfo();
    }

    /// <summary>The screen stays awake during a run.</summary>
    public void ContinuousBattleFlagOnOff(bool isOn)
    {
        foreach (var flag in (ReadOnlySpan<eFlag>)[eFlag.continuousBattle, eFlag.battle_retry])
        {
            if (isOn) Flag.On(flag);
            else Flag.Off(flag);
        }
        var options = GameOptionManager.instance;
        if (options != null) options.ApplySleepTimeout();
    }

    /// <summary>A run of stages goes on until its countdown notices.</summary>
    public void CancelAutoContinuousBattle(bool isShowSimplePopup)
    {
        isShowSimplePopup_ = isShowSimplePopup;
        CancelAutoContinuous = true;
        if (Content is not (DungeonType.PVP or DungeonType.Maze or DungeonType.Competition or DungeonType.GrandArena)) return;
        ContinuousBattleFlagOnOff(false);
        cancelCallback_?.Invoke();
    }

    public void ResumAutoContinuousBattle()
    {
        if (!Flag.IsOn(eFlag.continuousBattle)) ContinuousBattleFlagOnOff(true);
    }

    public void OnBattleResult(bool isWin)
    {
        if (isWin) Win++;
        else Lose++;
    }

    public void OnGainScore(int score) => GainScore += score;
}
