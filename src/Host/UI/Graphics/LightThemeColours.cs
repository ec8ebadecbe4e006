using System.Collections.Frozen;

namespace Host;

/// <summary>Draws what lies in <see cref="LightTheme"/>: it finds the ground that letters lie on, and writes them in ink where it is
/// light.</summary>
internal static class LightThemeColours
{
    private const string Panel = "panel/", Day = "-day", Sheet = Panel + "inset", Row = Panel + "row" + Day, EmptyPlace = Panel + "well";
    private const float Solid = .6f, Light = .55f, Thin = 4, Untinted = .8f, Hint = .45f;

    /// <summary>The height below which a sheet has no room for its ruled line.</summary>
    private const float LowSheet = 80;

    /// <summary>Panels that exist in cream.</summary>
    private static readonly FrozenDictionary<string, string> papers =
        new[] { "inset", "card", "field", "well", "pill", "tab", "tab-on", "gauge", "tooltip" }.ToFrozenDictionary(static name => Panel + name, static name => Panel + name + Day);

    private static readonly FrozenSet<string> light =
        new[] { "inset-day", "card-day", "field-day", "row-day", "well-day", "pill-day", "tab-day", "tab-on-day", "tip", "note", "slip", "paper", "envelope", "blank", "ready", "die" }.Select(static name => Panel + name).ToFrozenSet();

    /// <summary>Frames and lights, through which one sees the ground.</summary>
    private static readonly FrozenSet<string> open =
        new[] { "selected", "frame", "halo", "outcome", "lit", "metal", "metal-edge", "weave", "lustre", "shine", "stripe", "stripe-left", "gauge-fill", "cardfoil", "scroll", "scroll-knob" }.Select(static name => Panel + name).ToFrozenSet();

    /// <summary>Signs in cream, for buttons.</summary>
    private static readonly FrozenSet<string> signs =
        new[] { "plus", "minus", "back", "next", "up", "down", "like", "dislike", "play", "pause", "fast", "auto", "camera", "eye", "endless", "skull", "list", "squares", "info", "sort", "home", "search", "question" }
            .Select(static name => "icons/ui/" + name).ToFrozenSet();

    private static readonly List<(Area Area, bool IsLight)> grounds = [];

    private static readonly Color brown = Color.Hex("42210F"), faded = Color.Hex("805B3A"), sign = Color.Hex("B87838"), hollow = new(.74f, .54f, .30f, .24f);

    public static void Clear() => grounds.Clear();

    /// <param name="seen">Where the item is on the canvas.</param>
    public static void Recolour(ref DrawItem item, Area seen)
    {
        switch (item.Kind)
        {
            case DrawKind.Text when item.OutlineWidth <= 0 && IsOnPaper(seen):
                (item.Upper, item.Lower) = (Of(item.Upper), Of(item.Lower));
                break;
            case DrawKind.Image when item.Image is null && (item.Upper.A < Solid || MathF.Min(seen.Width, seen.Height) < Thin):
                // A line that was meant for dark ground.
                if (IsOnPaper(seen)) (item.Upper, item.Lower) = (Of(item.Upper), Of(item.Lower));
                break;
            case DrawKind.Image when item.Image is not null && signs.Contains(item.Image):
                if (IsOnPaper(seen)) (item.Upper, item.Lower) = (item.Upper * sign, item.Lower * sign);
                break;
            case DrawKind.Image or DrawKind.Sliced:
                if (item.Image is EmptyPlace && item.Upper.A < Hint && IsOnPaper(seen)) (item.Image, item.Upper, item.Lower) = (Row, hollow, hollow);
                // What was darkened on purpose stays dark.
                else if (item.Image is { } name && Brightness(item.Upper) > Untinted && papers.TryGetValue(name, out string? paper))
                    item.Image = name == Sheet && seen.Height < LowSheet ? Row : paper;
                if (IsGround(item)) grounds.Add((seen.Shared(item.Clip), IsLightGround(item)));
                break;
        }
    }

    /// <summary>A colour for dark ground as ink: white turns brown, gold turns amber, green and red only get deeper.</summary>
    public static Color Of(Color colour)
    {
        const float Deep = 2.4f, Strength = .62f, Grey = .18f, Coloured = .36f;
        float most = MathF.Max(colour.R, MathF.Max(colour.G, colour.B)), least = MathF.Min(colour.R, MathF.Min(colour.G, colour.B)), bright = Brightness(colour);
        if (bright < .36f) return colour;
        var written = Color.Lerp(brown, faded, Math.Clamp((.95f - bright) / .22f, 0, 1));
        var deep = new Color(MathF.Pow(colour.R, Deep) * Strength, MathF.Pow(colour.G, Deep) * Strength, MathF.Pow(colour.B, Deep) * Strength);
        return Color.Lerp(written, deep, Math.Clamp((most - least - Grey) / (Coloured - Grey), 0, 1)) with { A = colour.A };
    }

    private static bool IsOnPaper(Area seen)
    {
        var middle = seen.Center;
        for (int i = grounds.Count - 1; i >= 0; i--)
            if (grounds[i].Area.Contains(middle)) return grounds[i].IsLight;
        return false;
    }

    private static bool IsGround(in DrawItem item) => item.Upper.A >= Solid && item.Additive == 0 && (item.Image is null || item.Part != default
        || item.Image.StartsWith(Panel, StringComparison.Ordinal) && !open.Contains(item.Image));

    private static bool IsLightGround(in DrawItem item) => item.Image is null ? Brightness(item.Upper) > Light : light.Contains(item.Image);

    private static float Brightness(Color colour) => .3f * colour.R + .59f * colour.G + .11f * colour.B;
}
