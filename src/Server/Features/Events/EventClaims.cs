/*
 * Claims a step of an event and mixes event items. Claim marks the step first, which refuses one
 * that can't be claimed, then finds the table row that the step stands for, settles costs and
 * progress by the kind of rule, and grants the row's prizes. Mix is separate: it needs only that
 * the mixing event runs.
 */
namespace Server.Features;

/// <summary>What a step of an event costs and pays, and what follows from it.</summary>
internal static class EventClaims
{
    public const int Why = Reason.MissionReward;

    public static Rewards? Claim(EventBook book, EventProgress record, byte step)
    {
        var (kind, admin, rows) = ((EventData)record.EventType, EventAdminTable.GetData(record.EventIndex), EventCalendar.RowsOf(record.EventIndex));
        var rule = book.RuleOf(record);
        book.Mark(record, step);
        // These events are paid from a login reward table, not from event rows, so they leave
        // before a row is looked up.
        if (rule is EventSpecialAttendance or EventAccessEvent) return Attendance.Give(book.Player, admin.EventDataValue01, step);
        // Steps count from 1 and rows from 0, so step 3 is rows[2]. A guide mission counts its day
        // rows only, payback goes by group, and the other rules use the first row.
        var row = rule switch
        {
            EventGuideMission => rows.Where(EventGuideMission.IsDayRow).ElementAt(step - 1),
            SteppedEventContent => rows[step - 1],
            EventPaybackGroup => rows.First(row => row.EventGroup == step),
            _ => rows[0],
        };
        switch (rule)
        {
            case EventPaybackGroup when step != rows.Count && row.CountTimes > 0:
                book.Player.Pay(admin.EventDataValue02, row.CountTimes, Why);
                break;
            // Only the amount this claim needed is taken off: progress 7 with a CountTimes of 5
            // leaves 2 towards the next.
            case EventShopPurchase when !EventShopPurchase.PaysOnce(admin):
                record.Progress -= row.CountTimes;
                break;
            // When the turn is over, the highest CountTimes is taken off and the claimed steps are
            // cleared for the next turn. With a highest of 10, progress 13 starts again at 3.
            case EventSealSummonEvent when EventSealSummonEvent.IsTurnOver(record, rows.Count):
                (record.Progress, record.Reward, record.TurnCount) = (record.Progress - rows.Max(static row => row.CountTimes), 0, record.TurnCount + 1);
                break;
            case EventCrescent when EventCrescent.FillsGauge(kind):
                FillGauge(book, row.RewardItemNum02);
                break;
            case EventCrescent:
                // Nothing is counted if the transfer event does not run.
                book.Find(EventData.ServiceTransfer_Mission_Clear)?.Progress += 1;
                break;
        }
        // Items and amounts are paired by position; pairs with an index or amount of 0 are unused
        // slots and are dropped below.
        var prizes = row.RewardItem.Zip(row.RewardItemNum, static (item, count) => new Prize(item, count));
        return book.Player.Grant(prizes.Where(static prize => prize is { Index: > 0, Count: > 0 }), Why);
    }

    public static ItemMixResp Mix(Player player, ItemMixReq request)
    {
        var row = ItemRules.MixRows(MixType.EventItemMix).Find(row => row.Index == request.MixTableIndex) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(request.MixCount == 1, ResultCode.ErrItemCnt);
        Require(new EventBook(player).Find(EventData.EventItemMix) is not null, ResultCode.IllegalCondition);
        player.Pay(Costs.Of(row, 1), Reason.ItemMix);
        return new() { MixTypeValue = request.MixTypeValue, Rewards = player.Grant(row.RewardItem01, row.RewardItemNum01, Reason.ItemMix) };
    }

    private static void FillGauge(EventBook book, int points)
    {
        var gauge = book.Find(EventData.Mission_FullMoon) ?? throw Refuse(ResultCode.IllegalCondition);
        var guests = book.Running.Where(static row => row.eEventData == EventData.EventHeroBuff);
        // The bonus is a percentage in whole numbers, rounded down: 10 points at 25 percent add 10
        // + 250 / 100 = 12.
        gauge.Progress += points + points * EventFullMoon.BonusOf(guests, unit => book.Player.Heroes.Exists(hero => hero.Unit == unit)) / 100;
    }
}
