using Halvex;

namespace Qel.Shared;

/// <summary>The phases of a guild raid.</summary>
[Constants]
public static partial class GuildRaidStatusType
{
    public const sbyte None = 0;
    public const sbyte Ready = 1;
    public const sbyte Start = 2;
    public const sbyte End = 3;
}
