using Qel.Shared;

public static partial class Utill
{
    public static int GetGlobalTableValue(eGlobalTableKey key) => Global.Int((int)key);
    public static float GetGlobalTableFloatValue(eGlobalTableKey key) => (float)Global.Value((int)key);

    public static T[] GetDistinctValues<T>(IEnumerable<T> values) => [.. values.Distinct()];

    /// <summary>The condition of a query that one of the numbers is in a field; empty without numbers.</summary>
    public static string GetWhereQuery(string fieldName, List<int>? values, string And_Or) =>
        values is not { Count: > 0 } || string.IsNullOrEmpty(fieldName)
            ? ""
            : " where " + string.Join($" {And_Or} ", values.Select(v => $"{fieldName}='{Math.Max(v, 0)}'"));

    public static string SafeGetWhereQuery(string fieldName, List<int>? values, string And_Or) =>
        GetWhereQuery(fieldName, values?.Distinct().ToList(), And_Or);
}
