namespace Art.Units;

/// <summary>Clothes that only one person has, as his story tells.</summary>
public enum Attire
{
    Lamplighter,
    FeatherCoat, Cook, Admiral, LeafMantle,
    Petals, SunKilt, TornCloak, DragonMail,
    PuffedTrousers, Ruffles, Shawl, Scholar,
    Nurse, Tailcoat, Marigold, Mermaid,
    Greatcoat, Furs, Shingles, Moth,
    Ferryman, Tabard, Baker, Courier, KiteFlyer, Oilskin,
    Pupil, Dungarees, StarDress, Habit, Minstrel, Beekeeper, Nightshirt, Firework, Gown, Coat,
}
