/*
 * Starts the combine form for a hero with the type fixed to Unit_Rank_Evolve.
 */
using Qel.Shared;

public partial class uHeroInfos_Combine
{
    public void InitRankUpMaterial(long heroId) => Begin(heroId, CombineType.Unit_Rank_Evolve);
}
