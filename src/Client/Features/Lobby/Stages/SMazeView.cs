using System.Collections;
using System.Numerics;
using Host;
using Rendering;

/// <summary>The maze as a map, with those who wait on its spots.</summary>
public partial class SMazeView : MapStage<SMazeView>, Qel.View.IView
{
    public const string cScenePath_ = "labyrinth";

    private const string resourcesKey_ = "resources_view_mazeview", MarkerPath = "object/davorav_mark_01";
    private const float TurnToCamera = 167.5f; // how the models are turned to the camera
    private const float LeansBack = 22, LooksUp = 16; // so that faces are seen from above
    private const float Marked = 90, HiddenFrom = 180; // what the angle of a model says besides

    private const float OverHead = 0.25f;

    /// <summary>How far to the side the player's figure stands, so that the sight behind him is seen too.</summary>
    private const float BesideSight = -0.34f;

    /// <summary>Seconds until the eye is nearly where it goes.</summary>
    private const float RaiseTime = 0.12f;

    private readonly List<KnightObject> objects_ = [];
    private Vector3? rest;
    private float sunk, sinks;
    private SceneObject? maze_;
    private MazeMapInfo? mapInfo_;
    private int refCount_;
    private SceneObject? arrowObject_;

    public Camera? Camera => mapInfo_ == null ? null : mapInfo_.Camera;
    public MazeMapInfo? mazeMapInfo => mapInfo_;

    protected override void OnDestroyed()
    {
        ReleaseModel();
        base.OnDestroyed();
    }

    public void Show() => Show(Scenes.Find(cScenePath_)?.Roots.FirstOrDefault(static o => o.Name == "Maze"));

    /// <param name="maze">What the place of the maze holds.</param>
    public void Show(SceneObject? maze)
    {
        maze_ = maze;
        mapInfo_ = maze_ == null ? null : maze_.GetComponent<MazeMapInfo>();
        if (mapInfo_ == null)
        {
            QelDebug.LogError("The place of the maze holds no map.");
            return;
        }
        maze_!.SetActive(true);
        mapInfo_.Init();
    }

    public void Hide()
    {
        if (maze_ != null) maze_.SetActive(false);
        ReleaseModel();
    }

    public void ReleaseModel()
    {
        objects_.Clear();
        QelResources.At(resourcesKey_).Unload();
    }

    /// <param name="angle">90 marks the model; from 180 on it is hidden at first.</param>
    public void SetModel(int skinIndex, Transform parent, float angle) => StartTask(CoSetModel(skinIndex, parent, angle));

    public void SetQuestionModel(Transform parent)
    {
        if (mapInfo_ != null) mapInfo_.SetQuestionModel(parent);
    }

    /// <summary>The eye sinks until a spot is seen above what covers the foot of the screen; without one it comes back.</summary>
    /// <param name="least">How high the spot is to be seen on a screen 720 high.</param>
    public void Raise(Transform? spot, float least)
    {
        sinks = 0;
        if (spot == null || Camera is not { } eye) return;
        var seen = eye.WorldToViewport(spot!.Position);
        float perUnit = 2 * seen.Z * MathF.Tan(eye.FieldOfView / 2 * Angles.Degree);
        sinks = MathF.Max(0, (least / 720 - seen.Y) * perUnit + sunk);
    }

    protected override void OnLateFrame()
    {
        if (sunk == sinks || Camera is not { } eye) return;
        sunk = MathF.Abs(sinks - sunk) < 0.01f ? sinks : float.Lerp(sunk, sinks, 1 - MathF.Exp(-QelTime.DeltaTime / RaiseTime));
        var place = eye.Transform;
        var high = rest ??= place.LocalPosition;
        place.LocalPosition = (high - Vector3.Transform(Vector3.UnitY, place.LocalRotation) * sunk) with { X = place.LocalPosition.X };
    }

    public Transform? GetSpotTransform(int index) => mapInfo_ == null ? null : mapInfo_.GetSpotTransform(index);

    public void ApplyDissolve(int index) => ApplyDissolve(objects_[index]);

    /// <summary>Calls back when nobody is on the way to a spot any more.</summary>
    public void LoadCompleteAction(Action? callback) => StartTask(CoAsyncLoadCompleteAction(callback));

    private IEnumerator CoAsyncLoadCompleteAction(Action? callback)
    {
        UIBlocking.On(true);
        try
        {
            while (refCount_ > 0) yield return null;
        }
        finally { UIBlocking.Off(); }
        callback?.Invoke();
    }

    private IEnumerator CoSetModel(int skinIndex, Transform parent, float angle)
    {
        var resources = QelResources.At(resourcesKey_);
        KnightObject? model;
        refCount_++;
        try
        {
            var making = QelAsync.Pop();
            yield return KnightObject.CoCreateKnight(skinIndex, parent, resources, making, true);
            model = making.error ? null : making.obj as KnightObject;
            making.PushSelf();
            if (model == null)
            {
                QelDebug.LogError($"SMazeView.CoSetModel skinIndex : {skinIndex}");
                yield break;
            }
            objects_.Add(model!);
            model!.SetModel(skinIndex, eLayer.UI);
            model.Spawn(parent, Quaternion.Identity);
            model.transform.LocalPosition = new(BesideSight, 0, 0);
            model.transform.Rotate(new(0, TurnToCamera, 0));
            model.transform.Rotate(new(-LeansBack, 0, 0));
            model.gameObject.SetActive(angle < HiddenFrom);
        }
        finally { refCount_--; }
        if (model.modelData == null) yield break;
        var data = model.modelData!;
        model.SetLayerRecursively((int)eLayer.Hero);
        RenderManager.ApplyFillLight(data);
        RenderManager.AddActorShadow(data);
        model.PlayHeroDetailTouchAni(true, true, false);
        foreach (var body in data.usedMeshRenderer_) body.HeadTurn = new(-LooksUp, 0);
        if (angle == Marked) yield return Mark(data[eModelBone.Dummy_NameTag_New], resources);
    }

    /// <summary>There is one marker, which goes to whoever is marked last.</summary>
    private IEnumerator Mark(Transform head, QelResources resources)
    {
        if (arrowObject_ == null)
        {
            var making = QelAsync.Pop();
            resources.CreateAsync(head, MarkerPath, making);
            while (!making.isDone) yield return null;
            arrowObject_ = making.obj as SceneObject;
            making.PushSelf();
        }
        if (arrowObject_ == null || head == null) yield break;
        arrowObject_.Transform.SetParent(head, keepWorldPlace: false);
        arrowObject_.Transform.LocalPosition = new(0, OverHead, 0);
    }
}
