using Host;
using Qel;
using Qel.Logics;
using static Kit;

/// <summary>Base of the result windows: the ways out of the battle, which report a loss first.</summary>
public class uBattleResult : UIBase
{
    protected const float BannerSize = 64;

    private const float LeastWidth = 1280, MostWidth = 1720;

    [Set] protected Transform? effectPos;
    protected GlintManager.eEffectTag effectTag = GlintManager.eEffectTag.Battle_Max;

    /// <summary>Effects play behind the window, so that nothing falls over its words.</summary>
    private const int EffectOrder = -1;

    private ZORGlint? glint;

    protected static DungeonTable Stage => DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex);

    public virtual void OnClose() => uBattleEnd.AfterLossReport(static () => uBattleEnd.OnGotoLobbyScene(false));

    public virtual void OnNext() => uBattleEnd.AfterLossReport(static () => uBattleEnd.OnGotoLobbyScene(true));

    public void OnGoToTown() => uBattleEnd.AfterLossReport(static () =>
    {
        Dungeon.instance.LastSelectedNormalDungeonIndex = 0;
        uBattleEnd.OnGotoLobbyTown();
    });

    public void OnRetry()
    {
        if (Dungeon.instance.BattleDungeonType == Qel.Shared.DungeonType.Infinity) uBattleEnd.OnRetry();
        else uBattleEnd.OnRetryProcess();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void SetEffect() => GlintManager.GetGlintOnTheUI(effectTag, this, EffectOrder, effectPos, out glint, true);

    /// <summary>Plays the window's effect from its start.</summary>
    public void ActiveEffect()
    {
        if (glint == null) SetEffect();
        else glint.Glint.Active();
    }

    /// <summary>The next battle of a run without the wait for it, also when the run has been stopped.</summary>
    protected void GoOnRepeating()
    {
        StopAllTasks();
        var run = ContinuousBattle.instance;
        run.HideBattleContinuousWaitUI();
        run.ResumAutoContinuousBattle();
        run.NextBattle();
    }

    /// <summary>The whole screen, from one edge to the other also where it is wide.</summary>
    internal static Box Whole(Box column) => column.Pad(PageEdge, 0).Width(LeastWidth, MostWidth).Height(688);

    /// <summary>The one large word over a result.</summary>
    internal static Box Banner(Words word, Color color)
    {
        var banner = Title(out var letters, "banner").Says(word).Tint(color).Height(BannerSize * 1.25f).As(out PopIn entrance);
        (letters.FontSize, entrance.from, entrance.time) = (BannerSize, 2.2f, 0.4f);
        Looks.Edge(letters);
        return banner;
    }

    /// <summary>A developer's mode that fights its way through the stages.</summary>
    protected static void GoOnInTestPlay()
    {
        if (!UserInfoData.TestPlayMode || Dungeon.GetNextDungeon(Stage) is var next && next == Stage) return;
        Dungeon.instance.SetDungeonReady(next, Dungeon.instance.IsScenario);
        CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, false);
    }
}
