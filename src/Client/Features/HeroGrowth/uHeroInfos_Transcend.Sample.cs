public partial class uHeroInfos_Transcend : ISample
{
    /// <summary>
    /// Takes a hero at its full level, so OnTranscend's level check would pass.
    /// </summary>
    void ISample.Fill() => Init(SampleHero(static hero => hero.IsMaxEvolve() && hero.IsMaxLevel()));
}
