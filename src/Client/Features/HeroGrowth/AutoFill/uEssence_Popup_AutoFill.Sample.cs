using Qel.Helpers;
using Qel.Shared;

public partial class uEssence_Popup_AutoFill : ISample
{
    private const int Wanted = 4;

    void ISample.Fill()
    {
        var essence = Essences(3).First();
        if (ItemHelper.GetEssenceComposeMaterials((int)essence.TypeValue, essence.ItemStar, Wanted, out var plan, out int gold))
            Init(plan, essence.Index, Wanted, gold);
    }
}
