using Host;
using static Kit;

/// <summary>Base of the results of duels. The sheet stands in the middle, or after a victory beside the hero of the day.</summary>
public class DuelResult : uBattleResult
{
    private const float SheetWidth = 640, VictorWidth = 560, RibbonWidth = 460;

    [Ui] protected ToggleBG winToggle_;
    [Ui] private SceneObject whole_, victor_;

    /// <summary>False while the camera is on its way to the victor.</summary>
    protected bool IsPresented => whole_.ActiveSelf;

    protected Box Duel(Box sheet, Box buttons) => Column(
        Row(Place(out victor_).Width(VictorWidth), Column(Space(), Outcome(), sheet).Width(SheetWidth)).Center().Grow(),
        buttons.Height(56)).Width(1232).Height(688).As(out whole_);

    /// <param name="hasVictor">Whether the camera turns to one of the player's heroes first.</param>
    protected void Present(bool isWin, bool hasVictor, Action show)
    {
        UIManager.HideUI(eUIType.battle_PVPVersus);
        winToggle_.OnToggle(isWin);
        victor_.SetActive(hasVictor);
        // Confetti of an earlier victory falls on nobody who has lost since.
        effectPos!.SceneObject.SetActive(hasVictor);
        whole_.SetActive(!hasVictor);
        if (hasVictor)
        {
            BattleResultCameraController.ShowBattleResultEvent(() =>
            {
                if (this == null || !IsShow) return;
                whole_.SetActive(true);
                show();
                Cheer();
            });
            return;
        }
        BattleResultCameraController.FadeOutAll();
        if (!isWin && DungeonCameraManager.instance is { } camera && camera != null) StartTask(camera.StartFailEffect());
        show();
    }

    /// <summary>With the confetti of every great victory.</summary>
    private void Cheer()
    {
        effectTag = GlintManager.eEffectTag.BattleVictory;
        ActiveEffect();
    }

    private Box Outcome() => Row(
        Either(out winToggle_, Won(), Row(Banner(ResultTexts.DefeatText, Theme.Muted)).On("glass").Center())
            .Width(RibbonWidth)
            .Over(Place(out effectPos))).Center().Height(96);

    private static Box Won()
    {
        const float Side = 46, Middle = 64, Apart = 54, Above = 62;
        return Place(
            Radiance.At(0, 0, 640),
            Picture("star", Side).At(Alignment.MiddleCenter, -Apart, Above, Side, Side),
            Picture("star", Side).At(Alignment.MiddleCenter, Apart, Above, Side, Side),
            Place(Banner(ResultTexts.VictoryText, Theme.Cream).Inside()).On("ribbon").Inside(),
            Picture("star", Middle).At(Alignment.MiddleCenter, 0, Above + 6, Middle, Middle)
        );
    }
}
