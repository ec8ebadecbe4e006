using System.Numerics;
using Host;

// A number that is read stands over the bar of whom it concerns, or over the head of whoever has none, goes with it, and lies on nobody
// else. Where it would, it goes beside the bar, or up, and if there is no room at all it lies on its owner himself: anywhere else it would
// be another one's. Bars of others step out of its way.
public partial class uDamage
{
    // In shares of the number: how far it moves at a time, and what each such step costs.
    private const float StepAside = 0.18f, StepUp = 0.85f, PerAside = 6, PerUp = 30, OnOwner = 65;
    private const float FarFromBody = 45, OnOthers = 170;
    private const int MostAside = 4, MostUp = 3, InRow = 2 * MostAside + 1;

    // The places, after those over the bar, in rows: beside it, rather away from others of his side, on his head, and on his body.
    // Over a giant it would be far up.
    private const int AtLeft = InRow * (MostUp + 1), AtRight = AtLeft + 1, OnHead = AtRight + 1, OnMiddle = OnHead + 1;
    private const float Beside = 20, Crowded = 30, OverGiant = 25;

    // Of a giant: below his face, in shares of his height, and how slim his head is beside all of him.
    private const float Chest = 0.35f, Head = 0.75f;

    // What it costs to lie on another number or on words, and to change the place.
    private const float OnOther = 300, Moves = 10;

    // Numbers are at least that far from each other.
    private const float Apart = 5;

    // How soon it looks for a better place, and how fast it goes there.
    private const float LooksEvery = 0.04f, SlidePace = 14, Settles = 0.3f;

    private int room;
    private float looksAt;
    private Vector2 slides;

    private Area lies;
    private bool isSeen;

    /// <summary>What it takes up of the screen, from its middle, while it is read.</summary>
    internal Area? Taken => isSeen && !isQuiet ? lies : null;

    /// <summary>The same of any number, and whom it concerns.</summary>
    internal Area? Seen => isSeen ? lies : null;

    internal ZORBattleObject? Struck => struck;

    internal bool IsOf(ZORBattleObject? unit) => ReferenceEquals(struck, unit);

    // On a giant only what an ultimate does has the room.
    private bool StandsOverBar => !isQuiet && (!onGiant || isOfClimax) && struck is { BattleActor.Param: not null };

    // From where it begins.
    private Vector2 OverBar(bool isNew = false)
    {
        if (BattleOverlays.PlaceOf(seenAt) is not { } seen || BattleOverlays.PlaceOf(BattleOverlays.Above(struck!), struck) is not { } head)
            return claimed;
        var bar = struck!.HPBar is { IsActiveAndEnabled: true } shown ? shown : null;
        // Whoever has been felled flies, and takes it along.
        if (ElbowRoom.AreaOf(struck) is not { } body) body = new(head.X, seen.Y, 0, head.Y - seen.Y);
        // Over whoever is thrown down his bar is too far from him, and a boss's is at the top of the picture.
        bool isNear = bar != null && (!onGiant || bar.HasLength) && bar.SceneObject.Rect.AnchoredPosition.Y < body.Top + FarFromBody;
        var (top, half) =
            isNear ? (bar!.TopWithSign, uHPBar.HalfWidth)
            : onGiant && ElbowRoom.HeadOf(struck) is var (crown, wide) ? (crown, wide * Head)
            : (new(body.Center.X, body.Top), body.Width / 2);
        if (isNew || Clock.Time >= looksAt)
        {
            looksAt = (float)Clock.Time + LooksEvery;
            int best = 0;
            float least = float.PositiveInfinity;
            for (int i = 0; i <= OnMiddle; i++)
            {
                float cost = CostOf(i, At(i), bar) - (i == room && !isNew ? Moves : 0);
                if (cost < least) (best, least) = (i, cost);
            }
            if (!isNew && age > Settles) slides += At(room) - At(best);
            room = best;
        }
        return At(room) - seen - new Vector2(0, OverPoint);

        Vector2 At(int place) => InWidth(place switch
        {
            AtLeft => NextTo(top.X - half - size.X / 2),
            AtRight => NextTo(top.X + half + size.X / 2),
            OnHead when !onGiant => new(body.Center.X, MathF.Min(body.Top, BattleOverlays.Ceiling) - size.Y / 2),
            OnHead or OnMiddle => onGiant ? new(body.Center.X, body.Y + Chest * body.Height) : body.Center,
            _ => top + size * new Vector2(StepAside * AsideOf(place), 0.5f + StepUp * (place / InRow)),
        });

        Vector2 NextTo(float x) => new(x, MathF.Min(top.Y, BattleOverlays.CeilingAt(x, size.X) - Free) - size.Y / 2);
    }

    private static int AsideOf(int place) => place % InRow - MostAside;

    private float CostOf(int place, Vector2 middle, uHPBar? bar)
    {
        if (middle.Y + size.Y / 2 > BattleOverlays.Ceiling + 1) return float.MaxValue;
        float cost = place switch
        {
            OnHead or OnMiddle => OnOwner + place - OnHead,
            AtLeft or AtRight => Beside + (place == AtLeft == ElbowRoom.CrowdedSideOf(struck!) < 0 ? Crowded : 0),
            _ => PerAside * Math.Abs(AsideOf(place)) + PerUp * (place / InRow) + (onGiant ? OverGiant : 0),
        };
        var area = new Area(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
        cost += uHPBar.CostOf(bar, area) + OnOthers * ElbowRoom.ShareOnOthers(area, struck!, isOnOwner: place >= OnHead);
        if (BattleOverlays.IsRead(middle, size)) cost += OnOther;
        foreach (var other in DamagePlotter.instance!.Flying)
            if (other != this && !other.isQuiet && other.lies.Overlaps(area.Inset(-Apart))) cost += OnOther;
        return cost;
    }

    private Vector2 InWidth(Vector2 middle)
    {
        float most = (BattleOverlays.Size.X - size.X) / 2 - FromPictureEdge;
        return middle with { X = Math.Clamp(middle.X, -most, most) };
    }
}
