using Host;
using Qel.Consts;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A hero's stars, and a violet one for each transcend step; steps beyond the limit turn those red, as on his cards.</summary>
public class HeroStars : Component, ILook
{
    private const int Stars = 6;

    [Ui] private SceneObject[] stars_, transcendStarList_, limitTranscendStarList_;

    Box ILook.Look() =>
        Row(
                Marks(out stars_, "star", 30),
                Marks(out transcendStarList_, "transcended", 28, "violet"),
                Marks(out limitTranscendStarList_, "beyond", 28, "red")
            )
            .Tight()
            .Hug();

    /// <summary>His last star, before the marks of his transcend steps.</summary>
    public Transform NewestStar => stars_.Last(static star => star.ActiveSelf).Transform;

    /// <summary>The last that is shown: what his latest step has brought.</summary>
    public Transform Newest =>
        stars_.Concat(transcendStarList_).Concat(limitTranscendStarList_).Last(static mark => mark.ActiveSelf).Transform;

    public void Show(Hero hero) => Show(hero.Evolve, hero.Upgrade);

    public void Show(int evolve, int upgrade)
    {
        int beyond = upgrade - HeroConst.MaxEvolve;
        for (int i = 0; i < Stars; i++)
        {
            stars_[i].SetActive(i < evolve);
            transcendStarList_[i].SetActive(i >= beyond && i < upgrade);
            limitTranscendStarList_[i].SetActive(i < beyond);
        }
    }

    private static Box Marks(out SceneObject[] marks, string name, float size, string? colour = null) =>
        Row(Several(out marks, Stars, (out mark, _) => Star(name, size, colour).As(out mark), name)).Flush().Hug();

    private static Box Star(string name, float size, string? colour)
    {
        var star = Picture(out var image, "star", size, name);
        if (colour is not null) image.Sprite = "panel/star-" + colour;
        return star;
    }
}
