using System.Collections;
using Host;
using QelNotify.Login;

namespace Qel.Patch;

/// <summary>Brings tables, texts and bundles up to date.</summary>
[Pending("patches")]
public class PatchSystem : QelScenelet
{
    public readonly Setting setting = new();

    public static PatchSystem? Instance { get; private set; }

    protected override void OnCreated() => Instance = this;

    [Pending("patches")]
    public static void Setup() => Pending.Note();

    [Pending("patches")]
    public static IEnumerator CoScriptPatch()
    {
        Pending.Note();
        EndTablePatch.OnEndTablePatch(false);
        yield break;
    }

    [Pending("patches")]
    public static void ResetPatchSystem() => Pending.Note();
}
