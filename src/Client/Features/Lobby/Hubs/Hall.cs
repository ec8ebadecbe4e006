using System.Collections;
using Host;

/// <summary>A place with the doors to several contents.</summary>
/// <param name="Place">Seen beside the cards on a wide screen, with somebody who lives there.</param>
/// <param name="Contents">Rows of the table of town contents.</param>
internal sealed record Hall(string Place, string Who, params int[] Contents)
{
    private const int Few = 4;

    public static readonly Hall Challenges = new("meadow_ramparts", "m_guard_light_104", 1006, 1009, 1301, 1012, 1015, 1016, 1037, 1039);
    public static readonly Hall Contests = new("meadow_stage", "m_knight_fire_101", 1017, 1025, 1027, 1038);

    /// <summary>All but the first card lie in one column beside it.</summary>
    public bool IsSmall => Contents.Length <= Few;

    /// <summary>The first that can be entered now has the large card; the others keep their order.</summary>
    public IEnumerable<(int Content, Sprite Picture)> Cards()
    {
        int first = Contents.FirstOrDefault(uTownContent.IsOpenNow, Contents[0]);
        var inOrder = Contents.Where(content => content != first).Prepend(first);
        return inOrder.Select((content, i) => (content, KindOf(i).Of(TownScenes.Of(content))));
    }

    private PictureKind KindOf(int card) =>
        card == 0 ? PictureKinds.ContentCard : IsSmall || card > Few ? PictureKinds.ContentBanner : PictureKinds.SmallContentCard;

    /// <summary>Has the pictures of its cards painted, one after the other, so that they aren't empty when it opens.</summary>
    public IEnumerator PaintCards()
    {
        // Meanwhile others get their turn: each picture takes several frames.
        const float Pause = 0.3f;
        foreach (var (_, picture) in Cards())
        {
            yield return new WaitSeconds(Pause);
            Sprites.Begin(picture);
        }
    }
}
