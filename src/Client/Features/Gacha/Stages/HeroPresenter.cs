using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>Presents one hero on a stage, while the camera comes closer.</summary>
public class HeroPresenter : QelScenelet
{
    public enum ModelState { None, Loading, Complete }

    private static readonly Vector3 far = new(2.2f, 2.4f, -8), near = new(0, 1.4f, -6.1f), aim = new(0, 1, 0);

    [Set] private Transform heroPos_ = null!, eye_ = null!;
    [Set] private SceneObject heroEffect_ = null!;
    [Set] private float cameraTrackTime_ = 0.66f;

    private const string UsualEffect = "xsummonshow", GreatEffect = "xsummonlegend";
    private const string AncientEffect = "xsummonancient", MythicEffect = "xsummonmythic";
    private const float GreatSize = 1.13f;
    private const float Dusk = 0.6f;

    private static readonly Vector4 lightAtHisFeet = new(0.5f, 0.18f, 0.3f, 0.4f);

    private KnightObject? knight_;
    private SceneObject? dark_;
    private ModelRenderer? home_;

    public ModelState State { get; private set; }
    private KnightContainer Models => SceneObject.GetOrAddComponent<KnightContainer>();

    public void Show(UnitSkinTable skin) => StartTask(Present(skin));

    public void Hide()
    {
        PushModel();
        heroEffect_.SetActive(false);
        if (dark_ != null) dark_.SetActive(false);
        if (home_ != null) home_.Model = "";
        State = ModelState.None;
        QelUISoundPlayer.StopSound(eUISound.Gacha_ShowHeroModel);
    }

    public void Release() => Models.Collect();

    private IEnumerator Present(UnitSkinTable skin)
    {
        UIBlocking.On(false);
        try
        {
            while (State == ModelState.Loading) yield return null;
            Hide();
            State = ModelState.Loading;
            QelUISoundPlayer.PlaySound(eUISound.Gacha_ShowHeroModel, false);
            var loading = QelAsync.Pop();
            Models.PopAsync(skin.Index, loading, true);
            while (!loading.isDone) yield return null;
            knight_ = loading.obj as KnightObject;
            loading.PushSelf();
            if (knight_ != null) Place(knight_, skin);
            State = ModelState.Complete;
        }
        finally { UIBlocking.Off(); }

        var eye = eye_.GetComponent<Camera>()!;
        eye.Rests = false;
        for (float time = 0; time < cameraTrackTime_;)
        {
            eye_.Position = Vector3.Lerp(
                far,
                near,
                Ease.Evaluate(EaseType.InOutSin, MathF.Min(1, (time += QelTime.UnscaledDeltaTime) / cameraTrackTime_))
            );
            eye_.LookAt(aim);
            yield return null;
        }
        eye.Rests = true;
    }

    private void Place(KnightObject knight, UnitSkinTable skin)
    {
        knight.SetHero(skin);
        knight.gameObject.SetActive(true);
        knight.Spawn(heroPos_, Quaternion.Identity);
        if (knight.modelData is { } data)
        {
            knight.Transform.LocalPosition = data.GachaOffset_;
            knight.Transform.LocalAngles = data.GachaRotation_;
            knight.Transform.LocalScale = data.GachaSize_;
            Rendering.RenderManager.AddActorShadow(data);
        }
        knight.SetLayerRecursively((int)eLayer.Hero);
        knight.PlayHeroDetailTouchAni(true, true, false);
        int tier = UnitTable.GetData(skin.Unit).Tier;
        bool isGreat = tier >= TableExtended.LegendaryTier;
        if (isGreat) StandOut(knight, skin.Unit);
        heroEffect_.GetComponent<Effect>()!.Path =
            tier > TableExtended.LegendaryTier + 1 ? MythicEffect
            : tier > TableExtended.LegendaryTier ? AncientEffect
            : isGreat ? GreatEffect
            : UsualEffect;
        heroEffect_.SetActive(true);
    }

    /// <summary>Shows a great hero larger than others, where his story plays: dim, but for the circle in which he stands.</summary>
    private void StandOut(KnightObject knight, int unit)
    {
        knight.Transform.LocalScale *= GreatSize;
        if (home_ == null) home_ = new SceneObject("home", SceneObject).AddComponent<ModelRenderer>();
        home_.Model = HeroHomes.Of(unit) is { } home ? "place/" + home : "";
        if (knight.modelData is { } data) Rendering.RenderManager.ChangeLayer(data);
        if (dark_ == null)
        {
            dark_ = Rendering.RenderManager.CreateCameraFilter(eye_.GetComponent<Camera>()!, Rendering.FilterType.DarkCircle);
            var pass = dark_.GetComponent<ScreenPass>()!;
            (pass.Amount, pass.Detail) = (Dusk, lightAtHisFeet);
        }
        dark_.SetActive(true);
    }

    private void PushModel()
    {
        if (knight_ == null) return;
        if (knight_.modelData is { } data) Rendering.RenderManager.RecoveryLayer(data);
        knight_.StopAnim();
        Models.Push(knight_);
        knight_ = null;
    }
}
