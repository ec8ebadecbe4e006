using System.Numerics;
using Host;

public partial class uTutorial : IDesigned, ISample
{
    private const float FarOut = 4000;
    private const int SampleText = 50009010;

    private static readonly Color shade = new(0.03f, 0.02f, 0.07f, 0.7f);

    void IDesigned.Design()
    {
        bgBlack.Cover(window_, shade);
        uiBlock.Cover(window_, Color.Clear);
        DesignHole();

        Looks.Panel(dPad.Clear(), "tooltip");
        dPad.Put(window_, new(0.22f, 0.3f), 380, 76);
        Looks.Write(new SceneObject("words", dPad, ui: true).AddComponent<QelText>(), TextRole.Label, 22).Caption = "uTutorial.dPad";
        dPad.Transform.GetChild(0).SceneObject.Fill(dPad, 16, 8, 16, 8);

        Looks.Panel(simplePopup.Clear(), "tooltip").RaycastTarget = false;
        simplePopup.Put(window_, new(0.5f, 0.8f), 720, 68);
        Looks.Write(simpleText, TextRole.Label, 22).Fill(simplePopup, 20, 6, 20, 6);

        var box = dialogueTransform.SceneObject.Clear();
        Looks.Panel(box, "tooltip").RaycastTarget = false;
        box.Put(window_, new(0.5f, 0.2f), 720, 140);
        unitIcon.Put(box, Alignment.LowerLeft, 10, 6, 150, 150);
        unitIcon.RaycastTarget = false;
        Looks.Write(unitNameText, TextRole.Heading, 22, Alignment.MiddleLeft, Theme.Gold).Band(box, 12, 30, 172, 20);
        Looks.Write(dialogueText, TextRole.Label, 22, Alignment.UpperLeft).Fill(box, 172, 46, 24, 10);
        dialogueText.Wraps = true;
        dialogueSkipBtn.Cover(window_, Color.Clear);
    }

    void ISample.Fill()
    {
        ShowHighlight(new(null, eTransformAnchor.MiddleCenter, new(0, 90), new(240, 90), IsCircle: false, Pulses: true, ShowsFinger: true, FingerBelow: false));
        ShowTutorialDialogue(2001.zorLevelString(), IconAtlases.Face("52"), StringTable.GetData(eZorStringType.Mission, SampleText), 0.2f, false, false, float.MaxValue, static () => { });
    }

    // The hole is a picture that is clear in its middle; four wide sheets hang on its sides.
    private void DesignHole()
    {
        circle.SceneObject.Put(window_, new(0.5f), 200, 200);
        (circle.Sprite, circle.Color, circle.RaycastTarget, circle.PreserveAspect) = (new Sprite("particle/hole", new(64), 31), shade, true, false);
        foreach (var side in (Vector2[])[new(0, 0.5f), new(1, 0.5f), new(0.5f, 0), new(0.5f, 1)])
        {
            var sheet = new SceneObject("shade", circle.SceneObject, ui: true).AddComponent<Image>();
            var rect = sheet.Rect;
            bool isBeside = side.Y == 0.5f;
            (rect.AnchorMin, rect.AnchorMax) = isBeside ? (side, side) : (side with { X = 0 }, side with { X = 1 });
            (rect.Pivot, rect.SizeDelta, rect.AnchoredPosition, sheet.Color) = (Vector2.One - side, isBeside ? new(FarOut, 2 * FarOut) : new(0, FarOut), Vector2.Zero, shade);
        }
        clickBtn.SceneObject.Cover(circle.SceneObject, Color.Clear).Put(circle.SceneObject, new(0.5f), 200, 200);
        touchImage.SceneObject.Clear().Put(circle.SceneObject, new(0.5f), 64, 64);
        var arrow = touchImage.SceneObject.AddComponent<Image>();
        (arrow.Sprite, arrow.Color, arrow.RaycastTarget) = (Theme.Icon("play"), Theme.Gold, false);
    }
}
