/*
 * Puts off starting a coroutine until NetDevice has checked the connection. Each overload wraps
 * the start in a lambda and differs just in how many arguments it carries along.
 */
using System.Collections;

namespace Qel;

/// <summary>Starts tasks that talk to a server as soon as the session link is there.</summary>
public static class CheckConnectionCoroutine
{
    public static void Start(Func<Halvex.Coroutine, IEnumerator?> func) =>
        NetDevice.ActionAfterCheckConnection(() => ClientCoroutine.Start(func));

    /// <summary>
    /// The lambda captures arg as it was at this call; a later change inside an object it refers to
    /// is still seen. Nothing is returned, so the caller gets no handle to stop or await the
    /// coroutine.
    /// </summary>
    public static void Start<T>(Func<Halvex.Coroutine, T, IEnumerator?> func, T arg) =>
        NetDevice.ActionAfterCheckConnection(() => ClientCoroutine.Start(func, arg));

    public static void Start<T1, T2>(Func<Halvex.Coroutine, T1, T2, IEnumerator?> func, T1 arg1, T2 arg2) =>
        NetDevice.ActionAfterCheckConnection(() => ClientCoroutine.Start(func, arg1, arg2));

    public static void Start<T1, T2, T3>(Func<Halvex.Coroutine, T1, T2, T3, IEnumerator?> func, T1 arg1, T2 arg2, T3 arg3) =>
        NetDevice.ActionAfterCheckConnection(() => ClientCoroutine.Start(func, arg1, arg2, arg3));
}
