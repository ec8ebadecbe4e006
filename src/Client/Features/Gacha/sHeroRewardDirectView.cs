using Host;
using Qel.Shared;

[Pending("summons")]
public class sHeroRewardDirectView : QelScenelet, Qel.View.IView
{
    [Set] public Camera? camera_;

    public Camera? Camera => camera_;

    [Pending("summons")]
    public void Init(long heroId, Rewards rewards) => Pending.Note();

    [Pending("summons")]
    public void Release() => Pending.Note();
}
