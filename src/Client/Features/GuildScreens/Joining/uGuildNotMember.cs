using Host;
using static Kit;

/// <summary>The two ways into a guild.</summary>
[Template("uis/kor/lobby/guild_notmember")]
public partial class uGuildNotMember : uFrameBase, ILook
{
    Box ILook.Look() => Column(
        Title("title"),
        Paragraph("about").Center(),
        Row(
                Way(
                    "meadow_tea/m_knight_wood_103+m_bard_wood_404",
                    "joining",
                    Button(OnJoinGuild, Words.Of(eZorStringType.Level, 38001)).Main()
                ),
                Way("meadow_hill/m_knight_fire_101", "founding", Button(OnCreateGuild, Words.Of(eZorStringType.Level, 38000)))
            )
            .Loose()
            .Center()
            .Pad(0, 16)
    ).Center();

    public void OnCreateGuild() => uGuild.ShowContents(uGuild.GuildContentsType.Create);

    public void OnJoinGuild() => uGuild.ShowContents(uGuild.GuildContentsType.Join);

    private static Box Way(string scene, Words about, Box button) =>
        Panel(Scene(scene, 340), Paragraph(about).Height(72), Buttons(button)).Pad(26).Center().Width(400).Height(420);
}
