using Journeys;

namespace Client.Tests;

/// <summary>Plays the files of <c>tests/journeys</c> without a window. <c>./test</c> says by a variable which of them.</summary>
public class JourneyTests
{
    private static readonly string folder = Path.Combine(Sources.Root, "tests", "journeys");

    public static TheoryData<string> Chosen()
    {
        string[] names = (Environment.GetEnvironmentVariable("JOURNEYS") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        return [.. Directory.EnumerateFiles(folder, "*.journey", SearchOption.AllDirectories)
            .Select(static file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')).Order(StringComparer.Ordinal)
            .Where(path => names.Length == 0 || path.Split('/').Intersect(names).Any())];
    }

    [Theory(SkipTestWithoutData = true), MemberData(nameof(Chosen))]
    public void Passes(string journey)
    {
        using var played = new Journey(File.ReadLines(Path.Combine(folder, journey + ".journey")));
        if (played.Play() is { } failure) Assert.Fail(failure);
    }
}
