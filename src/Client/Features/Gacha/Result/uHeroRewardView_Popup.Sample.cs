using Qel.Shared;

public partial class uHeroRewardView_Popup : ISample
{
    object ISample.Parameter() => new Param(UnitTable.table_.Values[0].Index, 0);
}
