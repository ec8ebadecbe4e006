using Host;

public partial class MvpPanel : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        UIManager.OpenUI<uBattleResult_PVP>(
            eUIType.battle_PVPBattleResult,
            SampleDuels.Enter(),
            window => shown(window!.GetComponentInChildren<MvpPanel>(includeInactive: true)!)
        );

    void ISample.Fill()
    {
        GetComponentInParent<uBattleResult_PVP>(includeInactive: true)!.ShowTeam();
        Show([.. SampleContests.Players(2).Select(static (player, i) => (player, 4200L - 900 * i, i == 0))]);
    }
}
