using Host;

public partial class uUserResourceCell : IDesigned
{
    void IDesigned.Design()
    {
        Theme.Paint(SceneObject, "panel/inset").RaycastTarget = true;
        icon_ = Looks.Icon(SceneObject, "icon", null);
        icon_.Put(SceneObject, Alignment.MiddleLeft, 8, 0, 50, 50);
        itemName_ = Looks.Write(Text("name"), TextRole.Note, 14, Alignment.MiddleLeft);
        itemName_.Band(SceneObject, 9, 20, 66, 8);
        count_ = Looks.Write(Text("count"), TextRole.Value, 20, Alignment.MiddleLeft);
        count_.Band(SceneObject, 30, 26, 66, 8);
        var button = SceneObject.AddComponent<Button>();
        button.Look = StateLook.Tint;
        button.OnClick.Bind(SceneObject.AddComponent<uUserResourceTipEvent>(), nameof(uUserResourceTipEvent.OnClick));
    }

    private QelText Text(string name) => new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>();
}
