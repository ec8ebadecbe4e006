using System.Numerics;
using Host;

// A number that is read stands over the bar of whom it concerns, goes with it, and lies on nobody else. Where it would, it goes up, and
// where the panels begin it lies on its owner himself: anywhere else it would be another one's. Bars of others step out of its way.
public partial class uDamage
{
    // In shares of the number: how far it moves at a time, and what each such step costs.
    private const float StepAside = 0.15f, StepUp = 0.85f, PerAside = 6, PerUp = 30, OnOwner = 45;
    private const float FarFromBody = 45, OnHeadOfOther = 220;
    private const int MostAside = 2, MostUp = 3, InRow = 2 * MostAside + 1;

    // The places, after those over the bar, in rows: on his head, and on his body.
    private const int OnHead = InRow * (MostUp + 1), OnMiddle = OnHead + 1;

    // Of a giant, in shares of his height: below his face.
    private const float Chest = 0.35f;

    // What it costs to lie on another number or on words, and to change the place.
    private const float OnOther = 300, Moves = 10;

    // Numbers are at least that far from each other.
    private const float Apart = 5;

    // How soon it looks for a better place, and how fast it goes there.
    private const float LooksEvery = 0.12f, SlidePace = 14, Settles = 0.3f;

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

    private bool StandsOverBar => !isQuiet && !onGiant && struck is { BattleActor.Param: not null };

    // From where it begins.
    private Vector2 OverBar(bool isNew = false)
    {
        if (BattleOverlays.PlaceOf(seenAt) is not { } seen || BattleOverlays.PlaceOf(BattleOverlays.Above(struck!), struck) is not { } head)
            return claimed;
        var bar = struck!.HPBar is { IsActiveAndEnabled: true } shown ? shown : null;
        // Whoever has been felled flies, and takes it along.
        if (ElbowRoom.AreaOf(struck) is not { } body) body = new(head.X, seen.Y, 0, head.Y - seen.Y);
        // Over whoever is thrown down his bar is too far from him.
        bool isNear = bar != null && bar.SceneObject.Rect.AnchoredPosition.Y < body.Top + FarFromBody;
        var top = isNear ? bar!.TopWithSign : new(body.Center.X, body.Top);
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
            OnHead => new(body.Center.X, MathF.Min(body.Top, BattleOverlays.Ceiling) - size.Y / 2),
            OnMiddle => body.Center,
            _ => top + size * new Vector2(StepAside * AsideOf(place), 0.5f + StepUp * (place / InRow)),
        });
    }

    // Of a giant, on the side from which he is struck. If others are struck with him it would be theirs: then it is over the middle of his
    // head, or on his chest if there is no room.
    private Vector2? AtGiant()
    {
        if (BattleOverlays.PlaceOf(seenAt) is not { } seen || ElbowRoom.HeadOf(struck!) is not var (head, half)) return null;
        bool isOneOfSeveral = striker is { MeantFor.Count: > 1 };
        float x = isOneOfSeveral ? head.X : head.X - ElbowRoom.SideOf(struck) * (half + size.X / 2);
        float ceiling = BattleOverlays.CeilingAt(x, size.X) - Free;
        var middle = new Vector2(x, MathF.Min(head.Y, ceiling) - size.Y / 2);
        bool isFree = head.Y + size.Y <= ceiling && !BattleOverlays.IsRead(new(x, head.Y + size.Y / 2), size);
        if (isOneOfSeveral && isFree) middle.Y = head.Y + size.Y / 2;
        else if (isOneOfSeveral && ElbowRoom.AreaOf(struck!) is { } body) middle = new(body.Center.X, body.Y + Chest * body.Height);
        return InWidth(middle) - seen - new Vector2(0, OverPoint);
    }

    private static int AsideOf(int place) => place % InRow - MostAside;

    private float CostOf(int place, Vector2 middle, uHPBar? bar)
    {
        if (middle.Y + size.Y / 2 > BattleOverlays.Ceiling + 1) return float.MaxValue;
        float cost = place switch
        {
            OnHead or OnMiddle => OnOwner + place - OnHead,
            _ => PerAside * Math.Abs(AsideOf(place)) + PerUp * (place / InRow),
        };
        cost += uHPBar.CostOf(bar, middle, size, isOnOwner: place >= OnHead);
        if (BattleOverlays.IsRead(middle, size)) cost += OnOther;
        var area = new Area(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
        if (bar == null) cost += OnHeadOfOther * ElbowRoom.ShareOnHeads(area);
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
