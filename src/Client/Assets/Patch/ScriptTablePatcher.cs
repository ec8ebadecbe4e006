/*
 * Patches the texts and the design tables in two coroutines that run side by side, one per group.
 * Each goes through CoCheckVersion, CoCheckPatchList and CoUpdatePatch, which hand their findings
 * on in a shared PatchInfo. Progress comes back as ScriptPatchStatus messages that
 * OnScriptPatchStatus stores in two fields, and CoStartPatch looks at these once a frame until
 * both groups are complete or one reports an error. EndTablePatch runs after both are done, and if
 * it throws a TableException the stored texts are forgotten.
 */
using System.Collections;
using Host;
using Qel.Tables;
using QelMessenger;
using QelNotify.Login;

namespace Qel.Patch;

/// <summary>Fetches the design tables, which are never stored, and the texts, which are. Both at the same time.</summary>
public class ScriptTablePatcher : IScriptPatcher
{
    private eScriptPatchStatus stringPatchStatus = eScriptPatchStatus.None, dataPatchStatus = eScriptPatchStatus.None;

    /// <summary>
    /// Without this registration both status fields would stay None and CoStartPatch would wait
    /// without end; OnDestroyPatchSystem takes it back.
    /// </summary>
    public ScriptTablePatcher() => ScriptPatchStatus.Regist(OnScriptPatchStatus);

    public void OnDestroyPatchSystem() => ScriptPatchStatus.UnRegist(OnScriptPatchStatus);

    public void OnResetPatcher() => stringPatchStatus = dataPatchStatus = eScriptPatchStatus.None;

    public void OnScriptPatchStatus(IMessenger message)
    {
        if (message is not ScriptPatchStatus { group: var group, status: var status }) return;
        // Every group other than String counts as data.
        if (group == eScriptPatchGroup.String) stringPatchStatus = status;
        else dataPatchStatus = status;
    }

    public IEnumerator CoStartPatch()
    {
        Patch_Progress.TempInstance.SendType2(eProcess.begin, 0);
        var texts = CoroutineSystem.Play(CoPatchGuarded(eScriptPatchGroup.String));
        var tables = CoroutineSystem.Play(CoPatchGuarded(eScriptPatchGroup.Data));
        for (bool complete = false; !complete;)
        {
            complete = stringPatchStatus == eScriptPatchStatus.Complete && dataPatchStatus == eScriptPatchStatus.Complete;
            if (stringPatchStatus == eScriptPatchStatus.Error)
            {
                // The other group's coroutine is stopped first, so that it doesn't go on patching
                // behind the error.
                tables.Stop();
                yield return QelError.Set(-1002, "String Scripts Patch Failed");
            }
            if (dataPatchStatus == eScriptPatchStatus.Error)
            {
                texts.Stop();
                yield return QelError.Set(-1002, "Data Scripts Patch Failed");
            }
            yield return null;
        }
        Patch_Progress.TempInstance.SendType2(eProcess.complete, 1);
        // A Complete left over from this run would let the next CoStartPatch leave its loop before
        // its own coroutines are done.
        OnResetPatcher();
        // C# allows no yield return in a try block with a catch, nor in the catch itself, so the
        // exception is kept and handled below.
        TableException? badText = null;
        try { EndTablePatch.OnEndTablePatch(true); }
        catch (TableException e) { badText = e; }
        if (badText is null) yield break;
        // The next start fetches the texts anew.
        StoredTexts.Forget();
        yield return PatchErrors.Of(badText);
    }

    public IEnumerator CoPatch(eScriptPatchGroup group)
    {
        var info = new PatchInfo();
        yield return CoCheckVersion(info, group);
        var address = Patch_Address.TempInstance;
        address.title = "<Data Table>";
        address.address = GlobalVariable.GetPatchFileURL(group);
        address.curVersion = info.curVersion_;
        address.newVersion = info.newVersion_;
        address.BroadCast();
        yield return CoCheckPatchList(info, group);
        yield return CoUpdatePatch(info, group);
        ScriptPatchStatus.TempInstance.SendEnd(group);
    }

    public IEnumerator CoCheckVersion(PatchInfo info, eScriptPatchGroup group)
    {
        using var request = WebRequest.Get(GlobalVariable.GetWebPatchVersion(group));
        yield return Wait(request, group);
        string[] lines = request.Text.Split('\n');
        info.newVersion_ = lines[^1].Atoi();
        if (group != eScriptPatchGroup.String) yield break;
        int stored = StoredTexts.Revision;
        info.curVersion_ = IsExistPatchVersion(stored, lines) ? stored : 0;
    }

    public IEnumerator CoCheckPatchList(PatchInfo info, eScriptPatchGroup group)
    {
        // Texts that are up to date leave filePath_ empty, so CoUpdatePatch downloads nothing and
        // accepts them because curVersion_ isn't 0.
        if (group == eScriptPatchGroup.String && info.curVersion_ == info.newVersion_) yield break;
        using var request = WebRequest.Get(string.Format(GlobalVariable.GetPatchListURL(group), info.curVersion_, info.newVersion_));
        yield return Wait(request, group);
        info.filePath_.AddRange(request.Text.Replace("\r", "").Split('\n'));
        // "a\nb\n" splits into "a", "b" and "", and an empty answer into a single ""; that one
        // entry must not be requested as a file.
        info.filePath_.Remove("");
    }

    public IEnumerator CoUpdatePatch(PatchInfo info, eScriptPatchGroup group)
    {
        yield return null;
        // Both are used by the worker and belong to the main thread.
        _ = TableManager.Instance;
        GlobalVariable.PrecachingDocumentsPath();
        List<string> tables = [];
        // Texts that are only half patched belong to no version.
        if (group == eScriptPatchGroup.String && info.filePath_.Count > 0) StoredTexts.Forget();
        // Holds the latest archive downloaded. If it is still empty after the loop, nothing was
        // fetched and the stored revision is left as it is.
        byte[] last = [];
        foreach (string file in info.filePath_)
        {
            using var request = WebRequest.Get(GlobalVariable.GetPatchFileURL(group) + file);
            yield return Wait(request, group);
            var unzip = new UnzipWorker(last = request.Bytes, group);
            unzip.Post(Thread.eTarget.workThread);
            while (!unzip.isComplete && !unzip.isFailed) yield return null;
            // The worker's list is read only after it has completed or failed, so two threads
            // don't use it at once.
            tables.AddRange(unzip.Tables);
            if (!unzip.isFailed) continue;
            ScriptPatchStatus.TempInstance.SendError(group);
            QelDebug.LogError($"The patch {file} can't be unpacked: {unzip.Error!.Message}");
            yield return PatchErrors.Of(unzip.Error);
        }
        // Texts are present if a listed version was stored already, or if something was downloaded
        // and text files now lie in the folder.
        bool hasTexts = info.curVersion_ != 0 || last.Length > 0 && StoredTexts.Exist;
        bool isEmpty = group == eScriptPatchGroup.Data ? tables.Count == 0 : !hasTexts;
        if (isEmpty)
        {
            ScriptPatchStatus.TempInstance.SendError(group);
            yield return PatchErrors.Of(new InvalidDataException($"The patch '{group}' is empty."));
        }
        if (group == eScriptPatchGroup.Data) ReportMissing(tables);
        // The next start has nothing to fetch then.
        else if (last.Length > 0) StoredTexts.Remember(info.newVersion_, last);
    }

    // The game goes on with the rows that such a table has, or with its default row.
    private static void ReportMissing(List<string> arrived)
    {
        // Names are compared exactly with the entry names in the archives, so one that differs
        // only in case is reported as missing.
        string missing = string.Join(", ", TableList.Registered.Select(static table => table.GetTableName() + ".csv").Except(arrived));
        if (missing != "") QelDebug.LogError("The patch of the design tables lacks " + missing);
    }

    public static bool IsExistPatchVersion(int savedVersion, string[] lines) => Array.Exists(lines, line => line.Atoi() == savedVersion);

    /// <summary>
    /// Polls the request once a frame. On failure the group's error status goes out before the
    /// error is yielded, so that CoStartPatch learns of it too.
    /// </summary>
    private static IEnumerator Wait(WebRequest request, eScriptPatchGroup group)
    {
        while (!request.Poll()) yield return null;
        if (request.Error.Length == 0) yield break;
        ScriptPatchStatus.TempInstance.SendError(group);
        yield return PatchErrors.Of(request);
    }

    /// <summary>
    /// An exception in a step becomes the group's error status; otherwise CoStartPatch would wait
    /// for a Complete that can't come.
    /// </summary>
    private IEnumerator CoPatchGuarded(eScriptPatchGroup group) => Steps.Guard(CoPatch(group), e =>
    {
        ScriptPatchStatus.TempInstance.SendError(group);
        PatchErrors.Show(e);
    });
}
