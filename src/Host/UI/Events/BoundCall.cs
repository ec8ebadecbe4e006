using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Host;

/// <summary>
/// A call that belongs to a template: an operation of a component by name, with a constant argument or
/// with what the event hands over. In a copy it goes to the copy of its target.
/// </summary>
public sealed class BoundCall(Component target, string method, object? constant = null) : ICopied
{
    private static readonly ConcurrentDictionary<(Type, string, Type?), MethodInfo?> known = new();

    public Component Target => target;
    public string Method => method;
    public object? Constant => constant;

    /// <summary>Switched off, the call stays in its place and isn't made.</summary>
    public bool Enabled { get; set; } = true;

    object ICopied.CopyFor(CopyMap map) => new BoundCall((Component)map.Map(target)!, method, constant) { Enabled = Enabled };

    internal void Invoke(object? value)
    {
        if (!Enabled || target.Destroyed) return;
        object? given = constant ?? value;
        var found = known.GetOrAdd((target.GetType(), method, given?.GetType()), static key => Look(key.Item1, key.Item2, key.Item3));
        if (found is null)
        {
            Log.Error($"{target.GetType().Name} has no operation '{method}' for {given?.GetType().Name ?? "no argument"}.");
            return;
        }
        try { found.Invoke(target, found.GetParameters() is [var p] ? [Fit(given, p.ParameterType)] : null); }
        catch (TargetInvocationException e) { Log.Exception(e.InnerException ?? e, target); }
    }

    // The operation that takes the value is meant before the one of the same name without arguments.
    private static MethodInfo? Look(Type type, string name, Type? value)
    {
        MethodInfo? plain = null, other = null;
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (Type? at = type; at is not null && at != typeof(HostObject); at = at.BaseType)
            foreach (var m in at.GetMethods(Any))
            {
                if (m.Name != name || m.IsGenericMethodDefinition) continue;
                if (m.GetParameters() is [var p] && value is not null && Takes(p.ParameterType, value)) return m;
                if (m.GetParameters().Length == 0) plain ??= m;
                else if (m.GetParameters().Length == 1 && value is null) other ??= m;
            }
        return plain ?? other;
    }

    private static bool Takes(Type wanted, Type given) =>
        wanted.IsAssignableFrom(given) || (wanted.IsEnum || wanted.IsPrimitive && wanted != typeof(bool)) && given == typeof(int);

    private static object? Fit(object? value, Type wanted) =>
        value is null ? wanted.IsValueType ? Activator.CreateInstance(wanted) : null
        : wanted.IsInstanceOfType(value) ? value
        : wanted.IsEnum ? Enum.ToObject(wanted, value)
        : Convert.ChangeType(value, wanted, CultureInfo.InvariantCulture);
}
