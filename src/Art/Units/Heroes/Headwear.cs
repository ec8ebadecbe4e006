namespace Art.Units;

public enum Headwear
{
    None, PlumedHelm, WingedHelm, HornedHelm, PotHelm, PointedHat, Hood, Veil, Mitre, Halo, Circlet, WingedCirclet,
    Crown, Headband, FeatherBand, FeatherCap, Beret, LeafWreath, StarPins, Goggles,
    Tricorn, TopHat, BakersCap, StrawHat, Weathercock, Feelers, Nightcap,
    Antlers, Coral, Souwester, Hedge, Spices, RainCloud, Candles, Marigold, Sunrays, Fox,
    Comet, Crescent, Cake, Kepi, EmberHorns, PartyHat, Bobbles,
}
