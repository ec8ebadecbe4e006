/*
 * Reads the global table by casting the enum key to its number.
 */
using Qel.Shared;

public static partial class Utill
{
    public static int GetGlobalTableValue(eGlobalTableKey key) => Global.Int((int)key);
    public static float GetGlobalTableFloatValue(eGlobalTableKey key) => (float)Global.Value((int)key);
}
