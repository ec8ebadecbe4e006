/*
 * Decides whether a run of battles may start or go on, and tells the player when it may not. The
 * checks for stages go through Ends, which records the reason in EndCondition; PopupCauseBattleEnd
 * or ShowImpossibleBattleMsg later turns it into a text and resets it. The PvP check shows its
 * notice at once, while the maze checks leave theirs in LobbyCallback until InvokeLobbyCallback.
 * The counters, rules and flags they read are shared with the rest of the class, and Begin sets
 * them up for each run.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <remarks>Each check answers true when the run must stop, and runs its callback then.</remarks>
public partial class ContinuousBattle
{
    public enum CheckEndCondition
    {
        None, HeroFull, InventoryFull, EnergyLack, HasHeroMaxLevel, Lose, OnCheckRetry, WeeklyTicketLack, GoldFull, DiaFull,
        HeroCoinFull, MaxCount,
    }

    /// <summary>
    /// Key of the ceiling that FirstObstacle compares the user's Dia with.
    /// </summary>
    private const int MostDiaKey = 1043;
    private const int NoEnergyText = 1300010, LevelCapText = 60060022;
    private const int GoldFullText = 4600, DiaFullText = 4601, HeroCoinFullText = 4628;
    private const int LostText = 5329, ClosedText = 5319, NoRoomText = 5321, HeroFellText = 4647;
    private const int RepeatTitle = 5322, ClimbEndedTitle = 1684, RunEndedTitle = 4612, CountDoneText = 20000125;

    /// <summary>
    /// Heroes already at the level cap when the run was started. They don't stop it; only a hero
    /// who reaches the cap during the run does.
    /// </summary>
    private readonly List<long> heroesAlreadyMaxLevel_ = [];

    /// <summary>Why the run has ended or was refused, until the player has been told.</summary>
    public CheckEndCondition EndCondition { get; private set; }

    private static List<Objects.Hero> Heroes => Party.instance.GetPartyHeroObjectListOfDungeonType(Content);
    private static DungeonTable Stage => DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex);

    /// <summary>
    /// Gives 0 for a reason without a text here, such as MaxCount, which has a dialog of its own.
    /// Callers must test for 0 before looking the text up.
    /// </summary>
    private int CauseText => EndCondition switch
    {
        CheckEndCondition.HeroFull => Texts.HeroesFull,
        CheckEndCondition.InventoryFull => Texts.BagFull,
        CheckEndCondition.EnergyLack => NoEnergyText,
        CheckEndCondition.HasHeroMaxLevel => LevelCapText,
        CheckEndCondition.Lose => Texts.BattleLost,
        CheckEndCondition.WeeklyTicketLack => Texts.NoEntriesToday,
        CheckEndCondition.GoldFull => GoldFullText,
        CheckEndCondition.DiaFull => DiaFullText,
        CheckEndCondition.HeroCoinFull => HeroCoinFullText,
        _ => 0,
    };

    /// <summary>Starts a run of stages with its first battle, or tells the player what is in the way.</summary>
    public void StartContinuousBattle()
    {
        cancelCallback_ = LobbyCallback = null;
        heroesAlreadyMaxLevel_.Clear();
        // Must be filled before the check below, which would otherwise take a hero already at the
        // cap for one who has just reached it.
        heroesAlreadyMaxLevel_.AddRange(Heroes.Where(static hero => hero.IsMaxLevel()).Select(static hero => hero.HeroId));
        if (CheckContinuousBattleStartConditon(ShowImpossibleBattleMsg)) return;
        // Begins at 1 because the battle requested below is already the first of the run.
        Begin(firstCount: 1);
        // Begin clears the reward totals but not these levels, so those of the last run are
        // dropped here.
        startHeroLevels_.Clear();
        foreach (var hero in Heroes) startHeroLevels_[hero.HeroId] = hero.Level;
        Dungeon.instance.IsScenario = false;
        CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, false);
    }

    /// <summary>
    /// The order matters: the first check that answers true ends the evaluation, so its reason
    /// stays in EndCondition and the callback runs once.
    /// </summary>
    public bool CheckCondition(Action? callback) =>
        CheckRetry(callback) || CheckContinuousBattleStartConditon(callback) || CheckLose(callback);

    public bool CheckRetry(Action? callback) => !Flag.IsOn(eFlag.battle_retry) && Ends(CheckEndCondition.OnCheckRetry, callback);

    /// <summary>
    /// Lose counts from the start of the run, so a single loss is enough while the rule is on.
    /// </summary>
    public bool CheckLose(Action? callback) => Has(Rule.StopAtLoss) && Lose >= 1 && Ends(CheckEndCondition.Lose, callback);

    public bool CheckContinuousBattleStartConditon(Action? callback) => Ends(FirstObstacle(), callback);

    private bool Ends(CheckEndCondition reason, Action? callback)
    {
        // Written even for None, so a check that passes wipes the reason left by an earlier one.
        // The reason is set before the callback, which may read it.
        EndCondition = reason;
        if (reason != CheckEndCondition.None) callback?.Invoke();
        return reason != CheckEndCondition.None;
    }

    /// <summary>
    /// Only the first obstacle in this order is reported, even if several hold.
    /// </summary>
    private CheckEndCondition FirstObstacle()
    {
        var user = User.instance;
        if (Hero.instance.CheckHeroFull()) return CheckEndCondition.HeroFull;
        if (Item.instance.CheckInventoryFull()) return CheckEndCondition.InventoryFull;
        if (user.Energy < Stage.NeedEnergy) return CheckEndCondition.EnergyLack;
        if (Has(Rule.StopAtLevelCap) && Heroes.Exists(hero => hero.IsMaxLevel() && !heroesAlreadyMaxLevel_.Contains(hero.HeroId)))
            return CheckEndCondition.HasHeroMaxLevel;
        if (Content == DungeonType.Weekly && user.GetRemainCountOfWeeklyDungeon() <= 0) return CheckEndCondition.WeeklyTicketLack;
        // Reads the stored settings and not Condition, except in the tower. Settings never saved
        // load as -1, which counts as having the rule.
        if (IsStored(Rule.StopAtWealthCap))
        {
            if (Content == DungeonType.Hero && user.HeroCoin >= Utill.GetGlobalTableValue(eGlobalTableKey.HeroCoinMax))
                return CheckEndCondition.HeroCoinFull;
            if (user.Gold >= Global.Value((int)eGlobalTableKey.GoldValue)) return CheckEndCondition.GoldFull;
            if (user.Dia >= Global.Value(MostDiaKey)) return CheckEndCondition.DiaFull;
        }
        // count_ includes the battle just fought. With a MaxCount of 3 it is 1, 2 and 3 after the
        // battles, so the run stops after the third.
        return Has(Rule.StopAtCount) && count_ >= MaxCount ? CheckEndCondition.MaxCount : CheckEndCondition.None;
    }

    /// <summary>Tells the player itself. By the time of the check in the lobby, the coming battle has been counted.</summary>
    public bool CheckPvPContinuousBattle(bool isWin)
    {
        var user = User.instance;
        if (Has(Rule.StopAtPvPLoss) && !isWin) return Tell(LostText);
        switch (Content)
        {
            // Stops without a text from this method, unlike the cases below.
            case DungeonType.GrandArena when !Arena.instance.CheckContentEnable(true, true, true): return true;
            case DungeonType.GrandArena when !Arena.instance.IsSeasonTime(): return Tell(Texts.SeasonCounted);
            case DungeonType.GrandArena when user.GrandArenaTicket < 1: return Tell(Texts.NoEntries);
            // For one content the cases are tried from top to bottom, so a closed season is
            // reported before missing tickets.
            case DungeonType.Competition when CompetitionPvP.instance.IsPvPSeasonCalcTime() || !CompetitionPvP.instance.CheckPvPSeasonTime()
                || !ContentHelper.CheckOpenTimeContents(TownContents.Competition, true): return Cancel(ClosedText);
            case DungeonType.PVP when !OccupyPvP.instance.IsPossiblePlay():
                ShowRepeatClosePopup(OccupyPvP.GetTextInformSeasonTime());
                return true;
            case DungeonType.Competition when user.CompetitionTicket < 1:
            case DungeonType.PVP when user.OccupyTicket < 1: return Cancel(Texts.NoEntries);
        }
        if (Dungeon.CheckInven() == Dungeon.EntryCheck.FullInventory) return Cancel(NoRoomText);
        // Strictly greater, because NextBattle has already counted the coming battle when the
        // lobby asks. With a MaxCount of 3, the third battle passes as 3 and a fourth is refused
        // as 4.
        if (!Has(Rule.StopAtCount) || count_ <= MaxCount) return false;
        ShowMaxCountClosePopup();
        return true;

        bool Tell(int text)
        {
            ShowRepeatClosePopup(text);
            return true;
        }

        // Unlike Tell, this also cancels the run itself, which for the PvP contents turns the run
        // flags off and invokes cancelCallback_.
        bool Cancel(int text)
        {
            ShowRepeatClosePopup(text);
            CancelAutoContinuousBattle(true);
            return true;
        }
    }

    /// <summary>
    /// A loss outranks all else. After a won boss fight the run ends without a notice; otherwise a
    /// fallen hero is reported before a full bag. Only the full bag also sets EndCondition.
    /// </summary>
    public bool CheckMazeContinuousBattle(bool isHeroDead) => Lose >= 1 ? TellLater(LostText)
        : Maze.instance.CurrentSpotType == SpotType.Boss || (isHeroDead ? TellLater(HeroFellText)
        : Item.instance.CheckInventoryFull() && Ends(CheckEndCondition.InventoryFull, null) && TellLater(Texts.BagFull));

    public bool CheckMazeContinuousBattlelLobby() => Maze.instance.MoveCount <= 0 && TellLater(Texts.NoEntries);

    /// <summary>
    /// Returns true so that it can close a condition. A later notice replaces one not yet shown.
    /// </summary>
    private bool TellLater(int text)
    {
        LobbyCallback = () => ShowRepeatClosePopup(text);
        return true;
    }

    public void InvokeLobbyCallback()
    {
        var notice = LobbyCallback;
        // Cleared before the call, so the notice is shown once and a new one set during the call
        // isn't lost.
        LobbyCallback = null;
        notice?.Invoke();
    }

    public void ShowRepeatClosePopup(int stringIndex) => ShowRepeatClosePopup(stringIndex.zorSystemString());
    public void ShowRepeatClosePopup(string desc) => Dialog.Tell(desc, title: RepeatTitle);
    public void ShowMaxCountClosePopup() => Dialog.Tell(CountDoneText, title: "");
    public void ResetCauseBattleEnd() => EndCondition = CheckEndCondition.None;

    /// <summary>Tells the player, once, why his run has ended.</summary>
    public void PopupCauseBattleEnd()
    {
        if (EndCondition == CheckEndCondition.None) return;
        string title = (Content == DungeonType.Infinity ? ClimbEndedTitle : RunEndedTitle).zorSystemString();
        // MaxCount is handled first because CauseText has nothing for it.
        if (EndCondition == CheckEndCondition.MaxCount) ShowMaxCountClosePopup();
        else Dialog.Tell(CauseText == 0 ? "" : CauseText.zorSystemString(), title: title);
        // Has to come last, since the title and text above depend on the reason.
        ResetCauseBattleEnd();
    }

    /// <summary>Tells the player why his run can't start.</summary>
    public void ShowImpossibleBattleMsg()
    {
        // A lack of energy is left to the dungeon's own check. A loss, or a reason without a text,
        // shows nothing here and keeps EndCondition as it is.
        if (EndCondition == CheckEndCondition.EnergyLack) Dungeon.CheckNeedEnergy(Stage);
        else if (EndCondition != CheckEndCondition.Lose && CauseText != 0) Dialog.Note(CauseText);
        else return;
        // No run has ended, so the next entry window has nothing to report.
        ResetCauseBattleEnd();
    }
}
