using Qel.Helpers;
using Qel.Shared;

public partial class uCrystal_Craft : ISample
{
    void ISample.Fill()
    {
        foreach (var crystal in ItemHelper.CrystalsFrom(CombineType.CrystalDecompose))
            Qel.Logics.Item.instance.AddItem(crystal.ItemTable!.Index, 42, false, false);
        Init(WorkType.Compose);
    }
}
