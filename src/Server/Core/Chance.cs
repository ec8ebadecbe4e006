namespace Server;

/// <summary>The one source of luck. With a seed, the same requests have the same outcomes. Not for secrets.</summary>
public sealed class Chance(int? seed = null)
{
    private readonly Random random = seed is { } given ? new(given) : new();

    /// <summary>Both ends can come.</summary>
    public int Between(int least, int most) => (int)random.NextInt64(least, Math.Max(least, most) + 1L);

    /// <summary>From 0 to just below 1.</summary>
    public double Fraction() => random.NextDouble();

    /// <param name="probability">1 is always.</param>
    public bool Happens(double probability) => Fraction() < probability;

    public T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>The weights need not add up to anything, but one must be above 0.</summary>
    public T Pick<T>(IEnumerable<T> choices, Func<T, double> weight)
    {
        var possible = choices.Where(choice => weight(choice) > 0).ToList();
        double left = Fraction() * possible.Sum(weight);
        foreach (var choice in possible)
            if ((left -= weight(choice)) < 0) return choice;
        return possible[^1];
    }

    public List<T> Shuffled<T>(IEnumerable<T> choices)
    {
        var order = choices.ToArray();
        random.Shuffle(order);
        return [.. order];
    }
}
