namespace Halvex;

/// <summary>Makes the event object that belongs to a type id. All registering is done before any link starts.</summary>
public sealed class EventFactory
{
    readonly Dictionary<int, Func<Event>> map = [];

    public static EventFactory Global { get; set; } = new();

    public IReadOnlyCollection<int> TypeIds => map.Keys;

    /// <summary>A new event, or null when nobody registered the id.</summary>
    public Event? Create(int typeId) => map.TryGetValue(typeId, out var create) ? create() : null;

    public void Register(int typeId, Func<Event> create)
    {
        if (!map.TryAdd(typeId, create) && map[typeId] != create)
            throw new InvalidOperationException($"Event typeid {typeId} conflicted");
    }

    public void Register<T>() where T : Event, new()
    {
        var sample = new T();
        Register(sample.GetTypeId(), sample.GetFactoryMethod());
    }
}
