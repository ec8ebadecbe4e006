/*
 * Calls a method of a component by its name through reflection, and remembers the result for each
 * type and name, misses included.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Host;

internal static class NamedMessages
{
    private static readonly ConcurrentDictionary<(Type, string), MethodInfo?> known = new();

    public static void Call(Component target, string message, object? argument)
    {
        var method = known.GetOrAdd((target.GetType(), message), static key => Look(key.Item1, key.Item2));
        if (method is null || target.Destroyed) return;
        // A method without parameters is called without the argument. One of the wrong type raises
        // an ArgumentException, which is logged like a failure in the method itself.
        try { method.Invoke(target, method.GetParameters().Length == 0 ? null : [argument]); }
        catch (TargetInvocationException e) { Log.Exception(e.InnerException ?? e, target); }
        catch (ArgumentException e) { Log.Exception(e, target); }
    }

    private static MethodInfo? Look(Type? type, string name)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // The most derived class comes first, so its method wins over a base one; searching class
        // by class also reaches private methods of bases.
        for (; type is not null && type != typeof(Component); type = type.BaseType)
            foreach (var m in type.GetMethods(Any))
                if (m.Name == name && m.GetParameters().Length <= 1 && !m.IsGenericMethodDefinition) return m;
        return null;
    }
}
