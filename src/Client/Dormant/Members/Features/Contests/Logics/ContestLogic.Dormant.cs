/*
 * Finds the prize row of a rank for the instance's contest; the result may be null.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class ContestLogic<T>
{
    public static PvPPrizeTable? GetPvPPrizeTableOfRank(int rank) => ContestRules.PrizeOfRank(instance.contest, rank);
}
