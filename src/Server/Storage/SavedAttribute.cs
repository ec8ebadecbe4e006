namespace Server;

/// <summary>
/// Marks a class whose objects are stored whole, with their public properties and fields. The kind names them in the file, so it
/// stays when the class is renamed. Members may be added at any time; old records get their initial values.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SavedAttribute(string kind) : Attribute
{
    public string Kind => kind;

    /// <summary>False for what ends with the server, such as open rooms. It still takes part in transactions.</summary>
    public bool OnDisk { get; init; } = true;
}
