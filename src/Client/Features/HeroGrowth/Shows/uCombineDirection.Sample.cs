using Qel.Shared;

public partial class uCombineDirection : ISample
{
    object ISample.Parameter()
    {
        var sample = new CombineEvolutionDirectionInfo();
        sample.SetInfo(GrowthType.Combine, ContentsType.HeroCombine, 1, 2, null);
        return sample;
    }
}
