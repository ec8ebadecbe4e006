/*
 * Joins the rule of an event type with the player's record of that type. GetEventState goes
 * through FindData, which first ties the record to the event that runs now, and then lets the rule
 * judge the step; SetRewardReceived writes a claim only after that judgement. The record
 * dictionary is shared with the caller, so records made or begun anew here appear there too.
 */
using System.Diagnostics.CodeAnalysis;

namespace Qel.Shared;

/// <summary>Says how the steps of events stand and notes claims. It changes the records that it was given, even when it is only asked.</summary>
public class EventProgressManager(IEnumerable<EventContent> rules, EventInfoData eventInfoData, Dictionary<short, EventProgress> eventProgressData,
    IEventDataTable eventDataTable, IEventUserInfo eventUserInfo)
{
    /// <summary>
    /// Two rules with the same EventType make the constructor throw.
    /// </summary>
    private readonly Dictionary<short, EventContent> eventContents = rules.ToDictionary(static rule => rule.EventType);

    public Action<string>? Log { get; init; }

    public EventContent? RuleOf(short eventType) => eventContents.GetValueOrDefault(eventType);
    public EventProgress? GetEventProgress(short eventType) => eventProgressData.GetValueOrDefault(eventType);
    public IEnumerable<EventProgress> GetEventProgress() => eventProgressData.Values;

    public EventState GetEventState(short eventType, byte step, DateTime time, out int progress)
    {
        progress = 0;
        // A type without a rule stops before FindData, so no record is made or changed for it.
        return RuleOf(eventType) is { } rule && FindData(eventType, time, out var record)
            ? rule.UpdateProgress(new(step, time, eventInfoData, record, eventDataTable, eventUserInfo), out progress)
            : EventState.Ended;
    }

    /// <summary>False if the step can't be claimed.</summary>
    public bool SetRewardReceived(short eventType, byte step, DateTime time)
    {
        if (GetEventState(eventType, step, time, out _) != EventState.Rewardable) return false;
        // Rewardable comes only when a rule and a record were both found, so neither lookup can
        // throw.
        eventContents[eventType].SetRewardReceived(step, time, eventProgressData[eventType]);
        return true;
    }

    /// <summary>The record for the event that runs now; one of an earlier event is begun anew.</summary>
    public bool FindData(short eventType, DateTime time, [NotNullWhen(true)] out EventProgress? record)
    {
        // A missing record is only logged here and made below; one that begins after the asked
        // time is refused unchanged.
        if (!eventProgressData.TryGetValue(eventType, out record)) Log?.Invoke("FindData..eventProgressData.TryGetValue(eventType) == false");
        else if (record.StartTime > time) return Fail("FindData..eventProgress.StartTime > time");
        else if (eventInfoData.GetEvent(record, time) is { } own) return HasData(own);
        // This check comes before any write, so on false the records are as they were, though
        // record may not be null.
        if (eventInfoData.GetRunning(eventType, time) is not { } running || !HasData(running)) return false;

        bool isNew = record is null;
        // If the record names event 7, now over, and 8 runs, it becomes 8 with Progress and Reward
        // 0, and StartTime set to time lets the next call find it as its own.
        if (record is null) eventProgressData[eventType] = record = new() { EventType = eventType };
        else (record.Progress, record.Reward, record.TurnCount) = (0, 0, EventSealSummonEvent.Serves((EventData)eventType) ? record.TurnCount : 0);
        (record.EventIndex, record.StartTime, record.LastRewardedTime, record.TextSetting) = (running.EventIndex, time, DateTime.UnixEpoch, "");
        if (isNew && RuleOf(eventType) is EventRouletteEvent wheel) wheel.Reset(time, record);
        return true;
    }

    private bool HasData(EventInfo info) => eventDataTable.CheckData(info.EventIndex) || Fail("FindData..!eventDataTable.CheckData(eventInfo.EventIndex)");

    private bool Fail(string why)
    {
        Log?.Invoke(why);
        return false;
    }
}
