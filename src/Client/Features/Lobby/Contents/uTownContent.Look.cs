using System.Numerics;
using Host;
using static Kit;

public partial class uTownContent : ILook
{
    private static readonly Vector2 Banner = new(584, 250);

    [Set] private Image place_ = null!;

    /// <summary>There is room for the description below the condition.</summary>
    [Set] private bool describesLocked_;

    [Set] private SceneObject frame_ = null!, shade_ = null!, condition_ = null!;

    Box ILook.Look()
    {
        var button = SceneObject.AddComponent<Button>();
        button.OnClick.Bind(this, nameof(OnClick));
        Theme.Paint(SceneObject, "panel/card").Color = Color.White;
        place_ = Looks.Icon(SceneObject, "place", null);
        place_.Put(SceneObject, Alignment.UpperCenter, 0, -8, 256, 160);
        frame_ = Looks.Plate(SceneObject, "frame", "frame");
        frame_.Put(SceneObject, Alignment.UpperCenter, 0, -5, 262, 166);
        var band = Looks.Plate(SceneObject, "hours", "card");
        band.Put(SceneObject, Alignment.UpperCenter, 0, -10, 252, 27);
        band.GetComponent<Image>()!.Color = Theme.Ink with { A = 0.72f };
        var hours = Looks.Write(Text("text"), TextRole.Label, 15);
        hours.Fill(band);
        hours_ = band.AddComponent<uContentTimeDisplay>();
        (hours_.textTimeInform_, hours_.ground_) = (hours, band.GetComponent<Image>());
        band.SetActive(false);
        var entries = Looks.Plate(SceneObject, "entries", "pill");
        entries.Put(SceneObject, Alignment.UpperLeft, 16, -134, 84, 30);
        Looks.Icon(entries, "ticket", Theme.Icon("ticket")).Put(entries, Alignment.MiddleLeft, 9, 0, 24, 24);
        entries_ = Looks.Write(Text("entries"), TextRole.Value, 17);
        entries_.Fill(entries, 32, 0, 6, 0);
        entries.SetActive(false);
        text_ = Looks.Write(Text("name"), TextRole.Heading, 20);
        text_.Band(SceneObject, 172, 26, 12, 12);
        desc_ = Looks.Write(Text("description"), TextRole.Note, 16, Alignment.MiddleCenter);
        desc_.Put(SceneObject, Alignment.LowerCenter, 0, 9, 256, 38);

        // The condition stands in place of the description, so that one sees what there is to look forward to.
        lockImage_ = new SceneObject("closed", SceneObject, ui: true);
        lockImage_.Fill(SceneObject);
        shade_ = Looks.Plate(lockImage_, "shade", "card");
        shade_.Put(lockImage_, Alignment.UpperCenter, 0, -8, 256, 160);
        shade_.GetComponent<Image>()!.Color = Theme.Ink with { A = 0.42f };
        Looks.Icon(shade_, "lock", Theme.Icon("lock")).Put(shade_, Alignment.UpperRight, -8, -8, 44, 44);
        lockDesc_ = Looks.Write(Text("condition"), TextRole.Label, 15);
        Looks.Edge(lockDesc_);
        condition_ = Looks.Plate(shade_, "foot", "pill");
        condition_.Put(shade_, Alignment.LowerCenter, 0, -78, 256, 44);
        condition_.GetComponent<Image>()!.Enabled = false;
        lockDesc_.Fill(condition_, 4, 0, 4, 0);
        lockIcon_ = Looks.Icon(shade_, "not yet", Theme.Icon("hourglass"));
        lockIcon_.Put(shade_, Alignment.LowerCenter, 0, 20, 40, 40);
        SceneObject.AddComponent<UIPressEvent_ChageScale>();
        button.Look = StateLook.Tint;
        return PlaceOf(SceneObject).Width(276).Height(250);
    }

    /// <summary>More than twice as large, with the words at the foot of the picture: for a hall with few contents.</summary>
    internal void Enlarge()
    {
        const float Rim = 20;
        describesLocked_ = true;
        Lay(place_.SceneObject, Alignment.MiddleCenter, 0, 0, Banner.X, Banner.Y);
        Looks.Dusk(place_.SceneObject, 130, 0.94f);
        Lay(frame_, Alignment.MiddleCenter, 0, 0, Banner.X + 6, Banner.Y + 6);
        Lay(shade_, Alignment.MiddleCenter, 0, 0, Banner.X, Banner.Y);
        Lay(entries_!.Transform.Parent!.SceneObject, Alignment.UpperLeft, 20, -20, 84, 30);
        // At the foot, where it covers nobody, in the form of the condition.
        Lay(hours_!.SceneObject, Alignment.LowerRight, -12, 12, 190, 28);
        Looks.Panel(hours_.SceneObject, "pill");
        Lay(text_!.SceneObject, Alignment.LowerLeft, Rim, 40, Banner.X - Rim, 34);
        Lay(desc_!.SceneObject, Alignment.LowerLeft, Rim, 16, Banner.X - Rim, 22);
        // As low as the hours of an open one, from the edge of the picture.
        Lay(condition_, Alignment.LowerRight, -4, 4, 370, 28);
        condition_.GetComponent<Image>()!.Enabled = true;
        // What is laid anew comes to the front, and the lock belongs over the picture.
        lockImage_!.Transform.SetAsLastSibling();
        // The name is read as well as that of an open one.
        text_!.Transform.SetAsLastSibling();
        foreach (var (words, size) in ((QelText, float)[])[(text_, 27), (desc_, 17)])
            (Looks.Edge(words).FontSize, words.Alignment) = (size, Alignment.MiddleLeft);
        desc_.Color = Theme.Cream;

        static void Lay(SceneObject part, Alignment hold, float x, float y, float width, float height) =>
            part.Put(part.Transform.Parent!.SceneObject, hold, x, y, width, height);
    }

    /// <summary>A picture of where the content leads.</summary>
    internal void ShowPlace(int content, bool isLarge) => Looks.Show(
        place_,
        isLarge
            ? new Sprite("portrait/banner/" + TownScenes.Of(content), Banner)
            : new Sprite("portrait/scene/" + TownScenes.Of(content), new(256, 160))
    );

    private QelText Text(string name) => new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>();
}
