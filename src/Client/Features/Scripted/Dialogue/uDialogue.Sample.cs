using System.Numerics;

public partial class uDialogue : ISample
{
    void ISample.Fill()
    {
        veil_.Enabled = true;
        GetImage(101).Rect.AnchoredPosition = new Vector2(-330, 10);
        StartTask(dialogueBox_.Show(1000101.zorLevelString(), StringTable.GetData(eZorStringType.Mission, 50009100), 101));
        dialogueBox_.OnTouch();
    }
}
