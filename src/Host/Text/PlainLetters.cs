namespace Host;

/// <summary>What players type must never be read as tags, also where it becomes part of a text that has some.</summary>
public static class PlainLetters
{
    // A sign of the private range stands for the bracket until the text is drawn.
    private const char Bracket = '\uE03C';

    /// <summary>A typed text for a label, with all tags in it shown as they were typed. Not for sending or storing.</summary>
    public static string AsPlain(this string? typed) => typed?.Replace('<', Bracket) ?? "";

    internal static string Shown(string text) => text.Replace(Bracket, '<');
}
