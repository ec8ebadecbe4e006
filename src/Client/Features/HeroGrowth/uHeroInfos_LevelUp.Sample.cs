public partial class uHeroInfos_LevelUp : ISample
{
    void ISample.Fill()
    {
        Init(SampleHero(static hero => !hero.IsMaxLevel()));
        materialHeroInventory_.OnRegistMaterialHeroAll(OnAutoRegistMaterialHeroSlot, 3);
    }
}
