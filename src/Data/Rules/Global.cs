/// <summary>Design values by number, with what holds while the tables aren't loaded or lack one.</summary>
public static class Global
{
    public static double Value(int key, double otherwise = 0)
    {
        if (GlobalTable.table_.Count == 0) return otherwise;
        var row = GlobalTable.GetData(key);
        return row.Index == key ? row.Value : otherwise;
    }

    public static int Int(int key, int otherwise = 0) => (int)Value(key, otherwise);
}
