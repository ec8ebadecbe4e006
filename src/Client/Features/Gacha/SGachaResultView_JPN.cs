/*
 * Offers the scene's camera, which may be null, through a read-only property; Init and Release
 * only call Pending.Note and store none of their arguments.
 */
using Host;
using Qel.Shared;

[Pending("summons")]
public class SGachaResultView_JPN : QelScenelet, Qel.View.IView
{
    [Set] public Camera? camera_;

    public Camera? Camera => camera_;

    [Pending("summons")]
    public void Init(TreasureType type, Rewards rewards) => Pending.Note();

    [Pending("summons")]
    public void Init(TreasureType type, List<UnitReward> heroes) => Pending.Note();

    [Pending("summons")]
    public void Release() => Pending.Note();
}
