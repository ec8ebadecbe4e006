/*
 * Sorts by a key in either direction: By sets the first key, and Then adds a further one that
 * decides between equals.
 */
namespace Qel.Helpers;

/// <summary>Sorting in a direction that the player chooses.</summary>
public static class Orderings
{
    public static IOrderedEnumerable<T> By<T, TKey>(this IEnumerable<T> things, Func<T, TKey> key, bool descending) =>
        descending ? things.OrderByDescending(key) : things.OrderBy(key);

    /// <summary>
    /// The null comparer selects the default order of the key's type.
    /// </summary>
    public static IOrderedEnumerable<T> Then<T, TKey>(this IOrderedEnumerable<T> things, Func<T, TKey> key, bool descending) =>
        things.CreateOrderedEnumerable(key, null, descending);
}
