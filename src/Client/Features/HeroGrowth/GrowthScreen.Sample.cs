using Qel.Shared;
using Hero = Qel.Objects.Hero;

public partial class GrowthScreen
{
    public long HeroId => heroId_;

    /// <summary>Whether a hero is seen beside such a window, on the stage of his details.</summary>
    public static bool StandsOnStage(Type window) =>
        ShowsResult(window) || window.IsAssignableTo(typeof(GrowthScreen)) && ((GrowthScreen)Activator.CreateInstance(window)!).IsOnStage;

    /// <summary>Whether the hero shows there what came of a step.</summary>
    public static bool ShowsResult(Type window)
    {
        for (var type = window; type is not null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(StageReveal<>)) return true;
        return false;
    }

    /// <summary>Who stands beside the window.</summary>
    public long ShownHero => heroId_;

    /// <summary>The player's best of those.</summary>
    protected static long SampleHero(Func<Hero, bool> fits) => (Logic.HeroList.FirstOrDefault(fits) ?? Logic.HeroList[0]).HeroId;

    /// <summary>Gives the sample player all that a step takes.</summary>
    protected static void GiveMaterials(UnitGrowthTable? row)
    {
        if (row is null) return;
        foreach (var cost in Costs.Of(row)) Qel.Logics.Item.instance.AddItem((int)cost.Code, (int)cost.Count, false, false);
    }
}
