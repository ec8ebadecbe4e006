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
        GameFiles.CopyTo(served);
        Server = new(served);
        WebRequest.Patience = TimeSpan.FromSeconds(20);
        Start();
    }

    internal FileServer Server { get; }

    /// <summary>What the alerts said.</summary>
    protected List<string> Alerts { get; } = [];

    protected static Setting Setting => PatchSystem.Instance!.setting;

    /// <summary>Makes the server's packs anew after a change in a copy of the game's content.</summary>
    protected void Change(string file, string added)
    {
        string content = Path.Combine(served, "content");
        if (!Directory.Exists(content)) Journeys.SharedFiles.Copy(Path.Combine(AppContext.BaseDirectory, "content"), content);
        File.AppendAllText(Path.Combine(content, file), added);
        GamePacks.Update(Path.Combine(served, "packs"), new PatchFiles(Path.Combine(served, "patch")), content);
    }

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
        QelResourcesLoader.Setup(lasting);
        lasting.AddComponent<PatchSystem>().setting.useBundleType = bundles;
        PatchSystem.Setup();
        Setting.BundleUrl = Server.Address + "/packs/";
        Setting.AsksBeforeDownload = false;
        OpenMessageBox.Regist(OnAlert);
    }

    /// <summary>Runs the whole patch of a log-in, until it is over or has failed. True when it went well.</summary>
    protected bool Patch(bool packs = true)
    {
        bool over = false;
        CoroutineSystem.Play(All());
        PlayUntil(() => over || Alerts.Count > 0);
        return over;

        IEnumerator All()
        {
            yield return PatchSystem.CoScriptPatch();
            if (packs) yield return PatchPacks();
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
