using System.Collections;
using System.Numerics;
using Host;
using Qel.Consts;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A hero's stars, as on his cards: each transcend step turns one violet from the left, and each beyond the limit red.</summary>
public class HeroStars : Component, ILook
{
    private const int Stars = 6;
    private const float Size = 30;

    [Ui] private SceneObject[] stars_, transcendStarList_, limitTranscendStarList_;

    Box ILook.Look() =>
        Row(
                Marks(out limitTranscendStarList_, "beyond", "red"),
                Marks(out transcendStarList_, "transcended", "violet"),
                Marks(out stars_, "star")
            )
            .Flush()
            .Hug();

    public Transform NewestStar =>
        limitTranscendStarList_.Concat(transcendStarList_).Concat(stars_).Last(static star => star.ActiveSelf).Transform;

    /// <summary>What his latest step has turned.</summary>
    public Transform Newest =>
        stars_.Concat(transcendStarList_).Concat(limitTranscendStarList_).Last(static mark => mark.ActiveSelf).Transform;

    public void Show(Hero hero) => Show(hero.Evolve, hero.Upgrade);

    public void Show(int evolve, int upgrade)
    {
        int beyond = upgrade - HeroConst.MaxEvolve;
        for (int i = 0; i < Stars; i++)
        {
            stars_[i].SetActive(i >= upgrade && i < evolve);
            transcendStarList_[i].SetActive(i >= beyond && i < upgrade);
            limitTranscendStarList_[i].SetActive(i < beyond);
        }
    }

    private const float Grown = 1.9f, Shine = 230;

    [Set] private UIRect? spark_;

    /// <summary>The stars in the large size of a result.</summary>
    /// <param name="spark">Where a new star lands.</param>
    public static Box Large(out HeroStars stars, out Transform spark)
    {
        var row = Widget(out stars).At(Alignment.MiddleCenter, 0, 0, Stars * Size, Size);
        row.Element.Transform.LocalScale = new(Grown);
        var light = Place(Radiance.At(0, 0, Shine)).As(out spark).At(Alignment.MiddleCenter, 0, 0, 10, 10).Hidden();
        stars.spark_ = light.Element.Rect;
        return Place(light, row).Width(Stars * Size * Grown + 20).Height(Size * Grown + 26);
    }

    /// <summary>A new star falls into its place, and stays larger than the others.</summary>
    public IEnumerator DropStar(Transform star, Action landed)
    {
        const float Wait = 0.5f, Fall = 0.3f, From = 6, Large = 1.55f, Beat = 0.07f, BeatsInASecond = 0.7f;
        star.LocalScale = default;
        yield return new WaitSeconds(Wait);
        for (float passed = 0; passed < Fall; passed += Clock.UnscaledDelta)
        {
            star.LocalScale = new(float.Lerp(From, Large, passed / Fall));
            yield return null;
        }
        if (spark_ != null)
        {
            spark_.Position = star.Position;
            spark_.SceneObject.SetActive(true);
            // The star's own place is known only once it has been laid out.
            yield return null;
            spark_.Position = star.Position;
        }
        landed();
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            star.LocalScale = new(Large + Beat * MathF.Sin(passed * BeatsInASecond * MathF.Tau));
            yield return null;
        }
    }

    /// <summary>Makes all stars alike again.</summary>
    public void ResetStars()
    {
        if (spark_ != null) spark_.SceneObject.SetActive(false);
        foreach (var star in stars_.Concat(transcendStarList_).Concat(limitTranscendStarList_)) star.Transform.LocalScale = new(1);
    }

    private static Box Marks(out SceneObject[] marks, string name, string? colour = null) =>
        Row(Several(out marks, Stars, (out mark, _) => Star(name, colour).As(out mark), name)).Flush().Hug();

    private static Box Star(string name, string? colour)
    {
        var star = Picture(out var image, "star", Size, name);
        if (colour is not null) image.Sprite = "panel/star-" + colour;
        return star;
    }
}
