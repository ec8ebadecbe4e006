using System.Collections;
using System.Numerics;
using Host;
using Qel;
using Rendering;

public partial class SHeroInfoView
{
    private const float BookHeight = 1.2f; // of the camera, beside the book's pages

    /// <param name="IsWanted">Whether nobody else has been asked for meanwhile.</param>
    /// <param name="Bind">Says who the model is.</param>
    private readonly record struct ModelRequest(
        UnitSkinTable Skin,
        eZoomType Zoom,
        Func<bool> IsWanted,
        Action<KnightObject> Bind,
        float CameraHeight = 0,
        bool IsHero = true
    );

    /// <summary>The shadow on the floor below who hovers.</summary>
    private Effect? shade_;

    private ModelRenderer? FirstRenderer =>
        model_ == null || model_.modelData == null ? null : model_.modelData!.usedMeshRenderer_.FirstOrDefault();

    internal const string PromisedHall = "goldenstage";

    /// <summary>The hall around who a hero can become is warm and bright.</summary>
    private static readonly Color promised = Color.Hex("FFB430") with { A = 0.42f };

    /// <summary>The hall in the colour that a hero's cards have.</summary>
    internal static string HallOf(UnitSkinTable looks) => UnitTable.GetData(looks.Unit).Tier switch
    {
        2 => "greenstage",
        3 => "bluestage",
        TableExtended.LegendaryTier => "goldenstage",
        TableExtended.LegendaryTier + 1 => "tealstage",
        > TableExtended.LegendaryTier => "rosestage",
        _ => Looks.Stage,
    };

    private void ShadeBelow(KnightObject model, bool hovers)
    {
        if (shade_ == null)
        {
            shade_ = new SceneObject("shade", model.gameObject).AddComponent<Effect>();
            shade_.Path = "xhovershade";
            shade_.Length = 4;
            shade_.Loop = true;
            shade_.PlayOnEnable = true;
        }
        shade_.Transform.SetParent(model.transform, keepWorldPlace: false);
        shade_.SceneObject.Layer = model.gameObject.Layer;
        shade_.SceneObject.SetActive(hovers);
        if (hovers) shade_.Play();
    }

    private void Load(ModelRequest wish) => StartTask(CoLoadKnightObject(wish));

    private IEnumerator CoLoadKnightObject(ModelRequest wish)
    {
        var eye = heroDetailCamera_.Transform;
        eye.LocalPosition = eye.LocalPosition with { Y = wish.CameraHeight };
        UIBlocking.On(false);
        try
        {
            yield return null;
            // The cache has few places, which must be left for who is wanted.
            if (!wish.IsWanted()) yield break;
            if (wish.IsHero) QelSkillSound.LoadSkillVoice(wish.Skin.ChaVoice, eSkillSound.emotion_voice);
            var loading = QelAsync.Pop();
            knightContainer_.PopAsync(wish.Skin.Index, loading, true);
            while (!loading.isDone) yield return null;
            var loaded = loading.obj as KnightObject;
            loading.PushSelf();
            if (loaded == null) yield break;
            // In the frame between, another model may come or be asked for.
            while (model_ != null && wish.IsWanted())
            {
                PushModel(model_);
                yield return null;
            }
            if (!wish.IsWanted())
            {
                PushModel(loaded);
                yield break;
            }
            Place(loaded, wish);
            yield return null;
            if (wish.IsHero && model_ != null) model_.PlayHeroDetailTouchAni(true, true, false);
        }
        finally { UIBlocking.Off(); }
    }

    private void Place(KnightObject model, ModelRequest wish)
    {
        model_ = model;
        string hall = !wish.IsHero ? Looks.Stage : isPreview ? PromisedHall : HallOf(wish.Skin);
        hall_.Model = hall != Looks.Stage ? "place/" + hall : "";
        wish.Bind(model);
        SettingBgEffect();
        heroModelPos_.AddChildObjectImmediate(model.gameObject);
        model.Spawn(heroModelPos_.Position, Quaternion.Identity);
        model.gameObject.SetActive(true);
        var data = model.modelData!;
        if (directionLight_ != null) directionLight_.Transform.LocalAngles = data.detailShadowLight_;
        oriHeroModelPos_ = model.transform.Position with { Z = heroModelPos_.Position.Z };
        ResetZoomValue(data);
        currentZoomType_ = wish.Zoom;
        ResetZoom();
        heroPoseRotation_.ReSetHero(model.transform);
        // The lamps would throw the shadow of who hovers far aside.
        if (wish.IsHero) RenderManager.AddActorShadow(data);
        else if (FirstRenderer is { } body) body.CastsShadow = false;
        ShadeBelow(model, !wish.IsHero);
        DirectionUpdater.Introduce(data);
        // Who he can become has all the light.
        if (isPreview) ShowLight(true, promised);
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
