using Host;

public partial class uUserResourceTimer
{
    internal void Design()
    {
        Theme.Paint(SceneObject, "panel/inset").RaycastTarget = false;
        textRechargePeriod_ = Row(nameof(textRechargePeriod_), 8);
        textRechargeNext_ = Row(nameof(textRechargeNext_), 32);
        textRechargeMax_ = Row(nameof(textRechargeMax_), 56);
    }

    private QelText Row(string name, float top)
    {
        var caption = Looks.Write(new SceneObject(name + " caption", SceneObject, ui: true).AddComponent<QelText>(), TextRole.Note, 15, Alignment.MiddleLeft);
        caption.Band(SceneObject, top, 22, 14, 110);
        caption.Caption = $"{nameof(uUserResourceTimer)}.{name}";
        var value = Looks.Write(new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>(), TextRole.Value, 16, Alignment.MiddleRight);
        value.Band(SceneObject, top, 22, 150, 14);
        return value;
    }
}
