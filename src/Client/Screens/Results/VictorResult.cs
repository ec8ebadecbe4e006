using BattleSystem;
using Host;
using static Kit;

/// <summary>Base of the results of duels and raids. After a victory the sheet stands beside the hero of the day.</summary>
public class VictorResult : uBattleResult
{
    protected const float SheetWidth = 640, WideSheet = 728, WideRibbon = 580;
    private const float Ribbon = 460, Whole = 1232, Apart = 32;

    [Ui] protected ToggleBG winToggle_;
    [Ui] private SceneObject whole_, victor_;

    /// <summary>False while the camera is on its way to the victor.</summary>
    protected bool IsPresented => whole_.ActiveSelf;

    protected Box Duel(Box sheet, Box buttons) =>
        Staged(SheetWidth, Outcome(ResultTexts.VictoryText, ResultTexts.DefeatText), sheet, buttons);

    /// <param name="outcome">The large word over the sheet; see <see cref="Outcome"/>.</param>
    protected Box Staged(float width, Box outcome, Box sheet, Box buttons) => Column(
        Row(Place(out victor_).Width(Whole - width - Apart), Column(Space(), outcome, sheet).Width(width))
            .Center()
            .Grow(),
        buttons.Height(56)).Width(Whole).Height(688).As(out whole_);

    /// <param name="hasVictor">Whether the camera turns to one of the player's heroes first.</param>
    protected void Present(bool isWin, bool hasVictor, Action show)
    {
        UIManager.HideUI(eUIType.battle_PVPVersus);
        winToggle_.OnToggle(isWin);
        // A raid's boss who has won stands there too.
        victor_.SetActive(hasVictor || BattleMode.IsRaid);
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

    protected Box Outcome(Words won, Words lost, float width = Ribbon) => Row(
        Either(out winToggle_, Won(won), Lost(lost))
            .Width(width)
            .Over(Place(out effectPos))).Center().Height(96);

    /// <summary>With the confetti of every great victory.</summary>
    private void Cheer()
    {
        effectTag = GlintManager.eEffectTag.BattleVictory;
        ActiveEffect();
    }

    /// <summary>The ribbon of the victory without its gold.</summary>
    private static Box Lost(Words word) => Place(Place(Banner(word, Theme.Cream).Inside()).On("ribbon-lost").Inside());

    private static Box Won(Words word)
    {
        const float Side = 46, Middle = 64, Aside = 54, Above = 62;
        return Place(
            Radiance.At(0, 0, 640),
            Picture("star", Side).At(Alignment.MiddleCenter, -Aside, Above, Side, Side),
            Picture("star", Side).At(Alignment.MiddleCenter, Aside, Above, Side, Side),
            Place(Banner(word, Theme.Cream).Inside()).On("ribbon").Inside(),
            Picture("star", Middle).At(Alignment.MiddleCenter, 0, Above + 6, Middle, Middle)
        );
    }
}
