using System.Collections;
using System.Numerics;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Helpers;
using Rendering;

// What a great skill is named after strikes for a moment: each whom it meets, or over the helper himself; the largest of all once, whoever
// is in their middle. A giant is struck at his head, by something as large.
public partial class ZORBattleObject
{
    private const string Marvel = "grand/", Great = Marvel + "ultimate/";
    private const string Double = Marvel + "shade", Tome = Marvel + "tome", Arrow = Marvel + "arrow";
    private const string Wave = Great + "wave", Letter = Great + "letter";

    /// <summary>It flies to each whom it strikes, and sticks in him.</summary>
    internal const string GreatArrow = Marvel + "dart";

    private const float OfSeveral = 0.72f, OnGiant = 1.1f, GreatOnGiant = 0.85f, BeforeGiant = 0.35f, AtGiant = 0.8f;

    // The book is before whoever reads from it, towards those whom it will meet and as high as his chest: so it is nobody else's.
    private const float TomeAhead = 0.85f, TomeHeight = 0.5f, BetweenFlights = 0.11f;
    private const int Flights = 6;
    private const float Beside = 1.5f, Ahead = 0.5f, DoubleTime = 0.6f;

    // Whoever delivers letters runs through his target from side to side.
    private const float Passes = 2.1f, BetweenDashes = 0.07f, DashSeen = 0.4f;
    private const int Dashes = 4;
    private const float Apart = 3, LongSeen = 0.5f, MarvelFade = 0.06f, HelpWaits = 0.3f;

    // It goes when another one leads, and the largest of all is worth a longer look.
    private const float UltimateTurn = 1;

    private SkillTable? unseen;

    // For which there was no room: it is shown if he leads with what his skill has sent.
    private (string Picture, ZORBattleObject Target)? late;

    // Of the skill that it has struck with last.
    private string marvel = "";
    private bool showsMarvel;

    /// <summary>The blows of a skill that leads burst in the form of what it is named after, if that has one.</summary>
    internal string? FormOfMarvel =>
        marvel == Tome && DamagePlotter.instance is { } numbers && numbers.Leading == this ? "page_magic" : null;

    private string? Marvels => unseen != null ? MarvelOf(unseen) : marvel;

    private bool ReadsTome => Marvels == Tome;

    /// <summary>The great arrow is what he shoots.</summary>
    internal bool ShootsGreatArrow => showsMarvel && marvel == Arrow;

    /// <summary>He leads with it, or is about to shoot it.</summary>
    internal bool LobsGreatArrow => Marvels == Arrow && DamagePlotter.instance is { } numbers && numbers.Leading == this;

    /// <summary>What is seen behind him while he presents his ultimate.</summary>
    internal string Entrance =>
        SkillManager.GetChangedUltimateSkill()?.SkillTable is { } skill && MarvelOf(skill) is { } picture && IsGreatMarvel(picture)
            ? picture[Great.Length..]
            : ModelData.element_;

    private void ShowMarvel()
    {
        var skill = unseen;
        unseen = null;
        if (skill == null) return;
        (late, marvel) = (null, "");
        bool isGreat = skill.eSkillDivision == Qel.Shared.SkillDirection.Ultimate;
        // What has helped somebody is over before a raid's boss has done.
        bool helps = BattleMode.IsRaid && aimedAt.Exists(Helps);
        float patience = helps ? HelpWaits : DamagePlotter.Patience, seconds = isGreat ? UltimateTurn : DamagePlotter.Turn;
        if (isGreat && DamagePlotter.instance is { } plotter) plotter.StrikeClimax(this);
        float? turn = DamagePlotter.instance is { } numbers ? numbers.TakeTurn(this, seconds, patience) : 0;
        if (turn != null) aimsUntil = MathF.Max(aimsUntil, (float)Clock.Time + turn.Value + EffectTime);
        if (MarvelOf(skill) is not { } picture) return;
        marvel = picture;
        if (MiddleOfAims() is not { } target) return;
        if (turn is not { } wait) late = helps ? null : (picture, target);
        else if (wait > 0) StartTask(Later());
        else Strike(picture, target);

        IEnumerator Later()
        {
            yield return new WaitSeconds(wait);
            // Meanwhile a raid's boss may have marked ground.
            if (DamagePlotter.instance is { IsWarning: true }) late = (picture, target);
            else if (target is { IsLive: true, ModelData: not null }) Strike(picture, target);
        }
    }

    private static string? MarvelOf(SkillTable skill) =>
        SkillHelper.GetSkillHitTable(skill.SkillHit01) is { } hit
        && ConditionUtil.ResultOf(hit, 0) is { ExtraEffect: { } picture }
        && picture.StartsWith(Marvel, StringComparison.Ordinal)
            ? picture
            : null;

    private void ShowLate()
    {
        if (late is not var (picture, target)) return;
        late = null;
        if (target is not { IsLive: true, ModelData: not null }) return;
        DamagePlotter.instance!.TakeTurn(this);
        Strike(picture, target);
    }

    // With his next deed, even if he leads on.
    private void EndMarvel()
    {
        if (!showsMarvel) return;
        showsMarvel = false;
        if (marvel == Double && ModelData.GetComponentInChildren<AfterImage>() is { } copies) copies.End();
        foreach (var effect in Effect.Visible)
            if (IsOfMarvel(effect.Path) && effect.GetComponentInParent<Glint>() is { } whole && whole.Striker == this)
            {
                whole.Vanish();
                whole.StopSmoothly(LineFade);
            }
    }

    private static bool IsOfMarvel(string look) =>
        look.StartsWith(Marvel, StringComparison.Ordinal)
        || look.StartsWith(StrokeEffects.Folder + StrokeEffects.Pages, StringComparison.Ordinal);

    private void Strike(string picture, ZORBattleObject target)
    {
        showsMarvel = true;
        if (picture == Tome)
        {
            OpenTome();
            return;
        }
        bool isGreat = IsGreatMarvel(picture);
        // The largest of all belongs to a boss, not between him and others.
        if (isGreat && aimedAt.Find(static other => other is BattleMonster { IsBoss: true, IsLive: true }) is { } boss) target = boss;
        if (isGreat || target == this || Helps(target))
        {
            GiveWay(target.Transform.Position);
            Land(picture, target, 1);
            if (picture == Letter) StartTask(DashAbout(target));
            return;
        }
        var struck = aimedAt.FindAll(static one => one is { IsLive: true, ModelData: not null });
        if (struck.Count == 0) struck.Add(target);
        foreach (var one in struck) GiveWay(one.Transform.Position);
        float size = struck.Count > 1 ? OfSeveral : 1;
        foreach (var one in struck) Land(picture, one, size);
        if (picture == Arrow)
            foreach (var one in struck) Land(GreatArrow, one, size);
        if (picture == Double) LeaveDouble(target);
    }

    private void Land(string picture, ZORBattleObject target, float size)
    {
        bool isGiant = FootEffects.Suit(target), isGreat = IsGreatMarvel(picture);
        GlintManager.SpawnEffectWithOption(
            target.ModelData,
            !isGiant ? size
                : isGreat ? GreatOnGiant
                : OnGiant,
            picture,
            isStuckOnCharacter: false,
            eModelBone.Dummy_Root,
            default,
            default,
            1,
            shown =>
            {
                (shown.Glint.Struck, shown.Glint.Striker) = (target, this);
                if (isGiant) shown.transform.Position += SideOf(target) * (isGreat ? AtGiant : BeforeGiant);
                if (!BattleMode.IsRaid && picture == Wave) shown.transform.Position += ToMiddle(target);
            }
        );
    }

    /// <summary>For so long the pages of his book fly before they strike.</summary>
    internal float PagesFly =>
        marvel == Tome && DamagePlotter.instance is { } numbers && numbers.Leading == this ? StrokeEffects.PagesFly : 0;

    // Its pages fly from it to each whom they meet, one after the other, and fall on him.
    private void OpenTome()
    {
        var place = PlaceOfTome();
        GiveWay(place);
        Show(this, Tome, place);
        foreach (var target in aimedAt)
            if (target is { IsLive: true, ModelData: not null } && target != this)
                Show(target, StrokeEffects.Named(StrokeEffects.Pages + StrokeEffects.Rain, "magic"), target.Transform.Position);
        StartTask(SendPages());

        IEnumerator SendPages()
        {
            for (int i = 0; i < Flights && showsMarvel; i++)
            {
                foreach (var target in aimedAt)
                    if (target is { SceneObject.ActiveInHierarchy: true, ModelData: not null } && target != this)
                        Show(this, StrokeEffects.Named(StrokeEffects.Pages, "magic"), place, target.ModelData[eModelBone.Bip001_Spine1]);
                yield return new WaitSeconds(BetweenFlights);
            }
        }

        void Show(ZORBattleObject on, string effect, Vector3 at, Transform? to = null)
        {
            var shown = GlintManager.SpawnAtFeet(on.ModelData, effect);
            if (shown == null) return;
            (shown.Struck, shown.Striker) = (on, this);
            shown.Transform.Position = at;
            if (to != null) shown.SetGravityTarget(to);
        }
    }

    private Vector3 PlaceOfTome()
    {
        var place = Transform.Position + new Vector3(0, Height * Transform.WorldScale.Y * TomeHeight, 0);
        if (Camera.Main is not { } eye) return place;
        if (aimedAt.Find(other => other is { ModelData: not null } && other != this) is not { } first) return place;
        var aside = eye.Transform.Right;
        return place + aside * (Vector3.Dot(PlaceOf(first) - PlaceOf(this), aside) < 0 ? -TomeAhead : TomeAhead);
    }

    /// <summary>What is as large as a giant's head is seen before him; what is larger than he, behind him.</summary>
    internal static bool CoversGiant(string look) =>
        look.StartsWith(Marvel, StringComparison.Ordinal) && !IsGreatMarvel(look)
        || look.StartsWith(StrokeEffects.Folder + StrokeEffects.Pages, StringComparison.Ordinal);

    private static bool IsGreatMarvel(string look) => look.StartsWith(Great, StringComparison.Ordinal);

    // From his middle to the side from which he is struck.
    private Vector3 SideOf(ZORBattleObject giant)
    {
        if (Camera.Main == null) return default;
        var aside = Camera.Main.Transform.Right;
        bool isToRight = Vector3.Dot(PlaceOf(giant) - PlaceOf(this), aside) > 0;
        return aside * ((isToRight ? -1 : 1) * giant.ModelData.radius_ * giant.Transform.WorldScale.Y);
    }

    // An earlier picture has been seen, or this one would cover it.
    private static void GiveWay(Vector3 place)
    {
        foreach (var effect in Effect.Visible)
        {
            if (!effect.Path.StartsWith(Marvel, StringComparison.Ordinal)) continue;
            bool isFar = Vector3.DistanceSquared(effect.Transform.Position, place) > Apart * Apart;
            if (isFar && effect.Age < LongSeen) continue;
            var whole = effect.GetComponentInParent<Glint>();
            if (whole != null) whole.StopSmoothly(MarvelFade);
        }
    }

    // What falls lands on somebody, but water runs over all.
    private Vector3 ToMiddle(ZORBattleObject target)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var other in aimedAt)
            if (other is { IsLive: true, ModelData: not null }) (sum, count) = (sum + PlaceOf(other), count + 1);
        return count > 1 ? (sum / count - PlaceOf(target)) with { Y = 0 } : default;
    }

    private ZORBattleObject? MiddleOfAims()
    {
        if (aimedAt.Contains(this)) return this;
        // Whoever towers over the others is struck himself: between them it would be on empty ground.
        if (!BattleMode.IsRaid && aimedAt.Find(static target => target is { ModelData: not null } && FootEffects.Suit(target)) is { } giant)
            return giant;
        var middle = Vector3.Zero;
        foreach (var target in aimedAt) middle += PlaceOf(target) / aimedAt.Count;
        return aimedAt.Where(static target => target is { ModelData: not null })
            .MinBy(target => Vector3.DistanceSquared(PlaceOf(target), middle));
    }

    private static Vector3 PlaceOf(ZORBattleObject unit) => ElbowRoom.Shown(unit.Transform.Position, unit);

    private IEnumerator DashAbout(ZORBattleObject target)
    {
        for (int i = 0; i < Dashes && showsMarvel && target.ModelData != null; i++)
        {
            if (Camera.Main is not { } eye || ModelData.GetComponentInChildren<ModelRenderer>() is not { } body) yield break;
            var aside = eye.Transform.Right * (i % 2 == 0 ? Passes : -Passes);
            var deep = (eye.Transform.Forward with { Y = 0 }).Normalized() * (i < Dashes / 2 ? 1 : -1);
            body.GetOrAddComponent<AfterImage>().Leave(PlaceOf(target) + aside + deep, DashSeen, Color.Hex("FFE27A"), Color.Hex("8A3A6A"));
            yield return new WaitSeconds(BetweenDashes);
        }
    }

    // It strikes beside him, from further away, so that both are seen.
    private void LeaveDouble(ZORBattleObject target)
    {
        if (Camera.Main == null || ModelData.GetComponentInChildren<ModelRenderer>() is not { } body) return;
        var (from, to) = (PlaceOf(this), PlaceOf(target));
        var place = from + Flat(Camera.Main.Transform.Forward) * Beside + Flat(to - from) * Ahead;
        body.GetOrAddComponent<AfterImage>().Leave(place, DoubleTime, Color.Hex("C88AFF"), Color.Hex("3A1068"));

        static Vector3 Flat(Vector3 way) => (way with { Y = 0 }).Normalized();
    }
}
