/*
 * Opens the settings with a sample stage, which is set before Init reads the battle type from
 * Dungeon.
 */
using Host;
using Qel.Logics;

public partial class uContinuousBattleSetting : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uContinuousBattleSetting>(PopupType.ContentsTitleConfirm, Texts.RepeatBattles, shown);

    void ISample.Fill()
    {
        Dungeon.instance.SetDungeonReady(SampleResults.Stage, false);
        Init();
    }
}
