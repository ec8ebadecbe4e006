using Host;

/// <summary>Every living single-instance component, by the key of its class.</summary>
public static class QelSingletonDictionary
{
    public static Dictionary<int, Component> Singletons { get; } = [];
}
