using Host;
using static Kit;

public partial class uTownBannerItem : ILook
{
    Box ILook.Look()
    {
        Theme.Paint(SceneObject, "panel/glass").RaycastTarget = true;
        var light = Looks.Icon(SceneObject, "light", "particle/rune");
        light.Put(SceneObject, Alignment.MiddleLeft, -10, 0, 92, 92);
        light.Color = Color.Hex("CDB6FF") with { A = 0.3f };
        image_ = Looks.Icon(SceneObject, "image_", null);
        image_.Put(SceneObject, Alignment.MiddleLeft, 8, 0, 56, 56);
        title_ = Text("title", TextRole.Heading, 19, Alignment.MiddleLeft);
        title_.Put(SceneObject, Alignment.UpperLeft, 70, -6, 152, 22);
        desc_ = Text("desc", TextRole.Note, 15, Alignment.UpperLeft);
        desc_.Put(SceneObject, Alignment.UpperLeft, 70, -28, 152, 36);
        desc_.Color = Theme.Cream;
        return PlaceOf(SceneObject).Width(236).Height(86);
    }

    private QelText Text(string name, TextRole role, float size, Alignment alignment) =>
        Looks.Write(new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>(), role, size, alignment);
}
