/// <summary>The annotations of a class, read once.</summary>
public static class GNAttributeExtensions
{
    /// <summary>
    /// Callers get the stored array itself and must not change it.
    /// </summary>
    private static readonly Dictionary<Type, Attribute[]> attributeList = [];

    public static Attribute[] GetCustomAttributes(this object o) => GetCustomAttributes(o.GetType());

    public static Attribute[] GetCustomAttributes(Type type)
    {
        if (attributeList.TryGetValue(type, out var known)) return known;
        // Annotations of base classes are included. A type without any is stored as an empty
        // array, so it too is looked up only once.
        return attributeList[type] = Attribute.GetCustomAttributes(type, inherit: true);
    }

    public static T? GetCustomAttributes<T>(this object o) where T : Attribute => GetCustomAttributes<T>(o.GetType());

    /// <summary>
    /// Gives the first match, or null if there is none.
    /// </summary>
    public static T? GetCustomAttributes<T>(Type type) where T : Attribute => GetCustomAttributes(type).OfType<T>().FirstOrDefault();

    public static void Clear() => attributeList.Clear();
}
