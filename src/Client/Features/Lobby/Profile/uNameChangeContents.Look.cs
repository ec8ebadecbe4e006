using Host;

public partial class uNameChangeContents : IDesigned
{
    void IDesigned.Design()
    {
        var now = new SceneObject("now", SceneObject, ui: true).AddComponent<QelText>();
        now.Band(SceneObject, 10, 24, 60, 340);
        Looks.Write(now, TextRole.Note, 17, Alignment.MiddleLeft).Caption = $"{nameof(uNameChangeContents)}.{nameof(oldName_)}";
        oldName_.Band(SceneObject, 10, 24, 290, 60);
        Looks.Write(oldName_, TextRole.Value, 20, Alignment.MiddleRight);
        inputField_.Put(SceneObject, Alignment.LowerCenter, 0, 16, 500, 56);
        placeHolder_ = inputField_.Placeholder as Text;
        foreach (var text in inputField_.GetComponentsInChildren<Text>(includeInactive: true)) text.FontSize = 20;
    }
}
