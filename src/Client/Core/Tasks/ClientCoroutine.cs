using System.Collections;

namespace Qel;

/// <summary>Starts tasks that talk to a server; they run up to their first wait within the call.</summary>
public static class ClientCoroutine
{
    public static void Start(Func<Halvex.Coroutine, IEnumerator?> func) => Halvex.Coroutine.Start(func);

    public static void Start<T>(Func<Halvex.Coroutine, T, IEnumerator?> func, T arg) => Halvex.Coroutine.Start(func, arg);

    public static void Start<T1, T2>(Func<Halvex.Coroutine, T1, T2, IEnumerator?> func, T1 arg1, T2 arg2) =>
        Halvex.Coroutine.Start(func, arg1, arg2);

    public static void Start<T1, T2, T3>(Func<Halvex.Coroutine, T1, T2, T3, IEnumerator?> func, T1 arg1, T2 arg2, T3 arg3) =>
        Halvex.Coroutine.Start(func, arg1, arg2, arg3);
}
