using System.Diagnostics;

namespace Desktop.Tests;

public class RepeatTests
{
    [Fact]
    public async Task A_seeded_run_without_a_window_ends_the_same_to_the_last_bit()
    {
        string once = await End(3000);
        Assert.Equal(once, await End(3000));
        Assert.NotEqual(once, await End(2000));
    }

    private static async Task<string> End(int frames)
    {
        using var process = Process.Start(new ProcessStartInfo(SmokeTests.Program, ["--sample", "town", "--frames", $"{frames}"]) { RedirectStandardOutput = true })!;
        string written = await process.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken);
        return written.Split('\n').Single(line => line.StartsWith("ended at", StringComparison.Ordinal));
    }
}
