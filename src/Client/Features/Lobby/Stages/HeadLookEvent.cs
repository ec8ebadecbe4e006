/*
 * Turns a press of the button on the same object into a point for the hero's head, handed to the
 * current SHeroInfoView if there is one.
 */
using System.Numerics;
using Host;

/// <summary>On a button beside a hero: he looks there when it is pressed.</summary>
public class HeadLookEvent : QelScenelet
{
    public enum eHeadLookPosType { Down, RightUp, Right, RightDown, LeftUP, Left, LeftDown }

    /// <summary>
    /// Goes by the order of eHeadLookPosType: LeftUP is 4 and gives (-400, 200, 0).
    /// </summary>
    private static readonly Vector3[] buttonHeadLookPos_ =
        [new(0, -30, 0), new(100, 70, 0), new(100, 0, 0), new(100, -30, 0), new(-400, 200, 0), new(-400, 50, 0), new(-400, 0, 0)];

    [Set] public eHeadLookPosType type;

    protected override void OnStart()
    {
        if (GetComponent<Button>() is { } button) button.OnClick.Add(OnButtonClick);
    }

    private void OnButtonClick()
    {
        var stage = SHeroInfoView.Current;
        if (stage != null) stage.HeadLook(buttonHeadLookPos_[(int)type]);
    }
}
