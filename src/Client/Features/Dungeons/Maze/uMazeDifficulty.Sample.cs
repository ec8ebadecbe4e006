/*
 * Shows a slot as it looks for the normal difficulty.
 */
using Qel.Shared;

public partial class uMazeDifficultySlot : ISample
{
    void ISample.Fill() => Init(GroupType.Normal);
}
