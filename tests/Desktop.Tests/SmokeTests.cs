using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>Starts the real program on a screen and plays a script in it.</summary>
public class SmokeTests
{
    private static readonly string root = FindRoot();

    internal static string Program => Path.Combine(AppContext.BaseDirectory, "../../Qel/debug", OperatingSystem.IsWindows() ? "Qel.exe" : "Qel");

    [Fact]
    public async Task The_sample_scene_plays_through()
    {
        using var folder = new TestFolder();
        await Play(folder.Path, "town.script", ["--sample", "town"], "town.png", "list.png", "popup.png", "heroes.png", "wide.png");
    }

    [Fact]
    public async Task A_new_player_gets_into_the_town_and_comes_back_as_the_same()
    {
        using var folder = new TestFolder();
        string first = await Play(folder.Path, "road.script", [], "splash.png", "name.png", "title.png", "options.png", "korean.png");
        string second = await Play(folder.Path, "return.script", [], "town.png");
        Assert.Single((first + second).Split('\n').Where(static line => line.Contains("came in")).Distinct());
    }

    /// <summary>Plays a script on a screen; gives what the program has written.</summary>
    private static async Task<string> Play(string folder, string script, string[] options, params string[] pictures)
    {
        bool hasScreen = !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };
        Assert.SkipUnless(hasScreen || File.Exists("/usr/bin/xvfb-run"), "There is no screen and no virtual one.");
        string[] arguments = ["--data", folder, "--script", Path.Combine(root, "tests/Desktop.Tests", script), .. options];
        var start = new ProcessStartInfo(hasScreen ? Program : "xvfb-run", hasScreen ? arguments : ["-a", "-f", Path.Combine(folder, "Xauthority"), "-s", "-screen 0 1600x900x24", Program, .. arguments])
        {
            WorkingDirectory = folder, RedirectStandardError = true, RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(TestContext.Current.CancellationToken);
        patience.CancelAfter(TimeSpan.FromMinutes(3));
        string written = "";
        try { written = string.Concat(await Task.WhenAll(process.StandardError.ReadToEndAsync(patience.Token), process.StandardOutput.ReadToEndAsync(patience.Token))); }
        catch (OperationCanceledException) { Assert.Fail("The program doesn't end by itself."); }
        finally { if (patience.IsCancellationRequested) process.Kill(entireProcessTree: true); }
        await process.WaitForExitAsync(TestContext.Current.CancellationToken);
        // The game logs these as errors, whoever has ended the session, and whatever a short notice says.
        var errors = written.Split('\n').Where(static line => line.Contains("Error:") && !line.Contains("Session Disconnected") && !line.Contains("PopupSimple message"));
        Assert.Empty(errors);
        Assert.True(process.ExitCode is 0 or 1, written); // 1 says that errors were logged
        foreach (string picture in pictures) Assert.True(new FileInfo(Path.Combine(folder, picture)).Length > 10_000, picture);
        return written;
    }

    private sealed class TestFolder : IDisposable
    {
        public string Path { get; } = Directory.CreateTempSubdirectory("qel-smoke-").FullName;

        public void Dispose() => Directory.Delete(Path, recursive: true);
    }

    private static string FindRoot()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Qel.slnx"))) folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The solution isn't above the tests.");
        return folder;
    }
}
