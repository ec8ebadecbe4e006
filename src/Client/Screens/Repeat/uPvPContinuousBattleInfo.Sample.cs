using Host;
using Qel.Shared;

public partial class uPvPContinuousBattleInfo : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uPvPContinuousBattleInfo>(PopupType.ContentsTitleVerify, Texts.BattlesSoFar, shown);

    void ISample.Fill()
    {
        Qel.Logics.Dungeon.instance.SetDungeonReady(DuelRules.Stage, false);
        SampleResults.Run();
        Init();
    }
}
