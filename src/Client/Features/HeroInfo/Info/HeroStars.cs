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

    /// <summary>His last star.</summary>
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

    private static Box Marks(out SceneObject[] marks, string name, string? colour = null) =>
        Row(Several(out marks, Stars, (out mark, _) => Star(name, colour).As(out mark), name)).Flush().Hug();

    private static Box Star(string name, string? colour)
    {
        var star = Picture(out var image, "star", Size, name);
        if (colour is not null) image.Sprite = "panel/star-" + colour;
        return star;
    }
}
