using System.Text.RegularExpressions;

namespace Qel.Shared;

/// <summary>What players may call themselves, their guilds and their slots. Lengths count UTF-16 units.</summary>
public static partial class UserSuppliedNames
{
    public const int MinLength = 2;
    public const int MaxLength = 10;
    public const int MinSlotLength = 1;
    public const int MaxSlotLength = 16;

    public static bool IsValidNickname(string name) => name.Length is >= MinLength and <= MaxLength && IsValidChars(name);

    public static bool IsValidGuildName(string name) => IsValidNickname(name);

    public static bool IsValidSlotName(string name) => name.Length is >= MinSlotLength and <= MaxSlotLength && IsValidChars(name);

    /// <summary>Letters of any script, digits and underscores, but no underscore in front: that marks a name still to be changed.</summary>
    public static bool IsValidChars(string name) => ValidChars.IsMatch(name);

    [GeneratedRegex(@"\A(?!_)\w+\z")]
    private static partial Regex ValidChars { get; }
}
