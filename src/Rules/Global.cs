/// <summary>Design values by number, with what holds while the tables aren't loaded or lack one.</summary>
public static class Global
{
    public static double Value(int key, double otherwise = 0) => GlobalTable.table_.FindData(key)?.Value ?? otherwise;

    public static int Int(int key, int otherwise = 0) => (int)Value(key, otherwise);
}
