using System.Globalization;
using Art;
using Art.Units;

namespace Host.Desktop.Bodies;

/// <summary>
/// Reads what a unit looks like from the name of its model, as
/// "unit/hero?seed=7&amp;class=mage&amp;element=fire" or "unit/golem?seed=2&amp;size=1.4".
/// A name that says nothing of the kind still gives a unit, always the same one.
/// </summary>
internal static class UnitNames
{
    public const string Folder = "unit/";

    public static UnitSpec Read(string model)
    {
        string name = model.StartsWith(Folder, StringComparison.Ordinal) ? model[Folder.Length..] : model;
        int question = name.IndexOf('?');
        string species = question < 0 ? name : name[..question];
        bool monster = UnitModel.SpeciesNames.Contains(species);
        int own = Noise.Seed(species);
        var spec = new UnitSpec { Seed = own, Class = Pick<UnitClass>(own), Element = Pick<Element>(own / 8), Species = monster ? species : null, Kind = monster ? UnitKind.Monster : UnitKind.Hero };
        if (question < 0) return spec;
        foreach (string pair in name[(question + 1)..].Split('&'))
        {
            int equals = pair.IndexOf('=');
            if (equals < 0) continue;
            string value = pair[(equals + 1)..];
            spec = pair[..equals] switch
            {
                "seed" when int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int seed) => spec with { Seed = seed },
                "class" when Is<UnitClass>(value, out var unitClass) => spec with { Class = unitClass },
                "element" when Is<Element>(value, out var element) => spec with { Element = element },
                "build" when Is<BodyBuild>(value, out var build) => spec with { Build = build },
                "hair" when Is<HairStyle>(value, out var hair) => spec with { Hair = hair },
                "hat" when Is<Headwear>(value, out var hat) => spec with { Headwear = hat },
                "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) => spec with { Size = Math.Clamp(size, .1f, 10) },
                _ => spec,
            };
        }
        return spec;
    }

    private static bool Is<T>(string text, out T value) where T : struct, Enum => Enum.TryParse(text, ignoreCase: true, out value) && Enum.IsDefined(value);

    private static T Pick<T>(int number) where T : struct, Enum
    {
        var all = Enum.GetValues<T>();
        return all[number % all.Length];
    }
}
