using Host;

/// <summary>
/// Fixed words of a look: the number of a system text, or a name whose row "Class.name" stands in content/ui.
/// They follow the language.
/// </summary>
public readonly struct Words
{
    /// <summary>Begins the caption keys that stand for a text of the string tables.</summary>
    public const char Numbered = '#';

    private readonly string? name;

    private Words(string name) => this.name = name;

    public static implicit operator Words(int systemText) => Of(eZorStringType.System, systemText);

    public static implicit operator Words(string name) => new(name);

    public static Words Of(eZorStringType table, int number) => new($"{Numbered}{table}.{number}");

    /// <summary>The key of the caption; where no words were given, that of the element's own name.</summary>
    internal string Key(string element = "") => (name ?? element) is var key && key.Contains('.') ? key : $"{Box.Owner.Name}.{key}";
}
