/*
 * Runs the page that lies over the maze's map. SetSpotUI binds a marker to each row of the spot
 * table, and CoShowAction later reveals them in order. Clicking a marker stores the pick in
 * Maze.instance and broadcasts MazeSpotSelect; the listener opens the panel, and OnEnter then
 * starts the battle from the stored CurrentDungeonTable. Repeated battles take the same path, with
 * SelectSpotAuto picking in the player's stead. The state of the run lives in Maze.instance, while
 * the page keeps its markers, its scroll rate and its running tasks.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using Maze = Qel.Logics.Maze;

/// <summary>Lies over the map of the maze: a marker on each spot, the state of the run, and what waits on the picked spot.</summary>
[Template("uis/kor/lobby/maze_new"), Window(eUIType.lobby_Maze, UILoadInfo.ParamFlag.main)]
public partial class uMaze : UIBase, IDrag
{
    public const int TitleText = LevelTexts.Labyrinth, HelpPage = 3050;

    private const int MovesText = 3626, NoMovesText = 3627;
    private const float waitActionTime_ = 0.3f, AutoWait = 0.6f, PixelsPerUnit = 72;

    /// <summary>How high over the panel a picked spot is seen at least, on a screen 720 high: its name lies between them.</summary>
    private const float AbovePanel = 126;

    public readonly float totalActionTime_ = 2.5f;

    private readonly List<uMazeSpot> spots_ = [];
    private StepTask? reveal, glide;
    private float scrolled;

    private static SMazeView? MazeView => SMazeView.instance == null ? null : SMazeView.instance;

    public override IEnumerator OnOpenUI(object? param) => SetSpotUI();

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
        Listen<MazeSpotSelect>(OnSpotSelect);
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        reveal?.Stop();
        ListenNoMore();
    }

    public override void SetBaseUI()
    {
        string? name = TableHelper.GetMazeSetTable(Maze.instance.MazeSetIndex)?.MazeName.zorLevelString();
        uContentTopFrame.SetContent(
            $"{TitleText.zorLevelString()} - {name}",
            SortingOrder,
            true,
            OnClose,
            HelpPage,
            isDark: true,
            TitleIcons.Of(TitleText)
        );
    }

    /// <param name="rate">0 is the map's beginning, 1 its far end.</param>
    /// <param name="time">Above 0, the map comes gliding from its far end.</param>
    public void SetRatePosition(float rate, float time)
    {
        // A drag comes through here as well, with time 0, so it ends a running glide instead of
        // being overwritten by it.
        glide?.Stop();
        if (time > 0) glide = StartTask(CoTargetMove(1, rate, time));
        else Scroll(rate);
    }

    public void SetPosition(float x)
    {
        // Turns a place on the map into a rate: with Min -10 and Max 30, an x of 0 gives 0.25.
        if (MazeView is { } map) SetRatePosition((x - map.Min) / (map.Max - map.Min), 0);
    }

    public void OnDrag(PointerEvent e)
    {
        // The drag goes from pixels to map units and then to a share of the map's length. At a
        // ScreenHightRate of 1, 72 pixels are 1 unit, or 0.05 of a map 20 long; it is subtracted
        // so that the map follows the pointer.
        if (MazeView is { } map) SetRatePosition(scrolled - e.Delta.X * map.ScreenHightRate / PixelsPerUnit / (map.Max - map.Min), 0);
    }

    public void ShowAction(float time, Action? callback)
    {
        reveal?.Stop();
        reveal = StartTask(CoShowAction(time, callback));
    }

    public void CheckContinuous()
    {
        // Outside repeated battles, a run without moves whose rewards are still held gets no
        // callback here, since OpenBonus hands it to the popup's closing.
        if (Flag.IsOn(eFlag.continuousBattle)) StartTask(SelectSpotAuto(AutoWait));
        else if (Maze.instance.MoveCount > 0 || Maze.instance.Rewards is null) ContinuousBattle.instance.InvokeLobbyCallback();
    }

    public void CloseSpotInfo()
    {
        spotPanel_.SetActive(false);
        giveupBtn_.SceneObject.SetActive(true);
        autoBtn_.SceneObject.SetActive(true);
        if (MazeView is { } map) map.Raise(null, 0);
    }

    public void OnEnter()
    {
        CloseSpotInfo();
        if (Maze.instance.MoveCount < 1) Dialog.Note(Texts.NoLabyrinthMoves);
        else if (Maze.instance.CurrentDungeonTable is { } stage)
        {
            Dungeon.instance.SetDungeonReady(stage, false);
            // Cleared after use, so a second call does nothing until a spot is picked again.
            Maze.instance.CurrentDungeonTable = null;
            SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
        }
    }

    public void OnMazeGiveUp() => uPopupCommon.OpenUI<uMazeGiveUpPopup>(PopupType.ContentsTitleConfirm, Texts.Notice, callback: confirmed =>
    {
        if (confirmed) ClientCoroutine.Start(ProtocolLobby.OnMazeGiveUpReq, (Action?)SetLimitedCount);
    });

    public void OnContinuousStart()
    {
        // The settings and the check of the party go by the kind of battle.
        if (Maze.instance.LastLinkSpot is [var next, ..]) Dungeon.instance.SetDungeonReady(MazeSpotTable.GetData(next).DungeonIndex, false);
        EntryStart.OpenRepeatSettings(() =>
            EntryStart.CheckParty(
                DungeonType.Maze,
                () => ContinuousBattle.instance.StartMazeContinuousBattle(() => StartTask(SelectSpotAuto(0)))
            )
        );
    }

    public void OnClose()
    {
        reveal?.Stop();
        // While rewards are held, closing hands them out and stays on the page; without them it
        // leaves for the lobby.
        if (Maze.instance.Rewards is not null)
        {
            Maze.instance.TakeRewards(null);
            SetBaseUI();
            return;
        }
        Dungeon.instance.InitDungeonType();
        SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);
    }

    private void Init()
    {
        CloseSpotInfo();
        SetLimitedCount();
        foreach (var (label, count) in rewardBoxCounts_.Zip(Maze.instance.RewardBoxCountList)) label.text = $"x {count}";
        acquiredSkillInfo_.Init();
        contentsPackage_Advetising_.Init();
        PlayLog.Event("enter_drgnujj");
    }

    private void SetLimitedCount()
    {
        bool goesOn = giveupBtn_.Interactable = autoBtn_.Interactable = repeatBtn_.Interactable = Maze.instance.MoveCount > 0;
        limitedCount_.text = goesOn ? Utill.GetNumericString(Maze.instance.MoveCount) : "";
        limitedTitle_.text = (goesOn ? MovesText : NoMovesText).zorSystemString();
        limitedTitle_.Color = limitedTitle_.originalColor_ = goesOn ? Theme.Cream : QelColor.notEnoughTextColor;
    }

    private IEnumerator SetSpotUI()
    {
        if (MazeView is not { mazeMapInfo: { } info } map) yield break;
        // The map's earlier content is released before the markers put new models on it.
        info.Release();
        var rows = Maze.instance.MazeSpotTableList;
        while (spots_.Count < rows.Count) spots_.Add(UIManager.CreateUIObject<uMazeSpot>(dungeon_)!);
        // Markers are reused and not removed: with 12 markers and 10 rows, the last two get null
        // and hide.
        foreach (var (place, marker) in spots_.Index()) marker.Init(rows.ElementAtOrDefault(place), place, map);
        yield return null;
    }

    private void OnSpotSelect(MazeSpotSelect message) => ShowSpotInfo(message.selectSpotIndex);

    private void ShowSpotInfo(int spot)
    {
        spotPanel_.SetActive(true);
        // Above the panel they would lie on the map.
        giveupBtn_.SceneObject.SetActive(false);
        autoBtn_.SceneObject.SetActive(false);
        contentsPackage_Advetising_.OnClose();
        spotInfo_.Init(spot);
        // The panel's scale, from the width left between the page edges; it never falls below 1.
        // The spot is raised by the panel's scaled height, so that it stays in sight.
        float larger = Math.Clamp((SceneObject.Rect.Rect.Width - 2 * Kit.PageEdge) / PanelWidth, 1, MostLarger);
        if (MazeView is { } map)
            map.Raise(map.GetSpotTransform(MazeSpotTable.GetData(spot).SpotPosition), AbovePanel + PanelHeight * larger);
    }

    private void Scroll(float rate)
    {
        scrolled = Math.Clamp(rate, 0, 1);
        if (MazeView is { Camera: { } camera } map)
            camera.Transform.LocalPosition = camera.Transform.LocalPosition with { X = float.Lerp(map.Min, map.Max, scrolled) };
    }

    private IEnumerator CoTargetMove(float start, float end, float time)
    {
        for (float passed = 0; passed <= time;)
        {
            // The last step is capped at 1, so the glide ends exactly on its target: with a time
            // of 1 and frames of 0.4, the shares are 0.4, 0.8 and 1.
            Scroll(float.Lerp(start, end, Math.Min(1, (passed += QelTime.DeltaTime) / time)));
            yield return null;
        }
    }

    /// <summary>The player first, then the map from its far end, and last the spots that he can go to.</summary>
    private IEnumerator CoShowAction(float time, Action? callback)
    {
        // FindAll makes a new list, so reversing it leaves spots_ in the order of the table.
        var markers = spots_.FindAll(static marker => marker.SpotTable is not null);
        markers.Reverse();
        // At least 1, against division by zero. 25 markers in 2.5 seconds give steps of 0.1; open
        // spots wait a step in both loops, so the whole can outlast time.
        float step = time / Math.Max(1, markers.Count);
        foreach (var marker in markers.Where(static marker => marker.HoldsPlayer)) marker.ShowAction();
        foreach (var marker in markers.Where(static marker => !marker.HoldsPlayer))
        {
            if (!marker.IsOpen) marker.ShowAction();
            yield return new WaitSeconds(step);
        }
        yield return new WaitSeconds(waitActionTime_);
        foreach (var marker in markers.Where(static marker => marker.IsOpen))
        {
            marker.ShowAction();
            yield return new WaitSeconds(step);
        }
        if (Maze.instance is { MoveCount: < 1, Rewards: not null }) OpenBonus();
        callback?.Invoke();
    }

    /// <summary>
    /// Opens with the best kind found: counts of 3, 2, 0 give kind 1. FindLastIndex gives -1 when
    /// nothing was found, which Math.Max turns into kind 0.
    /// </summary>
    private static void OpenBonus() =>
        UIManager.OpenUI<uMazeBonus>(
            eUIType.lobby_MazeBonusPopup,
            Math.Max(0, Maze.instance.RewardBoxCountList.FindLastIndex(static count => count > 0)),
            static bonus =>
            {
                if (bonus != null)
                    bonus.closeCallback = Flag.IsOn(eFlag.continuousBattle) ? null : ContinuousBattle.instance.InvokeLobbyCallback;
            }
        );

    private IEnumerator SelectSpotAuto(float wait)
    {
        var ways = Maze.instance.LastLinkSpot;
        if (ways.Count == 0 || Maze.instance.MoveCount < 1)
        {
            ContinuousBattle.instance.CancelAutoContinuousBattle(false);
            yield break;
        }
        var guarded = ways.FindAll(static spot => MazeSpotTable.GetData(spot).eSpotType == SpotType.Player);
        // With no player on guard the way is random. Otherwise the rule SeekMazePlayers takes the
        // first guarded way, and without it the first unguarded one, or a guarded one if there is
        // no other: of 101 and a guarded 102, the rule picks 102, else 101.
        int chosen = guarded.Count == 0 ? ways[Dice.Range(0, ways.Count)]
            : ContinuousBattle.instance.Has(ContinuousBattle.Rule.SeekMazePlayers) ? guarded[0]
            : ways.Except(guarded).FirstOrDefault(guarded[0]);
        // Acts as a click on the marker, which sets the CurrentDungeonTable that OnEnter below
        // needs.
        foreach (var marker in spots_.Where(marker => marker.SpotTable?.Index == chosen)) marker.OnEnter();
        UIBlocking.On(false);
        try { yield return new WaitSeconds(wait); }
        finally { UIBlocking.Off(); }
        OnEnter();
    }
}
