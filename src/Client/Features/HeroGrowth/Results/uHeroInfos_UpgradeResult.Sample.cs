public partial class uHeroInfos_UpgradeResult : ISample
{
    object ISample.Parameter() => new Hero_UpgradeResultInfo(false, 1, 0, 0, 1, null);

    void ISample.Fill()
    {
        // As the server leaves him after a failure.
        Qel.Logics.Hero.instance.GetHero(1)!.OnCubeEnchantBonus(1);
        Init(given!);
        SkipToDetails();
    }
}
