using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>The place beside the achievements, where a figure stands as soon as its window asks for it.</summary>
public class AchievementView : QelScenelet, Qel.View.IView
{
    private const int RubySkin = 812;
    private const string RubyModel = "m_rubyspine_g_01_skin";
    private const float WidestWay = -6;

    [Set] private SceneObject frame_ = null!;
    [Set] private Transform heroPos_ = null!;

    private readonly SGachaView_JPN.ModelInfo modelInfo_ = new();
    private KnightContainer knightContainer_ = null!;
    private KnightObject? model_;

    /// <summary>The window and the place behind it need none of their own.</summary>
    public Camera? Camera => null;

    protected override void OnCreated()
    {
        knightContainer_ = GetComponent<KnightContainer>()!;
        ShowModelFrame(false);
    }

    protected override void OnEnabled() => SetShopMainSpineModel.Regist(OnSetShopMainSpineModel);
    protected override void OnDisabled() => SetShopMainSpineModel.UnRegist(OnSetShopMainSpineModel);
    protected override void OnDestroyed() => PushModel(model_);

    public void ShowModelFrame(bool isShow) => frame_.SetActive(isShow);

    private void OnSetShopMainSpineModel(IMessenger message)
    {
        if (message is not SetShopMainSpineModel wanted) return;
        ShowModelFrame(false);
        modelInfo_.SetEmpty();
        if (wanted.townContents != TownContents.Achivement) return;
        modelInfo_.SetInfo(RubySkin, RubyModel);
        SetHero();
    }

    public void SetHero()
    {
        if (modelInfo_.IsEmpty) return;
        // On a wide screen the figure stands further to the side.
        var stage = heroPos_.Parent!;
        stage.LocalPosition = stage.LocalPosition with { X = (1 - Screen.Height / (float)Screen.Width) * WidestWay };
        StartTask(CoLoadKnightObject());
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
            yield return null;
            ShowModelFrame(true);
        }
        finally { UIBlocking.Off(); }
    }

    public void PushModel(KnightObject? model)
    {
        if (model == null) return;
        if (model == model_) model_ = null;
        model.StopAnim();
        model.Release();
        knightContainer_.Push(model);
    }
}
