using System.Collections;
using BundleSystem.Datas;
using Host;
using QelNotify.Login;

namespace Qel.Patch;

public partial class DravikBundlePatcher
{
    /// <summary>Fetches what is marked, once the player has agreed.</summary>
    public IEnumerator CoDownload(BundleList list)
    {
        var records = list.GetUpdateMarkRecords();
        if (records.Count == 0 || confirm != eConfirm.ok) yield break;
        var progress = new Progress(records, CalcTotalMegaBytesForUpdate(list));
        isDownloading = true;
        try
        {
            progress.Send(eProcess.begin, 0, 0);
            yield return null;
            for (int i = 0; i < records.Count; i++)
            {
                while (!QelRedirector.NetworkAvailable) yield return null;
                string url = $"{setting.BundleUrl}{setting.GetGroupPath((eBundleGroup)records[i].group)}/{records[i].path}";
                QelDebug.Log("Patch URL : " + url);
                using var request = WebRequest.Get(url);
                while (!request.Poll())
                {
                    progress.Send(eProcess.processing, i, request.Progress);
                    yield return null;
                }
                if (request.Error.Length > 0) yield return PatchErrors.Of(request);
                if (Checksum.Of(request.Bytes) != records[i].crc) yield return PatchErrors.Network("wrong checksum", url);
                if (Store(request, records[i]) is { } failure) yield return PatchErrors.Of(failure);
                progress.Send(eProcess.processing, i, 1);
                yield return null;
            }
        }
        finally { isDownloading = false; }
        progress.Send(eProcess.complete, records.Count - 1, 1);
        yield return null;
    }

    public static void SaveBundle(WebRequest request, string path) => SafeFile.Write(path, request.Bytes);

    private Exception? Store(WebRequest request, BundleList.Record record)
    {
        try
        {
            SaveBundle(request, setting.CombineBundlePath(record));
            record.update = false;
            SaveLocalBundle(record);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e; }
    }

    /// <summary>
    /// Writes which packs the device has, and in which state: a newer one of a group whose turn hasn't come is not there yet.
    /// </summary>
    private void SaveLocalBundle(BundleList.Record arrived)
    {
        var device = new BundleList();
        foreach (var record in updateBundleList!.records.Values)
        {
            var there = record == arrived ? arrived : localBundleList!.GetRecordByPath(record.path);
            var copy = record.Clone();
            copy.update = there is null;
            if (there is not null) copy.crc = there.crc;
            device.AddRecord(copy);
        }
        device.SerializeUnMarked(setting.CombineBundleRootPath(LocalList));
        foreach (var record in device.GetUpdateMarkRecords()) device.Remove(record.id);
        localBundleList = device;
    }

    /// <summary>Tells how far the whole is, in counts, megabytes and parts of one.</summary>
    private sealed class Progress(List<BundleList.Record> records, float total)
    {
        public void Send(eProcess process, int index, float part)
        {
            float done = part * records[index].size;
            for (int i = 0; i < index; i++) done += records[i].size;
            // Very small packs count by their number.
            float whole = process == eProcess.complete ? 1 : total > 0 ? done / total : (index + part) / records.Count;
            int count = process == eProcess.begin ? 0 : index + 1;
            var group = (eBundleGroup)records[process == eProcess.processing ? index : 0].group;
            Patch_Progress.TempInstance.SendType1(process, count, records.Count, (int)done, (int)total, part, whole, group);
        }
    }
}
