public partial class uHeroInfos_Upgrade_JPN
{
    protected override void ChooseSample(List<long> heroes)
    {
        // The first becomes the twin; an empty list gives 0, no twin.
        materialHeroId_ = heroes.FirstOrDefault();
        heroes.ForEach(Add);
    }
}
