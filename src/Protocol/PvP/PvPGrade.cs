using Halvex;

namespace Qel.Shared;

/// <summary>The grades of a season, from the lowest to the highest.</summary>
[Constants]
public static partial class PvPGrade
{
    public const int Bronze = 1001;
    public const int Silver5 = 1002;
    public const int Silver4 = 1003;
    public const int Silver3 = 1004;
    public const int Silver2 = 1005;
    public const int Silver1 = 1006;
    public const int Gold5 = 1007;
    public const int Gold4 = 1008;
    public const int Gold3 = 1009;
    public const int Gold2 = 1010;
    public const int Gold1 = 1011;
    public const int Master = 1012;
}
