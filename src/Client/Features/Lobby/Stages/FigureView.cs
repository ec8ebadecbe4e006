using System.Collections;
using System.Numerics;
using Host;
using QelNotify.Lobby;

/// <summary>A place beside a window, where a figure stands as soon as the window asks for it.</summary>
public abstract class FigureView : QelScenelet, Qel.View.IView
{
    [Set] protected SceneObject frame_ = null!;
    [Set] protected Transform heroPos_ = null!;

    protected readonly SGachaView_JPN.ModelInfo modelInfo_ = new();
    private KnightContainer knightContainer_ = null!;
    private KnightObject? model_;

    /// <summary>The window and the place behind it need none of their own.</summary>
    public Camera? Camera => null;

    protected override void OnCreated()
    {
        knightContainer_ = GetComponent<KnightContainer>()!;
        ShowModelFrame(false);
    }

    protected override void OnEnabled() => Listen<SetShopMainSpineModel>(OnSetShopMainSpineModel);
    protected override void OnDisabled() => ListenNoMore();
    protected override void OnDestroyed() => PushModel(model_);

    public void ShowModelFrame(bool isShow) => frame_.SetActive(isShow);

    /// <summary>Names the figure in <see cref="modelInfo_"/>, if there is one for that.</summary>
    protected abstract void Choose(SetShopMainSpineModel wanted);

    private void OnSetShopMainSpineModel(SetShopMainSpineModel wanted)
    {
        ShowModelFrame(false);
        modelInfo_.SetEmpty();
        Choose(wanted);
        if (!modelInfo_.IsEmpty) StartTask(CoLoadKnightObject());
    }

    private IEnumerator CoLoadKnightObject()
    {
        UIBlocking.On(false);
        try
        {
            yield return null;
            var skin = UnitSkinTable.GetData(modelInfo_.SkinIndex);
            var loading = QelAsync.Pop();
            knightContainer_.PopAsyncSpineModel(skin.Index, modelInfo_.PrefabName, loading, true);
            while (!loading.isDone) yield return null;
            var loaded = loading.obj as KnightObject;
            loading.PushSelf();
            if (loaded == null) yield break;
            // Another figure may come in the frame between.
            while (model_ != null)
            {
                PushModel(model_);
                yield return null;
            }
            model_ = loaded;
            loaded!.SetHero(skin);
            heroPos_.AddChildObjectImmediate(loaded.gameObject);
            loaded.Spawn(heroPos_.Position, Quaternion.Identity);
            loaded.gameObject.SetActive(true);
            loaded.PlayAnim(eAniPrefix.idle);
            if (loaded.modelData is { } data) Rendering.RenderManager.ChangeLayer(data);
            yield return null;
            ShowModelFrame(!modelInfo_.IsEmpty);
        }
        finally { UIBlocking.Off(); }
    }

    public void PushModel(KnightObject? model)
    {
        if (model == null) return;
        if (model == model_) model_ = null;
        model.StopAnim();
        if (model.modelData is { } data) Rendering.RenderManager.RecoveryLayer(data);
        model.Release();
        knightContainer_.Push(model);
    }
}
