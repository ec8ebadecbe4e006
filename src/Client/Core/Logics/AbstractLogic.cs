namespace Qel.Logics;

/// <summary>What all feature logics have in common: four moments at which they are called, in the order of their creation.</summary>
public abstract class AbstractLogic
{
    /// <summary>Once, when all logics have been made.</summary>
    public virtual void OnCreate() { }

    /// <summary>After each patch of the design tables.</summary>
    public virtual void OnInit() { }

    /// <summary>Before each log-in: forget the player.</summary>
    public virtual void OnCleanUp() { }

    /// <summary>Each frame after the first initialisation, with the real seconds since the last call.</summary>
    public virtual void OnUpdate(float deltaTime) { }

    public virtual void OnDestroy() { }

    /// <summary>Hears the messages of a class for as long as the logics exist. The same handler counts once.</summary>
    protected static void Listen<TMessage>(Action<TMessage> handler) where TMessage : Host.IAnnouncement<TMessage>
    {
        var host = QelLogic.instance;
        if (host != null) host.Listen(handler); else TMessage.Subscribe(handler);
    }

    public static void Setup(AbstractLogic logic)
    {
        Logic.CreateFunc += logic.OnCreate;
        Logic.InitFunc += logic.OnInit;
        Logic.CleanUpFunc += logic.OnCleanUp;
        Logic.UpdateFunc += logic.OnUpdate;
    }
}
