using System.Numerics;
using Host;
using FootEffects = BattleSystem.Conditions.Actor.FootEffects;

// Each bar stands close over its owner's head, and its tail points to him. It only gives way to other bars, and hardly further than it is
// wide itself: from further away it would be taken for somebody else's, which is worse than to lie on a neighbour.
public partial class uHPBar
{
    private const float Wide = 102, Height = 18, IconSize = 22, MiddleOfBar = 6, Aside = 7, Long = 86, Thick = 14;

    // How far and how fast a bar gives way.
    private const float Step = 7, Pace = 14, FadePace = 14;
    private const int StepsAside = 3, StepsUp = 5;

    // What it would rather go than cover something: so far, and the further the more it covers.
    private const float AnyCover = 60, CoveredPerStep = 8, FacePerStep = 40;

    // So much of it on a boss's face is too much.
    private const float OnFace = 0.4f;

    // Letters are lower than their line.
    private const float HalfLetter = 0.4f;

    // Of the bar, on which it stays.
    private const float TailReach = 32;

    // Where the face is, in heights of the body: creatures are hardly more than a face, and giants bear great hats.
    private const float BodyWide = 0.6f, WingsWide = 1.1f;
    private static readonly (float From, float To) faceOfHero = (0.4f, 0.9f), faceOfCreature = (0.05f, 0.8f), faceOfGiant = (0.1f, 0.5f);
    private static readonly (float From, float To) upperHalf = (0.45f, 1);

    private static readonly List<uHPBar> stacked = [];
    private static ZORBattleObject? leader;
    private static int toldOf;

    private Vector2 place, shift, wanted;
    private float lowered, underStrip;
    private Area body, face, head;

    /// <summary>Where the bar ends, with its icons but without a word.</summary>
    internal Vector2 Top =>
        SceneObject.Rect.AnchoredPosition
        + Transform.LocalScale.X * new Vector2(Aside, MiddleOfBar - Height / 2 + (HasIcons ? Height + IconSize : Height));

    /// <summary>Where words about its owner begin: over his head if that is all he has there.</summary>
    internal Vector2 WordsPlace =>
        !lengths_.ActiveSelf && !BattleSystem.BattleMode.IsRaid && ElbowRoom.HeadOf(anchoredObject_!) is var (head, _)
            ? head with { Y = MathF.Min(head.Y, Top.Y) }
            : Top;

    /// <summary>It shows how much life is left; some have that elsewhere.</summary>
    internal bool HasLength => lengths_.ActiveSelf;

    internal static float HalfWidth => Wide / 2 + Aside;

    /// <summary>The same with the sign of what its owner does.</summary>
    internal Vector2 TopWithSign =>
        IsSigned ? Top with { Y = MathF.Max(Top.Y, SceneObject.Rect.AnchoredPosition.Y + SignsTop) } : Top;

    /// <summary>The middle of that sign.</summary>
    internal Vector2? SignsPlace => lengths_.ActiveSelf ? SceneObject.Rect.AnchoredPosition + signAt : null;

    // How far it reaches beyond the bar, to the left and to the right.
    private (float Left, float Right) SignsBeside
    {
        get
        {
            if (!IsSigned) return default;
            float beyond = MathF.Max(0, MathF.Abs(signAt.X) + uSkillSign.Width / 2 - Wide / 2);
            return signAt.X < 0 ? (beyond, 0) : (0, beyond);
        }
    }

    /// <summary>The middle of something that stands next to the bar, from the middle of the screen.</summary>
    internal Vector2 NextTo(bool left, float width)
    {
        float scale = Transform.LocalScale.X;
        return place + shift + new Vector2((left ? -1 : 1) * ((Wide * scale + width) / 2 + 2), MiddleOfBar * scale);
    }

    /// <summary>Gives each bar its place, that of whoever leads first, then those of the nearest.</summary>
    public static void Stack(Transform bars)
    {
        stacked.Clear();
        leader = DamagePlotter.instance is { } numbers ? numbers.Told : null;
        foreach (var node in bars.Children)
            if (node.GetComponent<uHPBar>() is { IsActiveAndEnabled: true, anchoredObject_: not null } bar) stacked.Add(bar);
        stacked.Sort(static (a, b) => a.Rank != b.Rank ? b.Rank.CompareTo(a.Rank) : a.place.Y.CompareTo(b.place.Y));
        toldOf = stacked.FindLastIndex(static bar => bar.Rank > 0) + 1;
        NumberTwins();
        float share = MathF.Min(1, Pace * QelTime.DeltaTime);
        foreach (var bar in stacked)
            if (bar.Sign != null) bar.PlaceSign(share);
        for (int i = 0; i < stacked.Count; i++)
        {
            var bar = stacked[i];
            bar.wanted = bar.IsShown ? bar.NearestPlace(i) : default;
            bar.shift = Vector2.Lerp(bar.shift, bar.wanted, share);
            bar.givesWay = bar.IsOverTold(i);
        }
    }

    /// <summary>Whether something of that size, seen from the middle of the screen, would cover a bar or a face.</summary>
    /// <param name="bodies">Whoever stands below his bar counts too, not only his face.</param>
    /// <param name="own">Doesn't count.</param>
    public static bool IsAt(Vector2 middle, Vector2 size, bool bodies = false, uHPBar? own = null)
    {
        var area = new Area(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
        foreach (var bar in stacked)
        {
            if (bar == null || bar == own || !bar.IsActiveAndEnabled || bar.anchoredObject_ == null) continue;
            if (bar.IsSeen && bar.AreaAt(bar.shift).Overlaps(area) || (bodies ? bar.body : bar.face).Overlaps(area)) return true;
        }
        return false;
    }

    /// <summary>The middle of a small number of that size that stands on the bar's end, or behind it where the signs of conditions are.
    /// </summary>
    internal Vector2 OnEnd(Vector2 size)
    {
        if (HasIcons) return NextTo(left: false, size.X);
        float scale = Transform.LocalScale.X, aside = (Long * scale - size.X) / 2;
        var middle = place + shift + new Vector2(Aside * scale, (MiddleOfBar + Thick / 2) * scale + size.Y * HalfLetter);
        bool isTaken = stacked.Exists(other => other != this && other.IsSeen && other.AreaAt(other.shift).Overlaps(At(aside)));
        return middle + new Vector2(isTaken ? -aside : aside, 0);

        Area At(float x) => new(middle.X + x - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }

    // What it costs a number to cover one wholly.
    private const float CoversBar = 200;

    // This close to somebody else it would seem to be his.
    private const float OfOthers = 14;

    /// <summary>Whether a number there is seen as its owner's.</summary>
    internal bool IsBeside(Vector2 middle, Vector2 size) =>
        Area.Corners(body.X - OfOthers, body.Y - OfOthers, body.Right + OfOthers, Top.Y + size.Y)
            .Overlaps(new(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y));

    /// <summary>What it costs a number to hide bars there.</summary>
    /// <param name="own">Its owner's; whoever has fallen has none.</param>
    /// <param name="givesWay">The bars of bystanders make room.</param>
    internal static float CostOf(uHPBar? own, Area area, bool givesWay = true)
    {
        float cost = 0;
        foreach (var other in stacked)
        {
            if (other == null || other.anchoredObject_ == null || !other.IsSeen || givesWay && other != own && other.Rank == 0) continue;
            var bar = other.AreaAt(other.shift);
            cost += CoversBar * SharedBy(area, bar) / MathF.Max(1, MathF.Min(area.Width * area.Height, bar.Width * bar.Height));
        }
        return cost;
    }

    /// <summary>Whether something there lies on a bar.</summary>
    internal static bool IsOnBar(Area area)
    {
        foreach (var bar in stacked)
            if (bar != null && bar.IsActiveAndEnabled && bar.IsSeen && bar.AreaAt(bar.shift).Overlaps(area)) return true;
        return false;
    }

    /// <summary>Whether this or the sign of what its owner does stands on the head of somebody else.</summary>
    internal bool IsSignedOver(Area other)
    {
        if (!IsActiveAndEnabled) return false;
        if (IsSeen && IsOn(AreaAt(shift) with { Height = Height })) return true;
        if (Sign == null || !Sign.SceneObject.ActiveInHierarchy) return false;
        var middle = Sign.SceneObject.Rect.AnchoredPosition;
        return IsOn(new(middle.X - Long / 4, middle.Y - Long / 4, Long / 2, Long / 2));

        bool IsOn(Area sign) => SharedBy(sign, other) > OnOthers * sign.Width * sign.Height;
    }

    private const float OnOthers = 0.28f;

    // So much of a bar on the body of whoever counts is too much.
    private const float OnTold = 0.2f;

    private bool Counts =>
        Leads
        || leader != null
            && anchoredObject_ is { } unit
            && (DamagePlotter.instance!.Blow.Prey == unit || leader.MeantFor.Contains(unit));

    private bool givesWay;

    // Over whoever leads stands what he does, and whom he has struck must be known: nobody else's bar may be there, nor right beside it
    // because it has given way.
    private bool IsOverTold(int placed)
    {
        var area = AreaAt(wanted);
        if (wanted != default) area = new(area.X, area.Y - Height / 2, area.Width, area.Height + Height);
        for (int i = 0; i < placed && i < toldOf; i++)
            if (stacked[i] is { IsSeen: true } first && first.AreaAt(first.wanted).Overlaps(area)) return true;
        if (placed < toldOf) return false;
        // Nor does it lie on himself or whom he means: they would seem to be somebody else.
        if (!Counts && ElbowRoom.ShareOnStage(AreaAt(wanted) with { Height = Height }) > OnTold) return true;
        if (ElbowRoom.IsHidden(anchoredObject_!)) return true;
        foreach (var number in DamagePlotter.instance!.Flying)
            if (!number.IsOf(anchoredObject_) && number.Taken is { } taken && taken.Overlaps(area)) return true;
        foreach (var stamp in uKnockOut.Shown)
            if (stamp.Taken is { } taken && taken.Overlaps(area)) return true;
        return false;
    }

    private int Rank =>
        Leads ? 2
        : leader != null && anchoredObject_ is { } unit && IsStruckOrHealed(DamagePlotter.instance!, unit) ? 1
        : 0;

    private static bool IsStruckOrHealed(DamagePlotter numbers, ZORBattleObject unit) =>
        numbers.IsMet(unit) || numbers.Flying.Exists(number => number.Taken != null && number.IsOf(unit));

    private bool Leads => leader != null && leader == anchoredObject_;

    internal bool IsSeen => !givesWay && IsShown;

    private bool IsShown => lengths_.ActiveSelf || HasIcons;

    private float SignsTop => signAt.Y + uSkillSign.Height / 2;

    private bool IsSigned => Sign is { IsSeen: true };

    private float Tall
    {
        get
        {
            float tall = (HasIcons ? Height + IconSize : Height) * Transform.LocalScale.X;
            if (Sign == null && Word != null) tall += uBattleEnchantDesc.Height;
            return IsSigned ? MathF.Max(tall, SignsTop) : tall;
        }
    }

    private float HighestPlace => BattleOverlays.Ceiling - MiddleOfBar - Tall;

    private Area AreaAt(Vector2 move)
    {
        float scale = Transform.LocalScale.X;
        var (left, right) = SignsBeside;
        var corner = place + move + new Vector2(-Wide / 2, MiddleOfBar - Height / 2) * scale;
        return new(corner.X - left, corner.Y, Wide * scale + left + right, Tall);
    }

    private Vector2 NearestPlace(int placed)
    {
        Vector2 best = default;
        float least = CostOf(best, placed);
        if (least <= 0) return best;
        float highest = HighestPlace - place.Y, half = (BattleOverlays.Size.X - Wide) / 2;
        for (int up = 0; up <= StepsUp && up * Step <= highest; up++)
        {
            for (int aside = -StepsAside; aside <= StepsAside; aside++)
            {
                var move = new Vector2(aside, up) * Step;
                if (move.Length() >= least || aside != 0 && MathF.Abs(place.X + move.X) > half) continue;
                float cost = CostOf(move, placed);
                if (cost < least) (best, least) = (move, cost);
            }
        }
        return best;
    }

    private float CostOf(Vector2 move, int placed)
    {
        var area = AreaAt(move);
        // It doesn't go to and fro between two places that are equally good.
        float cost = move == wanted ? MathF.Max(0, move.Length() - Step) : move.Length();
        for (int i = 0; i < stacked.Count; i++)
        {
            var other = stacked[i];
            if (other == this) continue;
            if (i < placed && other.IsSeen) cost += Covered(area, other.AreaAt(other.wanted));
            cost += SharedBy(area, other.face) / FacePerStep;
        }
        if (placed >= toldOf && DamagePlotter.instance is { } numbers)
            foreach (var number in numbers.Flying)
                if (!number.IsOf(anchoredObject_) && number.Taken is { } taken) cost += Covered(area, taken);
        if (placed >= toldOf)
            foreach (var stamp in uKnockOut.Shown)
                if (stamp.Taken is { } taken) cost += Covered(area, taken);
        return cost;
    }

    private static float Covered(Area bar, Area other)
    {
        return bar.Overlaps(other) ? AnyCover + SharedBy(bar, other) / CoveredPerStep : 0;
    }

    private static float SharedBy(Area bar, Area other)
    {
        if (!bar.Overlaps(other)) return 0;
        var shared = bar.Shared(other);
        return shared.Width * shared.Height;
    }

    // Whoever strikes a boss by hand has him behind his bar; his health stands in his panel too.
    private bool HidesBoss()
    {
        if (BattleMonster.BoosMonster is not { IsDead: false, HPBar: { } other } boss) return false;
        var area = AreaAt(shift);
        return other != this && FootEffects.Suit(boss) && SharedBy(area, other.head) > OnFace * area.Width * area.Height;
    }

    // While he uses his ultimate only the health of those whom it strikes counts; his own stands in his panel.
    private static bool IsInClimax(ZORBattleObject unit) => DamagePlotter.instance is { Climax: { } hero } && hero == unit;

    private bool Place()
    {
        if (anchoredObject_ is not { } unit) return false;
        if (BattleOverlays.PlaceOf(BattleOverlays.Above(unit), unit) is not { } seen) return false;
        var (left, right) = SignsBeside;
        float strip = BattleOverlays.Ceiling - BattleOverlays.CeilingAt(seen.X + (right - left) / 2, Wide + left + right);
        float below = strip > 0 ? MathF.Max(0, seen.Y - HighestPlace + strip) : 0;
        underStrip = float.Lerp(underStrip, below, MathF.Min(1, Pace * QelTime.DeltaTime));
        lowered = MathF.Max(underStrip, seen.Y - HighestPlace);
        // Whoever is thrown to the edge of the picture keeps a whole one.
        float half = BattleOverlays.Size.X / 2, most = half - Wide / 2;
        bool isInside = MathF.Abs(seen.X) < half;
        place = new(isInside ? Math.Clamp(seen.X, left - most, most - right) : seen.X, seen.Y - lowered);
        SceneObject.Rect.AnchoredPosition = Vector2.Round(place + shift);
        lengths_.SetActive(NeedsBar(unit) && !HidesBoss() && !IsInClimax(unit));
        float step = FadePace * QelTime.DeltaTime;
        group_.Alpha = Math.Clamp(givesWay ? 0 : 1, group_.Alpha - step, group_.Alpha + step);
        conditions_.SetActive(showsConditions && unit is not BattleMonster { Resists: true });
        float tail = (seen.X - place.X - shift.X) / Transform.LocalScale.X;
        tail_.AnchoredPosition = tail_.AnchoredPosition with { X = Math.Clamp(tail, -TailReach, TailReach) };
        var foot = BattleOverlays.PlaceOf(BattleOverlays.Below(unit), unit) ?? seen;
        bool isGiant = FootEffects.Suit(unit);
        face = Part(isGiant ? faceOfGiant : unit is BattleMonster ? faceOfCreature : faceOfHero);
        body = isGiant ? face : Part((0, 1));
        head = Part(upperHalf);
        return true;

        Area Part((float From, float To) part)
        {
            float height = MathF.Max(0, seen.Y - foot.Y), width = height * (unit.ModelData.hover_ > 0 && !isGiant ? WingsWide : BodyWide);
            return new(seen.X - width / 2, foot.Y + part.From * height, width, (part.To - part.From) * height);
        }
    }
}
