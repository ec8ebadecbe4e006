namespace Qel.Shared;

/// <summary>Marks the number that holds everything else of a value, and under which it is stored and sent.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class KeyAttribute : Attribute;
