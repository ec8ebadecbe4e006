public partial class uHeroInfos_Disassemble : ISample
{
    void ISample.Fill() => materialHeroInventory_.OnRegistMaterialHeroAll(OnAutoRegistMaterialHeroSlot, MaxSlotCount);
}
