/*
 * Shows unit 101 as the reward of a hero summon.
 */
using Qel.Shared;

public partial class uDrawing_RewardSlot : ISample
{
    void ISample.Fill() => Init(TreasureType.Hero, 101);
}
