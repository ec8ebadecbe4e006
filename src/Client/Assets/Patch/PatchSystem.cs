using System.Collections;
using Host;
using QelNotify;

namespace Qel.Patch;

/// <summary>Brings tables, texts and packs up to date before the lobby opens.</summary>
public partial class PatchSystem : QelScenelet
{
    // One for the whole run, whatever front is there.
    private static IBundlePatcher? bundlePatcher;

    public readonly Setting setting = new();
    private IScriptPatcher? scriptPatcher;

    static PatchSystem() => World.OnReset(static () => bundlePatcher = null);

    public static PatchSystem? Instance { get; private set; }

    protected override void OnCreated()
    {
        Instance = this;
        SetTextureType();
    }

    protected override void OnDestroyed()
    {
        bundlePatcher?.OnDestroyPatchSystem();
        scriptPatcher?.OnDestroyPatchSystem();
    }

    public static void Setup()
    {
        Instance!.setting.Setup();
        Instance.CreateBundlePatcher();
    }

    public IBundlePatcher CreateBundlePatcher() =>
        bundlePatcher ??= setting.useBundleType == Setting.UseBundleType.ToastBundle ? new ToastBundlePatcher() : new DravikBundlePatcher();

    public IScriptPatcher CreateScriptPatcher() => scriptPatcher ??= new ScriptTablePatcher();

    public static IEnumerator CoScriptPatch()
    {
        QelDebug.Log("<color=lime>Call Script Patch</color>");
        UIBlocking.On(true);
        // The alert must be reached even if the patch fails.
        try { yield return Instance!.CreateScriptPatcher().CoStartPatch(); }
        finally { UIBlocking.Off(); }
        QelDebug.Log("<color=lime>Script Patch Finish</color>");
    }

    public static IEnumerator CheckBundleDownloadPopup(eBundleGroup group) => Instance!.CreateBundlePatcher().CheckDownload(group);

    public static IEnumerator CoBundlePatch(eBundleGroup group)
    {
        QelDebug.Log("<color=lime>Call Bundle Patch : </color>" + group);
        yield return Instance!.CreateBundlePatcher().CoStartPatch(group);
        if (group == eBundleGroup.StepThree)
        {
            VideoSkippable.TempInstance.isSkippable = true;
            VideoSkippable.TempInstance.BroadCast();
        }
        QelDebug.Log("<color=lime>Bundle Patch Finish : </color>" + group);
    }

    /// <summary>Every pack at once, with what loads them, for a world in which nobody logs in.</summary>
    public static IEnumerator CoPrepareAllBundles()
    {
        Thread.ThreadSystem.Instance!.Play();
        Pool.BufferExecutor.Allocate();
        Setup();
        yield return CoBundlePatch(eBundleGroup.StepZero);
        yield return CheckBundleDownloadPopup(eBundleGroup.None);
        foreach (var group in (eBundleGroup[])[eBundleGroup.StepOne, eBundleGroup.StepTwo, eBundleGroup.StepThree])
            yield return CoBundlePatch(group);
    }

    public bool IsBundleDownloading() => Setting.IsUseBundle && bundlePatcher is { IsDownloading: true };

    public static void ResetPatchSystem()
    {
        if (Instance != null) Instance.scriptPatcher?.OnResetPatcher();
        bundlePatcher?.OnResetPatcher();
    }

    private void SetTextureType()
    {
        if (Hardware.TextureFormats.Contains(TextureFormat.Astc4x4)) setting.TextureType = Setting.eTextureType.ASTC;
        else if (Hardware.TextureFormats.Contains(TextureFormat.Etc2Rgba8)) setting.TextureType = Setting.eTextureType.ETC2;
        QelDebug.Log("Bundle Texture Type : " + setting.TextureType);
    }
}
