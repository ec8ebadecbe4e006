/*
 * Looks up price rows by contents type and step in KnightageRules.Prices and pays with the item
 * that the row names; without a row nothing is paid.
 */
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The prices of line skills and mastery.</summary>
public partial class Knightage : BaseLogic<Knightage>
{
    public Dictionary<ContentsType, Dictionary<int, KnightageCostTable>> KnightageTables => KnightageRules.Prices;

    public KnightageCostTable? GetKnightageCostTable(ContentsType type, int step) => KnightageTables.At(type, step);

    public void ProcessPayment(ContentsType type, int step)
    {
        if (GetKnightageCostTable(type, step) is { } row) Helpers.ItemHelper.ProcessPayment(row.ItemIndex, row.ItemCount);
    }
}
