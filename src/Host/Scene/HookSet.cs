/*
 * Finds by reflection which hooks a component class overrides, so that Component and Loop can skip
 * the others. The result is kept for each type.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Host;

/// <summary>Which hooks a component class overrides, found once for each class.</summary>
internal sealed class HookSet
{
    private static readonly ConcurrentDictionary<Type, HookSet> known = new();

    public readonly bool Enabled, Start, StartTask, Frame, LateFrame, FixedStep, Disabled, Paused, Quit;

    public static HookSet Of(Type type) => known.GetOrAdd(type, static t => new HookSet(t));

    private HookSet(Type type)
    {
        // Matches by name only, so renaming a hook in Component means renaming its string here.
        // The walk stops before Component, whose own empty hooks would otherwise count for each
        // class.
        bool Has(string hook)
        {
            const BindingFlags Any = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;
            for (var t = type; t != typeof(Component) && t is not null; t = t.BaseType)
                if (t.GetMember(hook, MemberTypes.Method, Any).Length > 0) return true;
            return false;
        }
        Enabled = Has("OnEnabled");
        StartTask = Has("OnStartTask");
        // Component queues a start by this flag alone, so a class with only a start task must set
        // it too.
        Start = StartTask || Has("OnStart");
        Frame = Has("OnFrame");
        LateFrame = Has("OnLateFrame");
        FixedStep = Has("OnFixedStep");
        Disabled = Has("OnDisabled");
        Paused = Has("OnPaused");
        Quit = Has("OnQuit");
    }
}
