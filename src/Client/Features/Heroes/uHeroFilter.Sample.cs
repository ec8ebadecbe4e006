public partial class uHeroFilter : ISample
{
    object ISample.Parameter() =>
        new FilterInfo { heroFilter_ = new(0b101, 0b110000, 0, 0), viewType_ = ViewType.Basic | ViewType.Confirm };

    void ISample.Fill()
    {
        // ApplyHeroFilter takes the list by ref, so it gets one of its own, and SortedHeroes stays
        // unchanged.
        var heroes = Qel.Logics.Hero.instance.HeroList.ToList();
        HeroFilter!.ApplyHeroFilter(ref heroes);
    }
}
