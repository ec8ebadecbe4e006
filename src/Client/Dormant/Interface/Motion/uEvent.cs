using System.Collections;
using Host;

/// <summary>Marks a part that takes part in what happens when its window opens.</summary>
public class uEvent : Component
{
    [Flags]
    public enum EventType { None = 1, StackScroll = 2, Event1 = 4, Event2 = 8 }

    [Set] public EventType type_ = EventType.None;

    public Action? stackScrollEvent_;

    public EventType Type => type_;

    public static bool IsStackScroll(EventType type) => (type & EventType.StackScroll) != 0;

    public void OnStackScrollEvent() => stackScrollEvent_?.Invoke();

    public static IEnumerator CoDestroyImmediateEventStackScroll(Component? component)
    {
        yield return null;
        DestroyNow(component);
    }
}
