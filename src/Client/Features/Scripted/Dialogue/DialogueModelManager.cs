using System.Collections;
using System.Numerics;
using Host;
using Qel;

/// <summary>The models of one dialogue, on a stage of their own that only its camera sees.</summary>
public sealed class DialogueModelManager : Component
{
    private static readonly Vector3 farBelow = new(0, -500, 0), eyeAt = new(0, 0.7f, -6.2f);

    private readonly Dictionary<int, KnightObject> unitList_ = [];
    private readonly HashSet<int> cast_ = [];
    private int creating;

    public Camera Eye { get; private set; } = null!;

    public KnightObject? GetUnit(int skin) => unitList_.GetValueOrDefault(skin);

    /// <summary>True while the model is still being made, too.</summary>
    public bool Expects(int skin) => cast_.Contains(skin);

    public void CreateUnit(int skin)
    {
        if (UnitSkinTable.table_.FindData(skin) != null && cast_.Add(skin)) StartTask(Create(skin));
    }

    /// <param name="scale">Below 0 it stays as it is.</param>
    public IEnumerator ShowUnit(int skin, Vector3 position, Quaternion rotation, float scale)
    {
        while (creating > 0) yield return null;
        if (GetUnit(skin) is not { } model) yield break;
        model.gameObject.SetActive(true);
        model.Spawn(Transform, rotation);
        model.transform.LocalPosition = position;
        if (scale >= 0) model.transform.LocalScale = new(scale);
        Rendering.RenderManager.RemoveActorShadow(model.modelData);
        Rendering.DirectionUpdater.Introduce(model.modelData);
    }

    public void HideUnit(int skin)
    {
        if (GetUnit(skin) is { } model) model.gameObject.SetActive(false);
    }

    public IEnumerator MoveUnit(int skin, Vector3 position, Quaternion rotation, float time)
    {
        if (GetUnit(skin) is not { transform: var place }) yield break;
        var (from, turned) = (place.LocalPosition, place.LocalRotation);
        for (float t = 0; t < time; t += Clock.Delta)
        {
            place.LocalPosition = Vector3.Lerp(from, position, t / time);
            place.LocalRotation = Quaternion.Lerp(turned, rotation, t / time);
            yield return null;
        }
        (place.LocalPosition, place.LocalRotation) = (position, rotation);
    }

    /// <returns>Its length in seconds.</returns>
    public float PlayModelAni(int skin, eAniPrefix ani, bool notify, bool notifyAnimEnd)
    {
        if (GetUnit(skin) is not { } model) return 0;
        model.PlayAnim(ani, notify, notifyAnimEnd);
        return model.modelData![ani]?.length_ ?? 0;
    }

    public void SetFocus(List<int> bright, List<int> dim, float brightness)
    {
        foreach (int skin in dim) SetUnitBrightness(skin, brightness);
        foreach (int skin in bright) SetUnitBrightness(skin, 1);
    }

    protected override void OnCreated()
    {
        Transform.Position = farBelow;
        Eye = new SceneObject("eye", SceneObject).AddComponent<Camera>();
        Eye.Transform.LocalPosition = eyeAt;
        Eye.FieldOfView = 26;
        Eye.Mask = 1 << (int)eLayer.Dialgoue;
        Eye.Background = Color.Clear;
        Eye.Target = "dialogue";
    }

    private void SetUnitBrightness(int skin, float value)
    {
        if (GetUnit(skin) is not { modelData: { } model }) return;
        foreach (var body in model.usedMeshRenderer_)
            Rendering.ShaderConstant.SetFloat(body, Rendering.ShaderConstant.Type.Brightness, value);
    }

    private IEnumerator Create(int skin)
    {
        creating++;
        var made = QelAsync.Pop();
        yield return KnightObject.CoCreateKnight(skin, Transform, QelResources.At(nameof(DialogueManager)), made, isLobby: true);
        if (made.obj is KnightObject model)
        {
            model.SetModel(skin, eLayer.Dialgoue);
            model.gameObject.SetActive(false);
            unitList_[skin] = model;
        }
        made.PushSelf();
        creating--;
    }
}
