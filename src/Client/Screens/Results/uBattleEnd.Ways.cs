/*
 * Decides where the player goes after a battle: into the same stage again, to an entry view, to
 * the maze or to the town. OnRetryProcess and OnGotoLobbyScene choose by the content of the
 * battle, and the first reports an open loss before it retries. The ways then end in one of two
 * scene changes: Leave also ends a run of battles, while ToLobby leaves its flags alone so that
 * the entry can go on with it. Pick between these two with care when adding a way.
 */
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Maze = Qel.Logics.Maze;
using Town = Qel.View.Action.Town;
using User = Qel.Logics.User;

// The ways out of a battle that is over.
public partial class uBattleEnd
{
    public static int LastStageOfEpisode => BreakInTimeTable.GetData(Dungeon.instance.SelectBreakInTimeEpisodeIndex).Dungeon05;

    /// <summary>
    /// False for any battle that isn't a stage battle, and also when there is none.
    /// </summary>
    private static bool IsAbandoned => BattleSystem.BattleGame.Instance is BattleSystem.StageBattleGame { IsAbandoned: true };

    public static void OnRetryProcess()
    {
        // Has to come before the check for an open loss, which a lost hero dungeon would pass too:
        // OnHeroEnd has already reported it, won or lost.
        if (Content == DungeonType.Hero) OnRetry();
        else if (NeedGameEndProcess()) OnBattleLose(OnRetry);
        else if (Content is DungeonType.PVP or DungeonType.Competition or DungeonType.GrandArena) OnRetryPvP();
        else if (Content == DungeonType.Maze) BackToMaze();
        else if (Content == DungeonType.Infinity) OnGotoLobbyScene(true);
        else OnRetry();
    }

    /// <summary>Plays the stage again, without leaving the scene.</summary>
    public static void OnRetry()
    {
        if (Dungeon.FullStorageText() is { } text)
        {
            Dialog.Note(text);
            return;
        }
        // Weekly and BreakInTime stages skip the check for energy; the weekly ones are limited by
        // their remaining entries just below instead.
        if (Content is not (DungeonType.Weekly or DungeonType.BreakInTime)
            && !Dungeon.CheckNeedEnergy(DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex))) return;
        if (Content == DungeonType.Weekly && User.instance.GetRemainCountOfWeeklyDungeon() < 1)
            Dialog.Note(Texts.NoEntriesToday);
        else
            CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, true);
        BGMClipPlayer.Clear();
    }

    /// <summary>Goes to the entry, where a run goes on.</summary>
    public static void OnRetryPvP() => ToLobby(eMainViewType.BattleEntryView);

    /// <summary>
    /// Same view as OnRetryPvP, but through Leave, so a run ends here.
    /// </summary>
    public static void OnGotoDuelEntry() => Leave(eMainViewType.BattleEntryView);

    public static void OnGotoLobbyTown() => Leave(eMainViewType.TownView);

    /// <summary>Back to where the battle was entered, or on to the entry of the one that follows it.</summary>
    public static void OnGotoLobbyScene(bool isNext)
    {
        var dungeon = Dungeon.instance;
        int stage = dungeon.BattleDungeonIndex;
        switch (Content)
        {
            case DungeonType.Normal:
                // Prepares the stage that the entry will show, so it must happen before the scene
                // changes.
                dungeon.SetDungeonReady(isNext ? Dungeon.GetNextDungeon(DungeonTable.GetData(stage)).Index : stage, false);
                Leave(eMainViewType.BattleEntryView);
                break;
            case DungeonType.BreakInTime:
                dungeon.SetBreakInTimeDungeonIndex(isNext ? stage + 1 : stage, false);
                // Going back from the episode's last stage leads to the view of the episodes. If
                // that stage were 25, going back from 23 would lead to the entry of 23, and going
                // on to the entry of 24.
                Leave(!isNext && stage == LastStageOfEpisode ? eMainViewType.BreakInTimeView : eMainViewType.BattleEntryView);
                break;
            case DungeonType.dummy2:
                Qel.Flags.RequestOpenContent.On(eContentType.Territory, null);
                Leave(eMainViewType.WorldMap);
                break;
            // Between the rounds of a grand arena nothing happens here, unless the battle was
            // abandoned. The case must stand before the next one, which would match the same
            // content and leave.
            case DungeonType.GrandArena when Arena.instance.IsRemainRounds && !Arena.instance.IsBattleEnded && !IsAbandoned: break;
            case DungeonType.Weekly or DungeonType.Hero or DungeonType.PVP or DungeonType.Raid or DungeonType.Competition
                or DungeonType.Guild_Raid or DungeonType.Subjugation or DungeonType.GrandArena:
                Leave(eMainViewType.BattleEntryView);
                break;
            case DungeonType.Maze: BackToMaze(); break;
            case DungeonType.GuildWar: Leave(eMainViewType.GuildWarFieldView); break;
            case DungeonType.Infinity: LeaveTower(isNext); break;
            default: Leave(eMainViewType.TownView); break;
        }
    }

    private static void LeaveTower(bool isNext)
    {
        // A positive number is the next stage, and 0 and negative numbers mean there is none to
        // prepare. Below 0 the town opens with the reason InfinityClear, whichever way was asked
        // for; at 0 only going on leads to the town, and going back leads to the entry.
        int next = Dungeon.GetNextInfinity();
        if (isNext && next > 0) Dungeon.instance.SetDungeonReady(next, false);
        if (isNext && next > 0 && IsRepeating) ToLobby(eMainViewType.BattleEntryView); // where the run goes on
        else if (next < 0) Leave(eMainViewType.TownView, new Town.TownProperty(Town.EnterReason.InfinityClear));
        else Leave(isNext && next == 0 ? eMainViewType.TownView : eMainViewType.BattleEntryView);
    }

    private static void BackToMaze()
    {
        // The maze closes its battle first and is then opened again. Leave isn't called, so a run
        // through the maze keeps its flags.
        Maze.instance.EndBattle();
        ContentHelper.OnMazeDungeon();
    }

    /// <summary>Leaves the scene, and ends a run: the entry of its own content would go on with it.</summary>
    private static void Leave(eMainViewType view, object? data = null)
    {
        UserInfoData.collectItemIndex_ = 0;
        ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
        ToLobby(view, data);
    }

    private static void ToLobby(eMainViewType view, object? data = null) => SceneManager.instance!.ChangeScene(eScene.lobby, view, data);
}
