/*
 * Opens the run's summary with sample data: Init fills it as usual, then fixed heroes, battles and
 * levels replace what it showed.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

public partial class uContinuousBattleInfo : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uContinuousBattleInfo>(PopupType.ContentsTitleVerify, Texts.BattlesSoFar, shown);

    void ISample.Fill()
    {
        Dungeon.instance.SetDungeonReady(SampleResults.Stage, false);
        ContinuousBattle.instance.SetRewards(SampleResults.Rewards);
        Init();
        ShowHeroes([1, 2, 3, 4, 5]);
        battleCount_.text = ResultTexts.Format(Texts.WonAndLost, 11, 1);
        ShowLevels(1);
        // Gives 1, 2, 0, 1, 2, so the third badge is hidden.
        foreach (var (index, slot) in partyList_.Index()) slot.ShowLevels((index + 1) % 3);
    }
}
