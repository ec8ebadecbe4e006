using Qel.Logics;
using Qel.Shared;
using Fighter = Qel.Objects.Hero;

/// <summary>Somebody whom a battle brings the party against.</summary>
/// <param name="Details">What a touch of him tells.</param>
public readonly record struct Foe(UnitTable Unit, int Skin, int Level, int Evolve, TooltipPopupData Details)
{
    /// <summary>The kinds of monsters of a stage, its boss first.</summary>
    public static IEnumerable<Foe> In(int dungeonIndex, bool isStory = false, int kinds = GameConsts.MaxPartyMembers) =>
        from monster in MonsterCards.KindsIn(dungeonIndex, isStory).Take(kinds)
        where monster.Unit > 0
        let unit = UnitTable.GetData(monster.Unit)
        select new Foe(
            unit,
            unit.Skin,
            monster.Level,
            monster.Evolve,
            uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, monster.Unit, monster.Level, monster.Evolve)
        );

    /// <summary>Whoever is met at a spot of the maze.</summary>
    public static IEnumerable<Foe> At(MazeSpotTable spot) => spot.eSpotType is SpotType.Monster or SpotType.Boss
        ? In(spot.DungeonIndex)
        : Of(MonsterCards.GuardsOf(spot).Select(Fighter.MakeHero));

    /// <summary>The foes of another player's party.</summary>
    public static IEnumerable<Foe> Of(IEnumerable<Fighter?> party) =>
        from hero in party.OfType<Fighter>()
        where hero is { UnitTable: not null, SkinTable: not null }
        select new Foe(
            hero.UnitTable!,
            hero.SkinTable!.Index,
            hero.Level,
            hero.Evolve,
            uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, hero)
        );
}
