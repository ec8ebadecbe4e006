using Qel.Shared;

namespace Qel.Logics;

/// <summary>One draw from the board, or the prize for all of it.</summary>
public class RequestDrawingBoardInfo
{
    public short eventType = (short)EventData.DrawingBoardEvent;
    public byte step = 1;

    /// <summary>The positions that were open before the draw.</summary>
    public List<int>? completeSlotList;

    /// <summary>Runs at the end, also after a refusal.</summary>
    public Action? callback;
}
