using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>Where somebody's looks are shown from head to foot: a round stage under rays of light.</summary>
public static class HeroDais
{
    /// <summary>Shares of the height. The ground is where the camera of <see cref="HeroGrowthManager"/> has the feet.</summary>
    private const float Ground = 0.125f, Width = 0.8f, Middle = 0.19f, Light = 1.5f;

    /// <param name="height">Of the whole stage, as the window lays it out.</param>
    public static Box Stage(out HeroModelView model, float height, [CallerArgumentExpression(nameof(model))] string name = "")
    {
        float width = height * Width, ground = height * Ground;
        return Layers(
                Place(
                    ShopLooks.Rays(height * Light),
                    Picture("dais").At(Alignment.LowerCenter, 0, ground - width * Middle, width, width),
                    ShopLooks.Shadow().At(Alignment.LowerCenter, 0, ground - height * 0.035f, width * 0.62f, height * 0.07f)
                ),
                Widget(out model, name)
            )
            .On("well")
            .As(out RectMask _);
    }

    /// <summary>Sparks rise around whoever has come onto the stage.</summary>
    public static void Greet(this UIBase window, HeroModelView model, ref ZORGlint? sparks) =>
        window.ShowUIEffect(GlintManager.eEffectTag.CostumeShopHeroShowBg, model.Transform, ref sparks, 5);
}
