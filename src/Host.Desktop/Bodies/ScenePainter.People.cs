using System.Globalization;
using System.Numerics;
using Art.Scenery;

namespace Host.Desktop.Bodies;

/// <summary>Who is in a picture, and from where he is seen, before anything is painted.</summary>
internal sealed partial class ScenePainter
{
    internal record Group(Eye Eye, UnitView[] People);

    /// <param name="parts">The picture's name: its kind, the place and who is there.</param>
    /// <returns>Nothing for a place alone.</returns>
    internal static Group? Gather(string[] parts, Place place, Vector2 size, UnitStore store)
    {
        var people = Arrange(parts, place, size, store);
        foreach (var one in people?.People ?? []) one.RiseToGround();
        return people;
    }

    private static Group? Arrange(string[] parts, Place place, Vector2 size, UnitStore store)
    {
        float aspect = size.X / size.Y;
        var mark = place.Landmark;
        string kind = parts[0];
        if (kind is "festival" or "gala" or "award")
        {
            string host = parts.ElementAtOrDefault(2) ?? InFocus;
            return host == OnlySky ? null : ArrangeFestival(place, host == InFocus ? [] : host.Split('+'), aspect, kind, store);
        }
        if (kind == "map" || parts.Length < 3) return null;
        if (kind is "tableau" or "welcome") return ArrangeTableau(mark, parts[2].Split('+'), aspect, isWelcome: kind == "welcome", store);
        if (kind is "offer" or "strip" or "ware" or "bundle" or "display" or "pillar") return ArrangeOffer(mark, parts[2].Split('+'), aspect, kind, store);
        UnitBody[] units = [.. (kind == "spot" ? parts[3].Split('+')[1..] : parts[2].Split('+')).Select(store.Get)];
        return kind switch
        {
            "spot" => ArrangeSpot(place.Stops, StopOf(parts), units, aspect),
            "beaten" or "winning" or "resting" or "felled" => ArrangeParty(mark, units, aspect, kind),
            _ => Arrange(mark, units, size, kind),
        };
    }

    /// <summary>From 0.</summary>
    private static int StopOf(string[] parts) => int.Parse(parts[3].Split('+')[0], CultureInfo.InvariantCulture);
}
