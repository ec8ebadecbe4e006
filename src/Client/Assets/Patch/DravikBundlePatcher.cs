using System.Collections;
using BundleSystem.Datas;
using Host;
using QelNotify.Login;

namespace Qel.Patch;

/// <summary>Fetches packs one by one from a folder on a server or on this machine. What has arrived stays, whatever happens next.</summary>
public partial class DravikBundlePatcher : IBundlePatcher
{
    private const string LocalList = "LocalBundleList.bytes";
    private const int NoAddressText = 2027, NoListText = 2028;

    private eConfirm confirm;
    private BundleList? updateBundleList, localBundleList;
    private bool isDownloading;

    public DravikBundlePatcher() => setting.IsDynamicBundlePatch = false;

    public bool IsDownloading => isDownloading;

    // The front may be another one than when the patcher was made.
    private static Setting setting => PatchSystem.Instance!.setting;

    public void OnResetPatcher()
    {
        confirm = eConfirm.none;
        updateBundleList = localBundleList = null;
    }

    public void OnDestroyPatchSystem() { }

    public IEnumerator CheckBuildStatus() { yield break; }

    public IEnumerator CheckDownload(eBundleGroup group)
    {
        var list = new BundleList();
        UIBlocking.On(true);
        try { yield return CoCheckList(list); }
        finally { UIBlocking.Off(); }
        SetLocalBundle();
        list.MarkForUpdate(localBundleList!, group);
        var missing = list.GetUpdateMarkRecords();
        confirm = eConfirm.none;
        // The downloads that follow go by the same list.
        updateBundleList = list;
        if (missing.Count == 0) yield break;

        CheckDynamicPatch(missing);
        if (!setting.AsksBeforeDownload)
        {
            confirm = eConfirm.ok;
            yield break;
        }
        StaticBundlePatch_Start.TempInstance.Send((long)CalcTotalMegaBytesForUpdate(list), () => confirm = eConfirm.ok);
        while (confirm == eConfirm.none) yield return null;
        if (confirm != eConfirm.cancel) yield break;
        QelDebug.LogError("cancel update files");
        Utill.Exit();
    }

    public IEnumerator CoStartPatch(eBundleGroup group)
    {
        if (setting.BundleUrl.Length == 0)
        {
            uPopupCommon.OpenErrorUI(StringTable.GetData(eZorStringType.Login, NoAddressText));
            yield break;
        }
        if (updateBundleList is null)
        {
            var list = new BundleList();
            yield return CoCheckList(list);
            updateBundleList = list;
            SetLocalBundle();
        }
        if (updateBundleList.records.Count == 0)
        {
            QelDebug.LogError(StringTable.GetData(eZorStringType.Login, NoListText));
            yield break;
        }
        updateBundleList.MarkForUpdate(localBundleList!, group);
        if (group == eBundleGroup.StepThree && setting.IsDynamicBundlePatch && updateBundleList.GetUpdateMarkRecords().Count > 0)
        {
            Flag.On(eFlag.download_progress_on);
            UIManager.OpenUI(eUIType.common_PatchProgress);
            setting.IsDynamicBundlePatch = false;
        }
        try { yield return CoDownload(updateBundleList); }
        finally { Flag.Off(eFlag.download_progress_on); }
    }

    /// <summary>Fetches the server's list of packs, and with it the catalogue.</summary>
    public IEnumerator CoCheckList(BundleList list)
    {
        while (!QelRedirector.NetworkAvailable) yield return null;
        using var request = WebRequest.Get(setting.BundleUrl + setting.bundleDescript);
        while (!request.Poll()) yield return null;
        if (request.Error.Length > 0) yield return PatchErrors.Of(request);

        Exception? failure = null;
        try { ReadCatalogue(request.Bytes, list, setting); }
        catch (Exception e) { failure = e; }
        if (failure is not null) yield return PatchErrors.Network(failure.Message, request.Url);
        yield return BundleDescript.RematchBundleList(list, setting);
    }

    /// <summary>Reads both lists out of their pack; a pack whose name leads out of its folder is left out.</summary>
    internal static void ReadCatalogue(byte[] file, BundleList list, Setting setting)
    {
        var pack = Pack.Read("bundledescript", file);
        try
        {
            if (pack.Load<TextAsset>("BundleList") is { } records) list.DeSerialize(records.Bytes);
            if (pack.Load<TextAsset>("BundleDescript") is { } catalogue) BundleDescript.Instance.DeSerialize(catalogue.Bytes);
        }
        finally { pack.Close(); }
        foreach (var record in list.records.Values.ToArray())
        {
            if (setting.FindBundlePath(record) is not null) continue;
            QelDebug.LogError($"The pack '{record.path}' would lie outside its folder and is left out.");
            list.Remove(record.id);
        }
    }

    public void SetLocalBundle()
    {
        if (localBundleList is not null) return;
        localBundleList = new();
        string file = setting.CombineBundleRootPath(LocalList);
        try
        {
            localBundleList.DeSerialize(file);
            foreach (var damaged in localBundleList.records.Values.Where(static own => !IsWhole(own)).ToArray())
                localBundleList.Remove(damaged.id);
        }
        catch (Exception e)
        {
            // Without it, all packs count as missing.
            QelDebug.LogError($"The list of packs on this device can't be read: {e.Message}");
            SafeFile.KeepAside(file);
            localBundleList = new();
        }
    }

    /// <summary>A file that was damaged on this device counts as missing.</summary>
    private static bool IsWhole(BundleList.Record record) =>
        setting.CombineBundlePath(record) is var path && File.Exists(path) && Checksum.Of(File.ReadAllBytes(path)) == record.crc;

    public float CalcTotalMegaBytesForUpdate(BundleList list)
    {
        if (list.records.Count > 0) return list.GetUpdateMarkRecords().Sum(static r => r.size);
        QelDebug.LogError(StringTable.GetData(eZorStringType.Login, NoListText));
        return 0;
    }

    /// <summary>The last packs of a new player wait for the first battle.</summary>
    public void CheckDynamicPatch(List<BundleList.Record> records) =>
        setting.IsDynamicBundlePatch =
            Logics.Tutorial.instance.GetStep(Shared.TutorialType.StartTutorial) < 2
            && records.Exists(static r => r.group == (int)eBundleGroup.StepThree);
}
