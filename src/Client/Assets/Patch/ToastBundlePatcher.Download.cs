/*
 * Downloads one group of packs through the shared kit and reports the progress as Patch_Progress
 * messages. CoStartPatch chooses the service for StepZero, or measures what is missing for other
 * groups, and then lets CoDownload run until the kit's callback completes a pooled QelResult. A
 * lost network leads to a wait and a new round, other failures to SetError. After StepZero or None
 * the catalogue is read, which moves the root folder of the packs into the service's folder.
 */
using System.Collections;
using BundleSystem.Datas;
using Host;
using QelNotify.Login;

namespace Qel.Patch;

public partial class ToastBundlePatcher
{
    private const int DownloadFailedText = 3009, RestartText = 3011, QuitText = 3012;

    public IEnumerator CoStartPatch(eBundleGroup group)
    {
        // Made once for all rounds, so the seconds waited add up over the retries and the loop
        // can't go on for ever.
        for (var network = new NetworkWait(); ;)
        {
            downloadByte = 0;
            // serviceName is empty until this has run, so StepZero has to come before any group
            // that is measured or downloaded.
            if (group == eBundleGroup.StepZero) ChooseService();
            else
            {
                yield return CheckDownloadByte(Folder(group));
                // Nothing is missing, so the group ends here without a begin or complete message.
                if (downloadByte < 1) yield break;
            }
            var downResult = QelResult.Pop();
            try
            {
                isDownloading = true;
                yield return CoDownload(group, downResult);
                if (IsNetworkLoss(downResult.errorCode))
                {
                    yield return WaitForNetwork(network);
                    // The finally block runs on continue too: the result is back in the pool
                    // before the next round takes one.
                    if (!network.IsOver) continue;
                }
                // Codes from -10 upwards pass as success: -10 goes on, -11 shows an error.
                if (downResult.errorCode < Harmless) yield return SetError(downResult);
            }
            finally
            {
                isDownloading = false;
                downResult.PushSelf();
            }
            if (group is eBundleGroup.StepZero or eBundleGroup.None) yield return CoLoadCatalogue();
            Send(eProcess.complete, group, kit.TotalCount, kit.TotalBytes, 1);
            Flag.Off(eFlag.download_progress_on);
            yield break;
        }
    }

    private void ChooseService()
    {
        kit.Stop();
        var server = ServerConnectionInfo.instance;
        string farm = server == null ? "" : server.farm_id;
        // Without a match Array.Find returns the default tuple, whose Service is null. An unknown
        // farm and a missing server, which gives "", therefore both end at the first row of the
        // table.
        serviceName = Array.Find(serviceNameDic, row => row.Farm == farm).Service;
        if (serviceName is null)
        {
            QelDebug.LogError("Can't Find ToastBundle ServiceName ... " + farm);
            serviceName = serviceNameDic[0].Service;
        }
        QelDebug.Log(serviceName);
    }

    private IEnumerator CoDownload(eBundleGroup group, QelResult downResult)
    {
        if (EventOf(group) is { } name) Logics.PlayLog.Event(name);
        kit.Start(AppKey, serviceName, Folders.Persistent, new(Threads, [Folder(group)]), result => OnDownloadComplete(downResult, result));
        yield return null;
        Send(eProcess.begin, group, 0, 0, 0);
        while (!downResult.complete)
        {
            // Opens the progress window once the total size is known. Clearing the setting keeps
            // it from opening again in each later frame.
            if (group == eBundleGroup.StepThree && setting.IsDynamicBundlePatch && kit.TotalBytes > 0)
            {
                QelDebug.Log("Open PatchProgress Called");
                Flag.On(eFlag.download_progress_on);
                UIManager.OpenUI(eUIType.common_PatchProgress);
                setting.IsDynamicBundlePatch = false;
            }
            Send(eProcess.processing, group, kit.CompletedCount, kit.DownloadedBytes, kit.Percentage * 0.01f);
            yield return null;
        }
    }

    private static void OnDownloadComplete(QelResult downResult, DownloadResult result)
    {
        // NoDifference means that the folder is up to date already, so it completes without an
        // error code.
        if (result.Code is DownloadKit.Success or DownloadKit.NoDifference)
        {
            downResult.Complete();
            return;
        }
        // A changed list isn't logged, but its code is still handed on and judged by CoStartPatch
        // like the others.
        if (result.Code != DownloadKit.ListChanged) QelDebug.LogError($"Fail to download [{result}]");
        downResult.Complete(result.Code, result.Message);
    }

    /// <summary>
    /// Sizes are sent in whole units of megaByte, rounded down: 2,500,000 bytes are sent as 2, and
    /// anything below 1,024,000 as 0.
    /// </summary>
    private void Send(eProcess process, eBundleGroup group, int count, long bytes, float whole) =>
        Patch_Progress.TempInstance.SendType1(
            process,
            count,
            kit.TotalCount,
            (int)(bytes / megaByte),
            (int)(kit.TotalBytes / megaByte),
            process == eProcess.complete ? 1 : 0,
            whole,
            group
        );

    /// <summary>Reads the catalogue out of the service's folder, and from then on all packs lie there.</summary>
    private IEnumerator CoLoadCatalogue()
    {
        string root = Path.Combine(Folders.Persistent, serviceName, "bundle"), file = Path.Combine(root, setting.bundleDescript);
        if (!File.Exists(file))
        {
            var error = QelError.Pop();
            error.Error(
                -1002,
                $"{Text(DownloadFailedText)}\n{Text(RestartText)}\n",
                "Donwnload Error : Can't Find BundleDescript.ab",
                Utill.Restart
            );
            yield return error;
        }
        // The root changes before the catalogue is read, so paths that the setting builds from
        // here on lead into the service's folder.
        setting.ChangeBundleRootPath(root);
        var list = new BundleList();
        // The exception is kept because an iterator can't yield from a catch block.
        Exception? failure = null;
        try { DravikBundlePatcher.ReadCatalogue(File.ReadAllBytes(file), list, setting); }
        catch (Exception e) { failure = e; }
        if (failure is not null) yield return PatchErrors.Of(failure);
        yield return BundleDescript.RematchBundleList(list, setting);
    }

    /// <summary>Some failures may pass with a new start; after the others the game can only end.</summary>
    public static QelError SetError(QelResult result)
    {
        int code = result.errorCode;
        bool restarts = code is -193 or -195 or -196 or -197 or -294 or -296 or -297 or -298 or -299;
        var error = QelError.Pop();
        // The doubled braces leave a literal {0} in the message, a placeholder that isn't filled
        // here.
        error.Error(
            code,
            $"{Text(code == DownloadKit.NoSpace ? LoginTexts.NoSpace : DownloadFailedText)} ({{0}})\n{Text(restarts ? RestartText : QuitText)}",
            result.errorMessage,
            restarts ? Utill.Restart : Utill.Exit
        );
        return error;
    }

    /// <summary>
    /// Null means that no event is logged, as for StepZero; the three voice languages share one
    /// name.
    /// </summary>
    private static string? EventOf(eBundleGroup group) => group switch
    {
        eBundleGroup.StepOne => "Resource_download_stap1",
        eBundleGroup.StepTwo => "Resource_download_stap2",
        eBundleGroup.StepThree => "Resource_download_stap3",
        eBundleGroup.Voice_Kor or eBundleGroup.Voice_Eng or eBundleGroup.Voice_Jpn => "Voice_download",
        _ => null,
    };

    private static string Text(int index) => StringTable.GetData(eZorStringType.Login, index);
}
