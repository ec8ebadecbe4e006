/*
 * Runs one battle inside a copy of the game and exchanges only texts and bytes with its caller.
 * Open starts the game in a temporary folder, loads tables, texts and bundles, begins the battle
 * from the unwrapped set-up and steps the world until that battle is ready. Judge then moves it on
 * and answers with a report, and Close takes it all down again. They share the static folder and
 * game, so Judge needs an Open that has succeeded and no Close since.
 */
using System.Diagnostics;
using System.IO.Compression;
using Host;
using Qel.Patch;
using Qel.Scene;
using Qel.Shared;
using Qel.Tables;

namespace Referee.Inside;

/// <summary>A referee's world from within: the game without window, log-in or links, and with one battle in it.</summary>
public static class RefereeWorld
{
    private const float Frame = 1 / 30f;
    /// <summary>
    /// Counts for each StepUntil on its own. Open waits twice, for the bundles and for the battle,
    /// so it may take longer than this in all.
    /// </summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(90);

    private static string? folder;
    private static RefereeGame game = null!;

    public static void Open(string contentFolder, string patchFolder, byte[] setUp, Action<string> logError)
    {
        try
        {
            StartGame(contentFolder, patchFolder, logError);
            game = RefereeGame.Begin(RecordBytes.Unwrap<RefereeSetUp>(setUp));
            StepUntil(static () => game.IsReady);
        }
        catch
        {
            // A half-opened world would keep its temporary folder and static state, so it is
            // cleared before the exception goes on to the caller.
            Close();
            throw;
        }
    }

    public static byte[] Judge(byte[] heard)
    {
        var call = RecordBytes.Unwrap<RefereeCall>(heard);
        // The seconds pass before the records are heard, so the records meet the battle as it
        // stands at the end of that time. Missing lists count as empty.
        game.Pass(call.Seconds);
        foreach (var record in call.Records ?? []) game.Server.Hear(record, call.SpeaksFor ?? []);
        return RecordBytes.Wrap(game.Report(call.ListsEffects));
    }

    public static void Close()
    {
        World.Quit();
        World.Reset();
        game = null!;
        // It is null if Open failed before making the folder, or after an earlier Close.
        if (folder != null) Directory.Delete(folder, recursive: true);
        folder = null;
    }

    private static void StartGame(string contentFolder, string patchFolder, Action<string> logError)
    {
        folder = Directory.CreateTempSubdirectory("qel-referee-").FullName;
        (Folders.Persistent, Folders.Cache, Folders.Content) = (Path.Combine(folder, "files"), Path.Combine(folder, "cache"), contentFolder);
        Directory.CreateDirectory(Folders.Persistent);
        World.Reset();
        Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) logError(text);
        };
        GameStart.Run();
        SceneManager.instance!.StartScene = eScene.None;
        World.Step(Frame);
        // A referee talks to nobody, and is stepped by whichever thread brings the records.
        Halvex.Hub.Instance.Stop();
        NetDevice.instance!.Enabled = false;

        LoadTables(new(patchFolder));
        var loading = SceneManager.instance.StartTask(PatchSystem.CoPrepareAllBundles())!;
        StepUntil(() => loading.Done);
    }

    private static void LoadTables(PatchFiles patches)
    {
        foreach (string archive in ArchivesOf(PatchFiles.Tables))
        {
            using var zip = ZipFile.OpenRead(archive);
            foreach (var entry in zip.Entries)
            {
                using var rows = entry.Open();
                TableManager.LoadTable(entry.Name, rows);
            }
        }
        // Archives are unpacked in ordinal order, so where two hold the same file, the one from
        // the later name stays.
        foreach (string archive in ArchivesOf(PatchFiles.Texts)) ZipFile.ExtractToDirectory(archive, GlobalVariable.PathForDocumentsFile(), overwriteFiles: true);
        StringTable.Init(eLocalize.eng);
        QelNotify.Login.EndTablePatch.OnEndTablePatch(true);

        IEnumerable<string> ArchivesOf(string group) => Directory.GetFiles(patches.PathOf(PatchFiles.Archive(group, "")), "*.zip").Order(StringComparer.Ordinal);
    }

    private static void StepUntil(Func<bool> happened)
    {
        for (long began = Stopwatch.GetTimestamp(); !happened();)
        {
            // Patience is measured by the real clock, since game time may stand still below.
            if (Stopwatch.GetElapsedTime(began) > patience || BattleSystem.BattleGame.Instance is RefereeGame { IsAbandoned: true })
                throw new TimeoutException("The battle can't be loaded.");
            // While background work is pending the world is stepped by 0 seconds, so the wait
            // costs no game time.
            bool waits = Background.IsBusy;
            World.Step(waits ? 0 : Frame);
            if (waits) Thread.Yield();
        }
    }
}
