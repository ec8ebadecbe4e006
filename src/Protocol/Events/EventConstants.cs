using Halvex;

namespace Qel.Shared;

/// <summary>Which board of rewards a player has besides the monthly one.</summary>
[Constants]
public static partial class AttendanceType
{
    public const sbyte Newbie = 1;
    public const sbyte OB = 2;
    public const sbyte Veteran = 3;
}

[Constants]
public static partial class EventCurrency
{
    public const int MagicSand = 12001;
}
