using Halvex;

namespace Qel.Shared;

/// <summary>The kinds of goods on the market.</summary>
[Constants]
public static partial class AuctionSearchType
{
    public const byte SearchAll = 0;
    public const byte SearchHero = 1;
    public const byte SearchEquip = 2;
    public const byte SearchInven = 3;
    public const byte DataPerPage = 200;
}
