using Qel.Shared;

public partial class uEssence_Craft : ISample
{
    void ISample.Fill()
    {
        var essences = ItemTable.table_.Values.Where(static row => row.eSubType == ItemSubType.HeroEvolve).Take(11).ToList();
        foreach (var essence in essences) Qel.Logics.Item.instance.AddItem(essence.Index, 25, false, false);
        Init(WorkType.Compose, essences[1].Index);
    }
}
