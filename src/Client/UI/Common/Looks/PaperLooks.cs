using System.Globalization;
using System.Text.RegularExpressions;
using Host;
using static Kit;

/// <summary>Windows in which something is written down: paper, ink and somebody who has to do with it.</summary>
internal static partial class PaperLooks
{
    private const float Ruled = 2, Ink = 0.56f;

    private static readonly Color ink = Theme.Brown, faded = Color.Hex("7A5638");

    /// <summary>A page beside somebody who has to do with it: he stands at his place and reaches over its frame.</summary>
    /// <param name="who">The name of a model, with what it carries.</param>
    public static Box With(string place, string who, string pose, float height, params ReadOnlySpan<Box?> lines)
    {
        const float Wide = 0.84f, Tall = 1.485f;
        var somebody = StepsOut(out var figure, out var ground, height * Wide, height, height * Tall);
        Looks.Show(figure, PictureKinds.Presenter.Of(pose, who));
        Looks.ShowPlace(ground, place, Looks.Undimmed);
        return Row(somebody, Column([Space(), .. lines, Space()]).On("paper").Pad(28, 14).Height(height).Grow()).Gap(16);
    }

    public static Box Inked(this Box text) => text.Tint(ink);

    /// <summary>Colours that were chosen for dark ground, as ink.</summary>
    public static string Inked(string text) => Coloured().Replace(text, static found => Darker(found.Value));

    private static string Darker(string part) =>
        ((int)(Convert.ToInt32(part, 16) * Ink)).ToString("X2", CultureInfo.InvariantCulture);

    [GeneratedRegex("(?<=<color=#(?:..){0,2})[0-9A-Fa-f]{2}")]
    private static partial Regex Coloured();

    /// <summary>Older or less than what stands in ink.</summary>
    public static Box Faded(this Box text) => text.Tint(faded);

    /// <summary>A field on paper, with letters as large as a name deserves.</summary>
    public static Box OnPaper(this Box line, InputField field)
    {
        Theme.Paint(line.Element, "panel/blank");
        // What may only be read stands in ink too.
        field.Look = StateLook.None;
        var (written, hint) = (field.TextComponent!, (Text)field.Placeholder!);
        (written.Color, written.FontSize) = (ink, (float)Letters.Heading);
        (hint.Color, hint.FontSize) = (faded, (float)Letters.Large);
        foreach (var text in new[] { written, hint }) (text.Rect.OffsetMin, text.Rect.OffsetMax) = (new(18, 6), new(-18, -6));
        field.CaretImage!.Color = ink;
        return line.Height(64);
    }

    /// <summary>A line across the paper.</summary>
    public static Box Rule()
    {
        var line = new Box("rule").Height(Ruled).As(out Image image);
        (image.Color, image.RaycastTarget) = (faded with { A = 0.35f }, false);
        return line;
    }
}
