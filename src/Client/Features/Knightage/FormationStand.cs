/*
 * Draws a row of standing heroes, or a faint helmet when there are none. Look creates a fixed
 * number of cells and Show only fills or hides them, so the look has to be built before Show is
 * called.
 */
using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>The heroes of one line of a party, as they stand there.</summary>
public class FormationStand : Component, ILook
{
    private const float Height = 234, Room = 100, FigureWidth = 131, FigureHeight = 190;

    [Ui] private Image[] figures_;
    [Ui] private SceneObject nobody_;

    Box ILook.Look() => Row([
            .. Several(
                out figures_,
                PartyRules.SlotsInLine,
                static (out figure, _) =>
                    Place(Picture(out figure).At(Alignment.LowerCenter, 0, 0, FigureWidth, FigureHeight)).Width(Room).Height(FigureHeight)
            ),
            Picture("helmet", 48).Tint(Color.White with { A = 0.25f }).As(out nobody_),
        ])
        .Aligned(Alignment.LowerCenter)
        .Flush()
        .Pad(20, 0)
        .Height(Height);

    public void Show(IReadOnlyList<Hero> heroes)
    {
        foreach (var (place, figure) in figures_.Index())
        {
            // The whole cell around the picture is switched: with two heroes, cells 0 and 1 stay
            // on and the others go off. Heroes beyond the last cell are not shown.
            figure.Transform.Parent!.SceneObject.SetActive(place < heroes.Count);
            if (place < heroes.Count) Looks.Show(figure, PictureKinds.Standing.Of(heroes[place].Skin));
        }
        nobody_.SetActive(heroes.Count == 0);
    }
}
