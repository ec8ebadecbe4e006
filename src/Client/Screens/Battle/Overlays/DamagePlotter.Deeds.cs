using Host;
using Stroke = ZORBattleObject.Stroke;

// What has cost somebody much or all of his life while another one led isn't lost: whoever has done most of it leads with that next.
public partial class DamagePlotter
{
    // Shares of a life: of one blow, which counts sooner for a hero, and of all that several have done.
    private const float Much = 0.25f, MuchOfHero = 0.1f, MostOfAll = 0.5f;

    // Of heroes a blow counts too that does so many times what is usual.
    private const float Heavy = 1.9f;

    // For so long it may wait, and is read then. Whoever has fallen lies no longer.
    private const float Remembered = 1.6f, RememberedFallen = 0.9f, ReadsDeed = 0.6f;

    private readonly List<(ZORBattleObject Prey, int Lost, Stroke Hardest)> untold = [];

    /// <param name="isRead">It leads already, and all that came before is seen with it.</param>
    internal void Remember(ZORBattleObject prey, in Stroke stroke, bool isRead)
    {
        int known = untold.FindIndex(one => one.Prey == prey);
        var (lost, hardest) = known < 0 ? (0, stroke) : (untold[known].Lost, untold[known].Hardest);
        if (known >= 0) untold.RemoveAt(known);
        if (isRead) return;
        // Whoever fells him has done it.
        if (prey.IsDead || stroke.Damage > hardest.Damage) hardest = stroke;
        untold.Add((prey, lost + stroke.Damage, hardest));
    }

    // Whether a blow has cost him a large part of his life, or the rest of it, or is a hero's heavy one.
    private bool IsMuch(ZORBattleObject prey, int damage) =>
        prey.IsDead
        || damage > (IsFoe(prey) ? Much : MuchOfHero) * prey.MaxHP
        || IsFoe(prey) && usual[0] > 0 && damage > Heavy * MathF.Pow(10, usual[0]);

    // A number beside his next shot would seem to come before it: he leads with that one instead.
    private bool StrikesAnew(ZORBattleObject unit)
    {
        bool isFirst = untold.Count > 0 && FirstDeed() is { Prey.IsDead: false } deed && deed.Hardest.By == unit;
        untold.RemoveAll(one => one.Hardest.By == unit && !one.Prey.IsDead);
        return isFirst;
    }

    /// <summary>Once in each frame, before it is seen who leads.</summary>
    internal void TellDeeds()
    {
        float now = (float)Clock.Time;
        untold.RemoveAll(one => IsPast(one.Prey, one.Hardest, now));
        if (untold.Count == 0 || IsFinal(now) || now < rest.Until || FirstDeed() is not { } deed) return;
        var (by, isSkill) = (deed.Hardest.By, deed.Hardest.IsSkill);
        var leader = Skilled(now);
        if (by.IsThrown || by.StrikesLate || leader != null && !(isSkill && leader == by) || !IsFree(by)) return;
        untold.RemoveAll(one => one.Prey == deed.Prey);
        if (by.SendsSpells && !isSkill && !deed.Prey.IsDead)
        {
            // Nothing would be seen to strike: he leads with his next shot, which is about to leave.
            DrawBack(by);
            coming = (by, now + Strikes, deed.Prey);
            return;
        }
        Lead(deed.Prey, deed.Hardest, ReadsDeed);
        ElbowRoom.Knock(deed.Prey, by);
    }

    private static bool IsPast(ZORBattleObject prey, in Stroke deed, float now) =>
        prey == null || deed.By is not { IsDead: false } || now > deed.At + (prey.IsDead ? RememberedFallen : Remembered);

    // Whoever has fallen soon lies no longer.
    private (ZORBattleObject Prey, Stroke Hardest)? FirstDeed()
    {
        (ZORBattleObject, Stroke)? first = null;
        foreach (var (prey, lost, hardest) in untold)
        {
            if (prey.IsDead) return (prey, hardest);
            if (first == null && (IsMuch(prey, hardest.Damage) || lost > MostOfAll * prey.MaxHP)) first = (prey, hardest);
        }
        return first;
    }

    private bool HasDeedOfOther(ZORBattleObject unit) =>
        untold.Count > 0 && FirstDeed() is { Hardest.By: { IsThrown: false, StrikesLate: false } by } && by != unit;
}
