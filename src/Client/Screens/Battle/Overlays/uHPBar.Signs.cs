using System.Numerics;
using Host;

// The sign of what its owner does stands on the end of the bar that is away from the other party, of whom he may strike one by hand. Where
// it would seem to be somebody else's there it stands over the bar, or on the other end.
public partial class uHPBar
{
    private const float SignsLeft = -48, SignsRight = 62, SignsUp = 10;

    // Whoever has his head or bar so close below its point seems to be meant.
    private const float PointsAt = 30;

    private SignSpot signOn;
    private Vector2 signAt;

    private enum SignSpot
    {
        OwnEnd,
        OverBar,
        OtherEnd,
    }

    internal void Bear(uSkillSign sign)
    {
        Sign = sign;
        PlaceSign(1);
    }

    internal void Lose(uSkillSign sign)
    {
        if (Sign == sign) Sign = null;
    }

    // While it is seen it only leaves an end that has become somebody else's.
    private void PlaceSign(float share)
    {
        if (!IsSigned || signOn != SignSpot.OverBar && !IsOwn(signOn))
            signOn =
                IsOwn(SignSpot.OwnEnd) ? SignSpot.OwnEnd
                : !IsOwn(SignSpot.OverBar) && IsOwn(SignSpot.OtherEnd) ? SignSpot.OtherEnd
                : SignSpot.OverBar;
        signAt = Vector2.Lerp(signAt, MiddleOf(signOn), IsSigned ? share : 1);
    }

    private Vector2 MiddleOf(SignSpot spot)
    {
        if (spot == SignSpot.OverBar) return Top - SceneObject.Rect.AnchoredPosition + new Vector2(0, uSkillSign.Height / 2);
        bool isLeft = ElbowRoom.SideOf(anchoredObject_) < 0 == (spot == SignSpot.OwnEnd);
        float beside = twin_.ActiveSelf || bossMark_.ActiveSelf ? TwinSize : 0;
        return new(isLeft ? SignsLeft : SignsRight + beside, SignsUp);
    }

    // Whether nobody else would seem to bear it there.
    private bool IsOwn(SignSpot spot)
    {
        var middle = place + MiddleOf(spot);
        float below = spot == SignSpot.OverBar ? 0 : PointsAt, top = middle.Y + uSkillSign.Height / 2;
        if (spot == SignSpot.OverBar && top + lowered > BattleOverlays.CeilingAt(middle.X, uSkillSign.Width)) return false;
        var sign = Area.Corners(
            middle.X - uSkillSign.Width / 2,
            middle.Y - uSkillSign.Height / 2 - below,
            middle.X + uSkillSign.Width / 2,
            top
        );
        foreach (var other in stacked)
        {
            // In the crowd of other parties nobody has a sign.
            if (other == null || other == this || !other.IsActiveAndEnabled) continue;
            if (!other.lengths_.ActiveSelf || other.Transform.LocalScale.X < 1) continue;
            var bar = new Area(other.place.X - Wide / 2, other.place.Y + MiddleOfBar - Height / 2, Wide, Height);
            if (sign.Overlaps(other.head) || sign.Overlaps(bar)) return false;
        }
        return true;
    }
}
