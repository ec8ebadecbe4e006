/*
 * Lets a routine write its waits as calls on its own task. Each method only builds the matching
 * wait object and hands it back for the routine to yield. The waits for events and answers do
 * their work in the constructor: they subscribe, start the time limit and post requests at the
 * call itself, not at the yield. So make such a wait where it is yielded at once, and on the
 * thread of a flow, since their base class throws InvalidOperationException elsewhere.
 */
using System.Collections;

namespace Halvex;

/// <summary>The waits as they read in a routine: <c>yield return task.WaitForSeconds(1)</c>.</summary>
public static partial class Extensions
{
    public static WaitForSeconds WaitForSeconds(this Coroutine task, double seconds) => new(task, seconds);

    public static WaitForNext WaitForNext(
        this Coroutine task, object? result = null, CoroutineStatus status = CoroutineStatus.Ok) => new(task, result, status);

    /// <summary>
    /// Without seconds the constructor puts in Config.Coroutine.DefaultTimeout, so the limit
    /// follows the configuration.
    /// </summary>
    public static WaitForEvent WaitForEvent(this Coroutine task, Event expected) => new(task, expected);

    public static WaitForEvent WaitForEvent(this Coroutine task, Event expected, double seconds) => new(task, expected, seconds);

    public static WaitForResponse WaitForResponse(this Coroutine task, Event request, Event response) =>
        new(task, request, response);

    public static WaitForResponse WaitForResponse(this Coroutine task, Event request, Event response, double seconds) =>
        new(task, request, response, seconds);

    public static WaitForAllEvents WaitForAllEvents(this Coroutine task, params Event[] expected) => new(task, expected);

    /// <summary>
    /// The time limit stands before the patterns because a params array has to come last.
    /// </summary>
    public static WaitForAllEvents WaitForAllEvents(this Coroutine task, double seconds, params Event[] expected) =>
        new(task, seconds, expected);

    /// <summary>
    /// Null for the requests throws ArgumentNullException; it doesn't turn the call into a plain
    /// wait for events.
    /// </summary>
    public static WaitForAllResponses WaitForAllResponses(this Coroutine task, Event[] requests, params Event[] expected) =>
        new(task, requests, expected);

    public static WaitForAllResponses WaitForAllResponses(
        this Coroutine task, Event[] requests, double seconds, params Event[] expected) => new(task, requests, seconds, expected);

    public static WaitForAnyEvent WaitForAnyEvent(this Coroutine task, params Event[] expected) => new(task, expected);

    public static WaitForAnyEvent WaitForAnyEvent(this Coroutine task, double seconds, params Event[] expected) =>
        new(task, seconds, expected);

    public static WaitForAnyResponse WaitForAnyResponse(this Coroutine task, Event[] requests, params Event[] expected) =>
        new(task, requests, expected);

    public static WaitForAnyResponse WaitForAnyResponse(
        this Coroutine task, Event[] requests, double seconds, params Event[] expected) => new(task, requests, seconds, expected);

    public static WaitForCompletion WaitForCompletion(this Coroutine task, Func<Coroutine, IEnumerator?> routine) =>
        new(task, routine);

    /// <summary>
    /// The argument travels beside the routine, so a static method or lambda will do and no closure
    /// is needed. The result has the plain base type, which spares the caller naming T.
    /// </summary>
    public static WaitForCompletion WaitForCompletion<T>(
        this Coroutine task, Func<Coroutine, T, IEnumerator?> routine, T argument) =>
        new WaitForCompletion<T>(task, routine, argument);

    public static WaitForCompletion WaitForCompletion<T1, T2>(
        this Coroutine task, Func<Coroutine, T1, T2, IEnumerator?> routine, T1 first, T2 second) =>
        new WaitForCompletion<T1, T2>(task, routine, first, second);

    public static WaitForCompletion WaitForCompletion<T1, T2, T3>(
        this Coroutine task, Func<Coroutine, T1, T2, T3, IEnumerator?> routine, T1 first, T2 second, T3 third) =>
        new WaitForCompletion<T1, T2, T3>(task, routine, first, second, third);
}
