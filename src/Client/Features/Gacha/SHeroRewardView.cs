/*
 * Offers the scene's camera, possibly null; Init and Release only call Pending.Note and store
 * nothing.
 */
using Host;

[Pending("summons")]
public class SHeroRewardView : QelScenelet, Qel.View.IView
{
    [Set] public Camera? camera_;

    public Camera? Camera => camera_;

    [Pending("summons")]
    public void Init(int unitIndex) => Pending.Note();

    [Pending("summons")]
    public void Release() => Pending.Note();
}
