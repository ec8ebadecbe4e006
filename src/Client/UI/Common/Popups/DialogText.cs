/// <summary>Words of a dialog: a text, or the number of a system text.</summary>
public readonly record struct DialogText(string? Text)
{
    /// <summary>The number of a system text that is shown as it is; else 0.</summary>
    public int Number { get; private init; }

    public static implicit operator DialogText(string? text) => new(text);

    public static implicit operator DialogText(int number) => new(number.zorSystemString()) { Number = number };

    public override string ToString() => Text ?? "";
}
