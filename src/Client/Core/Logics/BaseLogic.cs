using System.Collections;

namespace Qel.Logics;

/// <summary>Base of a feature's state and rules, of which one object exists.</summary>
public abstract class BaseLogic<T> : AbstractLogic where T : BaseLogic<T>
{
    static BaseLogic() => Host.World.OnReset(static () => instance = null!);

    protected BaseLogic() => instance = (T)this;

    public static T instance { get; private set; } = null!;

    public static void Init() => instance.OnInit();

    public static void CleanUp() => instance.OnCleanUp();

    /// <summary>Runs a step-wise task for the logic; nothing happens while no host of the logics exists.</summary>
    public static void StartCoroutine(IEnumerator coroutine)
    {
        var host = QelLogic.instance;
        if (host != null) host.StartTask(coroutine);
    }
}
