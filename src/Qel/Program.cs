using System.Globalization;
using Host;
using Host.Desktop;
using Qel;
using Qel.Samples;
using Qel.Tools;

// A script plays the same game each time.
World.Reset(seed: After("--script") is null ? Environment.TickCount : 1);
Log.Written += ConsoleLog.Write;
string data = After("--data") is { } given ? Path.GetFullPath(given) : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Qel");
// Asset packs lie beside the player's own files.
Folders.Persistent = Path.Combine(data, "files");
Folders.Cache = Path.Combine(data, "cache");
Folders.Content = Path.Combine(data, "Assets");
var options = new WindowOptions { Title = "Qel", Icon = "hero", Script = After("--script"), FullScreen = args.Contains("--fullscreen") };

if (After("--gallery") is { } folder)
    return Window.Run(options with { Orders = Gallery.Prepare(Path.GetFullPath(folder), args[(Array.IndexOf(args, "--gallery") + 2)..]) }, Gallery.Start);

Action? sample = After("--sample") switch
{
    "battle" => BattleSample.Open,
    "effects" => EffectSample.Open,
    "conditions" => EffectSample.OpenConditions,
    "town" => TownSample.Open,
    _ => null,
};
if (After("--frames") is { } frames) return WithoutWindow.Run(sample ?? TownSample.Open, int.Parse(frames, CultureInfo.InvariantCulture));
if (sample is not null) return Window.Run(options, sample);

IDisposable? servers;
try
{
    servers = OwnServers.Join(data, After("--gateway"), After("--keys"));
}
catch (IOException e)
{
    Log.Error(e.Message);
    return 1;
}
using (servers) return Window.Run(options, GameStart.Run);

string? After(string option)
{
    int at = Array.IndexOf(args, option);
    return at >= 0 && at + 1 < args.Length ? args[at + 1] : null;
}
