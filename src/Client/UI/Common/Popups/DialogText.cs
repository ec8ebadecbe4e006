/// <summary>Words of a dialog: a text, or the number of a system text.</summary>
public readonly record struct DialogText(string? Text)
{
    public static implicit operator DialogText(string? text) => new(text);

    public static implicit operator DialogText(int number) => new(number.zorSystemString());

    public override string ToString() => Text ?? "";
}
