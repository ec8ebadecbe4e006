using System.Collections;

namespace Qel.Patch;

public interface IPatcher
{
    /// <summary>Back to the beginning, for the next log-in.</summary>
    void OnResetPatcher();
    void OnDestroyPatchSystem();
}

/// <summary>Brings the design tables and the texts up to date.</summary>
public interface IScriptPatcher : IPatcher
{
    IEnumerator CoStartPatch();
}

/// <summary>Brings the packs up to date, one download group after the other.</summary>
public interface IBundlePatcher : IPatcher
{
    bool IsDownloading { get; }

    /// <summary>Measures what is missing and waits until the player agrees to fetch it.</summary>
    IEnumerator CheckDownload(eBundleGroup group);
    IEnumerator CheckBuildStatus();

    /// <summary>Offers the voices.</summary>
    IEnumerator CheckVoiceDownload();
    IEnumerator CoStartPatch(eBundleGroup group);
}

/// <summary>The player's answer.</summary>
public enum eConfirm { none, ok, cancel }

/// <summary>What one group of tables or texts has to fetch.</summary>
public class PatchInfo
{
    public List<string> filePath_ = [];
    public int curVersion_;
    public int newVersion_;
}
