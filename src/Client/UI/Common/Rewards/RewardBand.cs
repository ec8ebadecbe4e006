using Host;
using static Kit;

/// <summary>The ground of what the player has got: a band of light across the screen, with a ribbon above it.</summary>
internal static class RewardBand
{
    public const float Middle = -6, RibbonHeight = 172;

    private const float Width = 1560, Height = 300;

    private static readonly Color colour = Color.Hex("4A3C9C");

    public static Box Look() => Place(
        Stripe(colour with { A = 0.92f }, Middle, Height),
        Radiance.At(0, Middle, 820),
        Stripe(Theme.Gold, Middle + Height / 2, 3),
        Stripe(Theme.Gold, Middle - Height / 2, 3));

    public static Box Ribbon(Box title) => Place(
        Picture("star", 44).At(Alignment.MiddleCenter, -52, RibbonHeight + 42, 44, 44),
        Picture("star", 44).At(Alignment.MiddleCenter, 52, RibbonHeight + 42, 44, 44),
        Picture("star", 64).At(Alignment.MiddleCenter, 0, RibbonHeight + 52, 64, 64),
        Place(title.Sized(Looks.GreatSize).Tint(Theme.Cream).Edged().Inside(64, 4, 64, 10))
            .On("glory")
            .At(Alignment.MiddleCenter, 0, RibbonHeight, 520, 76));

    /// <summary>Over the whole screen, fading at both ends.</summary>
    private static Box Stripe(Color color, float y, float height)
    {
        var stripe = new Box("stripe").On("stripe").Tint(color);
        stripe.Element.GetComponent<Image>()!.Type = ImageType.Simple;
        return stripe.At(Alignment.MiddleCenter, 0, y, Width, height);
    }
}

/// <summary>The player's leader and another hero of his are glad with him, at both sides of the cards where these leave room.</summary>
public class CheeringHeroes : Component, ILook
{
    private const float Size = 372, Aside = 506, Rise = 4, Shape = 704f / 640, Beside = 196, RoomBetween = 826;

    [Ui] private Image leader_, friend_;

    Box ILook.Look() => Place(
        Picture(out leader_).At(Alignment.MiddleCenter, -Aside, Rise, Size * Shape, Size),
        Picture(out friend_).At(Alignment.MiddleCenter, Aside, Rise, Size * Shape, Size));

    /// <summary>How the player's heroes look, his leader first and then the best.</summary>
    public static IEnumerable<int> Skins() => Qel.Logics.Hero.instance.Heroes.Values
        .OrderByDescending(static hero => hero.HeroId == Qel.Logics.User.instance.LeaderHeroId)
        .ThenByDescending(static hero => hero.Tier)
        .Select(static hero => hero.SkinTable?.Index ?? 0)
        .Where(static skin => skin > 0)
        .Distinct();

    /// <param name="cards">How wide they are together; nobody comes for none.</param>
    public void Show(float cards)
    {
        int[] glad = cards is > 0 and <= RoomBetween ? [.. Skins().Take(2)] : [];
        float aside = MathF.Min(cards / 2 + Beside, Aside);
        foreach (var (i, place) in new[] { leader_, friend_ }.Index())
        {
            place.SceneObject.SetActive(i < glad.Length);
            if (i >= glad.Length) continue;
            // The leader raises his weapon, the other one both arms.
            place.ShowPicture(i == 0 ? PictureKinds.WholePresenter.Of("glad", glad[i])
                : PictureKinds.WholePresenter.Of("rejoicing", IconAtlases.ModelOf($"{glad[i]}") + "?carries=none"));
            place.Rect.AnchoredPosition = new(i == 0 ? -aside : aside, Rise);
        }
    }
}
