/*
 * Gets a patcher for each check and returns its routine; Instance must be set before.
 */
using System.Collections;

namespace Qel.Patch;

public partial class PatchSystem
{
    public static IEnumerator CheckBuildStatus() => Instance!.CreateBundlePatcher().CheckBuildStatus();
    public static IEnumerator CheckVoiceDownloadPopup() => Instance!.CreateBundlePatcher().CheckVoiceDownload();
}
