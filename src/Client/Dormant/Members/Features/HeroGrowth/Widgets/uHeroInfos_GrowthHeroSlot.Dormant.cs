public partial class uHeroInfos_GrowthHeroSlot
{
    /// <summary>
    /// Evolve stars and transcend stars are set separately on the same slot.
    /// </summary>
    public void SetEvolve(int evolve) => itemSlot.SetStars(evolve);
    public void SetTranscendStars(int step) => itemSlot.SetTranscendStars(step);
}
