using Host;
using static Kit;

/// <summary>Gold, silver and bronze, of which at most one is seen.</summary>
public class RankMedals : Component, ILook
{
    private const int FirstPlaceText = 50_029_001;
    private const float Medal = 46, NameHeight = 18, Width = 64;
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
    /// <param name="size">As a share of the usual one.</param>
    /// <returns>Whether that place has a medal.</returns>
    public bool Show(int rank, bool isNamed = true, float size = 1)
    {
        for (int i = 0; i < medals.Length; i++)
        {
            medals[i].SetActive(rank == i + 1);
            if (rank != i + 1) continue;
            medals[i].GetComponentInChildren<QelText>(true)!.SceneObject.SetActive(isNamed);
            // The drawing leaves much of its square free.
            medals[i].Resize(isNamed ? Width * size : Medal * size * 0.75f, (isNamed ? NameHeight : 0) + Medal * size);
            medals[i].GetComponentInChildren<Image>(true)!.SceneObject.Resize(Medal * size, Medal * size);
        }
        if (shine != null) shine.ShineFor(rank);
        return this.ShowIf(rank >= 1 && rank <= medals.Length);
    }
}

public static class MedalLines
{
    private static readonly Color[] metals = [Color.Hex("FFC23A"), Color.Hex("C6D3E8"), Color.Hex("E29A62")];

    /// <summary>The line of one of the first three has an edge of its medal's metal, and lies in its shine.</summary>
    public static Box Gilded(this Box line, RankMedals medals) => line.Gilded(out medals.shine);

    /// <summary>An edge and a shine for lines without medals; <see cref="ShineFor"/> says whose they are.</summary>
    public static Box Gilded(this Box line, out Image? shine)
    {
        var light = new Box("shine");
        line.Covered(light);
        light.Element.Transform.SetAsFirstSibling();
        // On dark ground the letters are bright, so there the shine is weak.
        bool isOnPaper = line.Element.GetComponent<Image>() is { Sprite.Name: "panel/slip" };
        shine = Looks.Panel(light.Element, isOnPaper ? "metal" : "metal-edge");
        light.Hidden();
        return line;
    }

    /// <param name="rank">1 for gold, 2 for silver, 3 for bronze; none for others.</param>
    public static void ShineFor(this Image shine, int rank)
    {
        if (shine.ShowIf(rank >= 1 && rank <= metals.Length)) shine.Color = metals[rank - 1];
    }

    /// <summary>Changes the size of a part in a row or a column, for a line that is larger than others.</summary>
    public static void Resize(this SceneObject part, float width, float height)
    {
        var wish = part.GetComponent<LayoutElement>()!;
        wish.MinWidth = width;
        wish.PreferredWidth = width;
        wish.MinHeight = height;
        wish.PreferredHeight = height;
    }
}
