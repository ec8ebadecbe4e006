using System.Numerics;
using Host;
using Qel.Events.Hero;
using Qel.Logics;
using QelMessenger;
using QelNotify;

/// <summary>
/// The stage beside the details of heroes and spirits. One model at a time stands on it: whole, or near enough to see
/// the face.
/// </summary>
public partial class SHeroInfoView : QelScenelet, Qel.View.IView
{
    [Set] private float zoomTimeScale_ = 1.7f;
    [Set] private eZoomType startZoomType_ = eZoomType.eZoomIn;
    [Set] private SceneObject heroDetail_ = null!;
    [Set] private Camera heroDetailCamera_ = null!;
    [Set] private Transform heroModelPos_ = null!;
    [Set] private HeroPoseRotation heroPoseRotation_ = null!;
    [Set] private Transform heroFloorEffectPos_ = null!;
    [Set] private SceneObject light_ = null!;
    [Set] private ModelRenderer hall_ = null!;
    [Set] private SceneObject? shadowPlan_;
    [Set] private Transform fx_Pos1_ = null!;

    private KnightObject? model_;
    private long heroId_;
    private long spiritId_;
    private int skinID_;
    private bool isPreview;
    private KnightContainer knightContainer_ = null!;
    private Sun? directionLight_;

    public int SkinIndex => skinID_;
    public Camera? Camera => heroDetailCamera_;
    public HeroPoseRotation HeroPoseRotation => heroPoseRotation_;
    public Transform HeroModelPos => heroModelPos_;
    public float ZoomTimeScale => zoomTimeScale_;

    /// <summary>The framing whose angle a new model takes.</summary>
    public eZoomType StartZoomType => startZoomType_;

    /// <summary>The stage that is seen now, if the player is at one.</summary>
    public static SHeroInfoView? Current
    {
        get
        {
            var scenes = Qel.Scene.SceneManager.instance;
            return scenes == null || scenes.currentScene == null
                ? null
                : scenes.currentScene.viewSystem?.currentViewAction?.view as SHeroInfoView;
        }
    }

    protected override void OnCreated()
    {
        knightContainer_ = GetComponent<KnightContainer>()!;
        animation_.clips_ = [Flow(ToHalf, 0, flowWay_), Flow(ToEnd, flowWay_, 0)];
    }

    protected override void OnDestroyed() => Forget();

    public void Show()
    {
        gameObject.SetActive(true);
        PlayHeroDetailsAni.Regist(OnPlayAni);
        PlayHeroDetailsSkillAni.Regist(OnPlaySkillAni);
        HeroEvent.Regist(OnHeroEvent);
        ResetPreview();
        ShowBackgroundEffect();
        directionLight_ = SceneObject.FindAll<Sun>().FirstOrDefault();
        if (heroDetail_.ActiveSelf) return;
        heroDetail_.SetActive(true);
        // Whoever stood here when the player left.
        SetHeroModel(heroId_, eZoomType.eZoomInComplete);
    }

    public void Hide()
    {
        if (!heroDetail_.ActiveSelf) return;
        Forget();
        heroDetail_.SetActive(false);
        ResetPreview();
        animation_.Transform.LocalPosition = Vector3.Zero;
        if (model_ == null) heroId_ = spiritId_ = 0;
        else
        {
            if (model_.heroId > 0) heroId_ = model_.heroId;
            if (model_.spiritId > 0) spiritId_ = model_.spiritId;
            if (FirstRenderer is { } body) body.CastsShadow = false;
        }
        PushModel(model_);
        knightContainer_.Collect();
        gameObject.SetActive(false);
    }

    private void Forget()
    {
        PlayHeroDetailsAni.UnRegist(OnPlayAni);
        PlayHeroDetailsSkillAni.UnRegist(OnPlaySkillAni);
        HeroEvent.UnRegist(OnHeroEvent);
    }

    public void SetHeroModel(long heroId, eZoomType zoomType)
    {
        if (model_ != null && (heroId == model_.heroId || heroId == heroId_)) return;
        if (zoomType == eZoomType.eZoomOutComplete) startZoomType_ = eZoomType.eZoomOut;
        LoadHero(heroId, zoomType);
    }

    /// <summary>After an awakening the same hero looks different.</summary>
    public void SetHeroAwakeModel(long heroId) => LoadHero(heroId, eZoomType.eZoomInComplete);

    private void LoadHero(long heroId, eZoomType zoomType)
    {
        (heroId_, spiritId_, isPreview) = (heroId, 0, false);
        if (Hero.instance.GetHero(heroId) is { SkinTable: { } skin } hero)
            Load(new(skin, zoomType, () => heroId_ == heroId, model => model.SetHero(hero)));
    }

    /// <summary>Shows who a hero can become, in the light that he will then have.</summary>
    public void ShowAwakened(long heroId, UnitSkinTable skin)
    {
        (heroId_, spiritId_, isPreview) = (heroId, 0, true);
        light_.SetActive(true);
        Load(new(skin, eZoomType.eZoomInComplete, () => isPreview && heroId_ == heroId, model => model.SetHero(skin)));
    }

    /// <summary>Shows the hero as he is again.</summary>
    public void HideAwakened()
    {
        if (!isPreview) return;
        ShowLight(false);
        if (heroDetail_.ActiveSelf) LoadHero(heroId_, eZoomType.eZoomInComplete);
        isPreview = false;
    }

    /// <param name="isOffset">The stage is seen from its usual height in the book too.</param>
    public void SetHeroModelBySkinID(int skinID, eZoomType zoomType, bool isOffset)
    {
        if (model_ != null && model_.SkinTable?.Index == skinID) return;
        if (zoomType == eZoomType.eZoomOutComplete) startZoomType_ = eZoomType.eZoomOut;
        (heroId_, spiritId_, skinID_) = (0, 0, skinID);
        if (UnitSkinTable.table_.FindData(skinID) is not { } skin) return;
        bool inBook = !isOffset && TownWays.IsIn(eMainViewType.HeroBookView);
        Load(
            new(
                skin,
                zoomType,
                () => skinID_ == skinID && heroId_ == 0 && spiritId_ == 0,
                model => model.SetHero(skin),
                inBook ? BookHeight : 0
            )
        );
    }

    public void SetSpiritModel(long spiritId, eZoomType zoomType)
    {
        if (model_ != null && model_.spiritId == spiritId) return;
        if (zoomType == eZoomType.eZoomInComplete) startZoomType_ = eZoomType.eZoomOut;
        (heroId_, spiritId_) = (0, spiritId);
        if (Spirit.instance.GetSpirit(spiritId) is not { } spirit) return;
        Load(new(UnitSkinTable.GetData(spirit.Skin), zoomType, () => spiritId_ == spiritId, model =>
        {
            model.SetSpirit(spirit);
            model.PlayAnim(eAniPrefix.idle2, true, true);
        }, IsHero: false));
    }

    public void HeadLook(Vector3 pos) => heroPoseRotation_.HeadLook(pos);

    public void PlayHeroModelAnimation(eAniPrefix aniType)
    {
        if (model_ != null) model_.PlayAnim(aniType);
    }

    private void OnPlayAni(IMessenger message)
    {
        if (message is PlayHeroDetailsAni && model_ != null) model_.PlayHeroDetailTouchAni(true, true, false);
    }

    private void OnPlaySkillAni(IMessenger message)
    {
        if (message is PlayHeroDetailsSkillAni skill && model_ != null) model_.PlayHeroDetailSkillAni(skill.aniType);
    }

    private void OnHeroEvent(IMessenger message)
    {
        if (message is not HeroEvent what) return;
        if (what.heroEventType == HeroEventType.ChangeAwakeHeroModel) SetHeroAwakeModel(what.heroId);
        else if (what.heroEventType == HeroEventType.SkillUpHero) SettingLevelUpAni();
    }
}
