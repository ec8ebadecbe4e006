using Qel.Helpers;
using Qel.Shared;

public partial class uEssence_Popup_AutoFill : ISample
{
    private const int Wanted = 4, PlentyOfSmall = 40;

    void ISample.Fill()
    {
        var essence = Essences(3).First();
        Qel.Logics.Item.instance.AddItem(Essences(1).First().Index, PlentyOfSmall, false, false);
        int all = GrowthCards.Held(essence.Index) + Wanted;
        if (ItemHelper.GetEssenceComposeMaterials((int)essence.TypeValue, essence.ItemStar, all, out var plan, out int gold))
            Init(plan, essence.Index, Wanted, gold);
    }
}
