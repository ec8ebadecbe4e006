public partial class uPVPBattleVersus : ISample
{
    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill()
    {
        AddPlayer(1, "Galaxy", ally: true);
        AddPlayer(2, "Juniper", ally: false);
        AddHero(true, 1, 80, 100);
        AddHero(false, 2, 35, 100);
        battleTimer_.SetTimeString(125);
        // The screen of the fight is there too.
        uBattleHero.ShowParty(
            Enumerable
                .Range(-2, 5)
                .Select(place =>
                    HudLooks
                        .Node(SceneObject, "hero")
                        .At(Host.Alignment.LowerCenter, place * (uBattleHero.Width + uBattleHero.Gap), uBattleHero.Height / 2 + 8, 0, 0)
                        .Transform
                )
                .ToList()
        );
    }
}
