namespace Qel;

/// <summary>The class gets a number for each value of an enumeration, under the same name.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NumbersOfAttribute(Type type) : Attribute
{
    public Type Type => type;
}
