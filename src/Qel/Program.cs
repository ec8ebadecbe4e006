using Host;
using Host.Desktop;
using Journeys;
using Qel;
using Qel.Samples;
using Qel.Tools;
using Server.Storage;

Options given;
TimeSpan ahead;
int port;
try
{
    given = new Options(args);
    ahead = TimeSpans.Read(given["--clock"] ?? "0s");
    port = given.Port("--port");
}
catch (FormatException e)
{
    Console.Error.WriteLine($"{e.Message}\n{Options.Help}");
    return 2;
}
if (given.Has("--help"))
{
    Console.WriteLine(Options.Help);
    return 0;
}

var options = new WindowOptions { Title = "Qel", Icon = "hero", Script = given["--script"], FullScreen = given.Has("--fullscreen") };
if (given["--journey"] is { } file)
{
    using var journey = new Journey(File.ReadLines(file), given["--pictures"]) { Listener = given.Has("--developer") ? ProgramLog.ToConsole : null };
    string? failure = given.Has("--pictures") ? journey.PlayInWindow(options) : journey.Play();
    Console.WriteLine($"{Path.GetFileName(file)}: {failure ?? "passed. " + journey.Summary}");
    return failure is null ? 0 : 1;
}

// A script plays the same game each time.
World.Reset(seed: given.Has("--script") ? 1 : Environment.TickCount);
string data = Path.GetFullPath(given["--data"] ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Qel"));
Log.Written += given.Has("--developer", "--script", "--gallery", "--sample") ? ProgramLog.ToConsole : ProgramLog.ToFile(data);
// Asset packs lie beside the player's own files.
Folders.Persistent = Path.Combine(data, "files");
Folders.Cache = Path.Combine(data, "cache");
Folders.Content = Path.Combine(data, "Assets");

if (given["--gallery"] is { } folder)
    return Window.Run(options with { Orders = Gallery.Prepare(Path.GetFullPath(folder), given.Rest) }, Gallery.Start);

Action? sample = given["--sample"] switch
{
    "effects" => EffectSample.Open,
    "looks" => LookSample.Open,
    "conditions" => EffectSample.OpenConditions,
    "hits" => EffectSample.OpenHits,
    "ultimates" => EffectSample.OpenUltimates,
    "marvels" => EffectSample.OpenMarvels,
    _ => null,
};
if (sample is not null) return Window.Run(options, sample);

Cheat.IsDeveloper = given.Has("--developer");
var start = given["--harness"] is not { } harness ? GameStart.Run : Cheat.IsDeveloper ? TestScenes.Find(harness) : null;
if (start is null)
{
    Console.Error.WriteLine($"--harness needs --developer and the name of a test scene.{Environment.NewLine}{Options.Help}");
    return 2;
}

OwnServers.Choose(given);
// The servers start while the window opens.
FileStream? claim = null;
var joining = Task.Run(() =>
{
    try
    {
        claim = FolderClaim.Take(data);
        return OwnServers.Join(data, given["--gateway"], given["--keys"], port, ahead, teaches: !given.Has("--no-tutorial", "--script"));
    }
    catch
    {
        // At once: the first pictures are being painted already.
        Folders.AreReadOnly = true;
        throw;
    }
});
var reading = Task.Run(GameStart.ReadAhead);
bool refused = false;
int ending = Window.Run(options, () =>
{
    try
    {
        joining.GetAwaiter().GetResult();
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException)
    {
        refused = true;
        OwnServers.TellWhy(e, data);
    }
    reading.Wait();
    start();
});
// Without a screen nobody has asked yet whether they came up.
Task.WaitAny(joining);
if (joining.IsCompletedSuccessfully) joining.Result?.Dispose();
claim?.Dispose();
return refused ? 1 : ending;
