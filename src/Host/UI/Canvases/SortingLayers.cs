namespace Host;

/// <summary>Named layers above the sorting orders: every order of a later layer covers all of an earlier one.</summary>
public static class SortingLayers
{
    public const string First = "Default";
    private const int Orders = 1_000_000;
    private static readonly List<string> names = [First, "UI"];

    public static IReadOnlyList<string> Names => names;

    /// <summary>Adds a layer above those there are.</summary>
    public static void Add(string name) { if (!names.Contains(name)) names.Add(name); }

    public static int Order(string layer, int order) =>
        Math.Max(0, names.IndexOf(layer)) * Orders + Math.Clamp(order, -Orders / 2, Orders / 2 - 1);
}
