using System.Collections;
using System.Numerics;
using BundleSystem;
using Host;
using Qel;
using Rendering;

/// <summary>A hero, spirit or costume as it stands outside battle: breathes, looks around and answers a touch.</summary>
public partial class KnightObject : ZORObject, IClipEventReceiver
{
    public long heroId;
    public long spiritId;
    public ModelData? modelData;

    private Animator? body;

    public Qel.Objects.Hero? Hero { get; private set; }
    public Qel.Objects.Spirit? Spirit { get; private set; }

    /// <summary>The unit of the bound hero; -1 for a costume alone.</summary>
    public int HeroUnit { get; private set; } = -1;

    /// <summary>The handle gets the model of a skin, with its movements; nothing is left behind when it can't be made.</summary>
    public static IEnumerator CoCreateKnight(int skinIndex, Transform? parent, QelResources resources, QelAsync async, bool isLobby) =>
        CoCreateKnightSpineModel(skinIndex, UnitSkinTable.GetData(skinIndex).Model, parent, resources, async, isLobby);

    /// <summary>Makes the model of a skin from a template of that name: for one who looks different here than elsewhere.</summary>
    public static IEnumerator CoCreateKnightSpineModel(
        int skinIndex,
        string prefabName,
        Transform? parent,
        QelResources resources,
        QelAsync async,
        bool isLobby
    )
    {
        var skin = UnitSkinTable.GetData(skinIndex);
        var made = new SceneObject(skinIndex.ToString());
        made.Transform.SetParent(parent, keepWorldPlace: false);
        var knight = made.AddComponent<KnightObject>();
        knight.Enabled = false;

        var template = QelAsync.Pop();
        resources.CreateAsync(made.Transform, ResourcesManager.GetCharacterResourcePath(prefabName), template);
        var moves = QelAsync.Pop();
        resources.LoadAssetAsync(ResourcesManager.GetAnimatorControllerPath(prefabName, isLobby), moves);
        while (!template.isDone || !moves.isDone) yield return null;
        var controller = (moves.obj as Asset)?.obj as AnimatorController;
        template.PushSelf();
        moves.PushSelf();

        if (made.GetComponentInChildren<ModelData>(includeInactive: true) is not { ChildModel: { } child })
        {
            QelDebug.LogError($"KnightObject.CoCreateKnight() - ModelData is null (SkinIndex: <color=orange>{skinIndex}</color>)");
            Destroy(made);
            async.Complete(null, false);
            yield break;
        }
        child.GetOrAddComponent<Animator>().Controller = controller;
        knight.Enabled = true;
        knight.OnCreateObject(skin);
        async.Complete(knight);
    }

    public void SetHero(Qel.Objects.Hero hero)
    {
        Forget();
        (Hero, heroId, HeroUnit) = (hero, hero.HeroId, hero.HeroUnit);
        if (Bind(eLayer.Hero)) RenderManager.ApplyFillLight(modelData!);
    }

    public void SetHero(UnitTable unit)
    {
        Forget();
        HeroUnit = unit.Index;
        Bind(eLayer.Hero);
    }

    public void SetHero(UnitSkinTable skin)
    {
        Forget();
        Bind(eLayer.Hero);
    }

    public void SetSpirit(Qel.Objects.Spirit spirit)
    {
        Forget();
        (Spirit, spiritId) = (spirit, spirit.SpiritId);
        if (Bind(eLayer.Spirit)) RenderManager.ApplyFillLight(modelData!);
    }

    /// <summary>A model that is shown again may have been somebody else.</summary>
    private void Forget() => (Hero, heroId, HeroUnit, Spirit, spiritId) = (null, 0, -1, null, 0);

    /// <summary>For a model that stands for no hero.</summary>
    public void SetModel(int skinIndex, eLayer layer)
    {
        Forget();
        if (SkinTable?.Index != skinIndex) OnCreateObject(UnitSkinTable.GetData(skinIndex));
        Bind(layer);
    }

    /// <summary>Puts the model below a node.</summary>
    public void Spawn(Transform parent, Quaternion rotation)
    {
        transform.SetParent(parent, keepWorldPlace: false);
        Spawn(parent.Position, rotation);
    }

    public void Spawn(Vector3 position, Quaternion rotation)
    {
        OnSpawnObject(position, rotation);
        transform.LocalRotation = rotation;
    }

    public override void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        base.OnSpawnObject(position, rotation);
        if (modelData == null) return;
        PlayAnim(modelData!.detailSpawnAni_);
        if (modelData.GetComponent<ModelEffect>() is { } own) own.ShowLobbyEffects();
    }

    public void ReleaseEffects()
    {
        if (modelData != null) modelData!.ReleaseEffects(0);
    }

    /// <summary>Outside battle a movement strikes nobody and moves nobody from his place.</summary>
    public void OnClipEvent(ClipEvent evt)
    {
        if (evt.effectType_ is not (eEffectType.KnockbackPoint or eEffectType.OutlineStart)) modelData!.OnClipEvent(evt);
    }

    public override void Release()
    {
        ReleaseEffects();
        gameObject.SetActive(false);
        base.Release();
    }

    private bool Bind(eLayer layer)
    {
        modelData = this.GetComponentInChildren<ModelData>(includeInactive: true);
        if (modelData == null) return false;
        modelData!.BuildMeshRenderer();
        body = modelData.ChildModel!.GetOrAddComponent<Animator>();
        this.SetLayerRecursively((int)layer);
        return true;
    }
}
