using System.Collections;
using Host;
using Qel.Shared;
using static HudLooks;

/// <summary>A few large words across the battle.</summary>
public abstract class BattleBanner : UIBase
{
    [Set] protected CanvasGroup canvasGroup_ = null!;

    protected BattleBanner() => layer_ = eUILayer.layer2;

    public override void OnHideUI()
    {
        StopAllTasks();
        base.OnHideUI();
    }

    private protected Box Banner(out SceneObject ribbon, float width, float height, Color color, Color lines, float top = 150)
    {
        var look = Kit.Place().As(out canvasGroup_).As(out SceneObject all);
        canvasGroup_.BlocksInput = false;
        ribbon = Ribbon(all, "ribbon", color, lines).At(Alignment.UpperCenter, 0, top, width, height).SceneObject;
        return look;
    }
}

/// <summary>The name of the place, when a battle begins.</summary>
[Template("uis/kor/battle/battlestart")]
public partial class uBattleStart : BattleBanner, ILook
{
    private const float StayTime = 1, FadeTime = 1, FaceSize = 160;

    [Set] private QelText mapName_ = null!;
    [Set] private Image face_ = null!;

    private string nameStr = "";

    /// <summary>For the next showing only.</summary>
    public void SetNameString(string name) => nameStr = name;

    public override void OnShowUI()
    {
        canvasGroup_.Alpha = 1;
        face_.Transform.Parent!.SceneObject.SetActive(false);
        if (nameStr.Length > 0)
            mapName_.text = nameStr;
        else if (BattleContents.Current == DungeonType.Maze)
            mapName_.SetLevelString(MazeSpotTable.GetData(Qel.Logics.Maze.instance.MazeSpotId).SpotName);
        else if (DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex) is { } stage)
        {
            mapName_.SetLevelString(stage.DungeonName);
            ShowFoe(stage);
        }
        DoActivate(true);
        StopAllTasks();
        StartTask(FadeAway());
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, 1240, 124, Night, Theme.Gold, top: 544);
        Words(ribbon, "start", 24, Theme.Gold, caption: "uBattleStart.start").At(Alignment.UpperCenter, 0, 10, 600, 32);
        mapName_ = Words(ribbon, nameof(mapName_), 58).At(Alignment.LowerCenter, 0, 10, 640, 74);
        var frame = Plate(ribbon, "foe", "well").At(Alignment.MiddleCenter, -400, 0, FaceSize, FaceSize).SceneObject;
        face_ = Icon(frame, nameof(face_), margin: 3);
        Plate(frame, "edge", "frame", margin: -3);
        return look;
    }

    /// <summary>The strongest of those who wait there.</summary>
    private void ShowFoe(DungeonTable stage)
    {
        if (BattleLevelTable.table_.FindData(stage.Index) is not { MonIdx1: > 0 and var foe }) return;
        face_.Transform.Parent!.SceneObject.SetActive(true);
        Looks.Show(face_, IconAtlases.Face($"{UnitTable.GetData(foe).Skin}"));
    }

    private IEnumerator FadeAway()
    {
        yield return new WaitSeconds(StayTime);
        yield return During(FadeTime, t => canvasGroup_.Alpha = 1 - t);
        nameStr = "";
        Hide();
    }
}
