using Host;
using static Kit;

/// <summary>Base of the results of duels. The sheet stands in the middle, or after a victory beside the hero of the day.</summary>
public class DuelResult : uBattleResult
{
    private const float SheetWidth = 640, VictorWidth = 560;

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
        whole_.SetActive(!hasVictor);
        if (hasVictor)
        {
            BattleResultCameraController.ShowBattleResultEvent(() =>
            {
                if (this == null || !IsShow) return;
                whole_.SetActive(true);
                show();
            });
            return;
        }
        BattleResultCameraController.FadeOutAll();
        show();
    }

    private Box Outcome() => Row(
        Row(Either(out winToggle_, Banner(ResultTexts.VictoryText, Theme.Gold), Banner(ResultTexts.DefeatText, Theme.Muted)))
            .On("glass").Width(420).Center()).Center();
}
