namespace Halvex;

/// <summary>
/// Marks a partial class below <see cref="Event"/> as a message with its type id. Its partial properties travel in the
/// order in which they are declared; the other half of the class is generated.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class MessageAttribute(int typeId) : Attribute
{
    public int Id => typeId;

    /// <summary>The message never leaves the process: it is not registered for reading and may carry any object.</summary>
    public bool Local { get; set; }
}

/// <summary>Marks a partial class below <see cref="Cell"/> as a record that messages carry.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RecordAttribute : Attribute;

/// <summary>The value that a property of a new object has, where it isn't its type's usual one.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class InitialAttribute(object value) : Attribute
{
    public object Value => value;
}

/// <summary>A credential: it travels like any other property but never appears in a description.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SecretAttribute : Attribute;
