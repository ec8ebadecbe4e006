using Host;
using static Kit;

public partial class uTownContent : ILook
{
    [Set] private Image place_ = null!;

    Box ILook.Look()
    {
        var button = SceneObject.AddComponent<Button>();
        button.OnClick.Bind(this, nameof(OnClick));
        Theme.Paint(SceneObject, "panel/card").Color = Color.White;
        place_ = Looks.Icon(SceneObject, "place", null);
        place_.Put(SceneObject, Alignment.UpperCenter, 0, 10, 224, 190);
        icon_ = Looks.Icon(SceneObject, "icon", null);
        icon_.Put(SceneObject, Alignment.UpperLeft, 7, -12, 46, 46);
        text_ = Looks.Write(Text("name"), TextRole.Heading, 20);
        text_.Band(SceneObject, 159, 26, 12, 12);
        desc_ = Looks.Write(Text("description"), TextRole.Note, 15);
        desc_.Put(SceneObject, Alignment.LowerCenter, 0, 9, 256, 38);

        // The condition stands over the darkened picture.
        lockImage_ = new SceneObject("closed", SceneObject, ui: true);
        lockImage_.Fill(SceneObject);
        var shade = Looks.Plate(lockImage_, "shade", "card");
        shade.Put(lockImage_, Alignment.UpperCenter, 0, -15, 166, 138);
        shade.GetComponent<Image>()!.Color = Theme.Ink with { A = 0.66f };
        Looks.Icon(shade, "lock", Theme.Icon("lock")).Put(shade, Alignment.UpperCenter, 0, -12, 48, 48);
        lockDesc_ = Looks.Write(Text("condition"), TextRole.Label, 15);
        lockDesc_.Fill(shade, 8, 58, 8, 10);
        lockIcon_ = Looks.Icon(shade, "not yet", Theme.Icon("hourglass"));
        lockIcon_.Put(shade, Alignment.LowerCenter, 0, 20, 40, 40);
        SceneObject.AddComponent<UIPressEvent_ChageScale>();
        button.Look = StateLook.Tint;
        return PlaceOf(SceneObject).Width(276).Height(236);
    }

    /// <summary>A picture of where the content leads.</summary>
    internal void ShowPlace(int content) => Looks.Show(place_, new Sprite($"icons/dungeon/place_{content}"));

    private QelText Text(string name) => new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>();
}
