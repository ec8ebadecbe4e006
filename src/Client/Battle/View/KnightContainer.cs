using System.Collections;
using Host;
using Qel;

/// <summary>Keeps a few models alive under a hidden node, so that a hero who was shown a moment ago comes back at once.</summary>
public class KnightContainer : QelScenelet
{
    private const int NoSkin = -1;

    [Set] public int poolCount = 3;

    /// <summary>Serves the town, and everybody who asks for <see cref="Global"/>.</summary>
    [Set] public bool globalContainer;

    private KnightData[] knightDatas = [];
    private Transform? poolParent;

    public static KnightContainer? Global { get; private set; }

    static KnightContainer() => World.OnReset(static () => Global = null);

    protected override void OnCreated()
    {
        if (globalContainer && Global != null)
        {
            QelDebug.LogError("Knight Container Exist Global Instance");
            return;
        }
        if (globalContainer) Global = this;
        var pool = new SceneObject("Pool", SceneObject);
        pool.SetActive(false);
        poolParent = pool.Transform;
        knightDatas = new KnightData[poolCount];
        for (int i = 0; i < poolCount; i++) knightDatas[i] = new();
    }

    protected override void OnDestroyed()
    {
        Release();
        if (ReferenceEquals(Global, this)) Global = null;
    }

    /// <summary>The handle gets the model of a skin, or fails when none can be made or all places are taken.</summary>
    public void PopAsync(int skinIndex, QelAsync async, bool isLobby) =>
        PopAsyncSpineModel(skinIndex, UnitSkinTable.GetData(skinIndex).Model, async, isLobby);

    /// <summary>The handle gets the model of a skin from a template of that name: for one who looks different here than
    /// elsewhere.</summary>
    public void PopAsyncSpineModel(int skinIndex, string prefabName, QelAsync async, bool isLobby) =>
        CoroutineSystem.Play(this, CoPopAsync(skinIndex, prefabName, async, isLobby));

    private IEnumerator CoPopAsync(int skinIndex, string prefabName, QelAsync async, bool isLobby)
    {
        var data = AllocKnightData(skinIndex);
        yield return null;
        if (data is null)
        {
            QelDebug.LogError($"All {poolCount} models are in use.");
            async.Complete(null, false);
            yield break;
        }
        if (data.knight == null)
        {
            var making = QelAsync.Pop();
            yield return KnightObject.CoCreateKnightSpineModel(skinIndex, prefabName, poolParent, data.qelRes, making, isLobby);
            data.knight = making.obj as KnightObject;
            making.PushSelf();
            if (data.knight == null)
            {
                QelDebug.LogError("CoPopAsync id : " + skinIndex);
                data.Clean();
            }
        }
        async.Complete(data.knight, data.knight != null);
    }

    /// <summary>Takes a model back.</summary>
    public void Push(KnightObject? knight)
    {
        if (knight == null) return;
        Array.Find(knightDatas, data => data.knight == knight)?.Collect(poolParent!);
    }

    /// <summary>Takes all of them back.</summary>
    public void Collect()
    {
        foreach (var data in knightDatas) data.Collect(poolParent!);
    }

    public void Release()
    {
        foreach (var data in knightDatas) data.Clean();
    }

    /// <summary>Loads what the models of these heroes need, as far as there is room.</summary>
    public void ReserveHeroes(List<long> heroIds)
    {
        foreach (long id in heroIds)
            if (id > 0 && Qel.Logics.Hero.instance.GetHero(id) is { SkinTable: { } skin }) ReserveHeroe(skin.Index);
    }

    public void ReserveHeroe(int skinIndex)
    {
        if (AllocKnightData(skinIndex) is not { } data) return;
        if (data.knight == null)
        {
            string model = UnitSkinTable.GetData(skinIndex).Model;
            data.qelRes.LoadAssetAsync(ResourcesManager.GetCharacterResourcePath(model));
            data.qelRes.LoadAssetAsync(ResourcesManager.GetAnimatorControllerPath(model, isLobby: true));
        }
        data.Collect(poolParent!);
    }

    /// <summary>The place that holds the skin, or else the one that has waited longest; nothing while all are in use.</summary>
    private KnightData? AllocKnightData(int skinIndex)
    {
        float now = Clock.RealTime;
        KnightData? oldest = null;
        foreach (var data in knightDatas)
        {
            if (data.use) continue;
            if (data.id == skinIndex)
            {
                data.use = true;
                return data;
            }
            if (data.deadTime < (oldest?.deadTime ?? now)) oldest = data;
        }
        if (oldest is null) return null;
        oldest.Clean();
        (oldest.id, oldest.use) = (skinIndex, true);
        return oldest;
    }

    private sealed class KnightData
    {
        public int id = NoSkin;
        public bool use;
        public float deadTime;
        public KnightObject? knight;
        public readonly QelResources qelRes = new();

        public void Collect(Transform parent)
        {
            if (!use) return;
            if (knight != null) knight!.transform.SetParent(parent, keepWorldPlace: false);
            (deadTime, use) = (Clock.RealTime, false);
        }

        public void Clean()
        {
            (id, use, deadTime) = (NoSkin, false, 0);
            qelRes.Unload();
            if (knight == null) return;
            knight!.Release();
            Destroy(knight.SceneObject);
            knight = null;
        }
    }
}
