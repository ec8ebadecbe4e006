using Host;
using static Kit;

/// <summary>Gold, silver and bronze, of which at most one is seen.</summary>
public class RankMedals : Component, ILook
{
    private const int FirstPlaceText = 50_029_001;
    private const float Medal = 46, NameHeight = 18;
    private static readonly string[] names = ["gold_medal", "silver_medal", "copper_medal"];

    [Ui] private SceneObject[] medals;

    /// <summary>Over the ground of the whole line.</summary>
    [Set] internal Image? shine;

    Box ILook.Look() =>
        Row(
                Several(
                    out medals,
                    names.Length,
                    (out medal, i) =>
                    {
                        var box = Column(
                                Row(Picture(out var picture, size: Medal, name: "medal")).Center(),
                                Label(out _, "place").Says(FirstPlaceText + i).Sized(Letters.Small).Center().Height(NameHeight)
                            )
                            .Flush()
                            .Center()
                            .Width(64)
                            .Height(Medal + NameHeight)
                            .As(out medal)
                            .Hidden();
                        picture.Sprite = "icons/rank/" + names[i];
                        return box;
                    }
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
        if (shine != null) shine.ShineFor(rank);
        return this.ShowIf(rank >= 1 && rank <= medals.Length);
    }
}

public static class MedalLines
{
    private const float Strength = 0.45f;
    private static readonly Color[] metals = [new(1f, 0.8f, 0.25f, 1), new(0.85f, 0.89f, 0.95f, 1), new(0.87f, 0.58f, 0.35f, 1)];

    /// <summary>The line of one of the first three shines in the metal of its medal.</summary>
    public static Box Gilded(this Box line, RankMedals medals) => line.Gilded(out medals.shine);

    /// <summary>The same for lines without medals; <see cref="ShineFor"/> says whose it is.</summary>
    public static Box Gilded(this Box line, out Image? shine)
    {
        var light = new Box("shine");
        line.Covered(light);
        light.Element.Rect.Fill(3);
        light.Element.Transform.SetAsFirstSibling();
        shine = Looks.Panel(light.Element, "shine");
        light.Hidden();
        return line;
    }

    /// <param name="rank">1 for gold, 2 for silver, 3 for bronze; none for others.</param>
    public static void ShineFor(this Image shine, int rank)
    {
        if (shine.ShowIf(rank >= 1 && rank <= metals.Length)) shine.Color = metals[rank - 1] with { A = Strength };
    }
}
