namespace Qel.Shared;

/// <summary>Chance that can't be repeated, for any thread. Nothing that decides a battle draws from it.</summary>
public static class PseudoRandom
{
    public static Random Local => Random.Shared;

    public static int Next() => Local.Next();
    public static int Next(int max) => Local.Next(max);
    public static int Next(int min, int max) => Local.Next(min, max);
    public static double NextDouble() => Local.NextDouble();
    public static double NextDouble(double max) => NextDouble() * max;
    public static double NextDouble(double min, double max) => (max - min) * NextDouble() + min;
}
