/*
 * Loads the maze's scene, asks for the dungeon records and opens the window over the map. OnEnter
 * goes on even if the window did not open; OnComplete checks window and map again, and either
 * leaves for the challenge view or starts the action on the map. OnExit hides the map that OnEnter
 * has shown.
 */
using System.Collections;
using Qel.Flags.Logic;
using Qel.Helpers;
using Rendering;

namespace Qel.View.Action;

/// <summary>The map of the maze, which the player crosses from spot to spot.</summary>
public class Maze : LobbyView
{
    public Maze(ViewSystem viewSystem) : base(viewSystem, eMainViewType.MazeView, eUIType.lobby_Maze) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data)
    {
        yield return LoadSceneAsset(SMazeView.cScenePath_, findView: true);
        yield return QelLogic.CoRequestLogicDatas(eDataType.DungeonRecords);
        uUserBaseInfo.Change(GoldAndDia);
        if (view is SMazeView map)
        {
            map.Show();
            if (map.mazeMapInfo is { } info) info.SetCloud(TableHelper.GetMazeSetTable(Logics.Maze.instance.MazeSetIndex)?.FogType ?? 0);
            viewCamera = map.Camera;
        }
        // Without the window the view gives way in its last step.
        var opening = QelAsync.Pop();
        UIManager.OpenUI(Window, opening);
        while (!opening.isDone) yield return null;
        // The screen starts at rate 1 without any time. For a maze that begins, OnComplete later
        // moves it from there to 0 over totalActionTime_.
        if (opening.obj is uMaze screen) screen.SetRatePosition(1, 0);
        opening.PushSelf();
    }

    public override void OnComplete()
    {
        var screen = UIManager.GetUI<uMaze>(Window);
        if (screen == null || !screen.IsOpen || view is not SMazeView map)
        {
            Logics.Dungeon.instance.InitDungeonType();
            Scene.SceneManager.AfterViewChange(() => ChangeView(eMainViewType.LobbyChallengeView));
            return;
        }
        // Read before the callback is handed over, so that a change of BeginMaze in the meantime
        // can't alter the choice made inside it.
        bool begins = Logics.Maze.instance.BeginMaze;
        map.LoadCompleteAction(() =>
        {
            float time = begins ? screen.totalActionTime_ : 0;
            // A resumed maze jumps to the last cleared spot; a negative id or a spot without a
            // transform leaves the position as it is.
            if (begins) screen.SetRatePosition(0, time);
            else if (Logics.Maze.instance.GetLastClearedSpotPositionId() is >= 0 and var last && map.GetSpotTransform(last) is { } spot)
                screen.SetPosition(spot.Position.X);
            screen.ShowAction(time, screen.CheckContinuous);
        });
    }

    public override void OnExit()
    {
        base.OnExit();
        if (view is SMazeView map) map.Hide();
    }
}
