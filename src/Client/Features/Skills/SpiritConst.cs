using Qel.Shared;

namespace Qel.Consts;

public static partial class SpiritConst
{
    public const int MaxRank = 5;
    public const int EssenceItemIndex = 9988;
    public const int MythologyTier = TableExtended.MythologyTier;

    public static int MaxLevel => Utill.GetGlobalTableValue(eGlobalTableKey.SpiritMaxLevel);
    public static bool HasLevels => MaxLevel > 1;
}
