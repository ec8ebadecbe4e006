/*
 * Measures what the device lacks, asks the player about it and holds the state that the download
 * uses. CheckDownloadByte runs a check of the kit and leaves the size in downloadByte, which
 * CheckDownload and CheckVoiceDownload read after each call. Both then open a window and wait,
 * frame by frame, until its callback sets confirm. A single kit serves checks and downloads alike,
 * so they have to run one after the other.
 */
using System.Collections;
using BundleSystem.Datas;
using Host;
using QelNotify.Login;

namespace Qel.Patch;

/// <summary>Leaves the transfer of the packs to a download service, which keeps a folder of this device like one of its own.</summary>
public partial class ToastBundlePatcher : IBundlePatcher
{
    /// <summary>
    /// The divisor for every size shown, 1000 times 1024 bytes.
    /// </summary>
    private const int megaByte = 1_024_000;
    /// <summary>
    /// Result codes below Harmless are treated as failures. LongestNetworkWait counts rounds of one
    /// second.
    /// </summary>
    private const int Threads = 5, Harmless = -10, LongestNetworkWait = 20;

    /// <summary>
    /// ChooseService looks up the farm here and falls back to the first row, so the order matters.
    /// </summary>
    private static readonly (string Farm, string Service)[] serviceNameDic =
    [
        ("qel-dev_tw", "tw_test_ormel_aos"),
        ("qel-stage_tw", "tw_test_ormel_aos"),
        ("qel-review_tw", "tw_test_ormel_aos"),
        ("qel-live_tw", "tw_live_ormel_aos"),
        ("qel-dev_kor", "kr_test_ormel_aos"),
        ("qel-stage_kor", "kr_test_ormel_aos"),
        ("qel-release_kor", "kr_test_ormel_aos"),
        ("qel-live_kor", "kr_live_ormel_aos"),
        ("qel-dev_jp", "jp_test_ormel_aos"),
        ("qel-release_jp", "jp_test_ormel_aos"),
        ("qel-live_jp", "jp_live_ormel_aos"),
    ];

    private readonly DownloadKit kit = new();
    private string serviceName = "";
    /// <summary>
    /// Each successful check overwrites this, so a caller that needs two sizes must copy the first.
    /// </summary>
    private long downloadByte;
    /// <summary>
    /// Set by the windows' callbacks and polled by the coroutines; ok means answered, even if the
    /// player cancelled the voice window.
    /// </summary>
    private eConfirm confirm;
    private bool isDownloading;

    /// <summary>
    /// Reads PatchSystem.Instance, which must therefore exist, with its setting, before a patcher
    /// is made.
    /// </summary>
    public ToastBundlePatcher() => setting.IsDynamicBundlePatch = false;

    /// <summary>The operator's key for the service.</summary>
    public static string AppKey { get; set; } = "";

    public bool IsDownloading => isDownloading;

    // The front may be another one than when the patcher was made.
    private static Setting setting => PatchSystem.Instance!.setting;

    public void OnResetPatcher()
    {
        setting.IsDynamicBundlePatch = false;
        confirm = eConfirm.none;
    }

    public void OnDestroyPatchSystem() { }

    public IEnumerator CheckBuildStatus() { yield return null; }

    public IEnumerator CheckDownload(eBundleGroup group)
    {
        if (group != eBundleGroup.None) yield break;
        yield return CheckDownloadByte(Folder(eBundleGroup.StepOne), Folder(eBundleGroup.StepTwo));
        long baseDownloadByte = downloadByte;
        yield return CheckDownloadByte(Folder(eBundleGroup.StepThree));
        long total = baseDownloadByte + downloadByte;
        if (total <= 0) yield break;

        QelDebug.Log("baseDownloadByte : " + total);
        // The last step is put off only if some of it is missing and the start tutorial is below
        // step 2. CoDownload later reads this flag to open the progress window.
        setting.IsDynamicBundlePatch = downloadByte >= 1 && Logics.Tutorial.instance.GetStep(Shared.TutorialType.StartTutorial) < 2;
        // The wait below needs confirm to be none beforehand, which OnResetPatcher sees to.
        StaticBundlePatch_Start.TempInstance.Send(total / megaByte, () => confirm = eConfirm.ok);
        while (confirm == eConfirm.none) yield return null;
    }

    public IEnumerator CheckVoiceDownload()
    {
        if (VoicePopup.IsSelected) yield break;
        confirm = eConfirm.none;
        var sizes = new List<long>();
        // The order is fixed, because the sizes are passed on by index as Korean, English and
        // Japanese.
        foreach (var group in (eBundleGroup[])[eBundleGroup.Voice_Kor, eBundleGroup.Voice_Eng, eBundleGroup.Voice_Jpn])
        {
            // English isn't measured when the resources are Japanese; without this reset it would
            // show the Korean size.
            downloadByte = 0;
            if (group != eBundleGroup.Voice_Eng || ResourceUtil.LocalizeType != eResourceLocalizeType.jpn)
                yield return CheckDownloadByte(Folder(group));
            sizes.Add(downloadByte);
        }
        CheckVoicePopup(sizes[0], sizes[1], sizes[2]);
        while (confirm == eConfirm.none) yield return null;
    }

    /// <summary>
    /// Divides as float, so fractions survive: 1,536,000 bytes show as 1.5.
    /// </summary>
    public void CheckVoicePopup(long kor, long eng, long jpn) =>
        VoicePopup.Open(
            (float)kor / megaByte,
            (float)eng / megaByte,
            (float)jpn / megaByte,
            LoginTexts.Ok,
            LoginTexts.Cancel,
            () => confirm = eConfirm.ok
        );

    /// <summary>Measures what the device lacks of some folders.</summary>
    public IEnumerator CheckDownloadByte(params string[] folders)
    {
        for (var network = new NetworkWait(); ;)
        {
            var checkResult = QelResult.Pop();
            kit.Check(AppKey, serviceName, Folders.Persistent, new(Threads, folders), result => OnCheckComplete(checkResult, result));
            while (!checkResult.complete) yield return null;
            if (IsNetworkLoss(checkResult.errorCode))
            {
                yield return WaitForNetwork(network);
                if (!network.IsOver)
                {
                    // Returned before the next round takes a new result. Once the wait is over,
                    // the code runs on to the failure check below instead.
                    checkResult.PushSelf();
                    continue;
                }
            }
            if (checkResult.errorCode < Harmless) yield return SetError(checkResult);
            checkResult.PushSelf();
            // The callback has already copied the size, so the kit can be stopped for its next
            // use.
            kit.Stop();
            yield break;
        }
    }

    private void OnCheckComplete(QelResult checkResult, DownloadResult result)
    {
        switch (result.Code)
        {
            case DownloadKit.Success or DownloadKit.Cancelled or DownloadKit.AlreadyRunning:
                downloadByte = kit.TotalBytes;
                checkResult.Complete();
                break;
            case DownloadKit.NoDifference:
                downloadByte = 0;
                checkResult.Complete();
                break;
            // downloadByte keeps its earlier value here; CheckDownloadByte decides by the code
            // what follows.
            default:
                QelDebug.LogError($"Fail to check [{result}]");
                checkResult.Complete(result.Code, result.Message);
                break;
        }
    }

    /// <summary>
    /// A group without a path of its own, such as None, gives just "/bundle/".
    /// </summary>
    private string Folder(eBundleGroup group) => "/bundle/" + setting.GetGroupPath(group);

    private static bool IsNetworkLoss(int code) => code is DownloadKit.ServiceFailed or DownloadKit.ConnectionFailed;

    /// <summary>How long one task has waited for the service to come back.</summary>
    private sealed class NetworkWait
    {
        public int Waited;
        public bool IsOver => Waited >= LongestNetworkWait;
    }

    // The service is asked at most once a second, and not for ever, even if the network is there.
    private IEnumerator WaitForNetwork(NetworkWait wait)
    {
        // At least one second passes even if the network is there. Waited carries over between
        // calls: after 5 rounds in one outage, 15 are left for the next.
        kit.Stop();
        do
        {
            yield return new WaitRealSeconds(1);
            wait.Waited++;
        } while (!QelRedirector.NetworkAvailable && !wait.IsOver);
    }
}
