/*
 * Loads single-object packs by path and hands the object to a callback. assetBundleLoad only
 * queues a request; CoServe, an endless task that Init starts, answers it from bundleTable_ or
 * starts CoLoad, which reads the file, stores an entry and calls back. loadingTable_ holds the
 * paths under way, so that requests for the same file wait for its entry. SceneBundleTerminate
 * drops the entries that are not marked to stay. Packs of scenes go a separate way, through
 * sceneBundle_.
 */
using System.Collections;
using Host;

/// <summary>Loads packs that hold a single object named like their file, by the path of the file and without the catalogue.</summary>
public class AssetBundleManager : QelScenelet
{
    private const int LongestLoad = 1000; // frames

    private readonly List<string> loadingTable_ = [];
    private readonly Queue<BundleLoadData> wwwLoadingQ_ = new();
    private Dictionary<string, AssetBundleInfo> bundleTable_ = [];
    private Pack? sceneBundle_;

    public int maxLoadCount_ = 40;

    /// <summary>
    /// Requests made before this call stay in the queue until the task runs.
    /// </summary>
    public void Init() => StartTask(CoServe());

    public void assetBundleLoad(string path, Action<object?>? loadComplate, eBundleLoadType type) =>
        wwwLoadingQ_.Enqueue(new(path, type, loadComplate));

    /// <summary>
    /// Checks both collections because a request leaves the queue before its file is loaded.
    /// </summary>
    public IEnumerator IsEmptyQ()
    {
        while (wwwLoadingQ_.Count > 0 || loadingTable_.Count > 0) yield return null;
    }

    public void SetDontDestroyEntry(string path)
    {
        // Only an entry that is already loaded can be marked; for another path nothing happens.
        if (bundleTable_.TryGetValue(path, out var entry)) entry.SetDontDestroy();
    }

    public void SetDonDestroyBgm(string audioName) =>
        SetDontDestroyEntry(
            GlobalVariable.PathForDocumentsFile() + GlobalVariable.bgmSoundPath_ + audioName + GlobalVariable.BundleExtension_
        );

    public void SceneBundleTerminate()
    {
        foreach (var entry in bundleTable_.Values) entry.Terminate();
        bundleTable_ = bundleTable_.Where(static e => e.Value.DontDestroy).ToDictionary();
    }

    public void CustomSceneBundleTerminate() => SceneBundleTerminate();

    /// <summary>Opens a pack of scenes, which stay available until <see cref="AssetBundleSceneUnLoad"/>.</summary>
    public IEnumerator AssetBundleSceneLoadToWWW(string path, Action? complete)
    {
        using var request = WebRequest.Get(GlobalVariable.filePrefix_ + path);
        while (!request.Poll()) yield return null;
        sceneBundle_ = Open(request, path);
        // Called even when the pack could not be opened; sceneBundle_ is null then.
        complete?.Invoke();
    }

    public void AssetBundleSceneUnLoad()
    {
        sceneBundle_?.Close(keepObjects: true);
        sceneBundle_ = null;
    }

    protected override void OnDestroyed()
    {
        foreach (var entry in bundleTable_.Values) entry.Terminate();
        bundleTable_.Clear();
        AssetBundleSceneUnLoad();
        GC.Collect();
        GC.WaitForPendingFinalizers();
    }

    private IEnumerator CoServe()
    {
        while (true)
        {
            while (wwwLoadingQ_.TryDequeue(out var wanted))
            {
                if (bundleTable_.TryGetValue(wanted.path_, out var entry))
                {
                    wanted.loadComplate_?.Invoke(entry.GetResource(wanted.type_));
                    continue;
                }
                // A request whose file is under way, or that comes while too many are, goes back
                // to the end of the queue. The break is needed: if only such requests were left,
                // the loop would take them out and put them back without ever reaching the yield.
                if (loadingTable_.Contains(wanted.path_) || loadingTable_.Count > maxLoadCount_)
                {
                    wwwLoadingQ_.Enqueue(wanted);
                    break;
                }
                StartTask(CoLoad(wanted));
            }
            yield return null;
        }
    }

    private IEnumerator CoLoad(BundleLoadData wanted)
    {
        loadingTable_.Add(wanted.path_);
        using var request = WebRequest.Get(GlobalVariable.filePrefix_ + wanted.path_);
        for (int waited = 0; !request.Poll(); waited++)
        {
            // The limit counts frames, not seconds: at 60 frames per second it is about 17
            // seconds. After the break Open returns null, and the load ends as a failed one.
            if (waited == LongestLoad)
            {
                QelDebug.LogError("loadTimeOut");
                break;
            }
            yield return null;
        }
        // The object outlives its file.
        var pack = Open(request, wanted.path_);
        object? loaded = null;
        try { loaded = pack?.Load(Path.GetFileNameWithoutExtension(wanted.path_), typeof(object)); }
        catch (Exception e) { QelDebug.LogError(e.Message); }
        pack?.Close(keepObjects: true);

        // A failed load is stored too, with a null object, so later requests for the path get null
        // at once and the file is not read again while the entry stays.
        var entry = bundleTable_[wanted.path_] = new(loaded);
        // The entry is stored and the path released before the callback, so a request made inside
        // it meets a finished load.
        loadingTable_.Remove(wanted.path_);
        wanted.loadComplate_?.Invoke(entry.GetResource(wanted.type_));
    }

    private static Pack? Open(WebRequest request, string path)
    {
        if (request.Error.Length > 0)
        {
            QelDebug.LogError(request.Error);
            return null;
        }
        // Not done and without an error means that CoLoad stopped waiting.
        if (!request.Done) return null;
        // Only InvalidDataException counts as a bad pack here; other exceptions go on to the
        // caller.
        try { return Pack.Read(path, request.Bytes); }
        catch (InvalidDataException e)
        {
            QelDebug.LogError(e.Message);
            return null;
        }
    }
}
