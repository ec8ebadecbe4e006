using System.Collections;
using System.Numerics;
using Host;
using QelMessenger;
using QelNotify;
using Rendering;

/// <summary>
/// A small stage of its own whose picture windows show: for the results of a hero's growth, for costumes, and for whoever
/// else wants to see a single model.
/// </summary>
public partial class HeroGrowthManager : QelSingleton<HeroGrowthManager>
{
    /// <summary>How a model came to be shown. Costumes can also be seen whole, and in the wardrobe they are at first.</summary>
    public enum EnterType { None, Costume, Wardrobe, Triumph }

    private const float Nearly = 0.1f; // degrees
    private const float RejoicingScale = 0.83f, BackLight = 6;
    private const float MostTurn = 10; // degrees for one movement of the finger

    [Set] private SceneObject hero_ = null!;
    [Set] private Camera camera_ = null!;
    [Set] private Transform heroPos_ = null!;

    /// <summary>Degrees for each pixel.</summary>
    [Set] private float speed_ = 1.25f;
    [Set] private float smooth_ = 2.5f;
    [Set] private float aspect = 16f / 9;

    private float destAngleY_, curAngleY_;
    private KnightObject? model_;
    private KnightContainer knightContainer_ = null!;
    private Texture? renderTexture_;
    private Transform? transformForAngleY_;
    private Quaternion curRotationY_;
    private Action? callback_;
    private EnterType enterType_;

    public Camera Camera => camera_;

    protected override void OnCreated()
    {
        base.OnCreated();
        knightContainer_ = GetComponent<KnightContainer>()!;
        PlayHeroTouchAni.Regist(OnPlayTouchAni);
    }

    protected override void OnDestroyed()
    {
        PlayHeroTouchAni.UnRegist(OnPlayTouchAni);
        (callback_, model_, renderTexture_) = (null, null, null);
        base.OnDestroyed();
    }

    protected override void OnEnabled() => StartTask(UpdateRotate());
    protected override void OnDisabled() => StopAllTasks();

    /// <summary>One of the player's heroes, glad or not about what he has become.</summary>
    public void Show(long heroId, bool isMaxEvolve, bool isSuccess, Action? callback)
    {
        Open(EnterType.Triumph, callback);
        SetModel(heroId, isMaxEvolve, isSuccess);
    }

    public void Show(UnitTable? unitTable, int skinIndex, bool isVoice, Action? callback) =>
        Show(unitTable, skinIndex, isVoice, EnterType.None, callback);

    /// <param name="skinIndex">Below 0 for what the unit usually wears.</param>
    public void Show(UnitTable? unitTable, int skinIndex, bool isVoice, EnterType enterType, Action? callback)
    {
        Open(enterType, callback);
        SetModel(unitTable, skinIndex, isVoice);
    }

    private void Open(EnterType enterType, Action? callback)
    {
        enterType_ = enterType;
        currentZoomType_ = enterType == EnterType.Wardrobe ? eZoomType.eZoomOutComplete : eZoomType.eZoomInComplete;
        ResetZoom();
        if (TextureAgent.globalRenderTexture_ == null) TextureAgent.GlobalRenderTextureRecreated(1);
        renderTexture_ = TextureAgent.globalRenderTexture_!;
        hero_.SetActive(true);
        camera_.SceneObject.SetActive(true);
        callback_ = callback;
        camera_.Enabled = true;
        camera_.Target = renderTexture_.Name;
        KeepAspect();
    }

    public void Hide()
    {
        transformForAngleY_ = null;
        StandStraight();
        if (hero_.ActiveSelf)
        {
            renderTexture_ = null;
            SetModel(0, false, false);
            hero_.SetActive(false);
            camera_.Target = null;
            camera_.Enabled = false;
            // A model that is still being made keeps its place in the cache until its task gives it back.
            if (runningLoads == 0) knightContainer_.Collect();
        }
        camera_.SceneObject.SetActive(false);
    }

    /// <summary>The picture for a window; none while nobody is shown.</summary>
    public Texture? GetCameraTexture() => renderTexture_;

    public void HandlerOn(bool isOn)
    {
        var touches = QelTouchComponent.instance;
        if (touches == null) return;
        touches.ClearTouchInfo();
        touches.OnDragEvent -= OnDrag;
        if (isOn) touches.OnDragEvent += OnDrag;
    }

    public void OnDrag(PointerEvent touch) => destAngleY_ -= Math.Clamp(touch.Delta.X * speed_, -MostTurn, MostTurn);

    /// <summary>Whoever is shown raises what he holds and stays so, all of it in the picture.</summary>
    public void Rejoice()
    {
        if (model_ == null) return;
        model_.transform.LocalScale = scaleZoom_ * RejoicingScale;
        model_.PlayAnim(eAniPrefix.win, notify: true, notifyAnimEnd: false);
    }

    /// <summary>Whoever is shown raises what he holds for as long as he is looked at, lit from behind.</summary>
    public void Triumph(Color light)
    {
        if (model_ == null) return;
        model_.PlayAnim(eAniPrefix.win, notify: true, notifyAnimEnd: false);
        LightUp(light, BackLight);
    }

    /// <summary>Lights the model until it leaves the stage.</summary>
    public void LightUp(Color light, float strength)
    {
        if (model_ == null || model_.modelData is not { } hero) return;
        foreach (var body in hero.usedMeshRenderer_)
        {
            body.SetColor("rim", light);
            body.SetNumber("rim", strength);
        }
    }

    private void StandStraight() => (destAngleY_, curAngleY_, curRotationY_) = (0, 0, Quaternion.Identity);

    private IEnumerator UpdateRotate()
    {
        while (true)
        {
            if (model_ != null && transformForAngleY_ != null)
            {
                if (MathF.Abs(destAngleY_ - curAngleY_) >= Nearly)
                {
                    curAngleY_ = float.Lerp(curAngleY_, destAngleY_, Math.Clamp(Clock.Delta * smooth_, 0, 1));
                    curRotationY_ = Angles.ToRotation(new(0, curAngleY_, 0));
                }
                transformForAngleY_.LocalRotation = curRotationY_;
            }
            KeepAspect();
            yield return null;
        }
    }

    private void KeepAspect()
    {
        if (renderTexture_ is { } texture) camera_.TargetSize = new(MathF.Round(texture.Height * aspect), texture.Height);
    }

    private void OnPlayTouchAni(IMessenger message)
    {
        if (message is PlayHeroTouchAni && model_ != null) model_.PlayHeroDetailTouchAni(true, true, false);
    }
}
