using System.Runtime.CompilerServices;
using Host;

/// <summary>The sizes of letters. A text that is too long for its place shrinks, but never below the first.</summary>
public enum Letters { Small = 15, Body = 17, Large = 20, Heading = 24, Title = 30 }

// Each text comes with fixed words, or empty for a field that code writes to. It wraps and is as high as its lines.
public static partial class Kit
{
    /// <summary>The title of a popup: golden, in the middle.</summary>
    public static Box Title(Words words) => Title(out _, "title").Says(words);
    public static Box Title(out QelText text, [CallerArgumentExpression(nameof(text))] string name = "") =>
        Write(out text, name, Letters.Title, Theme.Gold).Center();

    public static Box Heading(Words words) => Heading(out _, "heading").Says(words);
    public static Box Heading(out QelText text, [CallerArgumentExpression(nameof(text))] string name = "") =>
        Write(out text, name, Letters.Heading, Theme.Gold);

    public static Box Label(Words words) => Label(out _, "label").Says(words);
    public static Box Label(out QelText text, [CallerArgumentExpression(nameof(text))] string name = "") =>
        Write(out text, name, Letters.Body, Theme.Cream);

    /// <summary>A number or a name that matters.</summary>
    public static Box Value(out QelText text, [CallerArgumentExpression(nameof(text))] string name = "") =>
        Write(out text, name, Letters.Large, Theme.Cream);

    /// <summary>Running text: descriptions and questions.</summary>
    public static Box Paragraph(Words words) => Paragraph(out _, "paragraph").Says(words);
    public static Box Paragraph(out QelText text, [CallerArgumentExpression(nameof(text))] string name = "") =>
        Write(out text, name, Letters.Body, Theme.Cream, LetterStyle.Plain);

    /// <summary>Small and muted: hints and the names of values.</summary>
    public static Box Note(Words words) => Note(out _, "note").Says(words);
    public static Box Note(out QelText text, [CallerArgumentExpression(nameof(text))] string name = "") =>
        Write(out text, name, Letters.Small, Theme.Muted, LetterStyle.Plain);

    /// <summary>A few golden words on a small dark plate: "new", "sold out", an event.</summary>
    public static Box Tag(Box text, Letters size = Letters.Small) =>
        Row(text.Sized(size).Tint(Theme.Gold)).On("tooltip").Pad(14, 6).Center().Hug();

    private static Box Write(out QelText text, string name, Letters size, Color color, LetterStyle style = LetterStyle.Bold)
    {
        var box = new Box(NameOf(name)).As(out text);
        text.Color = color;
        text.Style = style;
        text.Alignment = Alignment.MiddleLeft;
        text.KeepsDesignedColor = true;
        (text.BestFit, text.MinSize) = (true, (float)Letters.Small);
        return box.Sized(size);
    }
}
