using BattleSystem;
using Host;
using static Kit;

/// <summary>Base of the results of duels and raids. After a victory the sheet stands beside the victors.</summary>
public class VictorResult : uBattleResult
{
    protected const float SheetWidth = 640, WideSheet = 728, PrizeSize = 96;
    private const float CupSize = 118, PrizeHeight = 146;

    [Ui] protected ToggleBG winToggle_;
    [Ui] private SceneObject whole_, victor_;

    /// <summary>False while the camera is on its way to the victor.</summary>
    protected bool IsPresented => whole_.ActiveSelf;

    /// <summary>Where the camera turns to no victor, the party itself stands or sits there.</summary>
    [Set] private Image? party_;

    /// <summary>Who stands dizzy behind the victor; nobody after a duel.</summary>
    protected virtual RaidBoss? Beaten => null;

    protected Box Duel(Box sheet, Box buttons)
    {
        party_ = PartyField.Lay();
        return Staged(SheetWidth, Outcome(ResultTexts.VictoryText, ResultTexts.DefeatText), sheet, buttons);
    }

    /// <param name="outcome">The large word over the sheet; see <see cref="Outcome"/>.</param>
    protected Box Staged(float width, Box outcome, Box sheet, Box buttons) => Whole(Column(
        Row(Place(out victor_).Grow(), Column(Space(), outcome, sheet).Width(width)).Center().Grow(),
        buttons.Height(56))).As(out whole_);

    /// <param name="hasVictor">Whether the camera turns to one of the player's heroes first.</param>
    protected void Present(bool isWin, bool hasVictor, Action show)
    {
        UIManager.HideUI(eUIType.battle_PVPVersus);
        winToggle_.OnToggle(isWin);
        // A raid's boss who has won stands there too.
        victor_.SetActive(hasVictor || BattleMode.IsRaid);
        if (!hasVictor) ShowParty(isWin);
        else if (party_ != null) party_.SceneObject.SetActive(false);
        // Confetti of an earlier victory falls on nobody who has lost since.
        effectPos!.SceneObject.SetActive(hasVictor);
        whole_.SetActive(!hasVictor);
        if (hasVictor)
        {
            BattleResultCameraController.ShowBattleResultEvent(() =>
            {
                if (this == null || !IsShow) return;
                whole_.SetActive(true);
                if (Beaten is { } boss) StartTask(BeatenBoss.Appear(boss));
                show();
                Cheer();
            });
            return;
        }
        BattleResultCameraController.FadeOutAll();
        if (!isWin && DungeonCameraManager.instance is { } camera && camera != null) StartTask(camera.StartFailEffect());
        show();
    }

    protected void ShowParty(bool hasWon)
    {
        if (party_ != null && PartyField.Show(party_, Qel.Logics.Dungeon.instance.BattleDungeonType, hasWon)) victor_.SetActive(true);
    }

    protected Box Outcome(Words won, Words lost) => Outcome(ResultHeading.Won(won), ResultHeading.Plain(lost));

    protected Box Outcome(Box won, Box lost) => Row(
        Either(out winToggle_, won, lost)
            .Width(ResultHeading.Width)
            .Over(Place(out effectPos))).Center().Height(ResultHeading.Height);

    /// <summary>The cup of the player's grade, large, and beside it where he stands now and what has changed.</summary>
    protected static Box Trophy(out Image cup, params ReadOnlySpan<Box?> standing) =>
        Panel(Row(Picture(out cup, "cup", CupSize), Column(standing).Flush().Left().Hug()).Loose().Center()).Center().Height(PrizeHeight);

    protected static Box Prize(Box rewards, Box? name = null) =>
        Panel(Note(Texts.Rewards).Center(), rewards, name).Tight().Center().Width(190).Height(PrizeHeight);

    /// <summary>Lets the party cheer, with the confetti of every great victory.</summary>
    private void Cheer()
    {
        effectTag = GlintManager.eEffectTag.BattleVictory;
        ActiveEffect();
    }
}
