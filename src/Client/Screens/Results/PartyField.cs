using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The party on its battlefield at the left of a result: beaten it sits there, and after a victory it cheers.</summary>
internal static class PartyField
{
    private static readonly Color dusk = new(0.92f, 0.89f, 1f);

    /// <summary>A picture behind everything else in the window, clear until somebody stands there.</summary>
    public static Image Lay()
    {
        var field = Box.Backdrop("field");
        var picture = field.AddComponent<CoverImage>();
        picture.Color = Color.White with { A = 0 };
        Looks.Dusk(field, 190, 0.85f);
        var entrance = field.AddComponent<PopIn>();
        (entrance.from, entrance.time) = (1, 1.2f);
        return picture;
    }

    /// <returns>Whether there is a party to show.</returns>
    public static bool Show(Image field, DungeonType content, bool hasWon)
    {
        int[] skins = SkinsOf(content);
        field.SceneObject.SetActive(skins.Length > 0);
        if (skins.Length == 0) return false;
        string place = DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex).DungeonResources;
        Show(field, hasWon ? PictureKinds.WinningParty.At(place, skins) : PictureKinds.BeatenParty.At(place, skins), isGrey: !hasWon);
        return true;
    }

    /// <summary>What the player's party wears there.</summary>
    public static int[] SkinsOf(DungeonType content) =>
    [
        .. Party.instance.GetPartyHeroes(content)
            .Select(Qel.Logics.Hero.instance.GetHero)
            .OfType<Qel.Objects.Hero>()
            .Select(static hero => hero.Skin),
    ];

    public static void Show(Image field, Sprite picture, bool isGrey) =>
        (field.Sprite, field.Type, field.Color, field.Grey) = (picture, ImageType.Simple, isGrey ? dusk : Color.White, isGrey ? 0.75f : 0);
}
