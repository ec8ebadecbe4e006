/*
 * Reads the stored events in two ways: as a new list of one kind, and as the number that
 * IsShowEvent accepts.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class Event
{
    public List<EventInfo> GetEventInfoList(EventData kind) => [.. eventInfoData_.GetEvents((short)kind)];
    public int GetEventInfoListCount() => eventInfoData_.Count(IsShowEvent);
}
