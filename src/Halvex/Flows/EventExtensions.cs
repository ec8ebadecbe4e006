using System.Collections;

namespace Halvex;

/// <summary>What one does with events: post them, bind handlers to them, answer them.</summary>
public static partial class Extensions
{
    public static void Post(this Event e) => Hub.Post(e);

    public static T InChannel<T>(this T e, string channel) where T : Event
    {
        e._Channel = channel;
        return e;
    }

    /// <summary>Addresses the event to the session that the request came from and to the task that waits there.</summary>
    public static T InResponseOf<T>(this T e, Event request) where T : Event
    {
        if (request._Handle != 0) e._Handle = request._Handle;
        if (request._WaitHandle != 0) e._WaitHandle = request._WaitHandle;
        return e;
    }

    public static T Bind<T>(this T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event
    {
        Flow.Bind(pattern, action, predicate);
        return pattern;
    }

    public static T Unbind<T>(this T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event
    {
        Flow.Unbind(pattern, action, predicate);
        return pattern;
    }

    public static T Bind<T>(this T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event
    {
        Flow.Bind(pattern, routine, predicate);
        return pattern;
    }

    public static T Unbind<T>(this T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event
    {
        Flow.Unbind(pattern, routine, predicate);
        return pattern;
    }

    /// <summary>How logs name an event: never by its contents.</summary>
    internal static string Label(this Event e) => $"{e.GetTypeId()} {e.GetTypeTag().RuntimeType.Name}";
}
