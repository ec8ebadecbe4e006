using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>Starts the real program on a screen and plays a script in it.</summary>
public class SmokeTests
{
    internal static string Program => Path.Combine(AppContext.BaseDirectory, "../../Qel/debug", OperatingSystem.IsWindows() ? "Qel.exe" : "Qel");

    [Fact]
    public async Task A_first_start_leads_through_a_won_battle_to_a_summon()
    {
        using var folder = new TestFolder();
        await Play(folder.Path, ["--journey", Path.Combine(Sources.Root, "tests/journeys/road/first-day.journey"), "--pictures", folder.Path],
            "01-name.png", "02-town.png", "03-victory.png", "04-summon.png");
    }

    [Fact]
    public async Task A_battle_ends_the_same_in_the_window_and_without_one()
    {
        using var folder = new TestFolder();
        string[] journey = ["--journey", Path.Combine(Sources.Root, "tests/journeys/battle/first-fight.journey")];
        Assert.Equal(Health(await Play(folder.Path, journey)), Health(await Play(folder.Path, [.. journey, "--pictures", folder.Path], "02-last-round.png")));

        static string Health(string written) => written.Split('\n').Single(static line => line.StartsWith("Health at the end", StringComparison.Ordinal));
    }

    [Fact]
    public async Task A_second_start_on_the_same_data_says_in_its_window_that_the_game_is_open()
    {
        using var folder = new TestFolder();
        using var running = new FileStream(Path.Combine(folder.Path, "in-use"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        string script = Path.Combine(folder.Path, "second.script");
        File.WriteAllLines(script, ["see \"The game is already open\"", "shot told.png", "press OnConfirm"]);
        await Play(folder.Path, ["--script", script], ending: 1, "told.png");
        // The running game may be writing its own.
        Assert.Empty(Directory.GetDirectories(folder.Path).SelectMany(static path => Directory.GetFiles(path, "*", SearchOption.AllDirectories)));
    }

    [Fact]
    public async Task A_guest_whose_copy_of_a_key_is_damaged_reads_which_file_it_is()
    {
        using var folder = new TestFolder();
        string script = Path.Combine(folder.Path, "guest.script");
        File.WriteAllText(Path.Combine(folder.Path, "client-key.xml"), "");
        File.WriteAllLines(script, ["see \"client-key.xml is missing or damaged\"", "shot told.png", "press OnConfirm"]);
        await Play(folder.Path, ["--gateway", "127.0.0.1:1", "--keys", folder.Path, "--script", script], ending: 1, "told.png");
    }

    [Fact]
    public async Task A_screen_without_usable_graphics_is_an_answer_and_no_crash()
    {
        Assert.SkipUnless(File.Exists("/usr/bin/xvfb-run"), "There is no virtual screen.");
        using var folder = new TestFolder();
        string[] arguments = ["-a", "-f", Path.Combine(folder.Path, "Xauthority"), "-s", "-extension GLX", Program, "--data", folder.Path];
        using var process = Process.Start(new ProcessStartInfo("xvfb-run", arguments) { RedirectStandardError = true, RedirectStandardOutput = true })!;
        Assert.Contains("the graphics driver doesn't offer", await process.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken));
    }

    private static Task<string> Play(string folder, string[] options, params string[] pictures) =>
        Play(folder, options, ending: 0, pictures);

    /// <summary>Runs the program on a screen, and answers with what it wrote.</summary>
    private static async Task<string> Play(string folder, string[] options, int ending, params string[] pictures)
    {
        bool hasScreen = !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };
        Assert.SkipUnless(hasScreen || File.Exists("/usr/bin/xvfb-run"), "There is no screen and no virtual one.");
        string[] arguments = ["--data", folder, .. options];
        var start = new ProcessStartInfo(hasScreen ? Program : "xvfb-run", hasScreen ? arguments : ["-a", "-f", Path.Combine(folder, "Xauthority"), "-s", "-screen 0 1600x900x24", Program, .. arguments])
        {
            WorkingDirectory = folder, RedirectStandardError = true, RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(TestContext.Current.CancellationToken);
        patience.CancelAfter(TimeSpan.FromMinutes(8));
        string written = "";
        try { written = string.Concat(await Task.WhenAll(process.StandardError.ReadToEndAsync(patience.Token), process.StandardOutput.ReadToEndAsync(patience.Token))); }
        catch (OperationCanceledException) { Assert.Fail("The program doesn't end by itself."); }
        finally { if (patience.IsCancellationRequested) process.Kill(entireProcessTree: true); }
        await process.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.True(process.ExitCode == ending, written);
        foreach (string picture in pictures) Assert.True(new FileInfo(Path.Combine(folder, picture)).Length > 10_000, picture);
        return written;
    }

    private sealed class TestFolder : IDisposable
    {
        public string Path { get; } = Directory.CreateTempSubdirectory("qel-smoke-").FullName;

        public void Dispose() => Directory.Delete(Path, recursive: true);
    }
}
