using System.Collections;
using Host;
using Qel.Shared;
using static HudLooks;

/// <summary>A few large words across the battle, on a ribbon like that over its result. Those who are meant look out behind it.</summary>
public abstract class BattleBanner : UIBase
{
    // Shares of the ribbon's width: its height, and where its cloth begins.
    private const float Tall = 0.25f, ClothFrom = 0.15f;

    // Shares of the ribbon's width: the head in the middle, those beside it, and how much of each is behind the cloth.
    private const float Head = 0.2f, SmallHead = 0.165f, Apart = 0.19f, Hidden = 0.055f, Lower = 0.035f;

    private const int MostHeads = 3;

    [Set] private Image[] heads_ = [];

    [Set] protected CanvasGroup canvasGroup_ = null!;

    protected BattleBanner() => layer_ = eUILayer.layer2;

    public override void OnHideUI()
    {
        StopAllTasks();
        base.OnHideUI();
    }

    /// <param name="cloth">The panel that it is painted as.</param>
    private protected Box Banner(out SceneObject ribbon, string cloth, float width, float top)
    {
        var look = Kit.Place().As(out canvasGroup_).As(out SceneObject all);
        canvasGroup_.BlocksInput = false;
        ribbon = Node(all, "ribbon").At(Alignment.UpperCenter, 0, top, width, width * Tall);
        var place = ribbon;
        heads_ = [.. Enumerable.Range(0, MostHeads).Select(i => Face(place, i, width))];
        Plate(ribbon, "cloth", cloth).Type = ImageType.Simple;
        return look;
    }

    /// <summary>The strongest of those who wait in a stage.</summary>
    private protected void ShowFoes(DungeonTable? stage)
    {
        var level = stage is null ? null : BattleLevelTable.table_.FindData(stage.Index);
        int[] foes = level is null ? [] : [level.MonIdx1, level.MonIdx2, level.MonIdx3, level.MonIdx4, level.MonIdx5, level.MonIdx6];
        int[] skins = [.. foes.Where(static foe => foe > 0).Select(static foe => UnitTable.GetData(foe).Skin).Distinct().Take(MostHeads)];
        foreach (var (i, head) in heads_.Index())
        {
            // The head in the middle is the last, before the others.
            int foe = MostHeads - 1 - i;
            head.Show(foe < skins.Length);
            if (foe < skins.Length) Looks.Show(head, IconAtlases.Face($"{skins[foe]}"));
        }
    }

    private static Image Face(SceneObject ribbon, int i, float width)
    {
        bool isFirst = i == MostHeads - 1;
        float size = (isFirst ? Head : SmallHead) * width, aside = isFirst ? 0 : (2 * i - 1) * Apart * width;
        float top = (ClothFrom * Tall + Hidden + (isFirst ? 0 : Lower)) * width - size;
        var face = Icon(ribbon, $"head{i}").At(Alignment.UpperCenter, aside, top, size, size);
        face.Show(false);
        return face;
    }
}

/// <summary>The name of the place, when a battle begins.</summary>
[Template("uis/kor/battle/battlestart"), Window(eUIType.battle_Start)]
public partial class uBattleStart : BattleBanner, ILook
{
    private const float StayTime = 1, FadeTime = 1;

    [Set] private QelText mapName_ = null!;

    private string nameStr = "";

    /// <summary>For the next showing only.</summary>
    public void SetNameString(string name) => nameStr = name;

    public override void OnShowUI()
    {
        canvasGroup_.Alpha = 1;
        ShowFoes(null);
        if (nameStr.Length > 0)
            mapName_.text = nameStr;
        else if (BattleContents.Current == DungeonType.Maze)
            mapName_.SetLevelString(MazeSpotTable.GetData(Qel.Logics.Maze.instance.MazeSpotId).SpotName);
        else if (DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex) is { } stage)
        {
            mapName_.SetLevelString(stage.DungeonName);
            ShowFoes(stage);
        }
        DoActivate(true);
        StopAllTasks();
        StartTask(FadeAway());
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, "herald", 740, top: 92);
        Words(ribbon, "start", 23, Color.Hex("FFE9A8"), caption: "uBattleStart.start").At(Alignment.UpperCenter, 0, 43, 460, 28);
        mapName_ = Words(ribbon, nameof(mapName_), 44).At(Alignment.UpperCenter, 0, 66, 480, 54);
        return look;
    }

    private IEnumerator FadeAway()
    {
        yield return new WaitSeconds(StayTime);
        yield return During(FadeTime, t => canvasGroup_.Alpha = 1 - t);
        nameStr = "";
        Hide();
    }
}
