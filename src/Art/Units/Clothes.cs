namespace Art.Units;

/// <summary>What people wear when they aren't dressed for their trade: plain clothes first, then costumes of which each has a story of its own.</summary>
public enum Clothes
{
    Jumper, Coat, Gown, Oilskin,
    Starlight, Midnight,
    Pastry, Abyss, Postmistress, Sooted, Embers, Lampshade, Festival, Seaside, Maypole, Opera, Stripes, NewYear, Gilded,
}
