using System.Collections;
using System.Numerics;
using Host;
using Qel;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Rendering;

/// <summary>The square in which one of the player's heroes stands, or the party's spirit.</summary>
public class TownView : QelScenelet, Qel.View.IView
{
    /// <summary>Taken off the place of each model.</summary>
    [Set] public Vector3 heroDetailZoomOffset_ = new(4.7f, -0.843452f, -0.833761f);
    [Set] public Transform heroPos_ = null!;
    [Set] public Camera heroCamera_ = null!;

    /// <summary>A model as large as this stands there in its own size.</summary>
    [Set] public float cameraSize_ = 1.52f;

    private bool handler_;
    private bool entering_ = true;
    private KnightObject? knight_;
    private Sun? directionLight_;
    private long wanted;
    private bool settingUp;

    /// <summary>The stage while the player is in the town.</summary>
    public static TownView? Current =>
        SceneManager.instance is { } scenes && scenes.currentScene is { } scene
            ? scene.viewSystem?.currentViewAction?.view as TownView
            : null;

    public Camera? Camera => heroCamera_;

    /// <summary>Who stands here; 0 for nobody.</summary>
    public long HeroID { get; private set; }

    /// <summary>Called when the unit greets the player or answers a touch.</summary>
    public Action<UnitTable>? Speaks { get; set; }

    protected override void OnCreated() => gameObject.SetActive(false);
    protected override void OnDestroyed() => Exit();

    public void Init()
    {
        gameObject.SetActive(true);
        entering_ = true;
        directionLight_ = SceneObject.FindAll<Sun>().FirstOrDefault();
        if (KnightContainer.Global is { } models) models.ReserveHeroes(Party.instance.GetPartyHeroes(DungeonType.Normal));
        heroCamera_.Mask = Utill.CullingMaskAdd(Utill.CullingMaskSet(eLayer.Hero), eLayer.BattleEffect);
    }

    /// <summary>The model stays, so that the player finds it again when he returns.</summary>
    public void Exit()
    {
        gameObject.SetActive(false);
        HeroID = wanted = 0;
        HandlerOn(false);
    }

    public void HandlerOn(bool isOn)
    {
        if (isOn == handler_) return;
        handler_ = isOn;
        var touches = QelTouchComponent.instance;
        if (touches == null) return;
        touches.ClearTouchInfo();
        if (isOn) touches.OnTapEvent += CheckPickedHero;
        else touches.OnTapEvent -= CheckPickedHero;
    }

    public void SetupHero(long heroId) => Setup(heroId, isHero: true);
    public void SetupSpirit(long spiritId) => Setup(spiritId, isHero: false);

    private void Setup(long id, bool isHero)
    {
        if (id == wanted) return;
        wanted = id;
        CoroutineSystem.Play(CoSetupKnightObject(id, isHero));
    }

    private IEnumerator CoSetupKnightObject(long id, bool isHero)
    {
        UIBlocking.On(true);
        bool mine = false;
        try
        {
            HandlerOn(false);
            yield return null;
            // One after the other; whoever was overtaken meanwhile needn't come at all.
            while (settingUp) yield return null;
            if (id != wanted || Destroyed) yield break;
            mine = settingUp = true;
            var models = KnightContainer.Global!;
            models.Push(knight_);
            knight_ = null;
            HeroID = id;
            if (isHero && Qel.Logics.Hero.instance.GetHero(id) is { SkinTable: { } heroSkin } hero)
            {
                QelSkillSound.LoadSkillVoice(heroSkin.ChaVoice, eSkillSound.emotion_voice);
                yield return Load(models, heroSkin.Index);
                SetHeroModel(knight_, hero);
            }
            else if (!isHero && Qel.Logics.Spirit.instance.GetSpirit(id) is { } spirit)
            {
                yield return Load(models, spirit.Skin);
                SetSpiritModel(knight_, spirit);
            }
            yield return null;
            if (knight_ != null)
            {
                knight_.SetLayerRecursively((int)eLayer.Hero);
                if (!entering_) knight_.PlayHeroDetailTouchAni(true, true, false);
                Speak();
            }
            entering_ = false;
            // The player may have left meanwhile, and his touches belong to another view.
            HandlerOn(gameObject.ActiveSelf);
        }
        finally
        {
            if (mine) settingUp = false;
            UIBlocking.Off();
        }
    }

    private IEnumerator Load(KnightContainer models, int skinIndex)
    {
        var load = QelAsync.Pop();
        models.PopAsync(skinIndex, load, true);
        while (!load.isDone) yield return null;
        knight_ = load.obj as KnightObject;
        load.PushSelf();
    }

    private void SetHeroModel(KnightObject? knight, Qel.Objects.Hero hero)
    {
        if (knight == null)
        {
            QelDebug.LogError($"hero skin model is error! [ skin : {hero.Skin} ]");
            return;
        }
        knight.SetHero(hero);
        Place(knight);
    }

    private void SetSpiritModel(KnightObject? knight, Qel.Objects.Spirit spirit)
    {
        if (knight == null) return;
        knight.SetSpirit(spirit);
        Place(knight);
    }

    private void Place(KnightObject knight)
    {
        knight.Spawn(heroPos_, Quaternion.Identity);
        SetKnightModel(knight);
    }

    private void SetKnightModel(KnightObject knight)
    {
        var model = knight.modelData!;
        var place = knight.transform;
        place.LocalScale = new Vector3(cameraSize_ / model.detailZoomSize_);
        // The camera doesn't see that layer: the model appears when it stands.
        knight.SetLayerRecursively((int)eLayer.Enemy);
        var offset = heroDetailZoomOffset_;
        place.LocalPosition = new(-model.detailZoomPosX_ - offset.X, -model.detailZoomHeight_ - offset.Y, place.LocalPosition.Z - offset.Z);
        place.LocalAngles = new(0, model.detailInitZoomAngleY_, 0);
        heroCamera_.Transform.LocalPosition = model.LobbyCameraOffset_;
        heroCamera_.FieldOfView = model.LobbyCameraFov_;
        RenderManager.AddActorShadow(model);
        DirectionUpdater.Introduce(model);
        if (directionLight_ != null) directionLight_.Transform.LocalAngles = model.detailShadowLight_;
    }

    private void CheckPickedHero(PointerEvent touch)
    {
        if (knight_ == null || knight_.AniPlaying) return;
        knight_.PlayHeroDetailTouchAni(false, true, false);
        Speak();
    }

    private void Speak()
    {
        if (knight_!.UnitTable is { } unit) Speaks?.Invoke(unit);
    }
}
