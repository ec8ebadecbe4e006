using Qel.Tables;

namespace Qel.Shared;

/// <summary>The limits and fees of the market. Prices are worked out in single precision on both sides.</summary>
public static class MarketRules
{
    private const int HighestFactorKey = 1736, LowestFactorKey = 1737, HighestPriceKey = 1739, LowestPriceKey = 1740;
    private const int MostPiecesKey = 1741, MostSalesKey = 1742, HoursKey = 1743, CancelFeeKey = 1744, FeeRateKey = 1745;

    public static int HighestPrice => Global.Int(HighestPriceKey);
    public static int LowestPrice => Global.Int(LowestPriceKey);
    public static int MostPieces => Global.Int(MostPiecesKey);
    public static int MostSales => Global.Int(MostSalesKey);
    public static TimeSpan Duration => TimeSpan.FromHours(Global.Value(HoursKey));
    public static int CancelFee => Global.Int(CancelFeeKey);

    /// <summary>The most that may be asked for so many, of which one usually costs <paramref name="average"/>.</summary>
    public static int Highest(int average, int count = 1) =>
        (int)Math.Min(MathF.Floor((long)average * count * (float)Global.Value(HighestFactorKey)), (double)count * HighestPrice);

    public static int Lowest(int average, int count = 1) =>
        (int)Math.Max(MathF.Ceiling((long)average * count * (float)Global.Value(LowestFactorKey)), (double)count * LowestPrice);

    /// <summary>What the seller gets.</summary>
    public static int Proceeds(int price) => (int)((1 - (float)Global.Value(FeeRateKey)) * price);
}
