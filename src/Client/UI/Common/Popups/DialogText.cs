/// <summary>Words of a dialog: a text, or the number of a system text.</summary>
public readonly record struct DialogText(string? Text)
{
    private const int AmongThemText = 60200210, MostNamed = 3;

    /// <summary>The number of the system text that it is, or begins with; else 0.</summary>
    public int Number { get; private init; }

    public static implicit operator DialogText(string? text) => new(text);

    public static implicit operator DialogText(int number) => new(number.zorSystemString()) { Number = number };

    /// <summary>A question before things are given up, with the strongest of them.</summary>
    public static DialogText Naming(int question, IEnumerable<string> strong) =>
        string.Join(", ", strong.Take(MostNamed)) is { Length: > 0 } names
            ? (DialogText)question with { Text = $"{question.zorSystemString()}\n{AmongThemText.With(names)}" }
            : question;

    public override string ToString() => Text ?? "";
}
