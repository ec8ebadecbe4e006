using Host;

namespace Rendering;

/// <summary>Carries the passes that belong to a scene but to none of its cameras.</summary>
public sealed class RenderAgent : QelSingleton<RenderAgent>
{
    public static T Pass<T>() where T : ScreenPass, new() =>
        (instance != null ? instance : new SceneObject(nameof(RenderAgent)).AddComponent<RenderAgent>()).SceneObject.GetOrAddComponent<T>();

    public static void End<T>() where T : ScreenPass
    {
        var pass = instance != null ? instance.GetComponent<T>() : null;
        if (pass != null) pass.Enabled = false;
    }
}

/// <summary>A pass of the game. Those that change the picture come before those that cover it.</summary>
public abstract class ScreenEffect : ScreenPass
{
    protected ScreenEffect(PassKind kind, float amount = 1) => (Kind, Amount) = (kind, amount);

    protected override int Order =>
        Kind switch
        {
            PassKind.Fill => 3,
            PassKind.Still or PassKind.Wipe => 2,
            PassKind.Edge or PassKind.Circle => 1,
            _ => 0,
        };
}
