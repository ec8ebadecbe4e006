using Host;
using static Kit;

public partial class uTownBannerItem : ILook
{
    Box ILook.Look()
    {
        Theme.Paint(SceneObject, "panel/glass").RaycastTarget = true;
        place_ = new SceneObject("place", SceneObject, ui: true).AddComponent<CoverImage>();
        place_.Put(SceneObject, Alignment.MiddleLeft, 9, 0, 92, 80);
        place_.RaycastTarget = false;
        Looks.Plate(SceneObject, "frame", "frame").Put(SceneObject, Alignment.MiddleLeft, 6, 0, 98, 86);
        image_ = Looks.Icon(SceneObject, "image_", null);
        image_.Put(SceneObject, Alignment.LowerLeft, 7, 6, 32, 32);
        lock_ = Looks.Icon(SceneObject, "lock", Theme.Icon("lock"));
        lock_.Put(SceneObject, Alignment.UpperLeft, 9, -9, 24, 24);
        title_ = Text("title", TextRole.Heading, 19, Alignment.MiddleLeft);
        title_.Put(SceneObject, Alignment.UpperLeft, 110, -9, 148, 22);
        desc_ = Text("desc", TextRole.Note, 15, Alignment.UpperLeft);
        desc_.Put(SceneObject, Alignment.UpperLeft, 110, -32, 148, 38);
        desc_.Color = Theme.Cream;
        return PlaceOf(SceneObject).Width(264).Height(98);
    }

    private QelText Text(string name, TextRole role, float size, Alignment alignment) =>
        Looks.Write(new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>(), role, size, alignment);
}
