/*
 * Lays out two cards side by side, one for joining a guild and one for founding one. It holds no
 * state of its own: a press on a card's button goes through OnJoinGuild or OnCreateGuild to
 * uGuild, which then shows the contents for that way.
 */
using Host;
using static Kit;

/// <summary>The two ways into a guild.</summary>
[Template("uis/kor/lobby/guild_notmember")]
public partial class uGuildNotMember : uFrameBase, ILook
{
    /// <summary>
    /// The row needs at least 2 * 500 + 36 = 1036: both cards, and the two gaps of 18 that arise
    /// because Space() stands between them as a third child.
    /// </summary>
    private const float CardWidth = 500, CardHeight = 412, Widest = 1560;

    Box ILook.Look() =>
        Column(
                Row(Column(Title("title").Edged(), Paragraph("about").Center()).Tight().On("glass").Pad(28, 10).Hug()).Center(),
                Row(
                        Way(
                            "hallfireside/m_lancer_water_204+m_knight_wood_103+m_bard_wood_404",
                            "joining",
                            Button(OnJoinGuild, Words.Of(eZorStringType.Level, 38001)).Main()
                        ),
                        Space(),
                        Way("meadow_hill/m_knight_fire_101", "founding", Button(OnCreateGuild, Words.Of(eZorStringType.Level, 38000)))
                    )
                    .Gap(18)
                    .Width(2 * CardWidth + 36, Widest)
            )
            .Gap(18)
            .Center();

    public void OnCreateGuild() => uGuild.ShowContents(uGuild.GuildContentsType.Create);

    public void OnJoinGuild() => uGuild.ShowContents(uGuild.GuildContentsType.Join);

    private static Box Way(string scene, Words about, Box button) =>
        Column(Row(Scene(scene, 392)).Center(), Paragraph(about).Center().Height(48), Buttons(button))
            .On("popup")
            .Pad(24, 22)
            .Gap(12)
            .Center()
            .Width(CardWidth)
            .Height(CardHeight);
}
