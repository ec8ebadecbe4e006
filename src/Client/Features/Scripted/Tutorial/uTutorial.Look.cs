using System.Numerics;
using Host;
using static Kit;

public partial class uTutorial : ILook, ISample
{
    private const float FarOut = 4000;

    private static readonly Color shade = new(0.03f, 0.02f, 0.07f, 0.7f);

    Box ILook.Look() => Layers(
        Cover(out bgBlack, shade),
        Cover(out uiBlock, Color.Clear),
        Floating.Stage(Dimmer()),
        Floating.Stage(
            Floating.At(Row(Picture("hand", 40), Label("dPad")).On("tooltip").Padded().Center(), new(0.22f, 0.3f), 380, 84).As(out dPad),
            Floating.At(Row(Picture("star", 34), Label(out simpleText)).On("tooltip").Padded().Center(), new(0.5f, 0.8f), 720, 72).As(out simplePopup),
            Floating.At(Row(Picture(out unitIcon, size: 120), Column(Heading(out unitNameText), Paragraph(out dialogueText).Grow()).Tight().Grow()).On("tooltip").Padded(),
                new(0.5f, 0.2f), 700, 156).As(out dialogueTransform)),
        Cover(out dialogueSkipBtn, Color.Clear).OnClick(OnClickDialogueSkip));

    void ISample.Fill()
    {
        ShowHighlight(new(null, eTransformAnchor.MiddleCenter, new(0, 90), new(240, 90), IsCircle: false, Pulses: true, ShowsFinger: true, FingerBelow: false));
        ShowTutorialDialogue(2001.zorLevelString(), IconAtlases.Face("52"), StringTable.GetData(eZorStringType.Mission, 50009010), 0.2f, false, false, float.MaxValue, static () => { });
    }

    private static Box Cover(out SceneObject cover, Color color, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(cover))] string name = "")
    {
        var box = Place(out cover, name);
        box.Element.AddComponent<Image>().Color = color;
        return box;
    }

    // The hole is a picture that is clear in its middle; four wide sheets hang on its sides.
    private Box Dimmer()
    {
        var dimmer = Floating.At(new Box("circle"), new(0.5f), 200, 200);
        var image = dimmer.Element.AddComponent<Image>();
        (image.Sprite, image.Color) = (new Sprite("particle/hole", new(64), 31), shade);
        foreach (var side in (Vector2[])[new(0, 0.5f), new(1, 0.5f), new(0.5f, 0), new(0.5f, 1)])
        {
            var sheet = new SceneObject("shade", dimmer.Element, ui: true).AddComponent<Image>();
            var rect = sheet.Rect;
            bool isBeside = side.Y == 0.5f;
            (rect.AnchorMin, rect.AnchorMax) = isBeside ? (side, side) : (side with { X = 0 }, side with { X = 1 });
            (rect.Pivot, rect.SizeDelta, rect.AnchoredPosition, sheet.Color) = (Vector2.One - side, isBeside ? new(FarOut, 2 * FarOut) : new(0, FarOut), Vector2.Zero, shade);
        }
        var click = new Box("clickBtn");
        click.Element.AddComponent<Image>().Color = Color.Clear;
        Floating.Into(dimmer, Floating.At(click.OnClick(OnClickCallback).As(out clickBtn), new(0.5f), 200, 200),
            Floating.At(Picture("arrow", 64).Tint(Theme.Gold).As(out touchImage), new(0.5f), 64, 64));
        return dimmer.As(out circle);
    }
}
