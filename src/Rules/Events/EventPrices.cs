namespace Qel.Shared;

/// <summary>What a turn of an event's game costs, and what new prizes do. The server takes it, and the client's counts go down by it.</summary>
public static class EventPrices
{
    /// <param name="step">The player's choice, which only the dice board has: 1 goes backwards.</param>
    public static (int Item, int Cost) OfTurn(EventProgress record, byte step) => (EventData)record.EventType switch
    {
        EventData.RouletteEvent => (EventRouletteEvent.TicketOf(AdminOf(record)), EventRouletteEvent.SpinCost),
        EventData.Roulette_Costume => (CostumeWheelRules.ItemsOf(AdminOf(record)).Spin, CostumeWheelRules.SpinCost),
        // The last prize comes for nothing.
        EventData.DrawingBoardEvent when Opened(record) is var opened && opened < EventDrawingBoard.MAXBOARDCOUNT =>
            (EventDrawingBoard.ItemOf(AdminOf(record)), EventDrawingBoard.GetReceiveCost(opened)),
        EventData.BlueMarbleEvent => (AdminOf(record).EventDataValue02, DiceBoardRules.CostOf(backwards: step == 1)),
        _ => default,
    };

    /// <summary>The item is 0 for a game that can't be begun anew.</summary>
    public static (int Item, int Cost) OfReset(EventProgress record) => (EventData)record.EventType switch
    {
        EventData.RouletteEvent => (ItemCode.Gold, EventRouletteEvent.ResetCost),
        EventData.Roulette_Costume => (CostumeWheelRules.ItemsOf(AdminOf(record)).Reset, CostumeWheelRules.ResetCost),
        EventData.DrawingBoardEvent => (ItemCode.Gold, EventDrawingBoard.GetResetCost(Opened(record))),
        EventData.Mission_FullMoon => (ItemCode.Gold, EventFullMoon.GetResetCost(record)),
        _ => default,
    };

    private static int Opened(EventProgress record) => EventDrawingBoard.CountTaken(record, EventDrawingBoard.MAXBOARDCOUNT);
    private static EventAdminTable AdminOf(EventProgress record) => EventAdminTable.GetData(record.EventIndex);
}
