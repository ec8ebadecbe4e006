/*
 * Tests the ToastBundle way of patching against a local file server laid out like the download
 * service. The constructor moves the packs into the service's folder and writes a list of them,
 * then StartService starts the game and points it at the server. Run plays the patch in its order:
 * step zero, the question about the download, then the groups a test names. The requests the
 * server noted show what was fetched.
 */
using Host;
using Qel;
using Qel.Patch;
using QelNotify.Login;

namespace Client.Tests.Assets;

public class DownloadServiceTests : PatchWorld
{
    private const string Service = "kr_live_ormel_aos";

    private int prompts;

    public DownloadServiceTests()
    {
        // The service holds the packs under a folder of its own, with a list of all.
        string home = Directory.CreateDirectory(Path.Combine(Server.Folder, Service)).FullName, bundle = Path.Combine(home, "bundle");
        Directory.Move(Path.Combine(Server.Folder, "packs"), bundle);
        // Each line holds a pack's path within the service's folder, its length and its checksum.
        // The packs must have been moved by now, because the paths are taken from their new place.
        File.WriteAllLines(Path.Combine(home, "files.txt"), Directory.EnumerateFiles(bundle, "*.ab", SearchOption.AllDirectories).Select(f =>
            $"{Path.GetRelativePath(home, f)},{new FileInfo(f).Length},{Checksum.Of(File.ReadAllBytes(f))}"));
        StartService();
    }

    private string[] Fetched => [.. Server.Asked.Where(static a => a.EndsWith(".ab", StringComparison.Ordinal))];

    private void StartService()
    {
        Start(Setting.UseBundleType.ToastBundle);
        DownloadKit.Server = Server.Address;
        ServerConnectionInfo.instance!.farm_id = "qel-live_kor";
        // The question before the download is answered at once, and `prompts` counts how often it
        // was asked.
        StaticBundlePatch_Start.Regist(m =>
        {
            prompts++;
            ((StaticBundlePatch_Start)m).onFinish!();
        });
    }

    private void Run(params eBundleGroup[] groups)
    {
        bool over = false;
        CoroutineSystem.Play(All());
        // An alert ends the wait as well, because a run that fails need not get as far as `over`.
        PlayUntil(() => over || Alerts.Count > 0);

        System.Collections.IEnumerator All()
        {
            yield return PatchSystem.CoBundlePatch(eBundleGroup.StepZero);
            yield return PatchSystem.CheckBundleDownloadPopup(eBundleGroup.None);
            foreach (var group in groups) yield return PatchSystem.CoBundlePatch(group);
            over = true;
        }
    }

    [Fact]
    public void The_service_brings_the_catalogue_first_and_then_what_is_missing()
    {
        Run(eBundleGroup.StepOne, eBundleGroup.StepTwo);
        Assert.Empty(Alerts);
        // Step zero brings the catalogue before any other pack, and the whole run asks the player
        // once.
        Assert.Equal((1, Service + "/bundle/g0/bundledescript.ab"), (prompts, Fetched[0]));
        Assert.True(Fetched.Length > 30);
        Assert.NotNull(QelResources.At("test").LoadAsset("glint/battle/xspawn00").obj as SceneObject);

        // A second start finds the packs of the earlier steps on the disk, so only the one of step
        // three is fetched.
        StartService();
        Run(eBundleGroup.StepOne, eBundleGroup.StepTwo, eBundleGroup.StepThree);
        Assert.Equal([Service + "/bundle/g3/sound_bgm.ab"], Fetched);
    }

    [Fact]
    public void A_service_that_stays_away_ends_in_an_alert()
    {
        // Requests for the shaders are cut off while the others succeed, so the failure comes in
        // the middle of a group.
        Server.Troubles = static path => path.Contains("shaders", StringComparison.Ordinal) ? FileServer.Trouble.Cut : FileServer.Trouble.None;
        Run(eBundleGroup.StepOne);
        Assert.Contains("(-395)", Assert.Single(Alerts));
        // At least two requests show that it is tried again, and the upper bound that it gives up.
        // After the alert the download no longer counts as running.
        Assert.InRange(Fetched.Count(static f => f.Contains("shaders")), 2, 30);
        Assert.False(PatchSystem.Instance!.IsBundleDownloading());
    }
}
