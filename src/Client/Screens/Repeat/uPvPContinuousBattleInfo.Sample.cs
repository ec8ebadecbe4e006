using Host;

public partial class uPvPContinuousBattleInfo : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uPvPContinuousBattleInfo>(PopupType.ContentsTitleVerify, Texts.BattlesSoFar, shown);

    void ISample.Fill()
    {
        SampleResults.Run();
        Init();
    }
}
