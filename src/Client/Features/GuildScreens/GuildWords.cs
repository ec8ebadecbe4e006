/*
 * Builds the short texts and pictures that guild screens share, mostly from system strings looked
 * up by number and filled with values. It keeps no state: a caller that wants a portrait lends its
 * own card field by reference.
 */
using Host;
using Qel.Consts;
using Qel.Shared;

/// <summary>What many of the guild's screens write alike.</summary>
internal static class GuildWords
{
    public const int ClosedText = 50_026_000;

    private const int LevelAndName = 4620;

    public static string OutOf(long count, long most) => string.Format(Texts.OutOf.zorSystemString(), count, most);
    public static string Members(GuildBrief guild) => OutOf(guild.UserCnt, GuildConst.GuildMemberMax);
    public static string Level(int level) => string.Format(Texts.Level.zorSystemString(), level);
    public static string Named(int level, string name) => string.Format(LevelAndName.zorSystemString(), level, name.AsPlain());
    public static string Rank(int rank) => ResultTexts.Rank(rank);

    /// <summary>
    /// Any value other than Open and ByApplication, an unknown one too, reads as closed.
    /// </summary>
    public static string Admission(byte isPublic) =>
        (
            isPublic switch
            {
                GuildAdmission.Open => Texts.OpenToAll,
                GuildAdmission.ByApplication => Texts.AskToJoin,
                _ => ClosedText,
            }
        ).zorSystemString();

    /// <summary>
    /// One item row serves all the images given. Without an icon source no image is touched.
    /// </summary>
    public static void ShowItem(this Qel.Icon? icons, int item, params ReadOnlySpan<Image> into)
    {
        var row = ItemTable.GetData(item);
        foreach (var image in into) icons?.GetIcon(row.IconFolder, row.Icon, image);
    }

    /// <summary>Shows a player's portrait in its holder, making the card at first.</summary>
    public static uHeroIcon Portrait(ref uHeroIcon? card, Transform holder, int skin)
    {
        // The reference lets the caller keep the card, so later calls only change its portrait.
        if (card == null) card = uHeroIcon.CreateUI(holder, uItemCard.Size.Small)!;
        card.SetHeroPortrait(UnitSkinTable.GetData(skin).Icon);
        return card;
    }
}
