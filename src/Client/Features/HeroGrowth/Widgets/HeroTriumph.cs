using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using Hero = Qel.Objects.Hero;

/// <summary>What a hero has reached: the hall where it is shown, the light that it throws on him, and how great it is.</summary>
public sealed record Feat(string Hall, Color Light, float Weight)
{
    public static readonly Feat Awakened = new("tealstage", Color.Hex("66F0E0"), 1.25f);
    public static readonly Feat Star = new("goldenstage", Color.Hex("FF9C38"), 1.15f);
    public static readonly Feat Combined = new("bluestage", Color.Hex("74C4FF"), 1), Beyond = new("rosestage", Color.Hex("FF7E9C"), 0.95f);
    public static readonly Feat Transcended = new("stage", Color.Hex("B88CFF"), 0.9f);
}

/// <summary>A hero who has reached something: he stands on the floor of the hall, the light of his feat behind him and on his edges, and
/// raises what he holds.</summary>
public class HeroTriumph : QelUIScenelet, ILook
{
    /// <summary>Where the hero and his feet stand, from the middle of the screen.</summary>
    private const float Aside = -275, Feet = -232;

    private const float Width = 1280, Height = 720;
    private const float HallLight = 0.85f, GloomyLight = 0.5f, RaysSize = 1500, Heart = 40, TurnsInASecond = 0.02f;
    private const float SheetShade = 0.82f, ShadeEdge = 40;

    private static readonly Color gloom = Color.Hex("8FA0D8");

    [Ui] private Image hall_, pillar_, pool_, burst_, beams_, core_;
    [Ui] private RawImage figure_;
    [Ui] private SceneObject joy_;
    [Ui] private Radiance rays_;
    [Ui] private Transform above_;
    private readonly WindowEffects effects = new();
    private Feat feat = Feat.Star;
    private bool isGlad;

    Box ILook.Look()
    {
        var hall = new Box("hall").As(out CoverImage cover).Inside();
        hall_ = cover;
        cover.RaycastTarget = false;
        // The shade's picture fades at all its edges.
        var shade = new Box("shade").As(out Image right).Inside(-ShadeEdge, -ShadeEdge, -ShadeEdge, -ShadeEdge);
        (right.Sprite, right.Type, right.Color) = ("panel/stripe-left", ImageType.Simple, Theme.Ink with { A = SheetShade });
        shade.Element.Transform.LocalScale = new(-1, 1, 1);
        var rays = Radiance.At(Aside, Heart, 760);
        rays.As(out rays_);
        return Place(
            hall,
            Place(
                    Light(out burst_, "particle/glow").At(Alignment.MiddleCenter, Aside, Heart, 1000, 1000),
                    Light(out beams_, "particle/rays").At(Alignment.MiddleCenter, Aside, Heart, RaysSize, RaysSize),
                    Light(out core_, "particle/glow").At(Alignment.MiddleCenter, Aside, Heart, 860, 860),
                    Light(out pillar_, "particle/beam").At(Alignment.MiddleCenter, Aside, 90, 420, 900),
                    rays,
                    Light(out pool_, "particle/glow").At(Alignment.MiddleCenter, Aside, Feet, 620, 130)
                )
                .As(out joy_),
            Shadow().At(Alignment.MiddleCenter, Aside, Feet - 2, 300, 44),
            shade,
            new Box("figure").As(out figure_).At(Alignment.MiddleCenter, Aside, 0, Width, Height),
            Place(out above_).At(Alignment.MiddleCenter, Aside, 250, 10, 10)
        );
    }

    /// <summary>Where effects fall on the hero from.</summary>
    public Transform Above => above_;

    /// <summary>The hero behind the boxes of a window.</summary>
    public static HeroTriumph Behind()
    {
        var stage = Widget(out HeroTriumph triumph).Element;
        var ground = Box.Backdrop("triumph");
        stage.Transform.SetParent(ground.Transform, keepWorldPlace: false);
        stage.Rect.Fill();
        Box.Backdrop("shade").AddComponent<Image>().Color = Theme.Ink;
        return triumph;
    }

    /// <summary>The plate at the hero's feet, which names him.</summary>
    public static Box Plate(Box card, out QelText title, out QelText name) =>
        Row(card.Size(78), Column(Label(out title, "heroTitle").Left().Edged(), Title(out name, "heroName").Left().Edged()).Flush().Hug())
            .Center()
            .On("glass")
            .Pad(10, 8);

    /// <summary>A whole screen without bars.</summary>
    /// <param name="sheet">What stands beside him.</param>
    public static Box Page(Box name, params ReadOnlySpan<Box?> sheet)
    {
        var beside = Column([Space(), .. sheet, Space()]).Loose().Width(540);
        var page = OpenPage(Row(Column(Space(), Row(name.Hug()).Center()).Grow(), beside).Grow());
        page.Element.GetComponent<LayoutGroup>()!.Padding = new(PageEdge, PageEdge, 16, 12);
        return page;
    }

    public void Show(Hero hero, Feat what, bool isMaxEvolve, bool isSuccess)
    {
        (feat, isGlad) = (what, isSuccess);
        Looks.ShowPlace(hall_, feat.Hall, isSuccess ? HallLight : GloomyLight, PictureKinds.HeroGroundAtLeft);
        // All that lights the hall is what has happened in it.
        if (isSuccess) hall_.Color *= Color.Lerp(Color.White, feat.Light, 0.45f);
        joy_.SetActive(isSuccess);
        Paint(burst_, 0.7f);
        Paint(pillar_, 0.5f);
        Paint(pool_, 0.85f);
        Paint(beams_, 0.85f);
        core_.Color = Color.Lerp(feat.Light, Color.White, 0.5f) with { A = 0.75f * feat.Weight };
        rays_.Tint(Color.Lerp(feat.Light, Color.White, 0.25f));
        (figure_.Enabled, figure_.RaycastTarget) = (false, false);
        if (HeroGrowthManager.instance is var stage && stage != null) stage.Show(hero.HeroId, isMaxEvolve, isSuccess, OnHere);
        if (isSuccess) StartTask(Flare());

        void Paint(Image light, float strength) => light.Color = feat.Light with { A = strength * feat.Weight };
    }

    public void Release()
    {
        effects.Clear();
        figure_.Enabled = false;
        if (HeroGrowthManager.instance != null) HeroGrowthManager.instance.Hide();
    }

    private void OnHere()
    {
        if (this == null) return;
        var stage = HeroGrowthManager.instance!;
        (figure_.View, figure_.Enabled) = (stage.Camera, true);
        if (isGlad) stage.Triumph(feat.Light);
        else stage.LightUp(gloom, 0.9f);
    }

    private IEnumerator Flare()
    {
        const float Time = 0.5f, From = 0.3f;
        effects.Play(eEffectTag.BattleVictory, above_);
        for (float passed = 0; passed < Time; passed += Clock.UnscaledDelta)
        {
            joy_.Transform.LocalScale = new(1, Ease.Evaluate(EaseType.OutBack, From, 1, passed / Time), 1);
            yield return null;
        }
        joy_.Transform.LocalScale = new(1);
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            beams_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, passed * TurnsInASecond * MathF.Tau);
            yield return null;
        }
    }

    private static Box Light(out Image light, string particle)
    {
        var box = new Box("light").As(out light);
        (light.Sprite, light.Additive, light.RaycastTarget) = (particle, 1, false);
        return box;
    }

    private static Box Shadow()
    {
        var box = new Box("shadow").As(out Image shadow);
        (shadow.Sprite, shadow.Color, shadow.RaycastTarget) = ("particle/blob", Theme.Ink with { A = 0.85f }, false);
        return box;
    }
}
