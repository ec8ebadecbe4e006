using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>Starts the real program on a screen and plays a script in it.</summary>
public class SmokeTests
{
    private static readonly string root = FindRoot();

    internal static string Program => Path.Combine(root, "artifacts/bin/Qel/debug", OperatingSystem.IsWindows() ? "Qel.exe" : "Qel");

    [Theory]
    [InlineData("town.script", "town.png", "list.png", "popup.png", "heroes.png", "wide.png")]
    public async Task Plays_through_without_an_error_and_ends_by_itself(string script, params string[] pictures)
    {
        string program = Program;
        bool hasScreen = !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };
        Assert.SkipUnless(hasScreen || File.Exists("/usr/bin/xvfb-run"), "There is no screen and no virtual one.");
        string folder = Directory.CreateTempSubdirectory("qel-smoke-").FullName;
        try
        {
            string[] arguments = ["--data", folder, "--sample", "town", "--script", Path.Combine(root, "tests/Desktop.Tests", script)];
            var start = new ProcessStartInfo(hasScreen ? program : "xvfb-run", hasScreen ? arguments : ["-a", "-s", "-screen 0 1600x900x24", program, .. arguments])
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
            Assert.True(process.ExitCode == 0 && !written.Contains("Error:"), written);
            foreach (string picture in pictures) Assert.True(new FileInfo(Path.Combine(folder, picture)).Length > 50_000, picture);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    private static string FindRoot()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Qel.slnx"))) folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The solution isn't above the tests.");
        return folder;
    }
}
