using Host;
using static Kit;

/// <summary>Gold, silver and bronze, of which at most one is seen.</summary>
public class RankMedals : Component, ILook
{
    private const int FirstPlaceText = 50_029_001;
    private const float Medal = 54, ShineStrength = 0.45f;
    private static readonly Color[] metals = [new(1f, 0.8f, 0.25f, 1), new(0.85f, 0.89f, 0.95f, 1), new(0.87f, 0.58f, 0.35f, 1)];

    [Ui] private SceneObject[] medals;

    /// <summary>Over the ground of the whole line.</summary>
    [Set] internal Image? shine;

    Box ILook.Look() =>
        Row(
                Several(
                    out medals,
                    metals.Length,
                    (out medal, i) =>
                        Row(Picture("medal", Medal).Tint(metals[i]))
                            .Center()
                            .Width(64)
                            .Height(Medal)
                            .Over(Label(out _).Says(FirstPlaceText + i).Sized(Letters.Small).Edged().Center(), Alignment.LowerCenter, -4)
                            .As(out medal)
                            .Hidden()
                )
            )
            .Hug();

    /// <param name="isNamed">False where the place is written beside the medal.</param>
    /// <returns>Whether that place has a medal.</returns>
    public bool Show(int rank, bool isNamed = true)
    {
        for (int i = 0; i < medals.Length; i++)
        {
            medals[i].SetActive(rank == i + 1);
            medals[i].GetComponentInChildren<QelText>(true)!.SceneObject.SetActive(isNamed);
        }
        bool isAmongThem = rank >= 1 && rank <= medals.Length;
        if (shine != null && shine.ShowIf(isAmongThem)) shine.Color = metals[rank - 1] with { A = ShineStrength };
        return this.ShowIf(isAmongThem);
    }
}

public static class MedalLines
{
    /// <summary>The line of one of the first three shines in the metal of its medal.</summary>
    public static Box Gilded(this Box line, RankMedals medals)
    {
        var light = new Box("shine");
        line.Covered(light);
        light.Element.Rect.Fill(3);
        light.Element.Transform.SetAsFirstSibling();
        medals.shine = Looks.Panel(light.Element, "shine");
        light.Hidden();
        return line;
    }
}
