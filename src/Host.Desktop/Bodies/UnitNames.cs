using System.Globalization;
using Art.Units;

namespace Host.Desktop.Bodies;

/// <summary>
/// Reads what a unit looks like from the name of its model, as
/// "unit/hero?seed=7&amp;class=mage&amp;element=fire" or "unit/golem?seed=2&amp;size=1.4". Without such
/// values the words of the name decide, as in "unit/m_knight_fire_101".
/// </summary>
internal static class UnitNames
{
    public const string Folder = "unit/";

    public static UnitSpec Read(string model)
    {
        string name = model.StartsWith(Folder, StringComparison.Ordinal) ? model[Folder.Length..] : model;
        int question = name.IndexOf('?');
        var spec = UnitSpec.From(question < 0 ? name : name[..question]);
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
                "carries" => spec with { Carries = value },
                "side" => spec with { IsRival = value == "rival" },
                "size" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) => spec with { Size = Math.Clamp(size, .1f, 10) },
                _ => spec,
            };
        }
        return spec;
    }

    private static bool Is<T>(string text, out T value) where T : struct, Enum => Enum.TryParse(text, ignoreCase: true, out value) && Enum.IsDefined(value);
}
