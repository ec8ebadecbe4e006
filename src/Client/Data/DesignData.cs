/*
 * Wires the table library to this program through static hooks. Connect registers the built-in
 * texts and hands DataHost its logging, folders, file writing and background work; the static
 * constructor ties the unloading of tables and strings to World's reset.
 */
using Host;
using Qel.Tables;
using Qel.Thread;

/// <summary>Joins the design tables with the program that they are loaded in.</summary>
public static class DesignData
{
    /// <summary>
    /// Runs once, when the class is first used, so the first call of Connect also registers this
    /// handler.
    /// </summary>
    static DesignData() => World.OnReset(static () =>
    {
        TableManager.UnloadAll();
        StringTable.UnloadAll();
    });

    /// <summary>To be called at the start, before the first table.</summary>
    public static void Connect()
    {
        BuiltIn.Add(new BuiltInTexts());
        DataHost.LogError = QelDebug.LogError;
        DataHost.DataFolder = () => Folders.Persistent;
        DataHost.CacheFolder = () => Folders.Cache;
        DataHost.DocumentsFolder = static () => GlobalVariable.PathForDocumentsFile();
        DataHost.WriteFile = static (path, content) => SafeFile.Write(path, content);
        DataHost.OpenBuiltInText = path => BuiltIn.Load<TextAsset>(path) is { } text ? new MemoryStream(text.Bytes) : null;
        // Answers 0 while there is no thread system, instead of failing on null.
        DataHost.WorkerThreads = static () => ThreadSystem.Instance == null ? 0 : ThreadSystem.Instance.GetCurrentThreadCount();
        DataHost.PostWork = static work => new Job(work).Post(eTarget.workThread);
    }

    /// <summary>
    /// Wraps a plain delegate as a Worker, the form in which Post takes it.
    /// </summary>
    sealed class Job(Action work) : Worker
    {
        protected override void OnExcute() => work();
    }
}
