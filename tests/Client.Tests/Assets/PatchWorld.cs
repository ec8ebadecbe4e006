using System.Collections;
using BundleSystem.Datas;
using Host;
using Packs;
using Qel;
using Qel.Patch;
using Qel.Tables;
using Qel.Thread;
using QelMessenger;
using QelNotify;

namespace Client.Tests.Assets;

/// <summary>A client that has only its patchers, and a patch server for them.</summary>
public abstract class PatchWorld : ClientWorld
{
    private readonly string served = Directory.CreateTempSubdirectory("client-test-server-").FullName;

    protected PatchWorld()
    {
        foreach (string file in Directory.EnumerateFiles(Source, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(Content, Path.GetRelativePath(Source, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        MakePacks();
        Server = new(served);
        WebRequest.Patience = TimeSpan.FromSeconds(20);
        Start();
    }

    internal FileServer Server { get; }

    /// <summary>What the alerts said.</summary>
    protected List<string> Alerts { get; } = [];

    protected static Setting Setting => PatchSystem.Instance!.setting;

    /// <summary>A copy of the game's content that the test may change.</summary>
    protected string Content => Path.Combine(served, "content");

    private static string Source => Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>After a change of the content.</summary>
    protected void MakePacks() => GamePacks.Update(Path.Combine(served, "packs"), new PatchFiles(Path.Combine(served, "patch")), Content);

    /// <summary>The program is started; what it was doing before is lost.</summary>
    protected void Start(Setting.UseBundleType bundles = Setting.UseBundleType.PatchBundle)
    {
        Restart();
        Alerts.Clear();
        Server.Asked.Clear();
        GameStart.Define();
        var lasting = new SceneObject("lasting");
        lasting.AddComponent<CoroutineSystem>();
        lasting.AddComponent<QelLogic>();
        lasting.AddComponent<ThreadSystem>().Play();
        lasting.AddComponent<ServerConnectionInfo>().PatchServerPath = Server.Address + "/patch";
        QelResourcesLoader.Setup(lasting, 10);
        lasting.AddComponent<PatchSystem>().setting.useBundleType = bundles;
        PatchSystem.Setup();
        Setting.BundleUrl = Server.Address + "/packs/";
        OpenMessageBox.Regist(OnAlert);
    }

    /// <summary>Runs the whole patch of a log-in, until it is over or has failed. True when it went well.</summary>
    protected bool Patch()
    {
        bool over = false;
        CoroutineSystem.Play(All());
        PlayUntil(() => over || Alerts.Count > 0);
        return over;

        IEnumerator All()
        {
            yield return PatchSystem.CoScriptPatch();
            yield return PatchPacks();
            over = true;
        }
    }

    protected static IEnumerator PatchPacks()
    {
        yield return PatchSystem.CheckBundleDownloadPopup(eBundleGroup.None);
        foreach (var group in (eBundleGroup[])[eBundleGroup.StepOne, eBundleGroup.StepTwo, eBundleGroup.StepThree]) yield return PatchSystem.CoBundlePatch(group);
    }

    /// <summary>Every pack of the server's list lies on the device, whole.</summary>
    protected void CheckPacks()
    {
        var list = new BundleList();
        list.DeSerialize(Pack.Open(Path.Combine(served, "packs", "g0", "bundledescript.ab")).Load<TextAsset>("BundleList")!.Bytes);
        Assert.NotEmpty(list.records);
        Assert.All(list.records.Values, static r => Assert.Equal(r.crc, Checksum.Of(File.ReadAllBytes(Setting.CombineBundlePath(r)))));
    }

    private void OnAlert(IMessenger message) => Alerts.Add(((OpenMessageBox)message).message);

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        Directory.Delete(served, recursive: true);
        GC.SuppressFinalize(this);
    }
}
