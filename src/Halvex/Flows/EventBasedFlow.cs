namespace Halvex;

/// <summary>A flow whose events wait in a queue.</summary>
public abstract class EventBasedFlow<T> : Flow where T : EventQueue, new()
{
    private protected readonly T queue = new();
    private protected readonly Lock syncRoot = new();

    public override void Feed(Event e) => queue.Enqueue(e);

    protected override void OnHeartbeat() => WarnLongQueue(queue.Length);
}
