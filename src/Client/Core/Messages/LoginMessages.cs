/*
 * Reports the steps of the start-up: authentication, the patching of tables and bundles, its
 * progress and the text shown for it. Steps that need no details are classes without values. The
 * Send methods of Patch_Progress, ScriptPatchStatus and StaticBundlePatch_Start belong to an
 * instance: they write into the message they are called on and broadcast that one, so the shared
 * message is reached through TempInstance. Where a class has an OnReset, it runs as soon as the
 * handlers are done.
 */
using QelMessenger;

namespace QelNotify.Login;

public class CompleteAuth : Messenger<CompleteAuth>;

public class CompleteReconnect : Messenger<CompleteReconnect>;

public class EndSplashProcess : Messenger<EndSplashProcess>;

/// <summary>The tables are patched; says whether texts and word filters must be read from files.</summary>
public class EndTablePatch : Messenger<EndTablePatch>
{
    /// <summary>
    /// Stays set after the broadcast, as there is no OnReset; each call of OnEndTablePatch writes
    /// it anew.
    /// </summary>
    public bool LoadFormFile;

    public static void OnEndTablePatch(bool loadFormFile)
    {
        TempInstance.LoadFormFile = loadFormFile;
        TempInstance.BroadCast();
    }
}

/// <summary>What the start-up is doing, in words.</summary>
public class NotifyProcessDescription : Messenger<NotifyProcessDescription>
{
    public string descript = "";

    /// <summary>
    /// Looks the text up under the Login type and sends it through the string overload.
    /// </summary>
    public static void Broad(int loginText) => Broad(StringTable.GetData(eZorStringType.Login, loginText));

    /// <summary>An empty text takes the line off the screen.</summary>
    public static void Broad(string description)
    {
        TempInstance.descript = description;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => descript = "";
}

public class Patch_Address : Messenger<Patch_Address>
{
    public string? title;
    public string? address;
    public int curVersion;
    public int newVersion;
}

/// <summary>Progress of a download; <see cref="tag"/> tells which of the forms was sent.</summary>
public partial class Patch_Progress : Messenger<Patch_Progress>
{
    public eProcess process;
    public int currentCount;
    public int totalCount;
    public int currentMByte;
    public int totalMByte;
    public float progress1;
    public float progress2;
    public int tag;
    public eBundleGroup group;

    /// <summary>Bundles, with counts and sizes.</summary>
    public void SendType1(eProcess proc, int curCnt, int totCnt, int curMB, int totMB, float prog1, float prog2, eBundleGroup gr)
    {
        // Progress of StepZero is dropped before anything is written, so no handler is called and
        // the message keeps its values.
        if (gr == eBundleGroup.StepZero) return;
        process = proc;
        currentCount = curCnt;
        totalCount = totCnt;
        currentMByte = curMB;
        totalMByte = totMB;
        progress1 = prog1;
        progress2 = prog2;
        tag = 1;
        group = gr;
        BroadCast();
    }

    /// <summary>Tables and texts.</summary>
    public void SendType2(eProcess proc, float prog) => SendOne(proc, prog, 2);

    /// <summary>
    /// Writes process, progress1 and tag only; counts, sizes, progress2 and group are no part of
    /// this form. SendType2(eProcess.processing, 0.5f) arrives with progress1 0.5 and tag 2.
    /// </summary>
    private void SendOne(eProcess proc, float prog, int form)
    {
        process = proc;
        progress1 = prog;
        tag = form;
        BroadCast();
    }

    /// <summary>
    /// Takes over each field declared here without broadcasting, so the values can be kept beyond
    /// the reset that ends a broadcast. A new field has to be added here and in OnReset.
    /// </summary>
    public void Copy(Patch_Progress source)
    {
        process = source.process;
        currentCount = source.currentCount;
        totalCount = source.totalCount;
        currentMByte = source.currentMByte;
        totalMByte = source.totalMByte;
        progress1 = source.progress1;
        progress2 = source.progress2;
        tag = source.tag;
        group = source.group;
    }

    protected override void OnReset()
    {
        process = eProcess.none;
        currentCount = totalCount = currentMByte = totalMByte = 0;
        progress1 = progress2 = 0;
        tag = 0;
        // Named outright because the zero value of the enum is StepZero, not None.
        group = eBundleGroup.None;
    }
}

public class ScriptPatchStatus : Messenger<ScriptPatchStatus>
{
    public eScriptPatchGroup group;
    public eScriptPatchStatus status;

    public void SendError(eScriptPatchGroup group) => Send(group, eScriptPatchStatus.Error);

    public void SendEnd(eScriptPatchGroup group) => Send(group, eScriptPatchStatus.Complete);

    private void Send(eScriptPatchGroup of, eScriptPatchStatus now)
    {
        group = of;
        status = now;
        BroadCast();
    }

    /// <summary>
    /// None has to be written, since the zero value of the enum is Error. The group is left as it
    /// was and counts only together with a status.
    /// </summary>
    protected override void OnReset() => status = eScriptPatchStatus.None;
}

/// <summary>The bundles that the game always needs are there.</summary>
public class StaticBundlePatch_End : Messenger<StaticBundlePatch_End>;

/// <summary>A download of that size needs the player's consent; <see cref="onFinish"/> goes on with it.</summary>
public class StaticBundlePatch_Start : Messenger<StaticBundlePatch_Start>
{
    public long downByte;
    /// <summary>
    /// Cleared when the broadcast ends, so a handler that waits for the player's answer must keep
    /// the delegate itself.
    /// </summary>
    public Action? onFinish;

    public void Send(long downByte, Action? callback)
    {
        this.downByte = downByte;
        onFinish = callback;
        BroadCast();
    }

    protected override void OnReset()
    {
        onFinish = null;
        downByte = 0;
    }
}
