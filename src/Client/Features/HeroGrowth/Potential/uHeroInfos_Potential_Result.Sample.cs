using Qel.Shared;

public partial class uHeroInfos_Potential_Result : ISample
{
    object ISample.Parameter()
    {
        uHeroInfos_Potential.LearnSamples();
        return new Param(1, eType.SkillLevelUp, 1, 0, 0);
    }

    void ISample.Fill() => SkipToDetails();
}
