/*
 * Grants the item and count from a knightage step's cost row, and does nothing where that row is
 * missing.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class Knightage
{
    public void ProcessReward(ContentsType type, int step)
    {
        if (GetKnightageCostTable(type, step) is { } row) Helpers.ItemHelper.ProcessReward(row.ItemIndex, row.ItemCount);
    }
}
