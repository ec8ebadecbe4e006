using System.Numerics;

public partial class uDialogue : ISample
{
    void ISample.Fill()
    {
        veil_.Enabled = true;
        GetImage(101, eDialogueImageType.surprise).Rect.AnchoredPosition = new Vector2(-250, 10);
        var listener = GetImage(201);
        (listener.Rect.AnchoredPosition, listener.Transform.LocalScale) = (new Vector2(250, 10), new(-1, 1, 1));
        StandBy(listener, speaks: false, 0.7f);
        StartTask(dialogueBox_.Show(1000101.zorLevelString(), StringTable.GetData(eZorStringType.Mission, 50009100), 101));
        dialogueBox_.OnTouch();
    }
}
