using Host;
using static Kit;

/// <summary>Stands in the entry window where a raid shows its members: the team is found only with the start.</summary>
public class DeathMatchGuide : Component, ILook
{
    Box ILook.Look() => Column(
        Row(Picture("question", 44), Label("mate").Tint(Theme.Muted)).Center().On("inset").Height(64),
        Row(Step("sword", "pairs", "pairsAbout"), Step("shield", "final", "finalAbout"), Step("cup", "score", "scoreAbout"))
            .Tight()
            .Grow()).Tight();

    private static Box Step(string icon, Words title, Words about) =>
        Panel(Picture(icon, 64), Heading(title).Tint(Theme.Gold), Paragraph(about).Tint(Theme.Muted).Center().Height(66))
            .Center()
            .Width(244);
}
