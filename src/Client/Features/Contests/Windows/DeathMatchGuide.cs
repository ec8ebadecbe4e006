using Host;
using static Kit;

/// <summary>Stands in the entry window where a raid shows its members: how the match goes.</summary>
public class DeathMatchGuide : Component, ILook
{
    Box ILook.Look() => Row(
        Step("sword", "pairs", "pairsAbout"), Step("shield", "final", "finalAbout"), Step("cup", "score", "scoreAbout")).Tight();

    private static Box Step(string icon, Words title, Words about) =>
        Row(Picture(icon, 40), Column(Label(title).Tint(Theme.Gold), Paragraph(about).Tint(Theme.Muted)).Flush().Top().Grow())
            .On("inset")
            .Padded()
            .Grow();
}
